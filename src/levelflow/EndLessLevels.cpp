#include "levelflow/EndLessLevels.h"

#include "data/DataManager.h"
#include "foundation/GameSetting.h"

namespace
{
// A number that is kept for each hospital.
class OfHospital
{
public:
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
    constexpr int kCoins = 1, kOrders = 2;
    return GameSetting::Type == kCoins ? 100 : GameSetting::Type == kOrders ? 1 : 0;
}
}

void EndLessLevels::SetInforEndLessLevel()
{
    const OfHospital won(DataKey::DataEndLess::Lv_EndLessNew, 1), applied(DataKey::DataEndLess::Lv_EndLessOld, 1);
    const OfHospital patients(DataKey::DataEndLess::Cus_EndLess, GameSetting::Cus);
    const OfHospital goal(DataKey::DataEndLess::Goal_EndLess, GameSetting::Goal3);
    const OfHospital difficulty(DataKey::DataEndLess::Difficulty_EndLess, GameSetting::Difficulty);
    const OfHospital steps(DataKey::DataEndLess::Num_EndLess, GameSetting::Num);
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
