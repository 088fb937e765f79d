/*
 * Holds the tutorial data against the running game. Targets are looked up in the place where they
 * belong and must lie inside the window, in three window shapes. The lessons are counted and then
 * played one at a time, each apart from the rest, and have to show all their steps without a
 * complaint in the log. The last two tests need no play: they measure the texts and look for gaps
 * in the code numbers.
 */
#include "../popups/RunningGame.h"
#include "Lessons.h"
#include "LevelPlayer.h"
#include "core/Log.h"
#include "draw/View.h"
#include "foundation/I18nManager.h"
#include "foundation/TableFiles.h"
#include "gameplay/CusController.h"
#include "tutorial/TargetArea.h"
#include "tutorial/TutorialCodes.h"

namespace
{
// A level or map to open, with a window after the slash where one is needed, and the position
// codes that must be visible there.
struct Place
{
    const char* open;
    std::vector<int> codes;
};

// What can be pointed at, and where it is seen.
const Place kPlaces[] = {{"Level30", {1,  2,  3,  4,  5,  12, 13, 14, 15, 16, 17, 18,  19,  20,
                                      21, 22, 23, 24, 35, 36, 37, 38, 93, 94, 96, 100, 102, 108}},
                         {"Level10", {11}},
                         {"Level16", {66}},
                         {"Level101", {105}},
                         {"Level190", {106, 107, 109}},
                         {"Level310", {124, 125, 126, 127}},
                         {"MapHos1", {25, 28, 30, 34, 69, 90, 92}},
                         {"MapHos1/UIMapNavigation", {46, 82, 128, 130}},
                         {"MapHos1/UIAchievement", {67, 70, 83}},
                         {"MapHos1/UIUpgrade1", {6, 8, 10, 64, 65, 86, 87}},
                         {"Level30/UISellectLevel", {75, 76, 78, 79, 80, 81, 85}},
                         {"Level9/UINeedMore", {99, 101}}};

// Makes "MapHos1_UIUpgrade1_1280" of "MapHos1/UIUpgrade1" and a window 1280 wide. Test names may
// not hold a slash, and the width is enough to keep them apart as long as no two windows share it.
std::string NameOf(const testing::TestParamInfo<std::tuple<Place, Vec2>>& info)
{
    const auto& [place, window] = info.param;
    std::string name = place.open + ("_" + std::to_string(static_cast<int>(window.x)));
    std::ranges::replace(name, '/', '_');
    return name;
}

class TutorialTargets : public RunningGame, public testing::WithParamInterface<std::tuple<Place, Vec2>>
{
};
}

TEST_P(TutorialTargets, AreSeenWhereTheyArePointedAt)
{
    const auto& [place, window] = GetParam();
    // Before the place is opened, so that it is laid out for this window.
    View::ScreenSize(window);
    TestGame::game.open(place.open);
    // Some targets need a customer. The result isn't checked, since a place without customers just
    // lets the 15 seconds pass.
    game.Until([] { return CusController::Instance && !CusController::Instance->ListCus.empty(); }, 15);
    Play(1);
    // Half the canvas in world units, measured from the middle. A canvas 1280 wide at 100 pixels
    // per unit would give 6.4, and 6.7 with the allowance, which applies to the sides only.
    const Vec2 edge = View::CanvasSize() / (2 * View::kPixelsPerUnit) + Vec2{0.3f, 0}; // half of a close button
    for (const int code : place.codes)
    {
        const auto object = TutorialCodes::Position(code);
        // Stops here, as the next line needs the object.
        ASSERT_TRUE(object) << code;
        const auto area = TargetArea::Of(*object);
        ASSERT_TRUE(area) << code << " is hidden";
        EXPECT_LT(std::abs(area->middle.x), edge.x) << code;
        EXPECT_LT(std::abs(area->middle.y), edge.y) << code;
    }
}

