/*
 * Tests how DrawList sorts what is added, joins it into runs and leaves out what is clipped. Add
 * gives each square a number as its colour, and Order reads the numbers back from the finished
 * frame, run by run, so a test can compare the order of drawing with a plain list.
 */
#include "draw/DrawList.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
constexpr Rect kSquare{{0, 0}, {1, 1}};

// Every colour stands for a thing; gives them in the order in which they are drawn.
std::vector<int> Order(const DrawFrame& frame)
{
    std::vector<int> order;
    // A filled square takes six indices, so every sixth one begins a new thing. Indices count from
    // the run's first vertex, which has to be added to reach the vertex itself.
    for (const DrawRun& run : frame.runs)
        for (int i = 0; i < run.indexCount; i += 6)
        {
            const int corner = run.firstVertex + frame.indices[static_cast<std::size_t>(run.firstIndex + i)];
            order.push_back(static_cast<int>(frame.vertices[static_cast<std::size_t>(corner)].color & 0xff));
        }
    return order;
}

void Add(DrawList& list, int number, const DrawState& state, float depth = 0)
{
    list.Use(state, depth);
    // Divided by 255 so that the number comes back whole in the lowest byte of the vertex colour,
    // where Order looks for it.
    list.Fill({}, kSquare, {static_cast<float>(number) / 255, 0, 0, 1});
}
}

TEST(DrawList, SortsByLayerOrderDepthAndTree)
{
    DrawList list;
    list.Begin(192, 108);
    Add(list, 1, {.layer = 1});
    Add(list, 2, {.order = 5}, -3);
    Add(list, 3, {.order = 5}, 4);
    Add(list, 4, {.order = -2}, 9);
    Add(list, 5, {.order = 5}, 4);
    Add(list, 6, {.layer = 1, .order = -40});
    // Layer goes first, so 6 follows all of layer 0 despite its order of -40. Within order 5 the
    // greater depth is drawn first, and 3 and 5, equal in everything, keep the order in which they
    // were added.
    EXPECT_THAT(Order(list.Finish()), ElementsAre(4, 3, 5, 2, 6, 1));
}

TEST(DrawList, AThingJoinsAnEarlierRunUnlessSomethingLiesBetween)
{
    const Texture paint(4, 4, nullptr);
    const auto addPainted = [&](DrawList& list, float x)
    {
        const Vertex corners[] = {{{x, 0}, {}, {}}, {{x + 1, 0}, {}, {}}, {{x, 1}, {}, {}}};
        constexpr std::uint16_t kTriangle[] = {0, 1, 2};
        list.Mesh(&paint, corners, kTriangle);
    };
    // The square covers 0 to 1. A triangle at 3 does not touch it and joins the first run, which
    // makes two; one at 0.5 overlaps it and must be drawn after it, in a third run.
    for (const float x : {3.0f, 0.5f})
    {
        DrawList list;
        list.Begin(192, 108);
        addPainted(list, -3);
        list.Fill({}, kSquare, {});
        addPainted(list, x);
        EXPECT_EQ(list.Finish().runs.size(), x > 1 ? 2u : 3u);
    }
}

TEST(DrawList, ABlurPartsWhatLiesBehindFromWhatLiesBefore)
{
    DrawList list;
    list.Begin(192, 108);
    Add(list, 1, {.order = 3});
    Add(list, 2, {.order = 7});
    list.Use({.order = 5}, 0);
    list.Blur();
    Add(list, 3, {.order = 5});
    Add(list, 4, {.order = 1});
    const DrawFrame& frame = list.Finish();
    // The blur has order 5: 4 and 1 lie behind it, and 3, added later with the same order, lies
    // before it together with 2.
    EXPECT_THAT(Order(frame), ElementsAre(4, 1, 3, 2));
    EXPECT_EQ(frame.runs.size(), 2u) << "though all are of one kind";
    EXPECT_EQ(frame.blurred, 1u);
    list.Begin(192, 108);
    Add(list, 1, {});
    EXPECT_EQ(list.Finish().blurred, 0u);
}

TEST(DrawList, WhatAClipHidesIsLeftOut)
{
    DrawList list;
    list.Begin(192, 108);
    const int clip = list.Clip(0, {}, {{-2, -2}, {1, 1}});
    // A clip inside another shows only what both show, here from -1.5 to -1. The square from 0 to
    // 1 is within the inner one alone and leaves not even an empty run.
    const int inner = list.Clip(clip, {}, {{-1.5f, -1.5f}, {4, 4}});
    Add(list, 1, {.clip = inner}); // outside the outer one
    EXPECT_TRUE(list.Finish().runs.empty());
    Add(list, 2, {});
    EXPECT_EQ(list.Finish().runs.size(), 1u);
}
