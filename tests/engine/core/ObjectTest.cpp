#include "core/Callbacks.h"
#include "core/Clocks.h"
#include "core/Log.h"
#include "core/Single.h"
#include "core/Tween.h"
#include "core/World.h"

namespace
{
std::vector<std::string> said;

std::string Told()
{
    std::string all;
    for (const auto& word : std::exchange(said, {}))
        all += (all.empty() ? "" : " ") + word;
    return all;
}

// Says which of its hooks ran.
class Witness : public Component
{
public:
    std::string name;

    void OnCreate() override { Say("create"); }
    void OnEnable() override { Say("enable"); }
    void OnFirstFrame() override { Say("first"); }
    void OnFrame() override { Say("frame"); }
    void OnDisable() override { Say("disable"); }
    void OnDestroy() override { Say("destroy"); }

private:
    void Say(const char* hook) { said.push_back(Object()->Name() + "." + hook); }
};

// A component whose hooks a test fills in.
class Puppet : public Component
{
public:
    std::function<void()> onCreate, onDisable, onDestroy, onFrame;

    void OnCreate() override { Call(onCreate); }
    void OnDisable() override { Call(onDisable); }
    void OnDestroy() override { Call(onDestroy); }
    void OnFrame() override { Call(onFrame); }

private:
    static void Call(const std::function<void()>& hook)
    {
        if (hook)
            hook();
    }
};

class Objects : public testing::Test
{
protected:
    void SetUp() override
    {
        Clocks::SetByHand(0);
        said.clear();
    }
    void TearDown() override { World::Clear(); }

    static void Frame(double seconds = 0.05)
    {
        Clocks::Step(seconds);
        World::Frame();
    }

    // An object with a child, both witnessed.
    static Ref<GameObject> Family()
    {
        auto tree = GameObject::MakeApart("ward");
        tree->Add<Witness>();
        tree->AddApart(GameObject::MakeApart("bed")).Add<Witness>();
        return GameObject::Enter(std::move(tree), {});
    }
};
}

TEST_F(Objects, HooksRunParentsFirstAndInTheirOrder)
{
    const auto ward = Family();
    EXPECT_EQ(Told(), "ward.create bed.create ward.enable bed.enable");
    Frame();
    EXPECT_EQ(Told(), "ward.first bed.first ward.frame bed.frame");
    ward->Find("bed")->Active(false);
    Frame();
    ward->Find("bed")->Active(true);
    Frame();
    EXPECT_EQ(Told(), "bed.disable ward.frame bed.enable ward.frame bed.frame");
    ward->Destroy();
    ward->Destroy();
    EXPECT_EQ(Told(), "ward.disable bed.disable ward.destroy bed.destroy");
    EXPECT_FALSE(ward);
}

TEST_F(Objects, AnInactiveObjectIsCreatedAtItsFirstActivation)
{
    const auto lamp = GameObject::Create("lamp", {}, false);
    const auto witness = lamp->Add<Witness>();
    Frame();
    EXPECT_EQ(Told(), "");
    witness->Enabled(false);
    lamp->Active(true);
    EXPECT_EQ(Told(), "lamp.create");
    witness->Enabled(true);
    EXPECT_EQ(Told(), "lamp.enable");
}

TEST_F(Objects, ADestroyedObjectTestsEmptyAtOnceAndThrowsAfterTheFrame)
{
    std::vector<std::string> errors;
    Log::Listen([&](LogLevel, const std::string& text) { errors.push_back(text); });
    const auto bed = GameObject::Create("bed");
    const auto other = GameObject::Create("nurse")->Add<Puppet>();
    int frames = 0;
    other->onFrame = [&, bed]
    {
        ++frames;
        bed->Destroy();
        bed->Name("gone"); // its memory stands until the frame ends
    };
    Frame();
    EXPECT_TRUE(errors.empty());
    EXPECT_FALSE(bed);
    Frame();
    Frame();
    EXPECT_EQ(frames, 3);
    ASSERT_EQ(errors.size(), 1u);
    EXPECT_NE(errors[0].find("nurse"), std::string::npos) << errors[0];
    Log::Listen(nullptr);
}

