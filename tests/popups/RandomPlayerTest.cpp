// A random player for everything round the levels. He taps whatever can be tapped, goes back, taps two things at once,
// hides the window, sets the clock, loses the network, wins and loses levels, and runs out of lives and gems. Nothing
// may stop him, log an error or leave the map without its top bar and its Play button.
//
//     SEED=7 STEPS=600 LEVEL=41 build/check/tests/tests --gtest_filter=MapRandomPlayer.FindsNoFault
#include "core/Log.h"
#include "data/DataManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/GameController.h"
#include "map/MapController.h"
#include "net/NetworkLink.h"
#include "popups/LoadingController.h"
#include "popups/RunningGame.h"
#include "popups/TopbarManager.h"
#include "scene/Scenes.h"
#include "server/APIServerManager.h"
#include "server/GameServer.h"
#include "services/AdvertPanel.h"
#include "services/ShopPanel.h"
#include "ui/Button.h"

#include <random>

namespace
{
int Number(const char* variable, int otherwise)
{
    const char* const text = std::getenv(variable);
    return text ? std::atoi(text) : otherwise;
}

class MapRandomPlayer : public RunningGame
{
protected:
    std::vector<std::string> Tappable() const
    {
        // These are tapped more often, so that he gets about.
        constexpr std::array kWays{
            "UIMapButtons/btnPlay",          "UISellectLevel/window/buttons/play", "UIGameplay/pause",
            "UIGamePause/window/leave/quit", "UIGamePause/window/leave/restart",   "UIGameWin/window/buttons/next"};
        std::vector<std::string> names;
        for (const auto& button : World::FindAll<Button>())
            if (const std::string path = button->Object()->Path(); button->Reacts() && game.CanTap(path))
                names.push_back(path);
        const std::size_t weight = names.size() / 2 + 1;
        for (const char* const way : kWays)
            if (const std::string path = std::string("UIController/") + way; std::ranges::count(names, path))
                names.insert(names.end(), weight, path);
        return names;
    }
    std::string Act();
    void TapSomething(const std::vector<std::string>& names, std::string& did);
    void CheckMap();
    void CheckWard();
    void Fault(const std::string& what)
    {
        std::string last;
        for (std::size_t i = done.size() > 14 ? done.size() - 14 : 0; i < done.size(); ++i)
            last += "\n    " + done[i];
        ADD_FAILURE() << what << ", after" << last;
    }
    static bool MapIsFree()
    {
        return Scenes::Current() == "MapHos1" && MapController::IsFree() && !LoadingController::isShow() &&
               !AdvertPanel::Instance && !ShopPanel::Instance;
    }
    int UpTo(int n) { return static_cast<int>(dice() % static_cast<unsigned>(n)); }
    template <class T>
    const T& OneOf(const std::vector<T>& all)
    {
        return all[static_cast<std::size_t>(UpTo(static_cast<int>(all.size())))];
    }

    void Roam();

