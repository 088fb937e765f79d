/*
 * Loads small scenes and checks the order of the hooks, the progress of a load and what survives a
 * change of scene. Each Actor appends its hooks to the shared text `told`, together with the scene
 * that was current at that moment, and Told hands the text over and empties it. A load prepares
 * its scene over frames, waits for Allow and changes the scene within a later frame, so the tests
 * step frames between these calls.
 */
#include "scene/Scenes.h"

#include "../TemporaryFolder.h"
#include "core/Clocks.h"
#include "core/World.h"
#include "scene/RegisterScene.h"
#include "storage/Files.h"

#include <gmock/gmock.h>

namespace
{
std::string told;

class Actor : public Component
{
public:
    std::string name;
    Ref<GameObject> other;

    void OnCreate() override { Tell("create"); }
    void OnEnable() override { Tell("enable"); }
    void OnFirstFrame() override { Tell("first"); }
    void OnDestroy() override { Tell("destroy"); }
    // Notes whether the load already counts as done while the listeners are being told; the test
    // expects that it does not.
    void SceneLoaded(const std::string& scene)
    {
        Tell(("loaded " + scene).c_str());
        loadWasDone = load.IsDone();
    }

    // Counts once when it is started and once in each frame after that, so a frame in which it did
    // not run would show in the number.
    Routine Count()
    {
        while (true)
        {
            ++frames;
            co_await NextFrame{};
        }
    }

    SceneLoad load;
    bool loadWasDone = false;
    int frames = 0;

private:
    void Tell(const char* what) { told += name + "." + what + "(" + Scenes::Current() + ") "; }
};
FIELDS(Actor, name, other)

class SceneFiles : public testing::Test
{
protected:
    void SetUp() override
    {
        Clocks::SetByHand(0);
        Files::ShippedFolder(folder.path);
        ComponentTypes::Add<Actor>("Actor");
        RegisterScene();
        Files::Write(folder / "scenes/Menu.xml", R"(<Scene>
            <Object name="a"><Actor name="a" other="#b"/></Object>
            <Object name="b"><Actor name="b"/></Object></Scene>)");
        Files::Write(folder / "scenes/Map.xml", R"(<Scene><Object name="m"><Actor name="m"/></Object></Scene>)");
    }
    void TearDown() override { World::Clear(); }

    static std::string Told() { return std::exchange(told, {}); }
    static void Frame()
    {
        Clocks::Step(0.05);
        World::Frame();
    }

    TemporaryFolder folder;
};
}

TEST_F(SceneFiles, AHeldLoadChangesNothingUntilItIsAllowed)
{
    Scenes::Open("Menu");
    Frame();
    // All objects are created before the first is enabled, and the first frame comes last. This is
    // why a can refer to b, which stands after it in the file.
    EXPECT_EQ(Told(), "a.create(Menu) b.create(Menu) a.enable(Menu) b.enable(Menu) a.first(Menu) b.first(Menu) ");
    EXPECT_EQ(World::Find("a")->Get<Actor>()->other, World::Find("b"));

    const auto service = GameObject::Create("service")->Add<Actor>();
    service->name = "s";
    service->Object()->Persistent(true);
    service->StartRoutine(service->Count());
    Scenes::WhenLoaded({&*service, &Actor::SceneLoaded});
    // Throws away what the service told when it was added, before it had a name.
    Told();

    auto load = LoadScene("Map");
    service->load = load;
    for (int i = 0; i < 5; ++i)
        Frame();
    // Progress stops at 0.9 while the load is held; the rest belongs to the change itself.
    EXPECT_FLOAT_EQ(load.Progress(), 0.9f);
    EXPECT_EQ(Told(), "s.first(Menu) ");
    EXPECT_FALSE(World::Find("m"));

    load.Allow();
    EXPECT_FALSE(load.IsDone());
    Frame();
    // The old objects go while Menu is still current. The new ones see Map from their first hook
    // on, and the listener is told before their first frame.
    EXPECT_EQ(Told(), "a.destroy(Menu) b.destroy(Menu) m.create(Map) m.enable(Map) s.loaded Map(Map) m.first(Map) ");
    EXPECT_TRUE(load.IsDone());
    EXPECT_FALSE(service->loadWasDone);
    EXPECT_FLOAT_EQ(load.Progress(), 1);
    // One count at the start, five in the held frames and one in the frame of the change: the
    // persistent routine missed none.
    EXPECT_EQ(service->frames, 7);
}

TEST_F(SceneFiles, ALargeSceneIsBuiltOverManyFramesWhileTheOldOneRuns)
{
    std::string objects;
    // All 500 stand in one root object, so the work has to be split inside an object and not just
    // between the scene's roots.
    for (int i = 0; i < 500; ++i)
        objects += "<Object name='o'/>";
    Files::Write(folder / "scenes/Large.xml", "<Scene><Object name='all'>" + objects + "</Object></Scene>");
    auto load = LoadScene("Large");
    load.Allow();
    Frame();
    const float early = load.Progress();
    EXPECT_GT(early, 0);
    Frame();
    EXPECT_GT(load.Progress(), early);
    EXPECT_LT(load.Progress(), 0.9f);
    for (int i = 0; i < 20; ++i)
        Frame();
    EXPECT_TRUE(load.IsDone());
    EXPECT_EQ(World::Find("all")->ChildCount(), 500);
}

TEST_F(SceneFiles, AMissingSceneLeavesTheRunningOneAndIsDone)
{
    Scenes::Open("Menu");
    Frame();
    auto load = LoadScene("Nowhere");
    load.Allow();
    Frame();
    // A load that failed tests as false, which tells it from one that is done because its scene
    // runs.
    EXPECT_FALSE(load);
    EXPECT_TRUE(load.IsDone()); // whoever waits for it goes on
    EXPECT_EQ(Scenes::Current(), "Menu");
    EXPECT_TRUE(World::Find("a"));
}