TEST_F(Objects, HooksOfADyingTreeFindItWholeAndMayMoveAChildOut)
{
    auto tree = GameObject::MakeApart("popup");
    const auto popup = tree->Add<Puppet>();
    const auto row = tree->AddApart(GameObject::MakeApart("row")).Add<Puppet>();
    tree->AddApart(GameObject::MakeApart("nurse")).Add<Witness>();
    const auto window = GameObject::Enter(std::move(tree), {});
    const auto nurse = window->Find("nurse");
    bool foundPopup = false;
    row->onDisable = [&] { foundPopup = static_cast<bool>(row->Object()->GetAbove<Puppet>()) && popup; };
    popup->onDestroy = [&] { nurse->MoveTo({}); };
    Told();
    window->Destroy();
    Frame();
    EXPECT_TRUE(foundPopup);
    EXPECT_TRUE(nurse);
    EXPECT_TRUE(nurse->ActiveInTree());
    EXPECT_EQ(Told(), "nurse.disable nurse.enable nurse.first nurse.frame");
}

namespace
{
class Popup : public Single<Popup, Witness>
{
};
}

TEST_F(Objects, ASecondSingleEndsWithoutAHook)
{
    const auto first = GameObject::Create("first")->Add<Popup>();
    Told();
    const auto second = GameObject::Create("second");
    EXPECT_FALSE(second->Add<Popup>());
    EXPECT_FALSE(second);
    EXPECT_EQ(Told(), "");
    EXPECT_EQ(Popup::Instance, first);
}

TEST_F(Objects, APopupReopenedInItsOwnHideHookIsTheInstance)
{
    const auto first = GameObject::Create("first");
    first->Add<Popup>();
    const auto puppet = first->Add<Puppet>();
    Ref<Popup> second;
    puppet->onDestroy = [] {};
    first->Destroy();
    second = GameObject::Create("second")->Add<Popup>();
    EXPECT_EQ(Popup::Instance, second);
    Frame();
    EXPECT_TRUE(Popup::Instance);
    EXPECT_EQ(Popup::Instance, second);
}

namespace
{
class Row : public Component
{
public:
    std::string text;
    Ref<Component> neighbour;
    std::vector<Ref<GameObject>> cells;
    int touched = 0;

    void OnCreate() override { said.push_back(text); }
};
FIELDS(Row, text, neighbour, cells)
}

TEST_F(Objects, ACopyHoldsTheListedFieldsAndPointsIntoItself)
{
    const auto model = GameObject::Create("row");
    const auto cell = GameObject::Create("cell", model);
    const auto outside = GameObject::Create("outside");
    const auto row = model->Add<Row>();
    row->text = "Happy patients";
    row->neighbour = cell->Add<Witness>();
    row->cells = {cell, outside};
    row->touched = 3;
    Told();
    const auto copy = model->Copy()->Get<Row>();
    EXPECT_EQ(Told(), "Happy patients cell.create cell.enable");
    EXPECT_EQ(copy->neighbour, copy->Object()->Find("cell")->Get<Witness>());
    EXPECT_EQ(copy->cells[0], copy->Object()->Find("cell"));
    EXPECT_EQ(copy->cells[1], outside);
    EXPECT_EQ(copy->touched, 0);
}

TEST_F(Objects, PlacesFollowTheirParentsTurnScaleAndSize)
{
    const auto canvas = GameObject::Create("canvas");
    canvas->Scale(0.01f);
    canvas->Size({1920, 1080});
    const auto close = GameObject::Create("close", canvas);
    close->Anchor({1, 1});
    close->Offset({-60, -40});
    EXPECT_FLOAT_EQ(close->Position().x, 9.0f);
    EXPECT_FLOAT_EQ(close->Position().y, 5.0f);
    canvas->Size({2400, 1080});
    EXPECT_FLOAT_EQ(close->Position().x, 11.4f);
    const auto world = GameObject::Create("world");
    world->Rotation(90);
    close->MoveTo(world, true);
    EXPECT_NEAR(close->Position().x, 11.4f, 1e-5);
    EXPECT_NEAR(close->WorldScale().x, 0.01f, 1e-6);
}

namespace
{
class Walker : public Component
{
public:
    Routine Walk()
    {
        said.push_back("start");
        co_await Seconds{0};
        said.push_back("step");
        const Until always([] { return true; });
        co_await always;
        said.push_back("arrive");
        co_await EndOfFrame{};
        said.push_back("end");
    }

    Routine Restart(int times)
    {
        said.push_back("run" + std::to_string(times));
        if (times > 0)
        {
            StopAll();
            StartRoutine(Restart(times - 1));
        }
        co_await NextFrame{};
        said.push_back("over" + std::to_string(times));
    }

    Routine Follow(RoutineHandle other)
    {
        co_await other;
        said.push_back("followed");
        Object()->Destroy();
        said.push_back("still here");
        co_await NextFrame{};
        said.push_back("never");
    }
};
}

