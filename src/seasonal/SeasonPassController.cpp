#include "seasonal/SeasonPassController.h"

#include "data/DataManager.h"
#include "data/DataManagerEvent.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "foundation/I18nManager.h"
#include "foundation/MonoExtensions.h"
#include "foundation/TYPE_POPUP.h"
#include "foundation/TimeUtils.h"
#include "map/MapButtonController.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "seasonal/DataSSPTask.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/MonthlyEvents.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/SpeedUpPackManager.h"
#include "seasonal/TableSeasonPassReward.h"
#include "services/ByteBrewTracking.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr float kColumn = 335; // pixels
constexpr const char* kFromHere = "Click_ButtonMap";

// The first place with a present that waits, or else the player's own.
int Next()
{
    return SeasonPassManager::FirstToClaim().value_or(SeasonPassManager::Record().Level);
}

std::pair<int, int> Track()
{
    return {SeasonPassManager::ID(), SeasonPassManager::IDBundle()};
}
}

void SeasonPassController::OnCreate()
{
    PopWindowsBase::OnCreate();
    if (SeasonPassManager::GetTimeCountDown() <= 0) // what leads here has been open since yesterday
        MonthlyEvents::CheckMonth();
    // A new table may ask for fewer points than there are already.
    DataManager::GetDataModel().seasonPass.AddScore(SeasonPassManager::ID(), 0, false);
    DataManagerEvent::onSSPPointChange += {this, &SeasonPassController::UpdateListSsp};
    DataManagerEvent::onSSPLevelChange += {this, &SeasonPassController::UpdateListSsp};
}

void SeasonPassController::OnDestroy()
{
    DataManagerEvent::onSSPPointChange -= {this, &SeasonPassController::UpdateListSsp};
    DataManagerEvent::onSSPLevelChange -= {this, &SeasonPassController::UpdateListSsp};
    PopWindowsBase::OnDestroy();
}

void SeasonPassController::OnFirstFrame()
{
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    TutorialManage::InitStepTutorialMap(true, TutorialOccasion::SeasonPass);
    MonoExtensions::InvokeRepeatingSafe(
        Ref<Component>(this),
        [this]
        {
            CheckNewDay();
            CheckNewSeason();
        },
        RealSeconds{1}, RealSeconds{1});
}

void SeasonPassController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnInfo, &SeasonPassController::OnClickBtnInfo);
    On(btnAddPoint, &SeasonPassController::OnClickBtnAddPoint);
    On(btnUnlock, &SeasonPassController::OnClickBtnUnlock);
    On(btnSpeedUpPack, &SeasonPassController::OnClickBtnSpeedUpPack);
    On(btnGoOn, &SeasonPassController::OnClickBtnGoOn);
    const auto open = [this](void (SeasonPassController::*tab)())
    {
        return [this, tab]
        {
            AudioManager::PlaySoundClickBtn();
            (this->*tab)();
        };
    };
    On(btnTabReward, open(&SeasonPassController::OpenTabReward));
    On(btnTabTask, open(&SeasonPassController::OpenTabTask));
}

void SeasonPassController::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    btnUnlock->Object()->Active(!SeasonPassManager::HasGoldPass() && SeasonPassManager::CanShowButton());
    ShowWaysToPoints();
    MakeColumns();
    OpenTabReward();
}

void SeasonPassController::OnClickBtnClose()
{
    if (!claimingReward)
        PopWindowsBase::OnClickBtnClose();
}

Ref<SSPItemColumn> SeasonPassController::NextColumn() const
{
    return columns.at(std::min(static_cast<std::size_t>(Next()), columns.size() - 1));
}

void SeasonPassController::UpdateListSsp()
{
    progress->UpdateUILevel();
    if (goTabReward->Active())
        goLevelReward->SetLevelReward();
    ShowWaysToPoints();
}

void SeasonPassController::ShowCounters()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true}, false);
}

void SeasonPassController::EndClaim()
{
    claimingReward = false;
    UpdateListSsp();
}

// There are none once the last level is reached.
void SeasonPassController::ShowWaysToPoints()
{
    const bool wanted = !SeasonPassManager::IsComplete();
    btnAddPoint->Object()->Active(wanted);
    btnTabTask->Object()->Active(wanted && SeasonPassManager::CanShowDailyTask());
    if (!wanted && goTabTask->Active())
        OpenTabReward();
}

// --- the tabs

void SeasonPassController::ShowTab(bool isTask)
{
    goTabReward->Active(!isTask);
    goLevelReward->Object()->Active(!isTask);
    goTabTask->Active(isTask);
    goTaskButtons->Active(isTask);
    btnTabReward->Get<Image>()->Sprite(isTask ? sprTabDeselect : sprTabSelect);
    btnTabTask->Get<Image>()->Sprite(isTask ? sprTabSelect : sprTabDeselect);
}

