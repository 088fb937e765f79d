/*
 * Draws frames through SDL's renderer into a picture of its own and copies that to the window.
 * Draw first makes the last picture the kept one if the frame asks for it, then draws the runs and
 * lays the kept picture over them, or shows that alone where it hides all. TextureOf brings
 * textures to the card as runs need them, and DestroyUnseen removes them after long disuse. The
 * frame number ties these together: it tells what was already sent in this frame and what was
 * shown longest ago.
 */
#include "draw/SdlRenderer.h"

#include "draw/HalfSize.h"

#include <SDL.h>
#include <SDL_opengl.h>
#include <filesystem>

namespace
{
// Asking the processor to play one takes half a second.
bool HasCard()
{
#ifdef __linux__
    // Without either device file, Create gives up before it makes a renderer.
    return std::filesystem::exists("/dev/dri") || std::filesystem::exists("/dev/nvidiactl");
#else
    return true;
#endif
}

bool IsPlayedByTheProcessor(const SDL_RendererInfo& info)
{
    if (info.flags & SDL_RENDERER_SOFTWARE)
        return true;
    if (!std::string_view(info.name).starts_with("opengl"))
        return false;
    using GetString = const GLubyte*(APIENTRY*)(GLenum);
    // Works only once SDL's renderer has made its OpenGL context. Without an answer the name stays
    // empty and the renderer counts as a real card.
    const auto getString = reinterpret_cast<GetString>(SDL_GL_GetProcAddress("glGetString"));
    const GLubyte* const answer = getString ? getString(GL_RENDERER) : nullptr;
    const std::string_view card = answer ? reinterpret_cast<const char*>(answer) : "";
    return card.find("llvmpipe") != card.npos || card.find("softpipe") != card.npos || card.find("swrast") != card.npos;
}

SDL_BlendMode AlphaMultipliedIn()
{
    // Colours come with their alpha multiplied in, so the source is added as it is. SDL's usual
    // blending would multiply once more and darken what is half clear.
    return SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD,
                                      SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
}

bool HasSize(SDL_Texture* texture, int wantedWidth, int wantedHeight)
{
    int width = 0, height = 0;
    SDL_QueryTexture(texture, nullptr, nullptr, &width, &height);
    return width == wantedWidth && height == wantedHeight;
}
}

std::unique_ptr<SdlRenderer> SdlRenderer::Create(SDL_Window* window)
{
    if (!HasCard())
        return nullptr;
    // SDL looks at this when a texture is created, so it is set before there are any. Blur needs
    // it too, as it lives on the mixing of neighbours.
    SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
    SDL_Renderer* const renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED | SDL_RENDERER_PRESENTVSYNC);
    if (!renderer)
        return nullptr;
    SDL_RendererInfo info{};
    // A card that can't blend this way refuses the mode here, and is given up like one that the
    // processor plays.
    if (SDL_GetRendererInfo(renderer, &info) == 0 && !IsPlayedByTheProcessor(info) &&
        SDL_SetRenderDrawBlendMode(renderer, AlphaMultipliedIn()) == 0)
        return std::unique_ptr<SdlRenderer>(new SdlRenderer(renderer));
    SDL_DestroyRenderer(renderer);
    return nullptr;
}

SdlRenderer::SdlRenderer(SDL_Renderer* renderer) : renderer(renderer) {}

SdlRenderer::~SdlRenderer()
{
    SDL_DestroyRenderer(renderer); // and all its textures
}

std::string SdlRenderer::Name() const
{
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(renderer, &info);
    return info.name;
}

SDL_Texture* SdlRenderer::TextureOf(const Texture& source)
{
    const auto id = static_cast<std::size_t>(source.Id());
    if (id >= textures.size())
        textures.resize(id + 1);
    OnCard& place = textures[id];
    // Several runs may share a texture, which is looked at once in a frame. Draw counts `frames`
    // up first, so a new entry with its 0 never passes for shown.
    if (place.lastShown == frames)
        return place.texture;
    place.lastShown = frames;
    if (!place.texture || !HasSize(place.texture, source.Width(), source.Height()))
    {
        Destroy(place); // of one that is gone
        Create(place, source);
    }
    // Stores the new number and compares the old one. After a rewrite nothing on the card counts
    // as copied any more, so the rows are sent again.
    if (std::exchange(place.rewrites, source.Rewrites()) != source.Rewrites())
        place.copied.clear();
    Send(place, source);
    return place.texture;
}