TEST_F(Objects, ARoutineStartsAtOnceAndNoWaitEndsInItsOwnFrame)
{
    const auto walker = GameObject::Create("walker")->Add<Walker>();
    walker->StartRoutine(walker->Walk());
    EXPECT_EQ(Told(), "start");
    Frame();
    EXPECT_EQ(Told(), "step");
    Frame();
    EXPECT_EQ(Told(), "arrive end");
}

TEST_F(Objects, ARoutineThatStopsAllAndStartsAnewRunsOnce)
{
    const auto walker = GameObject::Create("walker")->Add<Walker>();
    walker->StartRoutine(walker->Restart(1));
    Frame();
    EXPECT_EQ(Told(), "run1 run0 over0");
}

TEST_F(Objects, RoutinesEndWithTheirObjectAndOneThatEndsItselfFinishesItsStep)
{
    const auto walker = GameObject::Create("walker")->Add<Walker>();
    const auto other = GameObject::Create("other")->Add<Walker>();
    const auto walk = other->StartRoutine(walker->Walk()); // walker's function, started on another
    walker->StartRoutine(walker->Follow(walk));
    other->Object()->Active(false);
    EXPECT_FALSE(walk.Running());
    Frame();
    EXPECT_EQ(Told(), "start followed still here");
    Frame();
    EXPECT_EQ(Told(), "");
    EXPECT_FALSE(walker);
}

TEST_F(Objects, DelayedCallsGoByNameAndReachInactiveObjects)
{
    const auto clock = GameObject::Create("clock")->Add<Walker>();
    clock->Repeat("tick", 0.1, 0.1, [] { said.push_back("tick"); });
    clock->Later("ring", 0.15, [] { said.push_back("ring"); });
    clock->Object()->Active(false);
    for (int i = 0; i < 5; ++i)
        Frame(0.0501);
    EXPECT_EQ(Told(), "tick ring tick");
    EXPECT_FALSE(clock->IsPending("ring"));
    clock->Cancel("tick");
    Frame(0.1);
    EXPECT_EQ(Told(), "");
}

TEST_F(Objects, BoundCallsAndHandlersAreSilentOnceTheirObjectIsGone)
{
    const auto puppet = GameObject::Create("puppet")->Add<Puppet>();
    puppet->onFrame = [] { said.push_back("called"); };
    const auto free = [] { said.push_back("free"); };
    auto bound = Bound(&*puppet, &Puppet::OnFrame);
    const Handler<> handler(&*puppet, &Puppet::OnFrame), same(&*puppet, &Puppet::OnFrame),
        other(&*puppet, &Puppet::OnCreate);
    EXPECT_TRUE(handler == same);
    EXPECT_FALSE(handler == other);
    bound();
    handler();
    puppet->Object()->Destroy();
    bound();
    handler();
    free();
    EXPECT_EQ(Told(), "called called free");
}

TEST_F(Objects, TweensWriteFirstInTheirFirstUpdateAndFinishOrDieAsTold)
{
    const auto coin = GameObject::Create("coin");
    int ended = 0;
    auto slide = SlideTo(coin, {10, 0}, 0.1f).Curve(Ease::Linear).OnEnd([&] { ++ended; });
    coin->Position({2, 0});
    Frame(0.05);
    EXPECT_FLOAT_EQ(coin->Position().x, 6); // from where it stood when the tween began
    slide.Kill();
    Frame(0.05);
    EXPECT_FLOAT_EQ(coin->Position().x, 6);
    EXPECT_EQ(ended, 0);

    auto swell = ScaleTo(coin, 3, 5).Loops(2).BackAndForth().OnEnd([&] { ++ended; });
    swell.Finish();
    swell.Finish();
    EXPECT_FLOAT_EQ(coin->Scale().x, 1); // back where it began
    EXPECT_EQ(ended, 1);

    auto order = Sequence()
                     .Then(SlideTo(coin, {0, 0}, 0.1f))
                     .Call([] { said.push_back("landed"); })
                     .Then(ScaleTo(coin, 2, 0.1f))
                     .Play(coin);
    for (int i = 0; i < 3; ++i)
        Frame(0.0501);
    EXPECT_EQ(Told(), "landed");
    Frame(0.1);
    EXPECT_FLOAT_EQ(coin->Scale().x, 2);
    EXPECT_FALSE(order.Running());

    SlideTo(coin, {1, 1}, 1).OnEnd([&] { ++ended; });
    coin->Destroy();
    Frame(2);
    EXPECT_EQ(ended, 1);
}
