#include "map/MapController.h"

#include "app/StartLog.h"
#include "core/Clocks.h"
#include "core/Input.h"
#include "core/World.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "downloads/PackQueue.h"
#include "foundation/EventDispatcher.h"
#include "foundation/EventManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/MonoExtensions.h"
#include "foundation/TableFashions.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TimeUtils.h"
#include "hospital/SelectOptionController.h" // upwards: nothing comes up while somebody decorates
#include "map/GiftBox.h"
#include "map/MapButtonController.h"
#include "map/MiniGameOffer.h"
#include "map/WorldmapController.h"
#include "minigames/SelectMiniGameController.h" // upwards: each visit counts the keys of the small games
#include "popups/LoadingController.h"
#include "popups/TapBlocker.h"
#include "popups/TopbarManager.h"
#include "popups/UIConstants.h"
#include "popups/UIController.h"
#include "retention/AchievementController.h" // upwards: shows by itself what can be built
#include "retention/AchievementManager.h"    // upwards: shows which achievements are near
#include "retention/WelcomeBackManager.h"    // upwards: each visit may be the return of somebody who was away
#include "seasonal/MonthlyEvents.h"          // upwards: each visit may find a new month
#include "server/APIServerManager.h"         // upwards: a new day begins with a login
#include "services/ByteBrewTracking.h"
#include "staff/DoctorChoice.h" // upwards: a new doctor is introduced
#include "tutorial/TutorialManage.h"

namespace
{
constexpr SavedInt kMiniGamesUpdated{"UpdateKeyMinigame"};

void ForgetBoosters()
{
    LevelPreparation::ClearBoosters();
    GameSetting::isInfinityBoost1 = GameSetting::isInfinityBoost2 = false;
    GameSetting::isInfinityBoost3 = GameSetting::isInfinityBoost4 = false;
}

void ReportWayToMap()
{
    if (!std::exchange(ByteBrewTracking::isStartGame, false))
        return;
    StartLog::Done("the way to the map");
    ByteBrewTracking::TrackTimeOpenGameToMap();
}

// The day ends by the server's clock, the month where the player is.
std::pair<DateTime, int> Today()
{
    return {TimeUtils::GetTomorrowTimeStamp(), MonthlyEvents::Month()};
}

std::pair<DateTime, int> knownDay; // to the map
double dayBegun = 0;               // when, by the real clock

// Also after a long sleep on one day: events may have begun meanwhile.
bool IsNewDay()
{
    constexpr double kLong = 4 * 3600; // seconds
    return knownDay != Today() || Clocks::Real() > dayBegun + kLong;
}

void BeginDay()
{
    knownDay = Today();
    dayBegun = Clocks::Real();
    DataManager::CheckResetNewDay();
    WelcomeBackManager::EnterMap();
    MonthlyEvents::CheckMonth();
}

int TopHospital()
{
    return DataManager::GetDataWorldmap(GameSetting::IDWorldMap).HospitalUnlocked();
}
}

void MapController::OnCreate()
{
    GameSetting::STATE_GAME = StateGame::MAP;
    if (kMiniGamesUpdated() == 0)
    {
        SelectMiniGameController::UpdateKeyMinigame();
        kMiniGamesUpdated(1);
    }
    BeginDay();
    ShowMapButtons();
    TopbarManager::Instance->ShowTopbarMap(1);
}

void MapController::OnEnable()
{
    ForgetBoosters();
    SetDefaultDoctor();
    WorldmapController::onMapChangeEvent += {this, &MapController::OnMapChange};
    ReportWayToMap();
    MapButtonController::canShowHand = false;
    SetUserAddCard();
    StartRoutine(Init());
    CanDownNextHos();
    if (GameConfigManager::Instance->tableGameConfig.Open_Fashion != 0 ||
        PackQueue::IsShipped(GameConfigManager::Instance->tableFashions.Link1And)) // presents show outfits, too
        CanDownLoadFashion();
    CanDownDecorUI();
}

void MapController::OnFirstFrame()
{
    WorldmapController::Init();
}

void MapController::OnDestroy()
{
    WorldmapController::onMapChangeEvent -= {this, &MapController::OnMapChange};
    StopAll();
    HideMapButtons();
}

Routine MapController::Init()
{
    {
        const TapBlocker blocker; // else what greets the player could cover what he has just opened
        co_await EndOfFrame{};
        co_await Seconds{0.1};
        while (LoadingController::Instance || (UIController::IsOpen(UIConstants::UIGameWin) && MustShowFirst()))
            co_await NextFrame{};
    }
    // Such as one that came along from the level. Who builds or has his finger on a button comes first, too.
    while (!IsLeft() && (!IsFree() || !Input::Touches().empty()))
        co_await NextFrame{};
    if (!IsLeft())
        CanAutoShowPopupList();
    autoPopupListCalled = true;
}

// --- the buttons