// Twelve places in three windows make 36 tests.
INSTANTIATE_TEST_SUITE_P(All, TutorialTargets,
                         testing::Combine(testing::ValuesIn(kPlaces),
                                          testing::Values(Vec2{1280, 720}, Vec2{844, 390}, Vec2{1024, 768})),
                         NameOf);

class HospitalLessons : public testing::TestWithParam<int>
{
};

// Each is played in its level by somebody who does what it says.
TEST_P(HospitalLessons, ShowEachStepAtItsMoment)
{
    TestGame::game = Wardvale();
    // Counted apart, so that the game needed for it leaves nothing behind for the lessons.
    const auto all = LevelPlayer::Apart<int>(
        [&]
        {
            TestGame game;
            return static_cast<int>(Lessons::Of(GetParam()).size());
        });
    // With no lessons the loop would check nothing and the test would pass.
    EXPECT_GT(all, 0);
    for (int i = 0; i < all; ++i)
    {
        // What comes back from the separate run, with the level for the message.
        struct Result
        {
            int shown, steps, level;
            bool complains;
        };
        const auto play = [&]
        {
            // Static so that the listener can reach it without a capture. Nothing sets it back, so
            // it relies on each lesson being played apart.
            static bool complains = false;
            TestGame game;
            // Set before the lesson is loaded, so that complaints about its table count as well.
            Log::Listen([](LogLevel, const std::string& text) { complains |= text.starts_with("tutorial"); });
            const auto tutorial = Lessons::Of(GetParam()).at(static_cast<std::size_t>(i));
            const int shown = Lessons::Play(game, tutorial);
            return Result{shown, static_cast<int>(tutorial.ListTutorial.size()), tutorial.Level, complains};
        };
        const auto result = LevelPlayer::Apart<Result>(play);
        // A lesson of four steps that gets stuck at the third shows fewer than it has, and fails
        // with its level and index.
        EXPECT_EQ(result.shown, result.steps) << "level " << result.level << ", tutorial " << i;
        EXPECT_FALSE(result.complains) << "level " << result.level << ", tutorial " << i;
    }
}

// The end is excluded, so this runs 1 to 6.
INSTANTIATE_TEST_SUITE_P(All, HospitalLessons, testing::Range(1, 7));

TEST(TutorialTexts, AreShort)
{
    TestGame::game = Wardvale();
    const TestGame game;
    for (const char* const table : {"Map", "1", "2", "3", "4", "5", "6"})
        for (const auto& tutorial : TableFiles::Load<std::vector<DataTutorialMap>>(std::string("Tutorials") + table))
            for (const auto& step : tutorial.ListTutorial)
            {
                const std::string text = I18nManager::GetTextI18n(step.conversation.I2KeyConversation);
                // At most 11 spaces, which is twelve words.
                EXPECT_LT(std::ranges::count(text, ' '), 12) << text;
            }
}

TEST(TutorialNumbers, AreAllThere)
{
    using Kind = TutorialCodes::Kind;
    TestGame::game = Wardvale();
    const TestGame game;
    // Both ends of the range belong to it, and unused lists the numbers inside it that must have
    // no entry.
    struct Table
    {
        Kind kind;
        int first, last;
        std::vector<int> unused;
    };
    for (const Table& table : {Table{Kind::Wait, 0, 51, {}},
                               {Kind::Advance, 1, 14, {}},
                               {Kind::Action, 0, 104, {}},
                               {Kind::Position, 1, 130, {26, 27, 40}}})
    {
        const std::vector<int> there = TutorialCodes::All(table.kind);
        // The two counts must differ. An entry that exists gives 1 and 0, a listed gap such as
        // position 26 gives 0 and 1. A missing code gives 0 and 0, and a gap that has been filled
        // 1 and 1, and both fail.
        for (int code = table.first; code <= table.last; ++code)
            EXPECT_NE(std::ranges::count(there, code), std::ranges::count(table.unused, code))
                << static_cast<int>(table.kind) << " " << code;
    }
}
