#pragma once

#include "Wardvale.h"
#include "app/TestGame.h"
#include "foundation/GameSetting.h"
#include "net/NetworkLink.h"
#include "popups/UIController.h"
#include "scene/Scenes.h"

// A player who starts the game, offline, and goes the whole way into a level.
class FromTheStart : public testing::Test
{
protected:
    FromTheStart() { NetworkLink::SetByHand(false); }

    bool ReachesMap()
    {
        Scenes::Open("SceneDownload");
        return game.Until([this] { return Scenes::Current().starts_with("MapHos") && game.CanTap("btnPlay"); }, 30);
    }
    // Offers and news that show themselves on the map.
    void ClosePopups()
    {
        game.Seconds(1);
        for (int i = 0; i < 10 && !UIController::Instance->IsNoActivePopup(); ++i)
        {
            game.Back();
            game.Seconds(1);
        }
    }
    bool BeginsLevel()
    {
        ClosePopups();
        constexpr const char* kPlay = "UISellectLevel/window/buttons/play";
        game.Tap("btnPlay");
        game.Seconds(1);
        const std::string upgrades = "UIUpgrade" + std::to_string(GameSetting::IDHospital()) + "/play";
        if (game.CanTap(upgrades))
            game.Tap(upgrades);
        if (!game.Until([this] { return game.CanTap(kPlay); }, 10))
            return false;
        game.Tap(kPlay);
        return game.Until([] { return GameSetting::LevelRuns(); }, 10);
    }

    TestGame game{Known()};

private:
    static std::uint64_t Known()
    {
        TestGame::game = Wardvale();
        return 1;
    }
};
