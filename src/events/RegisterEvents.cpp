#include "events/RegisterEvents.h"

#include "core/Clocks.h"
#include "data/DataLoginUtils.h"
#include "events/EventEmergencyRushController.h"
#include "events/EventEmergencyRushItem.h"
#include "events/EventEmergencyRushWarning.h"
#include "events/EventEndLessController.h"
#include "events/EventRacingController.h"
#include "events/EventRacingInfoController.h"
#include "events/EventRacingIntroController.h"
#include "events/EventRacingManager.h"
#include "events/InforEventPhamarcy.h"
#include "events/RacePoints.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nManager.h"
#include "map/MapButtonBase.h"
#include "map/MapButtonRule.h"
#include "map/MapChain.h"
#include "map/MapController.h"
#include "map/MapFeatures.h"
#include "popups/LevelShortcut.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "server/LoginSteps.h"
#include "services/OnesignalManager.h"
#include "tutorial/TutorialCodes.h"

namespace
{
using Race = EventRacingManager;
using Rush = EventEmergencyRushManager;

void ShowRank(MapButtonBase& button, int rank)
{
    button.SetActiveGoRank(rank > 0);
    button.SetTextRank("#" + std::to_string(rank));
}

// --- the race on the map

SpriteName RacePicture()
{
    return {"events/racer-" + std::to_string(Race::IDEvent())};
}

bool IsRaceShown()
{
    return Race::CanShowButton() && (Race::CanClaimGift() ? Race::JoinEvent() == 1 : Race::FirstTimeShowIntro() == 1);
}

void AskForRank()
{
    if (Race::MayClaimRank())
        Race::CheckReward(false);
}

// As soon as the race is over, and again as long as the server doesn't say.
void AskForRankAgain()
{
    constexpr double kApart = 60; // seconds
    static double next = 0;
    if (Race::itemRanking() || !Race::HasRankChest() || !GameUtils::CheckHasInternet() || Clocks::Real() < next)
        return;
    next = Clocks::Real() + kApart;
    AskForRank();
}

// Told once a second from the end of the race on.
void FillRace(MapButtonBase& button)
{
    AskForRankAgain();
    button.icon->Get<Image>()->Sprite(RacePicture());
    ShowRank(button, Race::CheckNonePoint() ? 0 : Race::Rank());
    button.SetActiveGoNoti(Race::HasRankChest() || Race::CanClaimMilestone());
    if (Race::CanClaimGift())
        button.SetTextTimeCountdown(I18nManager::GetTextI18n("EventRacing/Result"));
}

void OpenRace()
{
    AudioManager::PlaySoundClickBtn();
    if (Race::CheckNonePoint())
        return UIController::ShowWarning(WARNING_TYPE::CANT_CLAIM_GIFT_EVENT);
    if (Race::JoinEvent() != 1)
        return UIController::InitUIEventRacingIntro();
    if (!GameUtils::CheckHasInternet() && Race::ListItemLeaderBoard.empty())
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    Race::PushScore();
    UIController::InitUIEventRacing();
}

int invitedTo = 0; // the race of the last invitation

bool InvitesToRace()
{
    return GameSetting::Open_event_Racing != 0 && Race::CanShowEventPopup() && Race::JoinEvent() == 0 &&
           invitedTo != Race::ID();
}

bool ShowRaceByItself(const MapChain::Next& next)
{
    if (InvitesToRace())
    {
        invitedTo = Race::ID();
        UIController::InitUIEventRacingIntro({}, {}, {}, next);
        return true;
    }
    if (GameSetting::Open_event_Racing == 0 || !Race::CanShowEventPopup() || Race::JoinEvent() == 0)
        return false;
    if (!GameUtils::CheckHasInternet() || !Race::CanPlayEvent() || std::exchange(MapController::ShowEventPopup, 1) == 1)
        return false;
    UIController::InitUIEventRacing({}, {}, {}, next);
    return true;
}

bool PaysRank()
{
    return GameSetting::Open_event_Racing != 0 && GameUtils::CheckHasInternet() && Race::itemRanking() &&
           Race::MayClaimRank();
}

bool ShowRaceReward(const MapChain::Next& next)
{
    if (!PaysRank())
        return false;
    UIController::InitUIEventRacing({}, {}, {}, next);
    return true;
}

void AddRace()
{
    MapButtonRule::Add({.name = "btnEventRacing",
                        .column = MapButtonRule::Column::Events,
                        .isShown = IsRaceShown,
                        .onTap = OpenRace,
                        .secondsLeft = Race::SecondsToEnd,
                        .fill = FillRace});
    MapChain::Fill(MapStep::CanShowEventPopupEventRacing, ShowRaceByItself,
                   []
                   {
                       const bool isNew = InvitesToRace() && Race::FirstTimeShowIntro() == 0; // it has no button yet
                       return isNew ? MapTurn::Presents : MapTurn::Waits;
                   });
    MapChain::Fill(MapStep::CanShowRewardEventRacing, ShowRaceReward,
                   [] { return PaysRank() ? MapTurn::Presents : MapTurn::Comes; }); // also when the answer comes late
    LoginSteps::AtEachTry(Race::GetData);
    LoginSteps::WhenLoggedIn(AskForRank);
    LoginSteps::AfterEachUpload(Race::SendScore);
    OnesignalManager::RemindBeforeEnd(LocalNotificationEnum::Event_Racing,
                                      [] { return Race::TakesPart() ? Race::SecondsToEnd() : -1; });
    LevelShortcut::Add(
        {.place = LevelShortcut::Place::Racing,
         .icon = RacePicture,
         .isShown = Race::TakesPart,
         .progress = nullptr,
         .secondsLeft = Race::SecondsToEnd,
         .open = [](std::function<void()> closed) { UIController::InitUIEventRacing({}, {}, {}, std::move(closed)); }});
}

// --- the Emergency Rush on the map

bool IsRushShown()
{
    return Rush::CanShowButton() || Rush::CanClaimGift();
}

void FillRush(MapButtonBase& button)
{
    button.Object()->Find("lock")->Active(!Rush::IsUnlocked());
    ShowRank(button, EventBoard::Rank(Rush::Board(RushBoard::Total)));
    button.SetActiveGoNoti(Rush::CanShowNoti());
    if (Rush::CanClaimGift())
        button.SetTextTimeCountdown(I18nManager::GetTextI18n("EmergencyRush/Finished"));
}

void OpenRush()
{
    AudioManager::PlaySoundClickBtn();
    if (!Rush::IsUnlocked())
        EventEmergencyRushWarning::Open(EventEmergencyRushWarning::Kind::EventLocked);
    else if (GameUtils::CheckHasInternet())
        UIController::InitUIEventEmergencyRush();
    else
        UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
}

bool ShowRushByItself(const MapChain::Next& next)
{
    static int invitedTo = 0;
    const bool afterRun = std::exchange(GameSetting::AutoEmergencyRush, false);
    const bool isNew =
        Rush::CanAutoShowPopupEmergencyRushManager() && std::exchange(invitedTo, Rush::ID()) != Rush::ID();
    if (!afterRun && !isNew)
        return false;
    UIController::InitUIEventEmergencyRush({}, {}, {}, next);
    return true;
}

void AddRush()
{
    MapButtonRule::Add({.name = "btnEventEmergencyRush",
                        .column = MapButtonRule::Column::Events,
                        .isShown = IsRushShown,
                        .onTap = OpenRush,
                        .secondsLeft = Rush::SecondsToEnd,
                        .fill = FillRush});
    MapChain::Fill(MapStep::CanAutoShowRewardEmergencyRush, ShowRushByItself,
                   [] { return GameSetting::AutoEmergencyRush ? MapTurn::Comes : MapTurn::Waits; }); // he played for it
    LoginSteps::AtEachTry(Rush::GetData);
    LoginSteps::AfterEachUpload(Rush::SendWaiting);
}

// Who connects an account that the server knows already is somebody else to it, though his game goes on.
void FollowPlayer()
{
    constexpr SavedInt kPlayer{"EventsPlayer"}; // who has joined the events of this save
    const int player = DataLoginUtils::SyncUserId(), before = kPlayer();
    if (player == before)
        return;
    kPlayer(player);
    if (before == 0)
        return;
    Race::JoinAgain();
    Rush::JoinAgain();
}

void AddPharmacy()
{
    MapButtonRule::Add({.name = "btnEventPhamarcy",
                        .column = MapButtonRule::Column::Events,
                        .isShown = [] { return GameSetting::OPEN_EVENT_PHAMARCY != 0; },
                        .onTap = [] { MapFeatures::ClickShowEvent(); }});
}
}

