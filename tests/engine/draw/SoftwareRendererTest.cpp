/*
 * Draws one scene with a SoftwareRenderer that has already drawn others and again with a new one,
 * and demands equal pixels, so that whatever is kept between frames can't show in the result. Show
 * puts things into a DrawList and hands the finished list to a renderer, whose Read gives the
 * pixels. Scenes come from a seeded Random, so a failing frame can be repeated by its number. The
 * later tests check the blur, the late preparation of a picture and the pixels a triangle covers.
 */
#include "draw/SoftwareRenderer.h"

#include "core/Clocks.h"
#include "core/Random.h"
#include "draw/DrawList.h"
#include "draw/FrameBudget.h"
#include "draw/Picture.h"

#include <gtest/gtest.h>
#include <thread>

namespace
{
struct Thing
{
    const Picture* picture;
    Vec2 at;
    float angle, scale;
    Color tint;
};

// Braces are evaluated from left to right, so a seed gives the same things each time. Int(n)
// yields 0 to n - 1: half of the things stay upright, and a third are half clear.
Thing AnyThing()
{
    constexpr const char* kNames[] = {"ui/heart", "ui/panel", "ui/coin", "devices/bed"};
    return {Pictures::Find(kNames[Random::Int(4)]),
            {Random::Float(-5, 5), Random::Float(-4, 4)},
            Random::Int(2) ? Random::Float(0, 360) : 0,
            Random::Float(0.2f, 3),
            {1, 1, 1, Random::Int(3) ? 1 : 0.5f}};
}

void Show(SoftwareRenderer& renderer, const std::vector<Thing>& things)
{
    DrawList list;
    list.Begin(501, 303);
    list.Add(*Pictures::Find("room/ward-1"), Affine::Of({-9.6f, 5.4f}, 0, {1, 1}));
    for (const Thing& thing : things)
        list.Add(*thing.picture, Affine::Of(thing.at, thing.angle, {thing.scale, thing.scale}), thing.tint);
    renderer.Draw(list.Finish());
}
}

TEST(SoftwareRenderer, APictureChangedBitByBitLooksLikeOneDrawnAtOnce)
{
    Random::Seed(7);
    std::vector<Thing> things;
    for (int i = 0; i < 12; ++i)
        things.push_back(AnyThing());
    SoftwareRenderer kept;
    for (int frame = 0; frame < 60; ++frame)
    {
        // A 3 changes nothing, so that an unchanged list is drawn again too.
        if (const int change = Random::Int(4); change == 0)
            things.pop_back();
        else if (change == 1)
            things.insert(things.begin() + Random::Int(static_cast<int>(things.size()) + 1), AnyThing());
        else if (change == 2)
            things[static_cast<std::size_t>(Random::Int(5))].at.x += 0.1f;
        // Leaves at least six for the next frame: six less one is five, and one is added again.
        // Random::Int(5) above is a valid index only because of this.
        if (things.size() < 6)
            things.push_back(AnyThing());
        Show(kept, things);
        SoftwareRenderer fresh;
        Show(fresh, things);
        ASSERT_EQ(kept.Read().pixels, fresh.Read().pixels) << "frame " << frame;
    }
}

// What moves behind one that rests or fades must be right once that is gone.
TEST(SoftwareRenderer, AfterimagesLeaveNoTrace)
{
    Random::Seed(11);
    Clocks::SetByHand(0);
    std::vector<Thing> things;
    for (int i = 0; i < 12; ++i)
        things.push_back(AnyThing());
    SoftwareRenderer kept;
    int compared = 0;
    for (int frame = 0; frame < 300; ++frame)
    {
        if (frame % 23 == 5 || frame % 31 == 7)
            Afterimage::Leave();
        if (Random::Int(3) == 0)
            things[static_cast<std::size_t>(Random::Int(12))] = AnyThing();
        Clocks::Step(1.0 / 60);
        Clocks::BeginFrame();
        Afterimage::Step();
        Show(kept, things);
        // A new renderer has no earlier picture to fade from, so the two are comparable only once
        // the strength is back at 0. By then kept has drawn the frames between, with things
        // changing behind the afterimage.
        if (Afterimage::Now().strength > 0)
            continue;
        ++compared;
        SoftwareRenderer fresh;
        Show(fresh, things);
        ASSERT_EQ(kept.Read().pixels, fresh.Read().pixels) << "frame " << frame;
    }
    // Without this the test would also pass if an afterimage never ended and nearly all frames
    // were skipped.
    EXPECT_GT(compared, 50);
}

TEST(SoftwareRenderer, ABlurSoftensWhatLiesBehindItAndLeavesNoTrace)
{
    constexpr int kWidth = 192, kHeight = 108;
    // Blue fills the view, red covers it from edge to the right, and the white square comes after
    // the blur. With ten pixels to a unit, an edge at 0 lies at pixel 96.
    const auto show = [](SoftwareRenderer& renderer, bool blurs, float edge)
    {
        DrawList list;
        list.Begin(kWidth, kHeight);
        list.Fill({}, {{-20, -20}, {40, 40}}, {0, 0, 1, 1});
        list.Fill({}, {{edge, -20}, {40, 40}}, {1, 0, 0, 1});
        if (blurs)
            list.Blur();
        list.Fill({}, {{-1, -1}, {2, 2}}, {1, 1, 1, 1});
        renderer.Draw(list.Finish());
        return renderer.Read().pixels;
    };
    // Reads row 10, well above the white square in rows 44 to 63.
    const auto redOf = [](const auto& pixels, int x)
    { return pixels[10 * kWidth + static_cast<std::size_t>(x)] >> 16 & 255; };
    SoftwareRenderer renderer, fresh;
    constexpr int kEdge = kWidth / 2;
    show(renderer, false, 0);
    const auto blurred = show(renderer, true, 0);
    EXPECT_EQ(redOf(blurred, 0), 0u);
    EXPECT_EQ(redOf(blurred, kWidth - 1), 255u);
    // The difference is unsigned, so a fall wraps round to a huge number and fails just as a step
    // of 30 or more does.
    for (int x = kEdge - 8; x < kEdge + 8; ++x)
        EXPECT_LT(redOf(blurred, x) - redOf(blurred, x - 1), 30u) << "it rises evenly";
    const auto rowOfFront = blurred.begin() + kHeight / 2 * kWidth;
    EXPECT_EQ(std::count(rowOfFront, rowOfFront + kWidth, 0xffffffff), 20) << "what lies before it is sharp";
    show(renderer, true, 5);
    EXPECT_EQ(show(renderer, false, 5), show(fresh, false, 5));
}

