/*
 * Runs the race popup through its three states: announced, running and ended. UpdateUI resets what
 * depends on the player's place and picks the state; a countdown that runs out calls ShowRace,
 * which picks again. The running and the ended state each ask EventRacingManager for their own
 * leaderboard, and both answers come in through OnBoard. ShowLeaderBoard then fills the list from
 * the manager's rows and, when a reward for the rank is due, starts ClaimRank.
 */
#include "events/EventRacingController.h"

#include "events/EventRacingManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "foundation/StoredTime.h"
#include "map/MapButtonController.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"

namespace
{
constexpr Vec2 kAlone{0, 10}, kBesideOffer{-230, 10};
}

void EventRacingController::OnFirstFrame()
{
    if (MapButtonController::Instance)
        EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void EventRacingController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnPlayCommingSoon, &EventRacingController::OnClickBtnClose);
    On(btnPlay, &EventRacingController::OnClickBtnPlay);
    On(btnInfo,
       []
       {
           AudioManager::PlaySoundClickBtn();
           UIController::InitUIEventRacingInfo();
       });
}

// Kinds count from 1 and sprites from 0, so kind 2 takes sprite 1; a kind without a sprite leaves
// the icons alone. The offer, the pinned row and the result stay hidden until a board has come.
void EventRacingController::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    const int kind = EventRacingManager::IDEvent();
    txtScore->Text(std::to_string(EventRacingManager::GetGoalData().Milestones_3));
    for (const auto& label : txtContent)
        label->Term("EventRacing/Content" + std::to_string(kind));
    if (kind >= 1 && kind <= static_cast<int>(sprIconEvent.size()))
        for (const auto& icon : imgIconEvent)
            icon->Sprite(sprIconEvent[static_cast<std::size_t>(kind - 1)]);
    ShowOffer(false);
    pinned->Pin(-1);
    txtResult->Object()->Active(false);
    if (EventRacingManager::CheckNonePoint())
        ShowAnnounced();
    else
        ShowRace();
}

// Also entered from the countdowns, so it sets the visibility of everything that ShowAnnounced
// changes. The loading sign stays until ShowLeaderBoard takes it away.
void EventRacingController::ShowRace()
{
    objComingSoon->Active(false);
    objEvent->Active(true);
    loadSocial->Active(true);
    if (EventRacingManager::CanPlayEvent())
        ShowRunning();
    else
        ShowEnded();
}

void EventRacingController::ShowRunning()
{
    btnPlay->Object()->Active(true);
    // At the end ShowRace asks CanPlayEvent again and, once that says no, goes on to ShowEnded,
    // which fetches the final board.
    CountDown(txtTimeCountdown, EventRacingManager::TimeEnd, "IAP/Ended", [this] { ShowRace(); });
    EventRacingManager::GetLeaderBoard(Bound(this, &EventRacingController::OnBoard));
}

void EventRacingController::ShowEnded()
{
    btnPlay->Object()->Active(false);
    // Nothing follows this countdown; the label just keeps the result text.
    CountDown(txtTimeCountdown, EventRacingManager::TimeShowTo, "EventRacing/Result");
    EventRacingManager::GetLeaderBoardFinal(Bound(this, &EventRacingController::OnBoard));
}

void EventRacingController::ShowAnnounced()
{
    objComingSoon->Active(true);
    objEvent->Active(false);
    loadSocial->Active(false);
    CountDown(txtTimeCountdown2, EventRacingManager::TimeStart, "", [this] { ShowRace(); });
}

// Shows the time left until a moment, then the term in over, then calls reached if there is one.
// The moment comes as a function and is read at each tick, so a changed time takes effect while
// the countdown runs.
void EventRacingController::CountDown(const Ref<Label>& label, std::string (*until)(), const std::string& over,
                                      std::function<void()> reached)
{
    // There is one handle for both labels, so a new countdown ends the one before it.
    countdown.Stop();
    const auto tick = [this, label, until, over, reached = std::move(reached)]
    {
        const int left = EventRacingManager::CountTime(until());
        if (left >= 0 && !StoredTime::HasPassed(until())) // the last second shows 0
            return label->Text(GameUtils::GetTimeStringUIMap(left));
        label->Term(over);
        const auto next = reached; // stopping ends the routine that holds it
        // Must come before next, which may start another countdown in the same handle; stopping
        // afterwards would end that new one.
        countdown.Stop();
        if (next)
            next();
    };
    countdown = MonoExtensions::EverySecond(this, tick);
}

