/*
 * Takes a player from the loading scene to the map and on into a level by the same taps that he
 * would use. ReachesMap comes first and BeginsLevel after it, and both clear away whatever covers
 * the map before they go on. Each tells by its result whether it got there.
 */
#pragma once

#include "Wardvale.h"
#include "app/TestGame.h"
#include "foundation/GameSetting.h"
#include "net/NetworkLink.h"
#include "popups/UIController.h"
#include "scene/Scenes.h"
#include "tutorial/TutorialManage.h"

// A player who starts the game, offline, and goes the whole way into a level.
class FromTheStart : public testing::Test
{
protected:
    FromTheStart()
    {
        NetworkLink::SetByHand(false);
        TutorialManage::isOff = true;
    }

    bool ReachesMap()
    {
        Scenes::Open("SceneDownload");
        if (!game.Until([] { return Scenes::Current().starts_with("MapHos"); }, 30))
            return false;
        ClosePopups();
        return game.CanTap("btnPlay");
    }
    // Offers, news and gifts that show themselves on the map.
    void ClosePopups()
    {
        // One window is dealt with each second, for at most twenty. "goOn" is tried before Back,
        // and the caller has to check whether the map is free in the end.
        for (int i = 0; i < 20; ++i)
        {
            game.Seconds(1);
            if (game.CanTap("btnPlay"))
                return;
            if (game.CanTap("goOn"))
                game.Tap("goOn");
            else if (!UIController::Instance->IsNoActivePopup())
                game.Back();
        }
    }
    bool BeginsLevel()
    {
        ClosePopups();
        constexpr const char* kPlay = "UISellectLevel/window/buttons/play";
        game.Tap("btnPlay");
        game.Seconds(1);
        // The window of upgrades may come in between, under a name with the hospital's number,
        // such as "UIUpgrade1/play". If it isn't there the step is left out.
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
        // Has to happen before TestGame is built, which is why it hides in the argument for the
        // member game.
        TestGame::game = Wardvale();
        return 1;
    }
};
