/*
 * Plays small clips, written to a temporary folder, on a popup with a child window, and checks the
 * fields, events and states they produce. The clock is set by hand, so each Frame moves the clips
 * by an exact time. The player finds clips by name, its tracks write to the popup, its components
 * or the window, and its events call the operations that Lamp lists. The last test runs the
 * content check over the same folder with broken files added.
 */
#include "scene/ClipPlayer.h"

#include "../TemporaryFolder.h"
#include "app/ContentCheck.h"
#include "core/Clocks.h"
#include "core/Log.h"
#include "core/World.h"
#include "scene/ContentFiles.h"
#include "scene/RegisterScene.h"
#include "storage/Files.h"

#include <gmock/gmock.h>

namespace
{
using testing::ElementsAre;
using testing::HasSubstr;

// Gives the clips something to move and to call. End destroys the object that also carries the
// player, so a clip can remove its own player while it is running.
class Lamp : public Component
{
public:
    Color color;
    SpriteName sprite;
    int rings = 0;

    void Ring() { ++rings; }
    void End() { Object()->Destroy(); }
};
FIELDS(Lamp, color, sprite)
OPERATIONS(Lamp, Ring, End)

class ClipFiles : public testing::Test
{
protected:
    void SetUp() override
    {
        Clocks::SetByHand(0);
        Files::ShippedFolder(folder.path);
        ComponentTypes::Add<Lamp>("Lamp");
        // The single "0" of the first scale key stands for both axes. The sprite track has no
        // curve, so its value changes in one step at its key.
        Files::Write(folder / "clips/ui/show.xml", R"(<Clip>
            <Track field="window.scale" curve="Linear"><Key time="0" value="0"/><Key time="1" value="2 4"/></Track>
            <Track field="Lamp.color.a" curve="Linear"><Key time="0.5" value="0"/><Key time="1" value="1"/></Track>
            <Track field="sprite"><Key time="0" value="off"/><Key time="0.5" value="on"/></Track>
            <Event time="0.5" call="Ring"/><Event time="1" call="Ring"/></Clip>)");
        Files::Write(folder / "clips/turn.xml", R"(<Clip loop="true">
            <Track field="rotation" curve="Linear"><Key time="0" value="0"/><Key time="1" value="360"/></Track>
            <Event time="0" call="Ring"/></Clip>)");
        Files::Write(folder / "clips/open.xml", R"(<Clip><Track field="offset.x" curve="Linear">
            <Key time="0" value="0"/><Key time="1" value="100"/></Track></Clip>)");
        Files::Write(folder / "clips/close.xml", R"(<Clip><Track field="offset.x" curve="Linear">
            <Key time="0" value="100"/><Key time="1" value="0"/></Track></Clip>)");
        RegisterScene();
        popup = GameObject::Create("popup");
        window = GameObject::Create("window", popup);
        lamp = popup->Add<Lamp>();
        player = popup->Add<ClipPlayer>();
        // The tests ask for these by the last part of the path, such as "show". The third has no
        // file on purpose.
        player->clips = {"ui/show", "turn", "ui/none"};
        Frame(0);
    }
    void TearDown() override { World::Clear(); }

    static void Frame(double seconds)
    {
        Clocks::Step(seconds);
        World::Frame();
    }

    TemporaryFolder folder;
    Ref<GameObject> popup, window;
    Ref<Lamp> lamp;
    Ref<ClipPlayer> player;
};
}

TEST_F(ClipFiles, AClipMovesFieldsAndTellsItsEvents)
{
    player->Play("show");
    EXPECT_EQ(window->Scale(), (Vec2{0, 0})); // at once, so that nothing flashes
    EXPECT_EQ(lamp->sprite.name, "off");
    for (int i = 0; i < 6; ++i)
        Frame(0.1);
    // After 0.6 s the scale is 0.6 * 4 = 2.4. The alpha runs from 0.5 to 1, so it has done 0.1 /
    // 0.5 = 0.2 of its way.
    EXPECT_NEAR(window->Scale().y, 2.4f, 1e-5);
    EXPECT_NEAR(lamp->color.a, 0.2f, 1e-5);
    EXPECT_EQ(lamp->color.r, 1);
    EXPECT_EQ(lamp->sprite.name, "on");
    EXPECT_EQ(lamp->rings, 1);
    // Five more frames lead to 1.1 s, clearly past the clip's end at 1 even if the sum of the
    // steps is slightly off.
    for (int i = 0; i < 5; ++i)
        Frame(0.1);
    EXPECT_EQ(window->Scale(), (Vec2{2, 4}));
    EXPECT_EQ(lamp->rings, 2);
    EXPECT_FALSE(player->IsPlaying());
}

