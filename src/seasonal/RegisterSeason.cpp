#include "seasonal/RegisterSeasonal.h"

#include "data/Balance.h"
#include "data/DataManager.h"
#include "data/NewDay.h"
#include "foundation/AudioManager.h"
#include "foundation/TimeUtils.h"
#include "map/MapButtonBase.h"
#include "map/MapButtonController.h"
#include "map/MapButtonRule.h"
#include "map/MapChain.h"
#include "popups/LevelShortcut.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"
#include "seasonal/APIGetSeasonPass.h"
#include "seasonal/DataSSPTask.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/GoldPass.h"
#include "seasonal/MonthlyEvents.h"
#include "seasonal/RewardSSPController.h"
#include "seasonal/SSPGoldPassController.h"
#include "seasonal/SSPInfoController.h"
#include "seasonal/SSPIntroController.h"
#include "seasonal/SeasonCountdown.h"
#include "seasonal/SeasonLook.h"
#include "seasonal/SeasonPassController.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/SeasonTutorial.h"
#include "seasonal/SpeedUpPackController.h"
#include "seasonal/SpeedUpPackManager.h"
#include "seasonal/SummerKickoffPackController.h"
#include "seasonal/SummerKickoffPackManager.h"
#include "services/ByteBrewTracking.h"
#include "services/OnesignalManager.h"

