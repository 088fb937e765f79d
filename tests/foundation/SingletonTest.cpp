/*
 * Checks the two kinds of singletons and the delayed calls bound to an object, with time moved on
 * by hand. SingletonPersistent is reached through the member Instance and keeps the first
 * component, while Singleton is reached through the call Instance(), which finds or makes one.
 * Frame drives the delayed calls.
 */
#include "foundation/Singleton.h"
#include "core/Log.h"
#include "foundation/MonoExtensions.h"
#include "foundation/SingletonPersistent.h"

#include "core/Clocks.h"

namespace
{
class Service final : public SingletonPersistent<Service>
{
};
class Driver final : public Singleton<Driver>
{
};

void Frame(double seconds)
{
    // The clock must move before the world's frame, so that the frame sees the new time.
    Clocks::Step(seconds);
    World::Frame();
}
}

TEST(SingletonPersistent, TheFirstOneStays)
{
    const auto first = GameObject::Create("first")->Add<Service>();
    GameObject::Create("second")->Add<Service>();
    EXPECT_EQ(Service::Instance, first);
    EXPECT_TRUE(first->Object()->Persistent());
    EXPECT_FALSE(World::Find("second"));
}

TEST(Singleton, FindsTheScenesOwnOrMakesOneThatStays)
{
    const auto scene = GameObject::Create("scene");
    const auto own = scene->Add<Driver>();
    EXPECT_EQ(Driver::Instance(), own);
    EXPECT_FALSE(scene->Persistent());

    scene->Destroy();
    const auto made = Driver::Instance();
    EXPECT_TRUE(made->Object()->Persistent());
    EXPECT_TRUE(made->Object()->Name().ends_with(" (Singleton)"));
    EXPECT_EQ(Driver::Instance(), made);

    Frame(0.05);
    World::Quit();
    EXPECT_FALSE(Driver::Instance());
}

TEST(MonoExtensions, ACountdownBeginsAtOnceAndEndsWithItsObject)
{
    Clocks::SetByHand(0);
    const auto popup = GameObject::Create("popup")->Add<Service>();
    int calls = 0;
    MonoExtensions::InvokeRepeatingSafe(
        popup, [&] { ++calls; }, RealSeconds{0}, RealSeconds{1});
    Frame(0.05);
    EXPECT_EQ(calls, 1);
    // 45 frames of 0.05 are 2.25 seconds, so the calls due after one and two seconds bring the
    // count to 3.
    for (int i = 0; i < 45; ++i)
        Frame(0.05);
    EXPECT_EQ(calls, 3);
    popup->Object()->Active(false);
    Frame(2);
    EXPECT_EQ(calls, 3);
}

TEST(MonoExtensions, AnEmptyActionIsSkipped)
{
    Clocks::SetByHand(0);
    std::string heard;
    Log::Listen([&](LogLevel, const std::string& line) { heard += line; });
    MonoExtensions::InvokeSafe(GameObject::Create("popup")->Add<Service>(), {}, 0);
    Frame(1);
    Frame(1);
    // The listener holds a reference to `heard` and has to go before that variable does.
    Log::Listen({});
    EXPECT_EQ(heard, "");
}
