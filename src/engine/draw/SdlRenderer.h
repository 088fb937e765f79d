#pragma once

#include "draw/Renderer.h"

#include <memory>

struct SDL_Renderer;
struct SDL_Texture;
struct SDL_Window;

// Draws with the graphics card. Textures go to it when they are first shown.
class SdlRenderer final : public Renderer
{
public:
    // Empty when the window has no graphics card behind it, or only one that is played by the processor.
    static std::unique_ptr<SdlRenderer> Create(SDL_Window* window);
    ~SdlRenderer() override;

    void Draw(const DrawFrame& frame) override;
    Screenshot Read() override;
    std::string Name() const override;

    // The part of the window that the picture fills; the rest is black.
    void Area(const ScreenRect& value) { area = value; }

private:
    explicit SdlRenderer(SDL_Renderer* renderer);
    SDL_Texture* TextureOf(const Texture& texture);

    SDL_Renderer* renderer;
    std::vector<SDL_Texture*> textures; // by Texture::Id
    ScreenRect area;
};