namespace
{
// Without an answer the season that was known last goes on until its end.
void AskForSeason()
{
    SeasonPassManager::CheckEnd();
    SeasonPassManager::UseTables();
    MonthlyEvents::Send<APIGetSeasonPassResult>(
        APIGetSeasonPass(), "id_ssp", [](int, const std::string&) { SeasonPassManager::ShowSeasonPass = true; });
}

void CountGems(const Balance::Change& change)
{
    if (change.isTaken && change.item == "GEM")
        DataManager::GetDataModel().sspTask.AddQuestScore(SeasonTask::SpendGems, change.value);
}

void AddComponents()
{
    ComponentTypes::Add<SeasonLook>("SeasonLook");
    ComponentTypes::Add<SeasonCountdown>("SeasonCountdown");
    ComponentTypes::Add<SeasonProgress>("SeasonProgress");
    ComponentTypes::Add<SeasonNextPresent>("SeasonNextPresent");
    ComponentTypes::Add<SeasonPassController>("SeasonPassController");
    ComponentTypes::Add<SSPItemColumn>("SSPItemColumn");
    ComponentTypes::Add<SSPItemController>("SSPItemController");
    ComponentTypes::Add<SSPTaskItemController>("SSPTaskItemController");
    ComponentTypes::Add<SSPGoldPassController>("SSPGoldPassController");
    ComponentTypes::Add<RewardSSPController>("RewardSSPController");
    ComponentTypes::Add<SSPInfoController>("SSPInfoController");
    ComponentTypes::Add<SSPIntroController>("SSPIntroController");
    ComponentTypes::Add<SpeedUpPackController>("SpeedUpPackController");
    ComponentTypes::Add<SummerKickoffPackController>("SummerKickoffPackController");
    ComponentTypes::Add<SummerKickoffPackItem>("SummerKickoffPackItem");
}

void AddMapButtons()
{
    MapButtonRule::Add({.name = "btnSeasonPass",
                        .column = MapButtonRule::Column::Events,
                        .isShown = SeasonPassManager::CanShowButton,
                        .onTap =
                            []
                        {
                            AudioManager::PlaySoundClickBtn();
                            UIController::InitUISeasonPass();
                        },
                        .secondsLeft = SeasonPassManager::GetTimeCountDown,
                        .fill =
                            [](MapButtonBase& button)
                        {
                            button.SetActiveGoNoti(SeasonPassManager::CanClaimReward());
                            button.SetPicture(SeasonPassManager::LoadObject("Buttonmap_SkeletonData"));
                        }});
    MapButtonRule::Add(
        {.name = SummerKickoffPackManager::kButton,
         .column = MapButtonRule::Column::Offers,
         .isShown = SummerKickoffPackManager::CanShowButton,
         .onTap =
             []
         {
             AudioManager::PlaySoundClickBtn();
             UIController::InitUISummerKickoffPack();
             ByteBrewTracking::TrackIAPPopupShow("SummerKickoffPack", TYPE_POPUP::CLICK_OPEN, "Click_ButtonMap");
         },
         .secondsLeft = SeasonPassManager::GetTimeCountDown,
         .fill = [](MapButtonBase& button) { button.SetActiveGoNoti(SummerKickoffPackManager::CanTakeOutfit()); }});
}

// Who hasn't seen the season needn't hear of its end.
int SecondsToTell()
{
    return SeasonPassManager::CanShowButton() ? SeasonPassManager::GetTimeCountDown() : -1;
}

bool ShowIntro(const MapChain::Next& next)
{
    if (!SeasonPassManager::CanShowIntro())
        return false;
    UIController::InitUISSPIntro({}, {}, {}, next);
    DataManager::GetDataModel().seasonPass.SetShowIntro(SeasonPassManager::ID(), 1);
    MapButtonController::CheckButton("btnSeasonPass");
    MapButtonController::CheckButton(SummerKickoffPackManager::kButton);
    return true;
}

bool ShowNewLevel(const MapChain::Next& next)
{
    if (!SeasonPassManager::CanAutoShowPopup())
        return false;
    UIController::InitUISeasonPass({}, {}, {}, next);
    return true;
}

// As they look some way into a season: "UISeasonPass" in that of this month, "UISeasonPass3" in that of March.
void ShowExample(const std::string& popup, int month)
{
    constexpr int kPoints = 300, kClaimed = 5, kPlayer = 30;
    constexpr double kTwoDays = 172'000;
    const DateTime now = TimeUtils::GetStableServerTime();
    DataManager::GetDataWorldmap(1).Level(kPlayer);
    SeasonPassConfig season;
    season.id = season.id_ssp = 1;
    season.id_bundle = month;
    season.time_from = TimeUtils::GetStableLocalTime().AddDays(-2).Text();
    season.time_to = now.AddSeconds(kTwoDays).Text();
    DataSeasonPass& player = DataManager::GetDataModel().seasonPass;
    player.SetShowIntro(SeasonPassManager::ID(), 0); // or what waits in the last one opens, too
    SeasonPassManager::Begin(season);
    player.SetShowIntro(season.id, 1);
    player.AddScore(season.id, kPoints, false);
    for (int level = 0; level < kClaimed; ++level)
        player.AddClaimStateFree(season.id, level);
    SeasonPassManager::canAutoShow = false;
    UIController::Instance->OpenByName(popup);
}

void ShowTasks()
{
    ShowExample("UISeasonPass", MonthlyEvents::Month());
    SeasonPassController::Instance->btnTabTask->Click();
}

void AddShowcases()
{
    Showcase::Add("SeasonTasks", ShowTasks);
    for (const char* const popup : {"UISeasonPass", "UISSPIntro", "UISSPInfo", "UISSPGoldPass", "UIRewardSSP",
                                    "UISpeedUpPack", "UISummerKickoffPack"})
    {
        Showcase::Add(popup, [popup] { ShowExample(popup, MonthlyEvents::Month()); });
        for (int month = 1; month <= 12; ++month)
            Showcase::Add(popup + std::to_string(month), [popup, month] { ShowExample(popup, month); });
    }
}

void AddLevelShortcut()
{
    LevelShortcut::Add(
        {.place = LevelShortcut::Place::SeasonPass,
         .icon = [] { return SpriteName("season/pass"); },
         .isShown = SeasonPassManager::CanShowButton,
         .progress =
             []
         {
             const SeasonPassManager::Progress progress = SeasonPassManager::GetProgress();
             return LevelShortcut::Progress{progress.text, progress.part};
         },
         .secondsLeft = SeasonPassManager::GetTimeCountDown,
         .open = [](std::function<void()> closed) { UIController::InitUISeasonPass({}, {}, {}, std::move(closed)); }});
}
}

void RegisterSeason()
{
    AddComponents();
    AddMapButtons();
    AddLevelShortcut();
    AddShowcases();
    AddSeasonTutorialCodes();
    GoldPass::AddOffers();
    SpeedUpPackManager::AddOffer();
    SummerKickoffPackManager::AddOffer();
    MonthlyEvents::Add(AskForSeason);
    NewDay::Add(SeasonPassManager::ResetData);
    Balance::Add(CountGems);
    OnesignalManager::RemindBeforeEnd(LocalNotificationEnum::Event_SPP, SecondsToTell);
    MapChain::Fill(MapStep::CanAutoShowSSPIntro, ShowIntro,
                   [] { return SeasonPassManager::CanShowIntro() ? MapTurn::Presents : MapTurn::Comes; });
    MapChain::Fill(MapStep::CanAutoShowSeasonPass, ShowNewLevel, MapTurn::Waits);
}