void MapController::ShowMapButtons()
{
    if (MapButtonController::Instance)
        MapButtonController::Instance->OnShow();
    else
        UIController::InitUIMapButtons();
    const auto hub = MapButtonController::Instance;
    hub->isPlayMiniGame = MiniGameOffer::CheckUnlockMiniGame();
    if (hub->isPlayMiniGame)
        hub->SetDataMiniGame();
    if (GameSetting::IsEndLess())
        hub->SetTextLevel("");
    StartRoutine(DelayUpdateUi());

    const int top = TopHospital(), decorated = DataManager::GetDataHospital(top).CompleteStar3();
    if (GameData::OnGetLevel() > GameSetting::TotalLevelHos(top) && (decorated == 0 || decorated == 1))
        hub->SetUILevelDecor(decorated == 0);
}

void MapController::HideMapButtons()
{
    if (MapButtonController::Instance)
        MapButtonController::Instance->OnHide();
}

// In a hospital that is played through, Play leads to endless levels and shows no number.
Routine MapController::DelayUpdateUi()
{
    while (UIController::IsOpen(UIConstants::UIGameWin))
        co_await NextFrame{};
    const auto hub = MapButtonController::Instance;
    const int hospital = GameSetting::IDHospital(), top = TopHospital(), level = GameData::OnGetLevel();
    if (hospital < top)
    {
        hub->SetTextLevel("");
        GameSetting::INTEndLess = hospital;
        if (!GameSetting::isMiniEndLess() && !GameSetting::isEmergencyRush())
            GameSetting::Run = RunKind::EndLess;
    }
    else if (hospital == top && level > GameSetting::TotalLevelComplete())
    {
        hub->SetTextLevel("");
        GameSetting::INTEndLess = hospital;
    }
    else
    {
        if (GameSetting::IsEndLess())
            GameSetting::Run = RunKind::Normal;
        if (!hub->isPlayMiniGame)
            hub->SetTextLevel(std::to_string(level));
    }
}

// --- the player

void MapController::SetDefaultDoctor()
{
    for (const auto& [doctor, gender] : {std::pair{1, 1}, {2, 0}})
        if (GameData::GetDataDoctor(doctor).numDoctor == 0)
            GameData::SetDataDoctor(doctor, gender);
}

void MapController::CheckshowNotiAchievement()
{
    if (!AchievementManager::listIDRecomment.empty())
        UIController::InitUIAchievementNoti();
}

// --- what shows itself

bool MapController::MustShowFirst()
{
    return DoctorChoice::HasNewOne() || TutorialManage::IsDue(TutorialOccasion::Visit);
}

bool MapController::ShowWhatToBuild(std::function<void()> closed)
{
    if (!Instance || Instance->wasBookShown || !AchievementController::CanAutoShowDeco())
        return false;
    Instance->wasBookShown = true;
    const auto choose = [](Ref<AchievementController> book) { book->SelectTab(AchievementController::kConstruction); };
    UIController::InitUIAchievement(choose, {}, {}, std::move(closed));
    return true;
}

bool MapController::IsLeft()
{
    return !Instance || UIController::isLoadingScene;
}

// With what the player builds come presents.
bool MapController::IsFree()
{
    const UIController& interface = *UIController::Instance;
    return !IsLeft() && interface.IsNoActivePopup() && !interface.imgOverlay->Active() &&
           !SelectOptionController::IsOpen() && !FindFirst<GiftBox>();
}

bool MapController::IsAway()
{
    const bool plays = GameSetting::STATE_GAME == StateGame::GAMEPLAY || GameSetting::STATE_GAME == StateGame::MINIGAME;
    return GameSetting::LevelRuns() || UIController::isLoadingScene ||
           (plays && UIController::Instance->IsNoActivePopup());
}

void MapController::WhenFree(std::function<void()> show)
{
    constexpr double kLook = 0.5; // seconds
    if (IsFree() && !TutorialManage::isTutorial)
        return show();
    UIController::Instance->Later("WhenMapIsFree", kLook, [show = std::move(show)] { WhenFree(show); });
}

void MapController::CanAutoShowPopupList()
{
    if (std::exchange(GameSetting::isCheckAutoShowPopup, true))
        return;
    isShowReward = false;
    chain.Start(Ref<Component>(this));
    MonoExtensions::EverySecond(this, &MapController::LookForNews);
}

// A game that stays open finds in the morning what it would find if it were started then.
void MapController::LookForNews()
{
    constexpr int kQuiet = 3; // by then all that flies has landed
    const auto lessons = TutorialManage::Instance;
    const bool isQuiet = IsFree() && !(lessons && lessons->hasTutorial) && Input::Touches().empty();
    quiet = isQuiet ? quiet + 1 : 0;
    const bool isNewDay = IsNewDay();
    if (quiet < kQuiet || !(isNewDay || chain.HasNews()))
        return;
    if (isNewDay)
    {
        BeginDay();
        EventManager::RaiseOnCheckShowNotiEvent();
        APIServerManager::Begin();
    }
    chain.Start(Ref<Component>(this));
}
