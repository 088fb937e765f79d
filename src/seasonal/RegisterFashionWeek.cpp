#include "seasonal/RegisterSeasonal.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "map/MapButtonBase.h"
#include "map/MapButtonRule.h"
#include "map/MapChain.h"
#include "popups/LevelShortcut.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"
#include "seasonal/APIGetFashionWeek.h"
#include "seasonal/DataFashionWeek.h"
#include "seasonal/FashionWeekController.h"
#include "seasonal/IAPFashionWeek.h"
#include "seasonal/MonthlyEvents.h"
#include "seasonal/TableFashionWeek.h"
#include "seasonal/WeekLook.h"
#include "seasonal/WeekPacks.h"
#include "services/ByteBrewTracking.h"

namespace
{
void AskForWeek()
{
    Week().CheckEnd();
    MonthlyEvents::Send<APIGetFashionWeekResult>(APIFashionWeek(), "id_fsw",
                                                 [](int, const std::string&) { Week().GoOn(); });
}

void AddButtons()
{
    MapButtonRule::Add({.name = "btnFashionWeek",
                        .column = MapButtonRule::Column::Events,
                        .isShown = DataFashionWeek::CanShowButton,
                        .onTap =
                            []
                        {
                            AudioManager::PlaySoundClickBtn();
                            UIController::InitUIFashionWeek();
                        },
                        .secondsLeft = DataFashionWeek::GetTimeCountDown,
                        .fill =
                            [](MapButtonBase& button)
                        {
                            button.SetActiveGoNoti(Week().CanClaimReward());
                            button.SetPicture(Week().LoadObject("Buttonmap1_SkeletonData"));
                            button.Get<WeekProgress>()->Show();
                        }});
    MapButtonRule::Add(
        {.name = "btnFashionWeekIAP",
         .column = MapButtonRule::Column::Offers,
         .isShown = WeekPacks::CanShowButton,
         .onTap =
             []
         {
             AudioManager::PlaySoundClickBtn();
             UIController::InitUIFashionWeekIAP();
         },
         .secondsLeft = DataFashionWeek::GetTimeCountDown,
         .fill = [](MapButtonBase& button) { button.SetPicture(Week().LoadObject("Buttonmap_SkeletonData")); }});
}

void AddShortcut()
{
    LevelShortcut::Add(
        {.place = LevelShortcut::Place::FashionWeek,
         .icon = [] { return SpriteName("fashion/emerald"); },
         .isShown = [] { return DataFashionWeek::CanShowButton() && !Week().IsComplete(); },
         .progress =
             [] {
                 return LevelShortcut::Progress{WeekProgress::Text(), WeekProgress::Part()};
             },
         .secondsLeft = DataFashionWeek::GetTimeCountDown,
         .open = [](std::function<void()> closed) { UIController::InitUIFashionWeek({}, {}, {}, std::move(closed)); }});
}

// --- what shows itself on the map

void ReportShown(const char* popup)
{
    ByteBrewTracking::TrackIAPPopupShow(popup, TYPE_POPUP::AUTO_SHOW, "Map");
}

bool ShowWeek(const MapChain::Next& next)
{
    if (!DataFashionWeek::CanShowButton())
        return false;
    const bool isNew = Week().AutoShowFashionweek() == 0;
    if (!isNew && !Week().CanClaimReward())
        return false;
    Week().AutoShowFashionweek(1);
    UIController::InitUIFashionWeek({}, TYPE_POPUP::AUTO_SHOW, {}, next);
    ReportShown("FashionWeekController");
    return true;
}

// Once each time that the game runs.
bool ShowOutfits(const MapChain::Next& next)
{
    static bool shown = false;
    if (shown || !WeekPacks::CanShowButton() || WeekPacks::IsTaken() || !Week().IsClaimed(WeekPacks::kOutfitsAfter))
        return false;
    shown = true;
    UIController::InitUIFashionWeekIAP({}, TYPE_POPUP::AUTO_SHOW, {}, next);
    ReportShown("FashionWeekIAP");
    return true;
}

bool ShowEmeralds(const MapChain::Next& next)
{
    static bool shown = false;
    if (shown || !DataFashionWeek::isPass1Level || !WeekPacks::CanShowEmeralds() ||
        !Week().IsClaimed(WeekPacks::kEmeraldsAfter) || FashionWeekController::wasOfferedEmeralds)
        return false;
    shown = true;
    UIController::InitUIFashionWeekIAPEmerald({}, TYPE_POPUP::AUTO_SHOW, {}, next);
    ReportShown("FashionWeekIAPEmerald");
    return true;
}

// --- for developers

void Reach(int rank)
{
    constexpr int kLevel = 40;
    DataManager::GetDataWorldmap(GameSetting::IDWorldMap).Level(kLevel);
    AskForWeek();
    while (Week().EmeraldRank() < rank)
        Week().SetcollectEmerald(Week().Wanted());
}

void AddShowcases()
{
    Showcase::Add("UIFashionWeekIntro",
                  []
                  {
                      Reach(0);
                      Week().HowToPlayFashionweek(1);
                      UIController::InitUIFashionWeek();
                  });
    Showcase::Add("UIFashionWeek",
                  []
                  {
                      Reach(3);
                      Week().SetDataClaim(1);
                      Week().SetcollectEmerald(5);
                      Week().IntroFashionweek(1);
                      UIController::InitUIFashionWeek();
                  });
    Showcase::Add("UIFashionWeekIAP",
                  []
                  {
                      Reach(3);
                      UIController::InitUIFashionWeekIAP();
                  });
    Showcase::Add("UIFashionWeekIAPEmerald",
                  []
                  {
                      Reach(5);
                      UIController::InitUIFashionWeekIAPEmerald();
                  });
}
}

void RegisterFashionWeek()
{
    ComponentTypes::Add<FashionWeekController>("FashionWeekController");
    ComponentTypes::Add<IAPFashionWeek>("IAPFashionWeek");
    ComponentTypes::Add<IAPFashionWeekEmerald>("IAPFashionWeekEmerald");
    ComponentTypes::Add<ItemFashionWeek>("ItemFashionWeek");
    ComponentTypes::Add<WeekCountdown>("WeekCountdown");
    ComponentTypes::Add<WeekLook>("WeekLook");
    ComponentTypes::Add<WeekProgress>("WeekProgress");
    MonthlyEvents::Add(AskForWeek);
    WeekPacks::Register();
    AddButtons();
    AddShortcut();
    AddShowcases();
    MapChain::Fill(MapStep::CanAutoShowFashionWeek, ShowWeek, MapTurn::Waits);
    MapChain::Fill(MapStep::CanAutoShowFashionWeekIAP, ShowOutfits, MapTurn::Waits);
    MapChain::Fill(MapStep::CanAutoShowFashionWeekIAPEmerald, ShowEmeralds, MapTurn::Waits);
}
