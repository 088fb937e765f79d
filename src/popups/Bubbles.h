#pragma once

#include "foundation/GameRewardItem.h"
#include "ui/Button.h"

// Where a bubble hangs, seen from its tail.
enum class BR_DIRECTION_TYPE
{
    BOTTOM, // the tail is below it
    TOP
};

// What a small bubble tells, and where it grows from.
struct Bubble
{
    BR_DIRECTION_TYPE direction = BR_DIRECTION_TYPE::BOTTOM;
    Ref<GameObject> parent = {}; // with which it goes
    Vec2 posSpawn = {};          // of the tail's end, in the world
    std::vector<GameRewardItem> rewards = {};
    std::string text = {};   // in place of rewards
    Vec2 size = {};          // of a text; 0 0 is the usual one
    Ref<Button> opener = {}; // doesn't react meanwhile
    std::function<void()> onHide = {};
};

// Explains something that was tapped, until the next tap.
struct Bubbles
{
    static void ShowBubbleReward(const Bubble& bubble); // there is one at a time

    // What is in a box that was tapped. An empty one says nothing.
    static void ShowRewards(const Ref<Button>& box, const std::vector<GameRewardItem>& rewards, float above = 0.5f);
};
