/*
 * Plays small figures written as XML within the tests and checks which events they tell, how their
 * parts stand and which faults the reader reports. The Figures fixture writes kGate into a
 * temporary folder and plays it through a Figure in the World, with the clock moved by hand. Other
 * tests go without the World: they read the data directly and apply an animation or a FigurePlayer
 * to a Pose. Times are in seconds, and the expected values follow from the lengths and keys in the
 * XML.
 */
#include "figure/Figure.h"

#include "../TemporaryFolder.h"
#include "core/Clocks.h"
#include "core/Log.h"
#include "core/World.h"
#include "draw/DrawList.h"
#include "figure/FigureReader.h"
#include "scene/Problems.h"
#include "storage/Files.h"

#include <gmock/gmock.h>

namespace
{
// Keys are pairs of a time and a value. "open" runs once and "sway" repeats, and both turn the
// bar, but only "sway" moves it up and only "open" changes the lamp, which the test of the tracks
// relies on.
constexpr const char* kGate = R"(<Figure pictures="gates/">
    <Part name="bar"/>
    <Part name="lamp" look="red"/>
    <Animation name="open" length="1">
        <bar turn="0 0, 1 90"/>
        <lamp look="red, 0.5 green"/>
        <Event at="0" name="creak"/>
        <Event at="1" name="clack"/>
    </Animation>
    <Animation name="sway" length="0.4" loop="true">
        <bar turn="0 -3, 0.2 3" up="5"/>
        <Event at="0.3" name="tick"/>
    </Animation>
    <Animation name="blink" length="0.2" loop="true">
        <lamp look="red, 0.1 none"/>
    </Animation>
</Figure>)";

// No such file is opened: the path only names the text in the problems reported.
FigureData Read(const std::string& text)
{
    const XmlFile file("figures/gate.xml", text);
    return FigureReader(file).Read();
}

class Figures : public testing::Test
{
protected:
    void SetUp() override
    {
        Clocks::SetByHand(0);
        Files::Write(folder.path / "figures/gate.xml", kGate);
        // The file has to be written and its folder set before the figure is named below, so that
        // it can be found.
        Files::ShippedFolder(folder.path);
        gate = GameObject::Create("gate")->Add<Figure>();
        gate->figure = "gate";
        gate->OnEvent([this](const std::string& event) { told += event + " "; });
        Log::Listen([this](LogLevel, const std::string& text) { logged.push_back(text); });
    }
    void TearDown() override
    {
        // The listener holds a pointer to this fixture and must be gone before the fixture is.
        Log::Listen(nullptr);
        World::Clear();
    }

    static void Frames(int count, double seconds = 0.1)
    {
        for (int i = 0; i < count; ++i)
        {
            Clocks::Step(seconds);
            World::Frame();
        }
    }
    // Gives what was told since the last call and empties it, so each check sees only its own
    // frames.
    std::string Told() { return std::exchange(told, {}); }

    TemporaryFolder folder;
    Ref<Figure> gate;
    std::string told;
    std::vector<std::string> logged;
};
}

TEST_F(Figures, AnAnimationTellsItsEventsAndItsEndOnce)
{
    // At double speed the second of "open" takes five frames of 0.1 seconds. Four reach 0.8, past
    // "creak" but short of "clack" and the end.
    gate->Play("open", {.loop = false, .speed = 2, .done = [this] { told += "done "; }});
    Frames(4);
    EXPECT_EQ(Told(), "creak ");
    Frames(4);
    EXPECT_EQ(Told(), "clack done ");
    EXPECT_EQ(gate->Current(), "open");
}

TEST_F(Figures, OneThatIsReplacedNeverEndsAndTheEndMayStartTheNext)
{
    gate->Play("open", {.loop = false, .done = [this] { told += "never "; }});
    Frames(2);
    // Replaces the first run after 0.2 of its 1 second, so its done must not be called. The second
    // run ends within the twelve frames, and its done starts "sway" from inside the callback.
    gate->Play("open", {.loop = false, .done = [this] { gate->Play("sway"); }});
    Frames(12);
    EXPECT_EQ(gate->Current(), "sway");
    EXPECT_EQ(Told().find("never"), std::string::npos);
}

TEST_F(Figures, ARepeatedAnimationTellsItsEventOnceATurnAtAnySpeed)
{
    // Each frame covers 1 second of an animation 0.4 long. Four frames make ten turns, hence ten
    // ticks.
    gate->Play("sway", {.speed = 10}); // two and a half turns a frame
    Frames(4);
    EXPECT_EQ(Told(), "tick tick tick tick tick tick tick tick tick tick ");
    gate->speed = 0;
    Frames(4);
    EXPECT_EQ(Told(), "");
}

TEST_F(Figures, AMissingAnimationChangesNothingAndIsLoggedOnce)
{
    gate->Play("sway");
    gate->Play("fly");
    EXPECT_EQ(gate->Length("fly"), 0);
    EXPECT_FALSE(gate->Has("fly"));
    EXPECT_EQ(gate->Current(), "sway");
    EXPECT_FLOAT_EQ(gate->Length("open"), 1);
    // Play, Length and Has all asked for "fly", yet one line is logged.
    EXPECT_EQ(logged.size(), 1u);
}

TEST_F(Figures, AnUnknownSkinIsRefused)
{
    gate->skins = {"wood"};
    EXPECT_FALSE(gate->AddSkin("gold"));
    EXPECT_FALSE(gate->Skin("gold"));
    EXPECT_EQ(gate->skins, std::vector<std::string>{"wood"});
}

