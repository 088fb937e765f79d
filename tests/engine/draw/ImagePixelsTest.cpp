/*
 * Tests that ImagePixels reads PNG and JPEG up to 4096 pixels a side and refuses other input. The
 * images are made in memory by Written, which fills a red surface and hands it to the writer of
 * either format.
 */
#include "draw/ImagePixels.h"

#include <SDL_image.h>

namespace
{
std::string Written(int width, int height, int (*write)(SDL_Surface*, SDL_RWops*))
{
    SDL_Surface* const surface = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888);
    SDL_FillRect(surface, nullptr, 0xffff0000);
    // The memory stream cannot grow, so the string begins with ample room and is cut to what was
    // written. The writers pass 0 to leave the stream open, as its position is needed for that.
    std::string file(1'000'000, '\0');
    SDL_RWops* const output = SDL_RWFromMem(file.data(), static_cast<int>(file.size()));
    write(surface, output);
    file.resize(static_cast<std::size_t>(SDL_RWtell(output)));
    SDL_RWclose(output);
    SDL_FreeSurface(surface);
    return file;
}
std::string Png(int width, int height)
{
    return Written(width, height, [](SDL_Surface* surface, SDL_RWops* to) { return IMG_SavePNG_RW(surface, to, 0); });
}
std::string Jpeg(int width, int height)
{
    return Written(width, height,
                   [](SDL_Surface* surface, SDL_RWops* to) { return IMG_SaveJPG_RW(surface, to, 0, 90); });
}
}

TEST(ImagePixels, ReadsPngAndJpegUpToAPlainSize)
{
    for (const auto& write : {Png, Jpeg})
    {
        const auto image = ImagePixels::Read(write(4096, 3));
        ASSERT_TRUE(image);
        EXPECT_EQ(image->width, 4096);
        EXPECT_EQ(image->height, 3);
        // JPEG does not keep colours exactly, so any opaque pixel with red of at least 0xf0 will
        // do.
        EXPECT_GT(image->pixels.at(0), 0xfff00000);
        EXPECT_FALSE(ImagePixels::Read(write(4097, 1)));
        EXPECT_FALSE(ImagePixels::Read(write(1, 4097)));
        // Twelve bytes have the right beginning but no picture.
        EXPECT_FALSE(ImagePixels::Read(write(9, 9).substr(0, 12)));
    }
}

TEST(ImagePixels, RefusesEverythingElse)
{
    // SDL_image can read GIF, SVG and XPM too, so these must be turned away by ImagePixels.
    for (const auto* file : {"", "GIF89a", "<svg width='90000' height='90000'/>",
                             "/* XPM */\nstatlc char*a[]={={\"2 2 1 1\",\"\"2 2 1 1\",\"a c #ff0000\",\"aa\",\"aa\"};"})
        EXPECT_FALSE(ImagePixels::Read(file)) << file;
}