void SeasonPassController::OpenTabReward()
{
    ShowTab(false);
    ScrollTo(Next());
    goLevelReward->SetLevelReward();
}

void SeasonPassController::OpenTabTask()
{
    dayOfTasks = TimeUtils::GetStableServerTime().Day();
    DataManager::CheckResetNewDay();
    if (!claimingReward) // the game may have ended before the last task was replaced
        DataManager::GetDataModel().sspTask.ReplaceClaimed();
    btnSpeedUpPack->Object()->Active(SpeedUpPackManager::CanShowButton());
    ShowTab(true);
}

// Whoever has no gold pass gets new tasks with each day, also while he looks at them.
void SeasonPassController::CheckNewDay()
{
    if (SeasonPassManager::GetTimeCountDown() <= 0)
        btnUnlock->Object()->Active(false);
    const int today = TimeUtils::GetStableServerTime().Day();
    if (!goTabTask->Active() || claimingReward || std::exchange(dayOfTasks, today) == today)
        return;
    DataManager::CheckResetNewDay();
    for (const auto& task : lstTask)
        task->SetUI();
}

// The server may name another one, or other presents, while this one is looked at.
void SeasonPassController::CheckNewSeason()
{
    if (!claimingReward && track != Track())
        UpdateUI();
}

void SeasonPassController::MakeColumns()
{
    track = Track();
    content->DestroyChildren();
    columns.clear();
    for (const SSPRewardData& row : GameConfigManager::Instance->tableSSPReward.datas)
    {
        columns.push_back(Templates::Create(column.name, content)->Get<SSPItemColumn>());
        columns.back()->SetUI(row, static_cast<int>(columns.size()) - 1);
    }
}

// With the one before it in view, too, and with the whole of a price that would stand half outside.
void SeasonPassController::ScrollTo(int column)
{
    constexpr float kPrice = 96; // that reaches over from the column before
    const auto first = static_cast<std::size_t>(std::max(column - 1, 0));
    const bool hasPrice = first > 0 && columns.at(first - 1)->btnNextLevel->Object()->Active();
    content->Offset({(hasPrice ? kPrice : 0) - kColumn * static_cast<float>(first), 0});
}

// --- the buttons

void SeasonPassController::OnClickBtnInfo()
{
    if (claimingReward)
        return;
    AudioManager::PlaySoundClickBtn();
    UIController::InitUISSPInfo();
}

void SeasonPassController::OnClickBtnAddPoint()
{
    AudioManager::PlaySoundClickBtn();
    UIController::ShowBubbleReward({.direction = BR_DIRECTION_TYPE::BOTTOM,
                                    .parent = Object(),
                                    .posSpawn = btnAddPoint->Object()->Position() + Vec2{0, 0.3f},
                                    .text = I18nManager::GetTextI18n("SeasonPass/Collect_point"),
                                    .opener = btnAddPoint});
}

// What this popup was opened for goes on when the season is closed for good.
std::function<void()> SeasonPassController::Reopen()
{
    return [closed = std::exchange(onHideCallBack, {})] { UIController::InitUISeasonPass({}, {}, {}, closed); };
}

void SeasonPassController::OnClickBtnUnlock()
{
    if (claimingReward)
        return;
    AudioManager::PlaySoundClickBtn();
    const auto closed = [reopen = Reopen()]
    {
        reopen();
        if (SeasonPassManager::HasGoldPass())
            UIController::InitUIRewardSSP();
    };
    UIController::InitUISSPGoldPass({}, {}, {}, closed);
    OnHide(false);
}

void SeasonPassController::OnClickBtnSpeedUpPack()
{
    if (claimingReward)
        return;
    AudioManager::PlaySoundClickBtn();
    UIController::InitUISpeedUpPack({}, {}, {}, Reopen());
    ByteBrewTracking::TrackIAPPopupShow("SpeedUpPack", TYPE_POPUP::CLICK_OPEN, kFromHere);
    OnHide(false);
}

void SeasonPassController::OnClickBtnGoOn()
{
    if (claimingReward)
        return;
    const auto map = MapButtonController::Instance;
    if (!map || !map->Object()->ActiveInTree()) // a level is being chosen, and comes back when this closes
        return OnClickBtnClose();
    map->ClickBtnPlay();
    onHideCallBack = {};
    OnHide(false);
}

// --- the gold lane opens

void SeasonPassController::ShowLockGold()
{
    for (const auto& one : columns)
        one->gold->ShowLock();
}

void SeasonPassController::ShowUnLock()
{
    ScrollTo(0);
    StartRoutine(Unlock());
}

Routine SeasonPassController::Unlock()
{
    constexpr double kApart = 0.2;
    for (std::size_t i = 0; i < columns.size(); ++i)
    {
        columns[i]->gold->CheckPlayAnimGoldPass();
        co_await Seconds{kApart};
    }
}
