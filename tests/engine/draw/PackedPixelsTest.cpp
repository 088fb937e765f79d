/*
 * Tests pixels that are unpacked strip by strip when first read, and freed when no longer read.
 * Make builds such a picture with a function that notes each strip it is asked for, and Unpacked
 * hands over these notes and forgets them. The later tests put the copies into a Texture and look
 * at what a renderer is told to copy and at which size is shown while time is short.
 */
#include "draw/PackedPixels.h"

#include "draw/FrameBudget.h"
#include "draw/Texture.h"

#include <gmock/gmock.h>

namespace
{
constexpr int kSide = 1024, kStrip = 32;

class PackedPixelsTest : public testing::Test
{
protected:
    // Each pixel holds the number of its strip, from 1 on.
    std::unique_ptr<PackedPixels> Make(int side = kSide)
    {
        return std::make_unique<PackedPixels>(side, side, kStrip,
                                              [this](int strip, std::span<std::uint32_t> pixels)
                                              {
                                                  unpacked.push_back(strip);
                                                  // Counted from 1, so a 0 in the pixels means that
                                                  // the strip is not there.
                                                  std::ranges::fill(pixels, static_cast<std::uint32_t>(strip) + 1);
                                              });
    }
    std::vector<int> Unpacked() { return std::exchange(unpacked, {}); }

private:
    std::vector<int> unpacked;
};
}

TEST_F(PackedPixelsTest, OnlyWhatIsReadIsUnpackedAndOnlyOnce)
{
    const auto pixels = Make();
    // The end is not included: rows 64 to 96 lie in strips 2 and 3, as 96 / 32 = 3. Row 96
    // therefore holds 4.
    pixels->Read({64, 97});
    EXPECT_THAT(Unpacked(), testing::ElementsAre(2, 3));
    EXPECT_EQ(pixels->Pixels()[kSide * 96], 4u);
    pixels->Read({40, 130});
    EXPECT_THAT(Unpacked(), testing::ElementsAre(1, 4));
    // Rows outside the picture are cut off. The first of these needs strip 0, the second strip 31,
    // and the third nothing at all.
    pixels->Read({-50, 10});
    pixels->Read({kSide - 10, kSide + 50});
    pixels->Read({kSide + 10, kSide + 50});
    EXPECT_THAT(Unpacked(), testing::ElementsAre(0, 31));
}

TEST_F(PackedPixelsTest, ARendererWithACopyGetsEachRowOnce)
{
    std::vector<std::unique_ptr<PackedPixels>> copies;
    copies.push_back(Make());
    const Texture texture(std::move(copies));
    std::vector<bool> copied;
    texture.Show(64.0f / kSide, 96.0f / kSide);
    // Rows 63 and 96 are read as well, which brings in strips 1 and 3.
    EXPECT_THAT(texture.TakeChanges(copied), testing::ElementsAre(Rows{32, 128})); // smooth edges read the neighbours
    EXPECT_THAT(texture.TakeChanges(copied), testing::IsEmpty());
    texture.Show(0, 1);
    EXPECT_THAT(texture.TakeChanges(copied), testing::ElementsAre(Rows{0, 32}, Rows{128, kSide}));

    PackedPixels::BeginFrame();
    copied.clear(); // it lost them
    // A hundredth of 1024 rows ends in strip 0. Only what is shown since the frame began is given
    // again, not all that the renderer once had.
    texture.Show(0, 0.01f);
    EXPECT_THAT(texture.TakeChanges(copied), testing::ElementsAre(Rows{0, 32}));
}

TEST_F(PackedPixelsTest, WhatNobodyReadsAnyMoreGivesItsMemoryBack)
{
    // At four bytes a pixel, a strip of 1024 takes 131072 bytes, whole pages of 4096, but one of
    // 999 takes 127872, which ends within a page. Freeing it must not clear its neighbour.
    for (const int side : {kSide, 999, 501}) // whose strips may share pages of memory
    {
        const auto pixels = Make(side);
        pixels->Read({0, side});
        Unpacked();
        for (int frame = 0; frame < 2000; ++frame)
        {
            PackedPixels::BeginFrame();
            pixels->Show({0, 300}); // a renderer may have a copy
            // Keeps strips 3 to 6 alive. Show alone does not, so rows 50 and 250 are 0 afterwards,
            // though they are shown in every frame.
            pixels->Read({100, 200});
        }
        const auto row = [&](int y) { return pixels->Pixels()[y * side]; };
        EXPECT_EQ(row(50), 0u);
        EXPECT_EQ(row(100), 4u);
        EXPECT_EQ(row(199), 7u);
        EXPECT_EQ(row(250), 0u);
        pixels->Read({90, 300});
        // Strips 3 to 6 were kept, so of 2 to 9 only the others are unpacked again.
        EXPECT_THAT(Unpacked(), testing::ElementsAre(2, 7, 8, 9));
        EXPECT_EQ(row(250), 8u);
    }
}

TEST_F(PackedPixelsTest, WhatWouldComeTooLateIsShownFromASmallerCopyUntilItIsThere)
{
    FrameBudget::StayOnTime();
    const auto slow = [](int, std::span<std::uint32_t>) { std::this_thread::sleep_for(std::chrono::milliseconds(2)); };
    std::vector<std::unique_ptr<PackedPixels>> copies;
    for (const int side : {kSide, kSide / 2})
        copies.push_back(std::make_unique<PackedPixels>(side, side, kStrip, slow));
    const Texture texture(std::move(copies));
    int frames = 0;
    // Show gives the texture itself once all its strips are there, and the half until then. The
    // limit of 100 ends the loop if that never happens.
    for (; &texture.Show(0, 1) != &texture && frames < 100; ++frames)
    {
        EXPECT_EQ(&texture.Show(0, 1), &texture.Half());
        EXPECT_TRUE(FrameBudget::WasLate());
        FrameBudget::Begin();
        PackedPixels::BeginFrame();
    }
    EXPECT_GT(frames, 1);
    // Fewer late frames than there are strips, 1024 / 32 = 32.
    EXPECT_LT(frames, kSide / kStrip);
}
