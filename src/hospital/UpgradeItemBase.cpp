/*
 * Handles one upgrade from display to purchase. OnSetUI draws the card and lets the subclass
 * describe the next rank through ShowEffect. A press goes through UpgradeItem to Purchase, and
 * either the payment or the completed offer ends in OnUpgradeSuccessful, which raises the rank,
 * redraws, runs AfterUpgrade and then updates recommendation, tracking and tasks. Cards also
 * listen for upgraded devices, because a card can show a device's picture.
 */
#include "hospital/UpgradeItemBase.h"

#include "core/Clocks.h"
#include "data/DataAchievement.h"
#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/UpgradeData.h"
#include "hospital/DetailController.h"
#include "hospital/HospitalPictures.h"
#include "hospital/UpgradeController.h"
#include "popups/EffectController.h"
#include "popups/UIController.h"
#include "seasonal/DataHappinessTask.h"
#include "seasonal/DataSSPTask.h"
#include "services/ByteBrewTracking.h"
#include "tutorial/TutorialManage.h"

void UpgradeItemBase::OnEnable()
{
    Card()->btnUpgrade->AddListener(Bound(this, &UpgradeItemBase::OnClickBtnUpgrade));
    Card()->btnInfo->AddListener(Bound(this, &UpgradeItemBase::OnClickBtnInfo));
    EventDispatcher::Instance.AddListener(EventName::SetUIRevenueWhenUpgradeDevice,
                                          {this, &UpgradeItemBase::OnDeviceUpgraded});
}

void UpgradeItemBase::OnDisable()
{
    Card()->btnUpgrade->RemoveListeners();
    Card()->btnInfo->RemoveListeners();
    EventDispatcher::Instance.RemoveListener(EventName::SetUIRevenueWhenUpgradeDevice,
                                             {this, &UpgradeItemBase::OnDeviceUpgraded});
}

void UpgradeItemBase::OnSetItemData(const Upgrade& shown)
{
    upgrade = pictured = shown;
    const auto all = Upgrade::All();
    // When DevicesUpgradeImage names a device, its picture and rank are shown, while upgrade stays
    // the thing that is bought. Without a match the card uses its own.
    const auto device = std::ranges::find_if(
        all, [&](const Upgrade& other)
        { return other.group == UpgradeGroup::Device && other.data.ID == shown.data.DevicesUpgradeImage; });
    if (device != all.end())
        pictured = *device;
    OnSetUI();
}

void UpgradeItemBase::OnSetUI()
{
    Card()->txtHeader->Term("Upgrade/" + upgrade.data.NameKey);
    Card()->ShowRanks(upgrade.Rank(), upgrade.data.MaxRank);
    ShowLook();
    // Full is tested first and locked next, so NextRank and ShowEffect run only when there is a
    // next rank to read. At the last rank the lists of numbers may have no further entry.
    if (upgrade.IsFull())
        return Card()->ShowFull();
    if (!upgrade.IsOpen())
        return Card()->ShowLocked(upgrade.data.LevelUnlock);
    Card()->ShowForSale(upgrade.NextRank());
    ShowEffect();
}

void UpgradeItemBase::ShowLook()
{
    const UpgradeItemData& row = pictured.data;
    // With ChangeIcon 1, an IconName of "chair" at rank 2 gives "chair2".
    const std::string name = row.IconName + (row.ChangeIcon == 1 ? std::to_string(pictured.Rank()) : "");
    const SpriteName picture = pictured.group == UpgradeGroup::Nurse ? SpriteName("Res1/Upgrade/" + name)
                                                                     : HospitalPictures::Find("Upgrade/", name);
    // Without a picture for this rank the previous one stays.
    if (picture)
        Card()->imgItemIcon->Sprite(picture);
}

void UpgradeItemBase::ShowNumbers(const std::vector<int>& values)
{
    // Ranks count from 1 and the list from 0: at rank 2 this shows values[1] and values[2].
    const auto number = [&](int place) { return std::to_string(values.at(static_cast<std::size_t>(place))); };
    const int rank = upgrade.Rank();
    Card()->ShowEffect(upgrade.data.EffectKey1, upgrade.data.EffectProperty1,
                       {{"0", number(rank - 1)}, {"1", number(rank)}});
}

void UpgradeItemBase::ShowGain(const std::string& caption, const std::string& value, int gain)
{
    Card()->ShowEffect(caption, value, {{"0", std::to_string(gain)}});
}

