#include "draw/ImagePixels.h"

#include <SDL_image.h>
#include <memory>

namespace
{
using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

std::uint32_t MultiplyAlpha(std::uint32_t color)
{
    const std::uint32_t alpha = color >> 24;
    const auto part = [=](int shift) { return ((color >> shift & 255) * alpha + 127) / 255 << shift; };
    return alpha << 24 | part(16) | part(8) | part(0);
}
}

std::optional<ImagePixels> ImagePixels::Read(std::string_view file)
{
    SDL_RWops* const bytes = SDL_RWFromConstMem(file.data(), static_cast<int>(file.size()));
    const Surface read(bytes ? IMG_Load_RW(bytes, 1) : nullptr, SDL_FreeSurface);
    const Surface image(read ? SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_ARGB8888, 0) : nullptr,
                        SDL_FreeSurface);
    if (!image)
        return {};
    ImagePixels result{image->w, image->h, {}};
    result.pixels.reserve(static_cast<std::size_t>(image->w) * static_cast<std::size_t>(image->h));
    for (int y = 0; y < image->h; ++y)
    {
        const auto* const row =
            reinterpret_cast<const std::uint32_t*>(static_cast<const char*>(image->pixels) + y * image->pitch);
        std::transform(row, row + image->w, std::back_inserter(result.pixels), MultiplyAlpha);
    }
    return result;
}
