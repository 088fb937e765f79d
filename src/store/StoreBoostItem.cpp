#include "store/StoreBoostItem.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/EventManager.h"
#include "foundation/GameRewards.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nExtension.h"
#include "popups/UIController.h"
#include "store/InforBoost.h"
#include "store/StoreController.h"
#include "store/StoreItemBase.h"
#include "text/Utf.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr const char* kRocketTaught = "Boost1_Map";
constexpr const char* kFreeRocketTaken = "ShopAI";
}

void StoreBoostItem::OnCreate()
{
    btnBuy->AddListener(Bound(this, &StoreBoostItem::ClickBuy));
    btninforBoost->AddListener(Bound(this, &StoreBoostItem::ClickInforBoost));
}

bool StoreBoostItem::IsLocked() const
{
    const bool isUntaught = Reward() == REWARD_TYPE::ROCKET && !TutorialManage::HasTutorial(kRocketTaught);
    return isUntaught || !GameUtils::CheckUnlockFeature(itemData.LevelUnlock);
}

bool StoreBoostItem::IsFree() const
{
    return Reward() == REWARD_TYPE::ROCKET && !TutorialManage::HasTutorial(kFreeRocketTaken);
}

void StoreBoostItem::Init(const BoostItemData& row)
{
    constexpr float kFaded = 0.45f;
    itemData = row;
    const SpriteName icon = GameUtils::GetRewardIcon(Reward(), REWARD_SIZE::LARGE);
    imgItem->Sprite(icon);
    imgRewardAnim->Sprite(icon);
    txtNameBoost->Term("Boost/" + row.I2_name);
    txtRewardQuantity->Text(std::to_string(row.NumReward));
    txtRewardQuantityAnim->Text("+" + std::to_string(row.NumReward));
    txtUnlock->Term("Boost/Boost_detail_unlock1", {{"0", std::to_string(row.LevelUnlock)}});
    const bool isLocked = IsLocked();
    imgItem->Alpha(isLocked ? kFaded : 1);
    txtUnlock->Object()->Active(isLocked);
    for (const auto& shown : {btnBuy->Object(), objNumboost, objQuantity})
        shown->Active(!isLocked);
    ShowPrice();
    ShowOwned();
}

void StoreBoostItem::ShowPrice()
{
    const bool isFree = IsFree();
    objPrice->Active(!isFree);
    txtPrice->Text(isFree ? Utf::ToUpper(I18nExtension::GetTextI18n("Free")) : std::to_string(itemData.Price));
}

void StoreBoostItem::ShowOwned()
{
    if (const auto type = GameRewards::BoosterOf(Reward()))
        txtNumBoost->Text(std::to_string(DataManager::m_DataCurrency().GetBoost(*type)));
}

void StoreBoostItem::ClickBuy()
{
    AudioManager::PlaySoundClickBtn();
    const int price = Price();
    int missing = 0;
    if (!GameUtils::CheckEnoughGem(price, missing))
        return StoreController::Instance->OpenStoreGems(missing);
    if (IsFree())
        TutorialManage::SetTutorial(kFreeRocketTaken, 1);
    const GameRewardItem reward{.type = Reward(), .quantity = itemData.NumReward};
    GameUtils::SaveGameRewardItem(reward, "Buy_Boost_Store", TYPE_ECONOMY::BOUGHT, "Buy_Boost_Store", true);
    if (price > 0)
        DataManager::m_DataCurrency().MinusGem(price, "BuyBoostShop", "Buy_" + itemData.Boost, true);
    StoreItemBase::PlayCopy(objAnimBuy);
    ShowPrice();
    ShowOwned();
    EventManager::RaiseOnUpdateUIBoostEvent();
}

void StoreBoostItem::ClickInforBoost()
{
    AudioManager::PlaySoundClickBtn();
    UIController::InitUIInforBoost([row = itemData](Ref<InforBoost> popup) { popup->SetData(row); });
}
