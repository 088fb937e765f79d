#include "events/EventEmergencyRushController.h"

#include "core/Callbacks.h"
#include "data/DataManager.h"
#include "events/EventEmergencyRushItem.h"
#include "events/EventEmergencyRushWarning.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/EventManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "map/MapButtonController.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "services/ByteBrewTracking.h"
#include "store/IAPRewardController.h"

namespace
{
using Rush = EventEmergencyRushManager;

void ReportRewards(const std::vector<GameRewardItem>& rewards)
{
    for (const auto& [type, quantity, part, map] : rewards)
    {
        const std::string amount = std::to_string(quantity);
        if (type == REWARD_TYPE::COIN)
            ByteBrewTracking::TrackEventEmergencyRush({.CoinEarn = amount});
        else if (type == REWARD_TYPE::GEM)
            ByteBrewTracking::TrackEventEmergencyRush({.GemEarn = amount});
        else
            ByteBrewTracking::TrackEventEmergencyRush({.BoostEarn = std::to_string(static_cast<int>(type)) + amount});
    }
}
}

void EventEmergencyRushController::OnFirstFrame()
{
    if (MapButtonController::Instance)
        EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    countdown = MonoExtensions::EverySecond(this, &EventEmergencyRushController::ShowTime);
    FetchBoards();
}

void EventEmergencyRushController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnInfo,
       []
       {
           AudioManager::PlaySoundClickBtn();
           UIController::InitUIEventEmergencyRushInfo();
       });
    const auto open = [this](const Ref<Button>& button, RushBoard board)
    {
        On(button,
           [this, board]
           {
               AudioManager::PlaySoundClickBtn();
               ShowLeaderBoard(board);
           });
    };
    open(btnShowLeaderBoard, RushBoard::Best);
    open(lists.at(0).tab, RushBoard::Best);
    open(lists.at(1).tab, RushBoard::Total);
    On(btnCloseLeaderBoard,
       [this]
       {
           AudioManager::PlaySoundClickBtn();
           ShowHome();
       });
    On(btnPlay, &EventEmergencyRushController::OnClickBtnPlay);
    On(btnPlayLocked, OnClickLock);
}

void EventEmergencyRushController::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    ShowPlayer();
    ShowHome();
    loadHome->Active(true);
}

// --- home

void EventEmergencyRushController::ShowPlayer()
{
    using namespace DataKey::CommonKey;
    DataCommon& common = DataManager::GetDataModel().common;
    imgAvatar->Sprite(GameUtils::GetAvatarIcon(common.GetInt(PlayerAvatarID, 1)));
    imgFrame->Sprite(GameUtils::GetFrameIcon(common.GetInt(PlayerFrameID, 1)));
    txtName->Text(common.GetString(PlayerName, PlayerNameDefault));
}

void EventEmergencyRushController::ShowHome()
{
    _objHome->Active(true);
    _objLeaderBoard->Active(false);
    best->Show(RushBoard::Best);
    total->Show(RushBoard::Total);
    ShowPlay();
}

void EventEmergencyRushController::ShowPlay()
{
    const int hospital = Rush::IDEvent();
    const bool isOpen = Rush::IsHospitalUnlocked(), runs = Rush::CanShowEvent();
    txtHos->Term("MapNavigation/Hospital_name" + std::to_string(hospital));
    if (hospital >= 1 && hospital <= static_cast<int>(_sprHos.size()))
        imgHos->Sprite(_sprHos[static_cast<std::size_t>(hospital - 1)]);
    _objLock->Active(!isOpen);
    btnPlay->Object()->Active(isOpen || !runs);
    btnPlayLocked->Object()->Active(!isOpen && runs);
    btnPlay->Interactable(runs);
    btnPlay->Get<Image>()->Sprite(runs ? sprPlay : sprPlayGrey);
    const bool isClaimed = Rush::ClaimRewardBest() == 1 || Rush::ClaimRewardTotal() == 1;
    txtPlay->Term(runs ? "EmergencyRush/Play" : isClaimed ? "EmergencyRush/Claimed" : "EmergencyRush/Finished");
}

void EventEmergencyRushController::ShowTime()
{
    const int left = Rush::SecondsToEnd();
    if (Rush::CanShowEvent()) // the last second shows 0
        return txtTimeCountdown->Text(GameUtils::GetTimeStringUIMap(left));
    txtTimeCountdown->Term("EmergencyRush/Finished");
    ShowPlay();
    countdown.Stop();
}

void EventEmergencyRushController::OnClickBtnPlay()
{
    AudioManager::PlaySoundClickBtn();
    if (!Rush::CanShowEvent())
        return ShowPlay();
    if (GameSetting::STATE_GAME == StateGame::GAMEPLAY || !MapButtonController::Instance)
        return OnHide(true);
    const auto joined = [this](std::optional<WARNING_TYPE> problem) // a run counts only for those who take part
    {
        if (problem)
            return UIController::ShowWarning(*problem);
        if (!MapButtonController::StartEmergencyRush())
            return OnClickLock();
        OnHide(false); // whatever would follow on the map gives way to the run
    };
    Rush::JoinGroup(Bound(this, joined));
}

