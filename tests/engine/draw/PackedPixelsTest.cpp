#include "draw/PackedPixels.h"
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
                                                  std::ranges::fill(pixels, static_cast<std::uint32_t>(strip) + 1);
                                              });
    }
    std::vector<int> Unpacked() { return std::exchange(unpacked, {}); }

private:
    std::vector<int> unpacked;
};
}

TEST_F(PackedPixelsTest, WhatIsDrawnIsUnpackedOnce)
{
    const Texture texture(
        [this]
        {
            std::vector<std::unique_ptr<PackedPixels>> copies;
            copies.push_back(Make());
            return copies;
        }());
    const auto use = [&](int top, int bottom)
    { texture.Use(static_cast<float>(bottom) / kSide, static_cast<float>(top) / kSide); };
    use(64, 96);
    EXPECT_THAT(Unpacked(), testing::ElementsAre(1, 2, 3)); // smooth edges read the neighbours
    EXPECT_EQ(texture.Pixels()[kSide * 96 - 1], 3u);
    EXPECT_THAT(texture.TakeChanges(), testing::ElementsAre(Rows{32, 128}));
    use(40, 130);
    EXPECT_THAT(Unpacked(), testing::ElementsAre(4));
    EXPECT_THAT(texture.TakeChanges(), testing::ElementsAre(Rows{128, 160}));
    use(-50, 10);
    use(kSide - 10, kSide + 50);
    EXPECT_THAT(Unpacked(), testing::ElementsAre(0, 31));
}

TEST_F(PackedPixelsTest, WhatNobodyDrawsAnyMoreGivesItsMemoryBack)
{
    for (const int side : {kSide, 999}) // whose strips share pages of memory
    {
        const auto pixels = Make(side);
        pixels->Use({0, side});
        Unpacked();
        for (int frame = 0; frame < 2000; ++frame)
        {
            PackedPixels::BeginFrame();
            pixels->Use({100, 200});
        }
        const auto row = [&](int y) { return pixels->Pixels()[y * side]; };
        EXPECT_EQ(row(50), 0u);
        EXPECT_EQ(row(100), 4u);
        EXPECT_EQ(row(199), 7u);
        EXPECT_EQ(row(250), 0u);
        EXPECT_THAT(Unpacked(), testing::IsEmpty());
        pixels->Use({90, 300});
        EXPECT_THAT(Unpacked(), testing::ElementsAre(2, 7, 8, 9));
        EXPECT_EQ(row(250), 8u);
    }
}
