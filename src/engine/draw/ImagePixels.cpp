/*
 * Turns the bytes of a PNG or JPEG file into premultiplied ARGB pixels. Before SDL_image gets any
 * of them, the first bytes must name a known kind and the header a size within the limit;
 * otherwise the result is empty. What passes is decoded, brought to one pixel format and copied
 * row by row.
 */
#include "draw/ImagePixels.h"

#include <SDL_image.h>
#include <memory>

namespace
{
using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

constexpr std::string_view kPngStart = "\x89PNG\r\n\x1a\n", kJpegStart = "\xff\xd8";

// Reads big-endian: the bytes 01 02 give 258. Places past the end count as 0, so callers can read
// a cut-off header without checking its length.
std::int64_t ReadNumber(std::string_view file, std::size_t place, std::size_t bytes)
{
    std::int64_t number = 0;
    for (std::size_t i = place; i < place + bytes; ++i)
        number = number << 8 | (i < file.size() ? static_cast<unsigned char>(file[i]) : 0);
    return number;
}

// Width or height, whichever is greater, as the file states it; 0 when it is broken.
std::int64_t PngSide(std::string_view file)
{
    constexpr std::size_t kWidth = 16, kHeight = 20;
    return std::max(ReadNumber(file, kWidth, 4), ReadNumber(file, kHeight, 4));
}

std::int64_t JpegSide(std::string_view file)
{
    std::size_t place = kJpegStart.size();
    while (place < file.size())
    {
        const auto mark = ReadNumber(file, place, 2), length = ReadNumber(file, place + 2, 2);
        if (mark < 0xffc0 || (mark >= 0xffd0 && mark <= 0xffd9) || mark == 0xffff)
            return 0; // none of these comes before the size
        // The three exceptions share the range but are no frame headers. In a frame header the
        // mark, the length and one more byte precede the height.
        if (mark <= 0xffcf && mark != 0xffc4 && mark != 0xffc8 && mark != 0xffcc)
            return std::max(ReadNumber(file, place + 5, 2), ReadNumber(file, place + 7, 2));
        // The length counts its own two bytes but not the mark's. The 2 also keeps the loop moving
        // when the length is 0.
        place += 2 + static_cast<std::size_t>(length);
    }
    return 0;
}

// The library's name of the file's kind; nullptr for one that isn't read. It would guess, and has readers for kinds
// that crash it.
const char* KindOf(std::string_view file)
{
    constexpr int kLargest = 4096;
    const bool isPng = file.starts_with(kPngStart), isJpeg = file.starts_with(kJpegStart);
    const std::int64_t side = isPng ? PngSide(file) : isJpeg ? JpegSide(file) : 0;
    return side < 1 || side > kLargest ? nullptr : isPng ? "PNG" : "JPG";
}

// Adding 127 rounds to the nearest: in 0x80ff0000 alpha is 128, red becomes (255 * 128 + 127) /
// 255 = 128, and the result is 0x80800000.
std::uint32_t MultiplyAlpha(std::uint32_t color)
{
    const std::uint32_t alpha = color >> 24;
    const auto part = [=](int shift) { return ((color >> shift & 255) * alpha + 127) / 255 << shift; };
    return alpha << 24 | part(16) | part(8) | part(0);
}
}

std::optional<ImagePixels> ImagePixels::Read(std::string_view file)
{
    const char* const kind = KindOf(file);
    SDL_RWops* const bytes = kind ? SDL_RWFromConstMem(file.data(), static_cast<int>(file.size())) : nullptr;
    // The 1 makes SDL_image close the stream, also when loading fails.
    const Surface read(bytes ? IMG_LoadTyped_RW(bytes, 1, kind) : nullptr, SDL_FreeSurface);
    const Surface image(read ? SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_ARGB8888, 0) : nullptr,
                        SDL_FreeSurface);
    if (!image)
        return {};
    ImagePixels result{image->w, image->h, {}};
    result.pixels.reserve(static_cast<std::size_t>(image->w) * static_cast<std::size_t>(image->h));
    for (int y = 0; y < image->h; ++y)
    {
        // The pitch counts bytes and may include padding after a row, so rows are found by it and
        // not by the width.
        const auto* const row =
            reinterpret_cast<const std::uint32_t*>(static_cast<const char*>(image->pixels) + y * image->pitch);
        std::transform(row, row + image->w, std::back_inserter(result.pixels), MultiplyAlpha);
    }
    return result;
}
