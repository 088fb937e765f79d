#pragma once

#include "../popups/RunningGame.h"
#include "data/DataManager.h"
#include "data/HeartController.h"
#include "foundation/GameSetting.h"
#include "foundation/SharedTables.h"
#include "gameplay/GameController.h"
#include "levelflow/ManageBoostLevel.h"

// A test around a level that is played.
class RunningLevel : public RunningGame
{
protected:
    void OpenLevel(int level)
    {
        TestGame::game.open("Level" + std::to_string(level));
        Play(0.5);
    }
    static DataWorldmap& Map() { return DataManager::GetDataWorldmap(1); }
    static DataCurrency& Currency() { return DataManager::m_DataCurrency(); }
    static void Own(BOOST_TYPE type, int count) { Currency().SetBoost(type, "", "", count, false); }
    void Tap(const std::string& name)
    {
        ASSERT_TRUE(game.Until([&] { return game.CanTap(name); }, 5)) << name << " can't be tapped";
        game.Tap(name);
    }
};