    std::optional<GameServer> server;
    std::mt19937 dice;
    std::vector<std::string> done;
    double stuck = 0; // seconds without anything to tap
};

void MapRandomPlayer::TapSomething(const std::vector<std::string>& names, std::string& did)
{
    did = OneOf(names);
    game.Press(did);
    if (UpTo(12) == 0) // a second finger
    {
        const std::string other = OneOf(names);
        did += " and " + other;
        if (const auto object = World::Find(other); object && object->Get<Button>() && object->Get<Button>()->Reacts())
            object->Get<Button>()->Click();
    }
    if (UpTo(8) == 0)
    {
        did += " and Back";
        game.Back();
    }
    game.Release();
}

std::string MapRandomPlayer::Act()
{
    if (UpTo(20) == 0)
    {
        DataManager::m_DataCurrency().CurrentHeart(UpTo(6));
        DataManager::m_DataCurrency().CurrentGem(UpTo(40));
    }
    if (UpTo(15) == 0)
    {
        World::Pause(true);
        Clocks::Step(UpTo(3) * 100);
        World::Pause(false);
        return "window hidden and back";
    }
    if (UpTo(40) == 0)
    {
        constexpr double kDay = 24 * 3600;
        const double days = OneOf<double>({-30, 1, 7, 365});
        Clocks::SetUtc(Clocks::Utc() + days * kDay);
        return "clock set by " + std::to_string(days) + " days";
    }
    if (server && UpTo(15) == 0)
    {
        const char* const kind = OneOf<const char*>({"503", "empty", "half", "lost"});
        server->Fault("all", kind, 1 + UpTo(4));
        return std::string("the server's answers: ") + kind;
    }
    if (UpTo(25) == 0)
    {
        const bool connected = UpTo(2) == 0;
        NetworkLink::SetByHand(connected);
        return connected ? "network there" : "network gone";
    }
    if (GameSetting::LevelRuns() && UpTo(12) == 0)
    {
        const bool wins = UpTo(2) == 0;
        wins ? GameController::Instance->CheatGamewin() : GameController::Instance->CheatGamelose();
        return wins ? "level won" : "level lost";
    }
    const int choice = UpTo(10);
    if (choice < 3)
    {
        game.Back();
        return "Back";
    }
    const auto names = Tappable();
    if (!names.empty())
        stuck = 0;
    if (choice == 9 || names.empty())
        return "waits";
    std::string did;
    try
    {
        TapSomething(names, did);
    }
    catch (const std::exception& error) // gone or covered before the finger was there
    {
        did += std::string(": ") + error.what();
    }
    return did;
}

void MapRandomPlayer::CheckMap()
{
    if (!MapIsFree())
        return;
    Play(1.5);
    if (!game.CanTap("btnPlay"))
        Play(3); // something may be on its way, such as the view of what is to be built
    if (!MapIsFree())
        return;
    const auto& bar = *TopbarManager::Instance;
    if (!bar.topbarStates.empty() || bar.topbarMapController->isShowTopbarCustom ||
        bar.topbarMapController->Object()->Scale().x != 1)
        Fault("the map's top bar isn't whole");
    if (!game.CanTap("btnPlay"))
        Fault("Play can't be tapped on the map");
}
}

// Patients lose their patience behind whatever lies over them. A notice lets taps through.
void MapRandomPlayer::CheckWard()
{
    for (const auto& [name, popup] : Interface().uiPopupPool)
        if (popup && popup->Object()->Active() && !name.ends_with("UISellectLevel") &&
            !name.ends_with("UINotificationGamePlay"))
            Fault(name + " lies over a running level");
}

void MapRandomPlayer::Roam()
{
    dice.seed(static_cast<unsigned>(Number("SEED", 1)));
    Log::Listen(
        [this](LogLevel level, const std::string& line)
        {
            if (level != LogLevel::Info)
                Fault(line);
        });
    NetworkLink::SetByHand(server || UpTo(2) == 0);
    Scenes::Open("SceneDownload");
    if (server)
    {
        constexpr const char* kAgree = "UIPrivacyPolicy/window/btnAgree";
        game.Until([this] { return game.CanTap(kAgree); }, 10);
        game.Tap(kAgree);
    }
    ASSERT_TRUE(game.Until([this] { return Scenes::Current() == "MapHos1" && game.CanTap("btnPlay"); }, 30));
    DataManager::GetDataWorldmap(1).Level(Number("LEVEL", 1 + UpTo(40)));
    for (int step = Number("STEPS", 300); step > 0 && !HasFailure(); --step)
    {
        done.push_back(Scenes::Current() + ": " + Act());
        const double wait = OneOf<double>({0.02, 0.02, 0.1, 0.3, 0.6, 1.2, 3});
        Play(wait);
        if ((stuck += wait) > 30)
            Fault("nothing to tap for half a minute");
        if (GameSetting::LevelRuns())
            CheckWard();
        if (UpTo(4) == 0)
            CheckMap();
    }
    Log::Listen({});
}

TEST_F(MapRandomPlayer, FindsNoFault)
{
    Roam();
}

TEST_F(MapRandomPlayer, FindsNoFaultWithAnUnreliableServer)
{
    server.emplace();
    APIServerManager::Instance->ENABLE = true;
    APIServerManager::SERVER_API_BASE_URL = server->address;
    Roam();
}