void SdlRenderer::Send(OnCard& place, const Texture& source)
{
    for (const Rows& rows : source.TakeChanges(place.copied))
    {
        // Read has to come before the pixels are handed over, as they may not be there yet.
        source.Read(rows);
        const SDL_Rect area{0, rows.begin, source.Width(), rows.end - rows.begin};
        const auto* const first = source.Pixels() + static_cast<std::ptrdiff_t>(rows.begin) * source.Width();
        SDL_UpdateTexture(place.texture, &area, first, source.Width() * 4);
    }
}

void SdlRenderer::Create(OnCard& place, const Texture& source)
{
    place.texture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, source.Width(),
                                      source.Height());
    SDL_SetTextureBlendMode(place.texture, AlphaMultipliedIn());
    place.bytes = std::size_t{4} * static_cast<std::size_t>(source.Width()) * static_cast<std::size_t>(source.Height());
    bytes += place.bytes;
}

void SdlRenderer::Destroy(OnCard& place)
{
    if (!place.texture)
        return;
    SDL_DestroyTexture(place.texture);
    bytes -= place.bytes;
    place.texture = nullptr;
    place.bytes = 0;
    // A texture created here later starts without content, so no row may count as copied.
    place.copied.clear();
}

void SdlRenderer::DestroyPictures()
{
    // These all have the size of the frame or follow from it, so they go together. `shown` points
    // to one of them and must not outlive it.
    for (SDL_Texture** const old : {&picture, &kept})
        if (*old)
            SDL_DestroyTexture(std::exchange(*old, nullptr));
    for (SDL_Texture*& old : smaller)
        if (old)
            SDL_DestroyTexture(std::exchange(old, nullptr));
    shown = nullptr;
}

void SdlRenderer::Restore()
{
    // Only lets go of everything; the next Draw creates and fills again what it needs.
    DestroyPictures();
    for (OnCard& place : textures)
        Destroy(place);
}

// Removes the texture shown longest ago, one at a time, until the rest may stay. At 250 MB old
// ones go until 200 MB are left; below that, only what wasn't shown for 3600 frames. What this
// frame shows stays, even beyond the limit.
void SdlRenderer::DestroyUnseen()
{
    constexpr std::size_t kMostBytes = 200'000'000;
    constexpr int kKept = 60 * 60; // frames
    while (true)
    {
        OnCard* oldest = nullptr;
        for (OnCard& place : textures)
            if (place.texture && (!oldest || place.lastShown < oldest->lastShown))
                oldest = &place;
        if (!oldest || oldest->lastShown == frames || (bytes <= kMostBytes && frames - oldest->lastShown < kKept))
            return;
        Destroy(*oldest);
    }
}

void SdlRenderer::Draw(const DrawFrame& frame)
{
    ++frames;
    if (picture && !HasSize(picture, frame.width, frame.height))
        DestroyPictures();
    // The last picture becomes the kept one, and the texture of the former kept one is drawn over
    // next. If there was none, Begin creates it.
    if (frame.kept.isNew)
        std::swap(picture, kept);
    const bool rests = kept && frame.kept.HidesAll();
    if (!rests)
    {
        Begin(frame);
        DrawRuns(frame);
        if (kept && frame.kept.strength > 0)
            Lay(kept, frame.kept.strength);
    }
    // Stays null when the card couldn't create a picture; then the runs went straight to the
    // window.
    shown = rests ? kept : picture;
    Present();
    DestroyUnseen();
}

// The picture is drawn apart from the window, which loses its own once it was shown. Where a card can't do that, the
// window takes it.
void SdlRenderer::Begin(const DrawFrame& frame)
{
    if (!picture)
        picture =
            SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGB888, SDL_TEXTUREACCESS_TARGET, frame.width, frame.height);
    // A null picture makes the window the target.
    SDL_SetRenderTarget(renderer, picture);
    SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
    SDL_RenderSetViewport(renderer, nullptr);
    SDL_RenderClear(renderer);
    // In its own picture the frame starts at 0, 0; in the window it has to start at the corner of
    // the area.
    const SDL_Rect viewport{picture ? 0 : area.left, picture ? 0 : area.top, frame.width, frame.height};
    SDL_RenderSetViewport(renderer, &viewport);
}

