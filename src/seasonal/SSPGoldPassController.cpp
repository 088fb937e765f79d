#include "seasonal/SSPGoldPassController.h"

#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/EventManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameRewards.h"
#include "foundation/MonoExtensions.h"
#include "foundation/TableGameConfig.h"
#include "scene/Templates.h"
#include "seasonal/GoldPass.h"
#include "seasonal/SeasonPassManager.h"
#include "store/PackReward.h"
#include "store/PackSale.h"
#include "store/StoreItemBase.h"
#include "ui/LineLayout.h"

void SSPGoldPassController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    MonoExtensions::EverySecond(this, &SSPGoldPassController::CheckSale);
}

// The season may end while this is open, and what was paid for earlier may arrive.
void SSPGoldPassController::CheckSale()
{
    if (!SeasonPassManager::CanShowButton() || SeasonPassManager::HasGoldPass())
        OnHide(true);
}

void SSPGoldPassController::OnEnable()
{
    PopWindowsBase::OnEnable();
    EventManager::onRefreshPriceIAP += {this, &SSPGoldPassController::RefreshPriceButton};
}

void SSPGoldPassController::OnDisable()
{
    PopWindowsBase::OnDisable();
    EventManager::onRefreshPriceIAP -= {this, &SSPGoldPassController::RefreshPriceButton};
}

void SSPGoldPassController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnBuy1, [this] { Buy(1); });
    On(btnBuy2, [this] { Buy(2); });
}

void SSPGoldPassController::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    const TableGameConfig& config = GameConfigManager::Instance->tableGameConfig;
    const int sale = GoldPass::Listed(1).Sale, levels = GoldPass::Levels(2);
    const bool hasOutfit = std::ranges::any_of(GoldPass::Contents(), GameRewards::HoldsAnId, &GameRewardItem::type);
    objReward.at(0)->Active(!hasOutfit);
    objReward.at(1)->Active(hasOutfit);
    objSale->Active(sale > 0);
    txtSale->Term("IAP/Sale_off", {{"0", std::to_string(sale)}});
    txtHeart->Term("SeasonPass/GP_content3",
                   {{"0", std::to_string(config.MaxHeart)}, {"1", std::to_string(config.MaxHeartSSP)}});
    objTasks->Active(!SeasonPassManager::IsComplete());
    btnBuy2->Object()->Active(levels <= SeasonPassManager::LevelsLeft()); // nobody pays for what he can't get
    txtLevel->Object()->Active(levels > 0);
    txtLevel->Term("Season/Levels", {{"0", std::to_string(levels)}});
    RefreshPriceButton();
    ShowContents();
}

void SSPGoldPassController::RefreshPriceButton()
{
    StoreItemBase::ShowPrice(txtPrice1, GoldPass::Listed(1).Bundle);
    StoreItemBase::ShowPrice(txtPrice2, GoldPass::Listed(2).Bundle);
}

// The outfit is in the picture.
void SSPGoldPassController::ShowContents()
{
    groupBoost->DestroyChildren();
    for (const GameRewardItem& reward : GoldPass::Contents())
        if (!GameRewards::HoldsAnId(reward.type))
            Templates::Create(itemBoos.name, groupBoost)->Get<PackReward>()->Show(reward);
    const float wanted = groupBoost->Get<RowLayout>()->PreferredSize(0).x;
    groupBoost->Scale(std::min(1.f, groupBoost->Size().x / wanted));
}

void SSPGoldPassController::Buy(int pack)
{
    AudioManager::PlaySoundClickBtn();
    PackSale{.pack = GoldPass::ForSale(pack), .popupName = "GoldPass", .seller = Ref<PopWindowsBase>(this)}.Buy();
}
