/*
 * Keeps the numbers of the endless level for each hospital and copies them into GameSetting before
 * a run. A win only raises a counter; the level itself grows when SetInforEndLessLevel next finds
 * the applied counter behind it. GameSetting must hold the values of the table row by then, since
 * they serve as defaults for what was never stored.
 */
#include "levelflow/EndLessLevels.h"

#include "data/DataManager.h"
#include "foundation/GameSetting.h"
#include "foundation/LevelKind.h"

namespace
{
// A number that is kept for each hospital.
class OfHospital
{
public:
    // The hospital's number becomes part of the key here, so an object made before a change of
    // hospital goes on using the former one.
    OfHospital(const char* name, int otherwise)
        : key(name + std::to_string(GameSetting::IDHospital())), otherwise(otherwise)
    {
    }
    int operator()() const { return Module().GetInt(key, otherwise); }
    void operator()(int value) const { Module().SetInt(key, value); }

private:
    static TableEndLess& Module() { return DataManager::GetDataModel().tableEndLess; }

    const std::string key;
    const int otherwise;
};

int GoalStep()
{
    constexpr int kMoreCoins = 100;
    switch (GameSetting::Type)
    {
    case GoalType::Coins:
        return kMoreCoins;
    case GoalType::Orders:
        return 1;
    default: // smiles, for one
        return 0;
    }
}

// Levels that were won under another table may have left fewer patients, or a goal of another kind.
void FitToTable(const OfHospital& patients, const OfHospital& goal)
{
    patients(std::max(patients(), GameSetting::Cus));
    if (GoalStep() == 0)
        goal(GameSetting::Goal3);
}
}

void EndLessLevels::SetInforEndLessLevel()
{
    const OfHospital won(DataKey::DataEndLess::Lv_EndLessNew, 1), applied(DataKey::DataEndLess::Lv_EndLessOld, 1);
    const OfHospital patients(DataKey::DataEndLess::Cus_EndLess, GameSetting::Cus);
    const OfHospital goal(DataKey::DataEndLess::Goal_EndLess, GameSetting::Goal3);
    const OfHospital difficulty(DataKey::DataEndLess::Difficulty_EndLess, GameSetting::Difficulty);
    const OfHospital steps(DataKey::DataEndLess::Num_EndLess, GameSetting::Num);
    FitToTable(patients, goal);
    // With 5 won and 4 applied, patients and steps rise by 1, a coin goal by 100, and difficulty
    // by 1 because 5 is a multiple of 5. Applied then equals won, so another call before the next
    // win changes nothing.
    if (applied() < won())
    {
        patients(patients() + 1);
        goal(goal() + GoalStep());
        steps(steps() + 1);
        if (won() % 5 == 0)
            difficulty(difficulty() + 1);
        applied(won());
    }
    GameSetting::Cus = GameSetting::AllCus = patients();
    GameSetting::Goal1 = GameSetting::Goal2 = GameSetting::Goal3 = goal();
    GameSetting::Num = steps();
    GameSetting::Difficulty = difficulty();
}

void EndLessLevels::CountWin()
{
    const OfHospital won(DataKey::DataEndLess::Lv_EndLessNew, 1);
    won(won() + 1);
}
