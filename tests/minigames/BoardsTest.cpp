/*
 * Plays boards of pins by known pin orders and checks how they end. A row of kSolutions names a
 * board and an order that wins it; rows that also have a losing order or a trapdoor feed two
 * narrower suites. The tests open the row's board, pull its pins digit by digit through
 * PlayedBoard and then read the win and loss flags of the game.
 */
#include "minigames/PlayedBoard.h"

namespace
{
enum Room
{
    kWard,
    kPark
};

struct Solution
{
    Room room;
    int level;
    const char *wins, *loses = ""; // orders of pins; the first two boards of a room can't be lost
    char trapdoor = 0;             // that may be tried first
};

// GoogleTest finds this by the type of its argument and shows the winning order in place of the
// raw bytes of the struct.
void PrintTo(const Solution& solution, std::ostream* out)
{
    *out << solution.wins;
}

// clang-format off
const Solution kSolutions[] = {
    {kWard, 1, "0"},
    {kWard, 2, "01"},
    {kWard, 3, "1", "0"},
    {kWard, 4, "120", "01"},
    {kWard, 5, "03", "10"},
    {kWard, 6, "2301", "32"},
    {kWard, 7, "1230", "0"},
    {kWard, 8, "120", "01"},
    {kWard, 9, "1203", "4", '2'},
    {kWard, 10, "230", "0"},
    {kWard, 11, "43421", "3", '4'},
    {kPark, 1, "0"},
    {kPark, 2, "01"},
    {kPark, 3, "2", "0"},
    {kPark, 4, "02", "12"},
    {kPark, 5, "01", "0231"},
    {kPark, 6, "20", "0"},
    {kPark, 7, "230", "01"},
    {kPark, 8, "1023", "3"},
    {kPark, 9, "1230", "4", '2'},
    {kPark, 10, "203", "01"},
    {kPark, 11, "012", "23"},
    {kPark, 12, "0", "3"},
    {kPark, 13, "021", "01"},
    {kPark, 14, "120", "012"},
    {kPark, 15, "120", "10"},
    {kPark, 16, "23130", "5", '3'},
    {kPark, 17, "0213", "3"},
    {kPark, 18, "120", "0"},
    {kPark, 19, "203134", "1", '2'},
    {kPark, 20, "32014", "4"},
};
// clang-format on

std::vector<Solution> Those(bool (*wanted)(const Solution&))
{
    std::vector<Solution> found;
    std::ranges::copy_if(kSolutions, std::back_inserter(found), wanted);
    return found;
}

bool CanBeLost(const Solution& one)
{
    // Ward 2 names no losing order and is left out; ward 3, lost by "0", is taken.
    return *one.loses != 0;
}

bool HasTrapdoor(const Solution& one)
{
    return one.trapdoor != 0;
}

std::string NameOf(const testing::TestParamInfo<Solution>& info)
{
    // Must be unique within a suite: the row {kPark, 9, ...} becomes Park9.
    return (info.param.room == kWard ? "Ward" : "Park") + std::to_string(info.param.level);
}

class Boards : public PlayedBoard, public testing::WithParamInterface<Solution>
{
protected:
    void Open() { OpenBoard(GetParam().room == kPark, GetParam().level); }
};

class HarderBoards : public Boards
{
};

class BoardsWithTrapdoors : public Boards
{
};
}

TEST_P(Boards, AreWonByTheirOrder)
{
    Open();
    Pull(GetParam().wins);
    game.Until(IsOver, 10); // the last one may still be on its way
    EXPECT_TRUE(Game().isWin) << Game().countItemReal << " delivered, " << Game().countItemFake << " lost";
    EXPECT_FALSE(Game().isLose);
}

TEST_P(HarderBoards, AreLostByAnotherOrder)
{
    Open();
    Pull(GetParam().loses);
    Play(7); // the last pin may decide it
    EXPECT_TRUE(Game().isLose) << Game().countItemReal << " delivered, " << Game().countItemFake << " lost";
}

TEST_P(BoardsWithTrapdoors, AreWonWhateverWasTried)
{
    Open();
    // Ward 9 gets "22222222" and then "1203". Pull stops once the board is decided, so a trapdoor
    // that lost the game would leave the winning order unplayed and fail the test.
    Pull(std::string(8, GetParam().trapdoor));
    Pull(GetParam().wins);
    game.Until(IsOver, 10);
    EXPECT_TRUE(Game().isWin);
}

INSTANTIATE_TEST_SUITE_P(All, BoardsWithTrapdoors, testing::ValuesIn(Those(HasTrapdoor)), NameOf);
INSTANTIATE_TEST_SUITE_P(All, Boards, testing::ValuesIn(kSolutions), NameOf);
// The filter matters here: a row without a losing order would pull nothing, and the expected loss
// would not come.
INSTANTIATE_TEST_SUITE_P(All, HarderBoards, testing::ValuesIn(Those(CanBeLost)), NameOf);