void SdlRenderer::DrawRuns(const DrawFrame& frame)
{
    const std::span runs(frame.runs);
    for (const DrawRun& run : runs.first(frame.blurred))
        Draw(frame, run);
    // Only a picture can be copied from, so runs drawn straight to the window stay sharp. What
    // follows is drawn over the blurred part and stays sharp as well.
    if (frame.blurred > 0 && picture)
        Blur();
    for (const DrawRun& run : runs.subspan(frame.blurred))
        Draw(frame, run);
    // The clip of the last run would otherwise cut the kept picture that Draw lays over.
    SDL_RenderSetClipRect(renderer, nullptr);
}

void SdlRenderer::Draw(const DrawFrame& frame, const DrawRun& run)
{
    const SDL_Rect clip{run.clip.left, run.clip.top, run.clip.right - run.clip.left, run.clip.bottom - run.clip.top};
    SDL_RenderSetClipRect(renderer, &clip);
    // Indices count from the run's first vertex, so the pointer moves there. The strides let SDL
    // pick position, colour and texture place out of the same array.
    const ScreenVertex* const first = frame.vertices.data() + run.firstVertex;
    SDL_RenderGeometryRaw(renderer, run.texture ? TextureOf(*run.texture) : nullptr, &first->x, sizeof *first,
                          reinterpret_cast<const SDL_Color*>(&first->color), sizeof *first, &first->u, sizeof *first,
                          run.vertexCount, frame.indices.data() + run.firstIndex, run.indexCount, sizeof(int));
}

// Copies what is drawn so far through ever smaller pictures and back: each time the card mixes neighbours.
void SdlRenderer::Blur()
{
    SDL_RenderSetClipRect(renderer, nullptr);
    int width = 0, height = 0;
    SDL_QueryTexture(picture, nullptr, nullptr, &width, &height);
    // Created at the first blur and used again until DestroyPictures, which also runs when the
    // size of the frame changes.
    for (SDL_Texture*& place : smaller)
    {
        width = HalfOf(width);
        height = HalfOf(height);
        if (!place)
            place = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGB888, SDL_TEXTUREACCESS_TARGET, width, height);
    }
    SDL_Texture* from = picture;
    // Goes down to the smallest and up again. The last step ends in `picture`, which leaves it as
    // the target for the runs that are still to come.
    for (SDL_Texture* const to : {smaller[0], smaller[1], smaller[2], smaller[3], smaller[2], smaller[1], picture})
    {
        SDL_SetRenderTarget(renderer, to);
        Lay(std::exchange(from, to), 1);
    }
}

void SdlRenderer::Lay(SDL_Texture* whole, float strength) const
{
    // At full strength the picture replaces what is there; below, it is mixed in by its alpha, so
    // 0.5 becomes 128 of 255. Strength must lie between 0 and 1 to fit the byte.
    SDL_SetTextureBlendMode(whole, strength < 1 ? SDL_BLENDMODE_BLEND : SDL_BLENDMODE_NONE);
    SDL_SetTextureAlphaMod(whole, static_cast<Uint8>(std::lround(strength * 255)));
    SDL_RenderCopy(renderer, whole, nullptr, nullptr);
}

void SdlRenderer::Present() const
{
    if (shown)
    {
        SDL_SetRenderTarget(renderer, nullptr);
        SDL_RenderSetViewport(renderer, nullptr);
        SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
        // Blackens the whole window first, as the picture covers only the area.
        SDL_RenderClear(renderer);
        const SDL_Rect viewport{area.left, area.top, area.right - area.left, area.bottom - area.top};
        SDL_RenderSetViewport(renderer, &viewport);
        Lay(shown, 1);
    }
    SDL_RenderPresent(renderer);
}

Screenshot SdlRenderer::Read()
{
    Screenshot shot{area.right - area.left, area.bottom - area.top, {}};
    shot.pixels.resize(static_cast<std::size_t>(shot.width) * static_cast<std::size_t>(shot.height));
    // The picture has its own corner at 0, 0, while in the window the area's corner counts.
    const SDL_Rect part{shown ? 0 : area.left, shown ? 0 : area.top, shot.width, shot.height};
    // The target isn't set back, since Begin and Present each choose theirs before they draw.
    SDL_SetRenderTarget(renderer, shown);
    SDL_RenderSetViewport(renderer, nullptr);
    SDL_RenderReadPixels(renderer, &part, SDL_PIXELFORMAT_ARGB8888, shot.pixels.data(), shot.width * 4);
    return shot;
}