TEST(SoftwareRenderer, WhatWouldTakeTooLongIsBlurredUntilItIsUnpackedAgain)
{
    const auto draw = [](SoftwareRenderer& renderer, float x, bool hasTime = true)
    {
        DrawList list;
        list.Begin(1280, 720);
        list.Add(*Pictures::Find("room/ward-1"), Affine::Of({x, 5.4f}, 0, {1, 1}));
        const DrawFrame& frame = list.Finish();
        if (!hasTime)
        {
            // Lives through the sleep and ends before Draw, so the ten milliseconds go to another
            // preparation in the same frame.
            const FrameBudget::Preparation other;
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
        }
        renderer.Draw(frame);
    };
    const auto difference = [](const auto& one, const auto& other)
    {
        double sum = 0;
        for (std::size_t i = 0; i < one.size(); ++i)
            sum += std::abs(static_cast<int>(one[i] & 255) - static_cast<int>(other[i] & 255));
        return sum / static_cast<double>(one.size());
    };
    constexpr float kBefore = -9.6f, kNow = -9;
    SoftwareRenderer fresh, late;
    draw(fresh, kNow);
    const auto sharp = fresh.Read().pixels;
    FrameBudget::StayOnTime();
    constexpr int kUntilForgotten = 400;
    // Shows the room only at the old place for so long that nothing prepared for the new one, when
    // fresh drew it, is still at hand.
    for (int frame = 0; frame < kUntilForgotten; ++frame)
        draw(late, kBefore);
    draw(late, kNow, false);
    const auto blurred = late.Read().pixels;
    EXPECT_NE(blurred, sharp);
    EXPECT_LT(difference(blurred, sharp), 2); // it lies in the same place
    for (int frame = 0; frame < 20; ++frame)
        draw(late, kNow);
    EXPECT_EQ(late.Read().pixels, sharp);
}

TEST(SoftwareRenderer, NeighboursLeaveNoGapAndNeverOverlap)
{
    // Two half-clear triangles that share a slanted side.
    DrawList list;
    list.Begin(200, 200);
    const Color half{1, 1, 1, 0.5f};
    const Vertex corners[] = {
        {{-4, -4.1f}, {}, half}, {{4.3f, -3}, {}, half}, {{3.7f, 4}, {}, half}, {{-3, 4.2f}, {}, half}};
    // Both triangles use corners 0 and 2, so their common side has the same ends in each. A pixel
    // painted by both would be about 191 instead of 128 and count as a third colour.
    constexpr std::uint16_t kTriangles[] = {0, 1, 2, 2, 3, 0};
    list.Mesh(nullptr, corners, kTriangles);
    SoftwareRenderer renderer;
    renderer.Draw(list.Finish());
    std::set<std::uint32_t> colors;
    for (const std::uint32_t pixel : renderer.Read().pixels)
        colors.insert(pixel);
    EXPECT_EQ(colors.size(), 2u) << "the ground and one grey";
    const Screenshot shot = renderer.Read();
    EXPECT_NE(shot.pixels[100 * 200 + 100], 0xff000000);
}

// Places come with rounding errors: a tip may lie just below the middle of a pixel.
TEST(SoftwareRenderer, ATipIsNeverDrawnAsALine)
{
    constexpr int kSize = 200;
    constexpr float kUnit = kSize / 10.8f; // pixels
    for (int i = 0; i <= 120; ++i)
    {
        // Runs from 50.485 to 50.515, across 50.5, the middle of row 50. At the start the triangle
        // is about 0.03 pixels wide there, and past 50.5 it doesn't reach that middle at all.
        const float tip = 50.485f + static_cast<float>(i) * 0.00025f; // from above, in pixels
        const auto at = [kUnit](float x, float y) { return Vec2{(x - kSize / 2) / kUnit, (kSize / 2 - y) / kUnit}; };
        const Color white{1, 1, 1, 1};
        const Vertex corners[] = {{at(100, tip), {}, white}, {at(150, 120), {}, white}, {at(40, 110), {}, white}};
        constexpr std::uint16_t kTriangle[] = {0, 1, 2};
        DrawList list;
        list.Begin(kSize, kSize);
        list.Mesh(nullptr, corners, kTriangle);
        SoftwareRenderer renderer;
        renderer.Draw(list.Finish());
        const Screenshot shot = renderer.Read();
        const auto row = shot.pixels.begin() + 50 * kSize;
        ASSERT_LE(std::count_if(row, row + kSize, [](std::uint32_t pixel) { return (pixel & 0xff) != 0; }), 2) << tip;
    }
}