void UpgradeItemBase::OnClickBtnUpgrade()
{
    AudioManager::PlaySoundClickBtn();
    ByteBrewTracking::TrackClickUpgradeItem(
        {{"IDItem", std::to_string(upgrade.data.ID)}, {"LevelCurrent", std::to_string(upgrade.Rank())}});
    UpgradeItem();
}

void UpgradeItemBase::UpgradeItem()
{
    if (upgrade.IsFull() || !upgrade.IsOpen())
        return;
    const Purchase next = upgrade.NextRank();
    // In a direct purchase only a price in coins counts for the achievement; another currency
    // passes 0.
    if (next.Buy())
        OnUpgradeSuccessful(next.currency == REWARD_TYPE::COIN ? next.price : 0);
    else
        next.OfferMissing({}, Bound(this, [this, owned = next.price - next.Missing()] { OnUpgradeSuccessful(owned); }));
}

void UpgradeItemBase::OnUpgradeSuccessful(int coinSpent)
{
    constexpr int kBought = 0;
    AudioManager::PlaySoundUpgradeEffect();
    if (coinSpent > 0)
        DataManager::GetDataModel().achievement.SpendCoinOnUpgrade(coinSpent);
    // Raised first: the redraw, the recommendation and the tracking that follow need the new rank.
    upgrade.Raise();
    OnSetUI();
    const auto effects = EffectController::Instance;
    effects->InsEffect(effects->EffectInit.at(kBought), Card()->btnUpgrade->Object()->Position() + Vec2{0, 1}, -90, 1,
                       Object());
    AfterUpgrade();
    CompleteUpgrade();
}

void UpgradeItemBase::CompleteUpgrade()
{
    if (objHand)
        objHand->Destroy();
    if (UpgradeController::Instance)
        UpgradeController::Instance->CheckShowRecommend();
    ByteBrewTracking::TrackUpgradeItemComplete(
        {{"IDItem", std::to_string(upgrade.data.ID)}, {"LevelUpgrade", std::to_string(upgrade.Rank())}});
    DataManager::GetDataModel().happiness.AddTaskScore(HappinessTask::Upgraded, 1);
    DataManager::GetDataModel().sspTask.AddQuestScore(SeasonTask::Upgrade, 1);
}

void UpgradeItemBase::OnClickBtnInfo()
{
    AudioManager::PlaySoundClickBtn();
    // Copies the data and the icon, so the popup doesn't depend on this card when it opens.
    const auto show = [data = upgrade.data, icon = Card()->imgItemIcon->Sprite()](Ref<DetailController> popup)
    {
        if (data.Group == "Doctor")
            popup->SetUIDoctor(data);
        else
            popup->SetUI(data, icon);
    };
    UIController::InitUIDetail(show);
}

void UpgradeItemBase::OnDeviceUpgraded(EventName, const EventData& data)
{
    // Matches cards that borrow the picture of this device; their icon may change with its rank.
    if (const int* const device = std::get_if<int>(&data); device && *device == upgrade.data.DevicesUpgradeImage)
        OnSetUI();
}

void UpgradeItemBase::ShowRecommend(bool active, bool highly, bool showHand)
{
    Card()->ShowBadge(active, highly);
    if (objHand)
        objHand->Destroy();
    // The hand is for the best choice only, outside a tutorial, and when nothing is missing from
    // the price. NextRank must stand last: unmarking a card that has just become full passes
    // highly as false and so doesn't ask for a rank beyond the top.
    if (!highly || !showHand || TutorialManage::isTutorial || upgrade.NextRank().Missing() > 0)
        return;
    const auto& other = UpgradeController::Instance->objHand;
    objHand = other->Copy(other->Parent()); // over all cards
    objHand->Rotation(0);
    time = 0;
}

// It comes and goes, and never together with the screen's own hand.
void UpgradeItemBase::OnFrame()
{
    constexpr float kShown = 2, kGone = 3.5f; // seconds
    if (!objHand)
        return;
    constexpr Vec2 kBesidePrice{100, 0};
    // Set on each frame, as the button moves when the list scrolls.
    objHand->Position(Card()->btnUpgrade->Object()->ToWorld(kBesidePrice));
    // Hidden for 2 seconds, shown until 3.5, then from 0 again. While the screen's own hand shows,
    // time stays 0 and this one is hidden.
    time = UpgradeController::Instance->showHand || time > kGone ? 0 : time + Clocks::FrameTime();
    objHand->Active(time > kShown);
}