TEST_F(ClipFiles, LengthsAreKnownAndAMissingClipIsSilentButLoggedOnce)
{
    std::vector<std::string> logged;
    Log::Listen([&](LogLevel, const std::string& text) { logged.push_back(text); });
    EXPECT_FLOAT_EQ(player->Length("show"), 1);
    EXPECT_TRUE(player->Has("show"));
    EXPECT_FALSE(player->Has("none"));
    player->Play("none");
    EXPECT_FLOAT_EQ(player->Length("none"), 0);
    EXPECT_FALSE(player->IsPlaying());
    // Has, Play and Length each ask for the missing clip, yet one line is expected.
    EXPECT_THAT(logged, ElementsAre("there is no clip ui/none"));
    // The listener refers to the local `logged`, so it has to go before the test returns.
    Log::Listen(nullptr);
}

TEST_F(ClipFiles, ALoopGoesRoundAndAnEventMayEndTheObject)
{
    player->Play("turn");
    for (int i = 0; i < 12; ++i)
        Frame(0.1);
    // 1.2 s in a loop of 1 s leaves 0.2 of a turn, which is 72 degrees. The event at 0 has rung
    // once at the start and once after the wrap.
    EXPECT_NEAR(popup->Rotation(), 72, 1e-3);
    EXPECT_EQ(lamp->rings, 2);
    player->speed = 0;
    Frame(0.1);
    EXPECT_NEAR(popup->Rotation(), 72, 1e-3);

    // Both events are due at the same time, and the first destroys the object on which the second
    // would be called. The player has to get through the rest of its events after that.
    Files::Write(folder / "clips/bye.xml", R"(<Clip length="0.1"><Event time="0" call="End"/>
        <Event time="0" call="Ring"/></Clip>)");
    // The clip was written after the folder was first used, so the folder is searched again before
    // Play asks for it.
    FolderFiles::Shipped().Search();
    player->speed = 1;
    player->Play("bye");
    Frame(0.1);
    EXPECT_FALSE(popup);
}

TEST_F(ClipFiles, TheDefaultClipRunsWhenSwitchedOnUnlessAnotherWasAskedFor)
{
    player->clip = "turn";
    popup->Active(false);
    popup->Active(true);
    EXPECT_TRUE(player->IsPlaying("turn"));
    popup->Active(false);
    EXPECT_FALSE(player->IsPlaying());
    // Asked for while the object is off, this clip is kept until the object is switched on and
    // then wins over the default one.
    player->Play("show");
    popup->Active(true);
    EXPECT_TRUE(player->IsPlaying("show"));
}

TEST_F(ClipFiles, AStateTurnsBackFromWhereItIs)
{
    player->on = "open";
    player->off = "close";
    player->State(false);
    EXPECT_FALSE(player->IsPlaying());
    player->State(true);
    for (int i = 0; i < 3; ++i)
        Frame(0.1);
    EXPECT_NEAR(popup->Offset().x, 30, 1e-3);
    player->State(false);
    // Closing from its own start would jump to 100. It has to begin where its curve has the value
    // 30, at 0.7 s, and two frames later, at 0.9 s, it is at 10.
    EXPECT_NEAR(popup->Offset().x, 30, 1e-3);
    Frame(0.1);
    Frame(0.1);
    EXPECT_NEAR(popup->Offset().x, 10, 1e-3);
}

TEST_F(ClipFiles, TheContentCheckReadsEveryFile)
{
    Files::Write(folder / "prefabs/a.xml", "<Object name='a'>\n<ClipPlayer clip='ui/show'/></Object>");
    Files::Write(folder / "prefabs/b.xml", "<Object><Use template='a'/>\n<ClipPlayer clip='bad'/></Object>");
    Files::Write(folder / "clips/bad.xml", "<Clip>\n<Track field='scale'><Key time='b'/></Track>\n</Clip>");
    Files::Write(folder / "scenes/Map.xml", "<Scene>\n\n<Lamb/></Scene>");
    FolderFiles::Shipped().Search();
    // The list is compared in order. Object a has no window, Lamp or sprite, so each track of the
    // clip fails there. The two Ring events give one problem, and nothing is repeated for b,
    // although a is nested in it.
    EXPECT_THAT(CheckContent(),
                ElementsAre("clips/bad.xml:2: time=\"b\": a number expected",
                            HasSubstr("clips/ui/show.xml: a, window.scale: there is no object window in a"),
                            HasSubstr("Lamp.color.a: "), HasSubstr("sprite: "), HasSubstr("Ring: "),
                            HasSubstr("scenes/Map.xml:3: ")));
}