void EventEmergencyRushController::OnClickLock()
{
    AudioManager::PlaySoundClickBtn();
    EventEmergencyRushWarning::Open(EventEmergencyRushWarning::Kind::HospitalLocked);
}

// --- the lists

void EventEmergencyRushController::FetchBoards()
{
    const auto fetch = [this]
    {
        const auto hasTotal = [this](std::optional<WARNING_TYPE> problem)
        {
            const auto hasBest = [this, problem](std::optional<WARNING_TYPE> other)
            { OnFetched(problem ? problem : other); };
            Rush::GetLeaderBoard(RushBoard::Best, Bound(this, hasBest));
        };
        Rush::GetLeaderBoard(RushBoard::Total, Bound(this, hasTotal));
    };
    if (!Rush::CanShowEvent())
        return fetch();
    const auto joined = [fetch, self = Ref<EventEmergencyRushController>(this),
                         isNew = Rush::JoinEvent() == 0](std::optional<WARNING_TYPE> problem)
    {
        if (isNew && !problem)
            UIController::InitUIEventEmergencyRushInfo();
        Rush::PushScore(Bound(&*self, fetch));
    };
    Rush::JoinGroup(Bound(this, joined));
}

void EventEmergencyRushController::OnFetched(std::optional<WARNING_TYPE> problem)
{
    loadHome->Active(false);
    for (const RushBoard board : {RushBoard::Best, RushBoard::Total})
        FillList(board);
    if (_objHome->Active())
        ShowHome();
    const bool canClaim = Rush::CanClaimGift();
    const bool isKnown = !Rush::Board(RushBoard::Best).empty() && !Rush::Board(RushBoard::Total).empty();
    if (!problem && canClaim)
        StartRoutine(ClaimAll());
    else if (problem == WARNING_TYPE::SERVER_ERROR_EmergencyRush && (canClaim || !isKnown))
        UIController::ShowWarning(*problem);
}

void EventEmergencyRushController::FillList(RushBoard board)
{
    const auto& rows = Rush::Board(board);
    const RushList& shown = lists.at(static_cast<std::size_t>(board));
    const auto makeRow = [board, list = shown.list](int index)
    {
        const auto row = list->Take();
        row->Active(true);
        row->Get<EventEmergencyRushItem>()->Init(board, index);
        return row;
    };
    shown.list->Show(static_cast<int>(rows.size()), makeRow);
    shown.list->GoTo(0);
    const int own = EventBoard::Rank(rows) - 1;
    if (own >= 0)
        for (const auto& copy : {shown.pinned->above, shown.pinned->below})
            copy->Get<EventEmergencyRushItem>()->Init(board, own);
    shown.pinned->Pin(own);
}

void EventEmergencyRushController::ShowLeaderBoard(RushBoard board)
{
    _objHome->Active(false);
    _objLeaderBoard->Active(true);
    const RushList& chosen = lists.at(static_cast<std::size_t>(board));
    for (const RushList& each : lists)
    {
        const bool isChosen = each.root == chosen.root;
        each.root->Active(isChosen);
        each.tab->Get<Image>()->Sprite(isChosen ? tabSelect : tabDeselect);
    }
    FillList(board);
}

// --- the rewards

void EventEmergencyRushController::SetClosable(bool closable)
{
    isClaiming = !closable;
    btnClose->Interactable(closable);
    btnCloseLeaderBoard->Interactable(closable);
    for (const RushList& each : lists)
        each.tab->Interactable(closable);
}

void EventEmergencyRushController::OpenBox(RushBoard board)
{
    const auto group = static_cast<std::size_t>(std::max(0, Rush::Bracket(Rush::Rank(board)())));
    boxClosed->Sprite(sprClosed.at(group));
    boxOpen->Sprite(sprOpen.at(group));
    blu->Active(true);
    aniGiftBox->Play();
}

Routine EventEmergencyRushController::ClaimAll()
{
    constexpr double kLook = 1, kBox = 2;
    const Until isShown([] { return !IAPRewardController::Instance; });
    SetClosable(false);
    constexpr RushBoard kBoards[] = {RushBoard::Best, RushBoard::Total};
    for (const RushBoard board : kBoards)
    {
        if (Rush::Claimed(board)() != 0)
            continue;
        ShowLeaderBoard(board);
        co_await Seconds{kLook};
        const std::vector<GameRewardItem> rewards = Rush::Claim(board);
        ShowLeaderBoard(board);
        if (rewards.empty())
            continue;
        ReportRewards(rewards);
        OpenBox(board);
        co_await Seconds{kBox};
        blu->Active(false);
        IAPRewardController::Open(rewards);
        co_await isShown;
    }
    Rush::ClaimDone(1);
    Rush::CheckReward();
    SetClosable(true);
    ShowHome();
    EventManager::RaiseOnCheckShowNotiEvent();
}
