#pragma once

#include "draw/Renderer.h"

#include <array>
#include <memory>

struct SDL_Renderer;
struct SDL_Texture;
struct SDL_Window;

// Draws with the graphics card. Textures go to it when they are first shown, and leave it when they weren't for long.
class SdlRenderer final : public Renderer
{
public:
    // Empty when the window has no graphics card behind it, or only one that is played by the processor.
    static std::unique_ptr<SdlRenderer> Create(SDL_Window* window);
    ~SdlRenderer() override;

    void Draw(const DrawFrame& frame) override;
    Screenshot Read() override;
    std::string Name() const override;

    // Makes all textures anew, since the graphics card has lost them.
    void Restore();
    // The part of the window that the picture fills; the rest is black.
    void Area(const ScreenRect& value) { area = value; }

private:
    struct OnCard
    {
        SDL_Texture* texture = nullptr;
        std::size_t bytes = 0;
        int lastShown = 0;          // in which frame
        std::uint32_t rewrites = 0; // of the source by then
        std::vector<bool> copied;   // what the texture has of it
    };

    explicit SdlRenderer(SDL_Renderer* renderer);
    void Begin(const DrawFrame& frame);
    void DrawRuns(const DrawFrame& frame);
    void Draw(const DrawFrame& frame, const DrawRun& run);
    void Blur();
    void Lay(SDL_Texture* whole, float strength) const;
    void Present() const;
    void DestroyPictures();
    SDL_Texture* TextureOf(const Texture& texture);
    void Create(OnCard& place, const Texture& source);
    void Send(OnCard& place, const Texture& source);
    void Destroy(OnCard& place);
    void DestroyUnseen();

    SDL_Renderer* renderer;
    SDL_Texture *picture = nullptr, *kept = nullptr; // of the whole screen: the last one, and an earlier one
    SDL_Texture* shown = nullptr;                    // one of them
    std::array<SDL_Texture*, 4> smaller{};           // of what is blurred, each half as large as the one before
    std::vector<OnCard> textures;                    // by Texture::Id
    std::size_t bytes = 0;                           // of all
    int frames = 0;                                  // drawn so far
    ScreenRect area;
};