void RegisterEvents()
{
    RegisterEventsTables();
    ComponentTypes::Add<BoardPerson>("BoardPerson");
    ComponentTypes::Add<PinnedRow>("PinnedRow");
    ComponentTypes::Add<RacePoints>("RacePoints");
    ComponentTypes::Add<RushPlace>("RushPlace");
    ComponentTypes::Add<EventRacingController>("EventRacingController");
    ComponentTypes::Add<EventRacingItemController>("EventRacingItemController");
    ComponentTypes::Add<EventRacingIntroController>("EventRacingIntroController");
    ComponentTypes::Add<EventRacingInfoController>("EventRacingInfoController");
    ComponentTypes::Add<EventEmergencyRushController>("EventEmergencyRushController");
    ComponentTypes::Add<EventEmergencyRushItem>("EventEmergencyRushItem");
    ComponentTypes::Add<EventEmergencyRushInfoController>("EventEmergencyRushInfoController");
    ComponentTypes::Add<EventEmergencyRushWarning>("EventEmergencyRushWarning");
    ComponentTypes::Add<EventEndLessController>("EventEndLessController");
    ComponentTypes::Add<ItemEventEndless>("ItemEventEndless");
    ComponentTypes::Add<InforEventPhamarcy>("InforEventPhamarcy");
    AddRace();
    AddRush();
    AddPharmacy();
    LoginSteps::WhenSaveIsSettled(FollowPlayer);
    LoginSteps::AtEachTry(EventEndLessController::CheckOpenEvent);
    TutorialCodes::AddAdvance(13,
                              {.parts = {{.holds = [] { return !EventEndLessController::Instance; }, .pause = true}}});
    AddEventShowcases();
}
