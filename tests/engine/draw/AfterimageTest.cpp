/*
 * Tests the afterimage, which holds the last picture seen for three frames after Leave and then
 * fades it over the new ones. Each Frame steps the clock and the afterimage, draws a list with the
 * software renderer and gives the middle pixel, so a test can follow the fade as one number. The
 * state of Afterimage is static, while each test has a renderer of its own.
 */
#include "draw/Afterimage.h"

#include "core/Clocks.h"
#include "draw/BuiltFiles.h"
#include "draw/DrawList.h"
#include "draw/FrameBudget.h"
#include "draw/RegisterDraw.h"
#include "draw/SoftwareRenderer.h"
#include "scene/Pack.h"

#include <gtest/gtest.h>

namespace
{
constexpr int kWidth = 192, kHeight = 108;
constexpr std::uint32_t kBlue = 0xff0000ff, kRed = 0xffff0000;

class Afterimages : public testing::Test
{
protected:
    Afterimages() { Clocks::SetByHand(0); }

    // Reaches far beyond the view on all sides, so the middle pixel has this colour at either
    // width.
    static void ShowColor(DrawList& list, Color color) { list.Fill({}, {{-99, -99}, {198, 198}}, color); }

    // A frame of the game and its picture, of which it gives the pixel in the middle.
    template <class Show>
    std::uint32_t Frame(const Show& show, int width = kWidth)
    {
        constexpr double kStep = 1.0 / 60;
        Clocks::Step(kStep);
        Clocks::BeginFrame();
        Afterimage::Step();
        DrawList list;
        list.Begin(width, kHeight);
        show(list);
        renderer.Draw(list.Finish());
        // The rows lie one after the other: for 192 by 108 this is 54 * 192 + 96 = 10464.
        return renderer.Read().pixels[static_cast<std::size_t>(kHeight / 2 * width + width / 2)];
    }
    std::uint32_t Frame(Color color, int width = kWidth)
    {
        return Frame([color](DrawList& list) { ShowColor(list, color); }, width);
    }

    SoftwareRenderer renderer;
    const Color red{1, 0, 0, 1}, blue{0, 0, 1, 1};
};

// Pixels are 0xAARRGGBB, so blue is the lowest byte. It rises from 0 to 255 as red gives way to
// blue.
std::uint32_t Blue(std::uint32_t pixel)
{
    return pixel & 0xff;
}
}

TEST_F(Afterimages, RestForThreeFramesAndThenFadeOverWhatComesNext)
{
    Frame(red);
    Afterimage::Leave();
    for (int frame = 0; frame < 3; ++frame)
        EXPECT_EQ(Frame(blue), kRed);
    std::uint32_t before = 0;
    // Blue has to climb by 255 in these eight frames and the one after, about 28 a frame if even.
    // A limit of 40 allows for rounding but not for a jump.
    for (int frame = 0; frame < 8; ++frame)
    {
        const std::uint32_t now = Blue(Frame(blue));
        EXPECT_GT(now, before);
        EXPECT_LT(now, before + 40) << "it goes evenly";
        before = now;
    }
    EXPECT_EQ(Frame(blue), kBlue);
    EXPECT_EQ(Frame(red), kRed);
}

// Two things may go one soon after the other, or both at once.
TEST_F(Afterimages, KeepWhatIsReallySeenWhenOneLeavesDuringAnother)
{
    Frame(red);
    Afterimage::Leave();
    // Three frames of rest and three of fading, so the next one shows a mixture of red and blue.
    for (int frame = 0; frame < 6; ++frame)
        Frame(blue);
    const std::uint32_t seen = Frame(blue);
    Afterimage::Leave();
    Afterimage::Leave();
    // The mixture stays and not the plain blue of the last scene, for the mixture is what was on
    // the screen.
    EXPECT_EQ(Frame(red), seen);
    Afterimage::Leave(); // while it rests
    // With the frame above these make three, so the Leave during the rest did not begin it anew.
    // The fade starts in the next frame.
    for (int frame = 0; frame < 2; ++frame)
        EXPECT_EQ(Frame(red), seen);
    EXPECT_LT(Blue(Frame(red)), Blue(seen));
    for (int frame = 0; frame < 8; ++frame)
        Frame(red);
    EXPECT_EQ(Frame(red), kRed);
}

TEST_F(Afterimages, OutliveThePackThatTheyShow)
{
    RegisterDraw();
    auto pack = Pack::Open(BuiltFolder("packs") / "hos4");
    ASSERT_TRUE(pack);
    const auto show = [&](DrawList& list) {
        list.AddIn(*Pictures::Find(pack->Find(ResourceKind::Sprite, "map/map-4")), {}, {{-99, -99}, {198, 198}});
    };
    const std::uint32_t seen = Frame(show);
    ASSERT_NE(seen, kBlue);
    Afterimage::Leave();
    // The afterimage must hold pixels of its own from here on. The lambda show reads through pack
    // and is not called again.
    pack.reset();
    for (int frame = 0; frame < 3; ++frame)
        EXPECT_EQ(Frame(blue), seen);
    for (int frame = 0; frame < 8; ++frame)
        EXPECT_NE(Frame(blue), kBlue);
    EXPECT_EQ(Frame(blue), kBlue);
}

TEST_F(Afterimages, AreNotThereWhereNothingWasSeenBefore)
{
    Afterimage::Leave();
    EXPECT_EQ(Frame(blue), kBlue) << "the first picture of all";
    Afterimage::Leave();
    EXPECT_EQ(Frame(red, kWidth * 2), kRed) << "the window has another size";
    FrameBudget::IsCovered(true);
    Afterimage::Leave();
    // The width is that of the picture before, so only the covering can be why no afterimage
    // shows.
    EXPECT_EQ(Frame(blue, kWidth * 2), kBlue) << "behind the loading picture";
}
