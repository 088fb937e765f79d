/*
 * Plays a running level once for each pair of level and order in AllWishes, with LevelPlayer doing
 * the tapping. All patients are made to wish for the same order, so a failure names the one order
 * that taps can't fulfil at that level.
 */
#include "LevelPlayer.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "levelflow/RunningLevel.h"

namespace
{
struct Wish
{
    int level, order;
};

std::vector<Wish> AllWishes()
{
    const std::pair<int, std::vector<int>> hospitals[] = {
        {40, {1, 3, 5, 6, 4, 9, 8, 2, 11, 7, 10}},
        {100, {1, 3, 5, 6, 4, 9, 8, 2, 11, 7, 10}},
        {160, {1, 3, 5, 6, 16, 4, 9, 13, 8, 14, 15, 2, 11, 7, 10}},
        {220, {1, 3, 5, 6, 16, 17, 22, 2, 18, 11, 7, 10}},
        {340, {1, 3, 5, 6, 4, 9, 13, 14, 15, 11, 23, 7, 10, 25}},
        {280, {1, 3, 5, 6, 16, 4, 9, 13, 8, 14, 15, 2, 11, 7, 10}},
    };
    std::vector<Wish> wishes;
    for (const auto& [level, orders] : hospitals)
        for (const int order : orders)
            wishes.push_back({level, order});
    return wishes;
}

class Orders : public RunningLevel, public testing::WithParamInterface<Wish>
{
};
}

TEST_P(Orders, AreServedByTapsAlone)
{
    OpenLevel(GetParam().level);
    GameSetting::Check = 0;
    // Clearing these leaves the choice of patients to the wish set in the next line.
    std::ranges::fill(CusController::Instance->Lst_ALLTypeCus, 0);
    LevelPlayer::LetAllWish(GetParam().order);
    LevelPlayer player(game, kAttentive);
    const int coins = GameSetting::CoinCusFinish;
    const auto isServed = [] { return GameSetting::countServedOrder >= 2 && GameSetting::CusFinishOrder >= 1; };
    // Gives up after 100 turns, so an order that can't be served fails instead of hanging.
    for (int turn = 0; turn < 100 && !isServed(); ++turn)
        player.GoOn(1);
    EXPECT_TRUE(isServed()) << GameSetting::countServedOrder << " served";
    EXPECT_GT(GameSetting::CoinCusFinish, coins);
}

INSTANTIATE_TEST_SUITE_P(Hospitals, Orders, testing::ValuesIn(AllWishes()),
                         [](const auto& info) {
                             // GoogleTest wants unique names of letters and digits, such as
                             // Level40Order1.
                             return "Level" + std::to_string(info.param.level) + "Order" +
                                    std::to_string(info.param.order);
                         });
