#pragma once

#include "core/Clocks.h"
#include "core/World.h"

#include <gtest/gtest.h>

// What the components of a test said since Told() was asked.
inline std::vector<std::string> said;

inline std::string Told()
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
    std::function<void()> onDisable, onDestroy, onFrame;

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

// A world of its own for each test, with a clock that moves by hand.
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