TEST(FigureTracks, HigherTracksMoveOnlyTheirOwnParts)
{
    const FigureData data = Read(kGate);
    FigurePlayer player;
    player.Play(*data.Animation("sway"), "sway", {});
    player.Play(*data.Animation("open"), "open", {.loop = false, .track = 1});
    // Brings "open" to its end, where it holds the bar at 90. "sway" below it still gives the 5
    // upwards, as "open" has no such move.
    player.Advance(1, {});
    Pose pose(data.parts.size());
    player.Apply(pose);
    const PartPose& bar = pose[static_cast<std::size_t>(data.PartIndex("bar"))];
    EXPECT_FLOAT_EQ(bar.turn, 90);
    EXPECT_FLOAT_EQ(bar.up, 5);
    EXPECT_EQ(pose[static_cast<std::size_t>(data.PartIndex("lamp"))].look, data.LookIndex("green"));
    player.Stop(1);
    // Once track 1 has stopped, the same pose is filled again. bar refers into it and so shows the
    // new turn, which "sway" keeps at 3 or less.
    player.Apply(pose);
    EXPECT_LE(bar.turn, 3);
}

TEST(FigureFile, FaultsAreReportedWithTheirLineAndLeftOut)
{
    const auto problems = Problems::Gather(
        []
        {
            const FigureData data = Read(R"(<Figure>
<Part name="bar"/>
<Animation name="a" length="1" loop="true">
<bar turn="0 1, 1 2"/>
<bra turn="0"/>
<bar spin="3"/>
</Animation>
</Figure>)");
            EXPECT_TRUE(data.Animation("a")->moves.empty());
        });
    ASSERT_EQ(problems.size(), 3u);
    EXPECT_TRUE(problems[0].starts_with("figures/gate.xml:4: ")) << problems[0];
    EXPECT_TRUE(problems[1].starts_with("figures/gate.xml:5: ")) << problems[1];
    EXPECT_TRUE(problems[2].starts_with("figures/gate.xml:6: ")) << problems[2];
}

TEST(FigureFile, WhatAnAnimationHasFromAnotherTakesItsOwnLength)
{
    const FigureData data = Read(R"(<Figure>
<Part name="bar"/><Part name="lamp"/>
<Animation name="slow" length="2"><bar turn="0 0, 2 20" up="4"/><lamp look="plain, 1 none"/></Animation>
<Animation name="quick" length="1" like="slow"><bar up="6"/></Animation>
</Figure>)");
    // Two parts need three places, as bar is at 1 and lamp at 2.
    Pose pose(3);
    // "quick" squeezes the 2 seconds of "slow" into 1, so 0.6 stands for 1.2 there: the turn is
    // about 12 and the lamp, gone from 1 on, is gone. Its own up of 6 replaces the 4.
    data.Animation("quick")->Apply(0.6f, pose);
    EXPECT_NEAR(pose[1].turn, 12, 1);
    EXPECT_FLOAT_EQ(pose[1].up, 6);
    EXPECT_EQ(pose[2].look, FigureData::kNone);
}

TEST(FigureFile, TheShippedOnesAreWithoutFault)
{
    EXPECT_THAT(Problems::Gather(
                    []
                    {
                        for (const auto& file : std::filesystem::directory_iterator(Files::ShippedFolder() / "figures"))
                            EXPECT_TRUE(FigureData::Find(file.path().stem().string()));
                    }),
                testing::IsEmpty());
}

TEST(Curves, PassTheirKeysAndNeverGoBeyondThem)
{
    // Two equal keys in a row are the hard case, since a smooth curve tends to bulge between them.
    // After the last key it runs back to the first value, which it reaches at length 1.
    const Curve curve({{0, 0}, {0.2f, 10}, {0.5f, 10}, {0.7f, -4}}, 1);
    EXPECT_FLOAT_EQ(curve.At(0.2f), 10);
    EXPECT_FLOAT_EQ(curve.At(0.7f), -4);
    EXPECT_NEAR(curve.At(0.9999f), curve.At(0), 0.01f);
    for (float time = 0; time < 1; time += 0.01f)
    {
        EXPECT_LE(curve.At(time), 10.0001f);
        EXPECT_GE(curve.At(time), -4.0001f);
    }
}

// Who has just come, or comes back, isn't seen narrow for a moment.
TEST(Figure, TakesItsTimeToTurnRoundOnlyWhileItIsSeen)
{
    Clocks::SetByHand(0);
    const auto doctor = GameObject::Create("doctor")->Add<Figure>();
    doctor->figure = "staff";
    doctor->skins = {"boy-green"};
    // Draw is what counts as being seen here, so each call shows the doctor once, 0.02 seconds
    // after the new animation began.
    const auto turn = [&](const char* way)
    {
        doctor->Play(way);
        Clocks::Step(0.02);
        World::Frame();
        DrawList list;
        list.Begin(100, 100);
        doctor->Draw(list);
        const Affine place = doctor->PartPlace("body").value();
        return std::hypot(place.a, place.c); // 1 is its whole width
    };
    EXPECT_NEAR(turn("idleLeft"), 1, 0.05f);
    EXPECT_LT(turn("idleRight"), 0.9f);
    // Nobody draws the doctor in these frames, so the next turn is complete at once, although the
    // clock stands still meanwhile.
    for (int frame = 0; frame < 9; ++frame)
        World::Frame();
    EXPECT_NEAR(turn("idleLeft"), 1, 0.05f);
}
