#include "gameplay/PatientDraws.h"

#include "data/GameData.h"
#include "foundation/GameSetting.h"
#include "popups/RunningGame.h"

namespace
{
using Numbers = std::vector<int>;

struct Draws final : PatientDraws
{
};

// Nobody is hired at first. Each test sets the level's row.
class PatientDrawing : public RunningGame
{
protected:
    void SetUp() override
    {
        GameSetting::AllCus = 6;
        GameSetting::Check = 0;
        GameSetting::CusOrder = {6, 0, 0};
        GameSetting::NumOrder = {1, 0, 0};
        GameSetting::List_ID_Order = {1};
        GameSetting::ListCusWays = {2};
    }

    void Hire(const Numbers& specialties)
    {
        for (const int specialty : specialties)
            GameData::SetDataDoctor(specialty, 0);
        draws.LoadLevelUnlockItem();
    }

    Draws draws;
};

int Count(const Numbers& numbers, int wanted)
{
    return static_cast<int>(std::count(numbers.begin(), numbers.end(), wanted));
}
}

TEST_F(PatientDrawing, GivesOrdersByTheRow)
{
    struct Case
    {
        Numbers row;
        std::array<int, 4> patients; // with none, one, two and three orders
    };
    for (const auto& [row, patients] : std::vector<Case>{{{2, 1, 0}, {3, 2, 1, 0}},
                                                         {{2, 0, 1}, {3, 2, 1, 0}}, // leaves no gap
                                                         {{1, 2, 3}, {0, 1, 2, 3}},
                                                         {{0, 0, 0}, {5, 1, 0, 0}}}) // the first one always has one
    {
        GameSetting::CusOrder = row;
        draws.RandomListCus();
        EXPECT_EQ(draws.Lst_AllNumCusOrder.front(), 1);
        for (int orders = 0; orders < 4; ++orders)
            EXPECT_EQ(Count(draws.Lst_AllNumCusOrder, orders), patients.at(static_cast<std::size_t>(orders)))
                << testing::PrintToString(row) << " " << orders;
    }
}

TEST_F(PatientDrawing, SharesTheWorkAmongTheDoctors)
{
    GameSetting::AllCus = 60;
    Hire({2, 2, 3});
    draws.RandomListCus();
    const Numbers& ill = draws.Lst_AllSick;
    ASSERT_EQ(ill.size(), 60u);
    EXPECT_EQ(Count(ill, 2), 40);
    for (std::size_t i = 1; i < ill.size(); ++i)
        EXPECT_FALSE(ill[i] == 3 && ill[i - 1] == 3) << i;
}

TEST_F(PatientDrawing, EndsWhoeverIsHired)
{
    for (const Numbers& hired : std::vector<Numbers>{{}, {1}, {1}, {2}, {2}, {2, 3}})
    {
        Hire(hired);
        draws.RandomListCus();
        EXPECT_EQ(draws.Lst_AllSick.size(), 6u);
        EXPECT_EQ(Count(draws.Lst_AllSick, 0), 0);
    }
}

TEST_F(PatientDrawing, SendsACheckupAfterEachLongRunOfSickOnes)
{
    GameSetting::AllCus = 9;
    GameSetting::Check = 3;
    for (int batch = 0; batch < 50; ++batch)
    {
        draws.RandomListCus();
        EXPECT_EQ(draws.Lst_ALLTypeCus.size(), 9u);
        EXPECT_EQ(Count(draws.Lst_ALLTypeCus, 1), 3);
    }
    GameSetting::Check = 20; // more than there are patients
    draws.RandomListCus();
    EXPECT_EQ(Count(draws.Lst_ALLTypeCus, 0), 0);
}

TEST_F(PatientDrawing, HandsOutEachOrderOnceARound)
{
    GameSetting::NumOrder = {2, 1, 0};
    GameSetting::List_ID_Order = {1, 3, 201};
    for (int round = 0; round < 20; ++round)
    {
        Numbers orders{draws.RandomOrder(), draws.RandomOrder(), draws.RandomOrder()};
        std::sort(orders.begin(), orders.end());
        EXPECT_EQ(orders, (Numbers{1, 3, 201}));
    }
    GameSetting::NumOrder = {0, 0, 0};
    EXPECT_NE(draws.RandomOrder(), 0); // a row without any still asks for something
    GameSetting::NumOrder = {0, 0, 1};
    EXPECT_NE(draws.RandomOrder(), 0); // and so does one of a kind that the level lacks
}