// The board is drawn even after a problem, with whatever rows the manager holds.
void EventRacingController::OnBoard(std::optional<WARNING_TYPE> problem)
{
    ShowLeaderBoard();
    if (problem) // once this popup stands there, or the notice would lie below it
        Later("Problem", 0, [problem] { UIController::ShowWarning(*problem); });
}

void EventRacingController::ShowLeaderBoard()
{
    loadSocial->Active(false);
    ShowOffer(GameSetting::Open_IAP_EventRace == 1);
    const auto& board = EventRacingManager::ListItemLeaderBoard;
    // Ranks count from 1 and rows from 0: rank 3 is row 2, and rank 0 becomes -1, which stands for
    // no place of one's own.
    const int own = EventRacingManager::Rank() - 1;
    const auto makeRow = [this, own](int index)
    {
        const auto row = ListViewLeaderBoard->Take();
        row->Active(true);
        const auto item = row->Get<EventRacingItemController>();
        item->Init(index);
        return row;
    };
    ListViewLeaderBoard->Show(static_cast<int>(board.size()), makeRow);
    ListViewLeaderBoard->GoTo(0);
    if (own >= 0)
    {
        // Both copies of the player's row are filled, the one above the list and the one below it.
        for (const auto& copy : {pinned->above, pinned->below})
            copy->Get<EventRacingItemController>()->Init(own);
        // The list may have no row object for that place at the moment.
        if (const auto row = ListViewLeaderBoard->Row(own))
            row->Get<EventRacingItemController>()->MovePlane();
    }
    pinned->Pin(own);
    txtResult->Object()->Active(own >= 0 && EventRacingManager::CanClaimGift());
    txtResult->Term("EventRacing/Place", {{"0", std::to_string(own + 1)}});
    // The short wait lets the board be seen before the loading screen covers it.
    if (EventRacingManager::MayClaimRank() && !EventRacingManager::RankRewards(own + 1).empty())
        Later("ClaimRank", 0.6, [this] { ClaimRank(); });
}

void EventRacingController::ClaimRank()
{
    constexpr float kLongest = 20; // seconds
    // Asked again, because the answer may have changed during the wait.
    if (!EventRacingManager::MayClaimRank())
        return;
    UIController::InitUILoading(kLongest);
    // Doesn't hold the popup, which may be closed before the answer comes. The loading screen has
    // to go in either case, so that is done before Instance is checked.
    const auto done = [](std::optional<WARNING_TYPE> problem)
    {
        UIController::DestroyLoading();
        if (!Instance)
            return;
        if (problem)
            UIController::ShowWarning(*problem);
        else
            EventDispatcher::Instance.Dispatch(EventName::UpdateUIScoreEventRacing);
    };
    EventRacingManager::CheckReward(true, done);
}

// The background moves 230 to the left to make room for the offer and returns once it is bought.
void EventRacingController::ShowOffer(bool shown)
{
    erIAPController->Object()->Active(shown);
    imgBg1->Offset(shown ? kBesideOffer : kAlone);
    if (shown)
        erIAPController->SetActionOnBuySuccess(Bound(this, [this] { ShowOffer(false); }));
}

void EventRacingController::OnClickBtnPlay()
{
    AudioManager::PlaySoundClickBtn();
    // In a level, or without a map, there is nothing to start, so the popup just closes.
    if (GameSetting::STATE_GAME == StateGame::GAMEPLAY || !MapButtonController::Instance)
        return OnHide(true);
    OnHide(false); // whatever would follow on the map gives way to the level
    MapButtonController::Instance->ClickBtnPlay();
}
