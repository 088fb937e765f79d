#pragma once

#include "app/ScreenLock.h"
#include "draw/Renderer.h"

#include <memory>

struct SDL_Window;
union SDL_Event;

// The game's window: shows its pictures and hands on what the player does.
class Window
{
public:
    static std::vector<std::string> DeviceLanguages(); // as "ja", the best first

    // Throws std::runtime_error where there is no display.
    Window(const std::string& title, int width, int height);
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    void Show(const DrawFrame& frame);
    void ReadEvents();

    int Width() const { return area.right - area.left; } // of the picture, in pixels
    int Height() const { return area.bottom - area.top; }
    bool Closed() const { return closed; }
    bool Hidden() const { return hidden; } // or minimised
    bool WasLeft() const { return left; }  // for another one, since ReadEvents
    bool PacesItself() const;              // waits for the screen by itself
    Renderer& Drawer() const { return *renderer; }

    // Keys for developers, asked after ReadEvents.
    bool PressedReload() const { return reload; }
    bool PressedOverlay() const { return overlay; }

private:
    void FitArea();
    void Read(const SDL_Event& event);
    void ReadKey(int key);
    void FollowWriting();
    void ReadWindow(int event);
    int TouchOf(std::int64_t finger, bool ends);
    Vec2 FromWindow(float x, float y) const;
    ScreenRect InWindow(Rect pixels) const; // in points from the upper left corner
    void UseSurface();
    void Present();

    SDL_Window* window = nullptr;
    std::unique_ptr<Renderer> renderer;
    class SoftwareRenderer* software = nullptr; // the same, where there is no graphics card
    class SdlRenderer* card = nullptr;          // or this one
    float shape;                                // width to height, as at the start
    ScreenRect area;                            // of the picture in the window, in pixels
    float pixelsPerPoint = 1;
    ScreenRect textArea;               // as the keyboard knows it
    std::vector<std::int64_t> fingers; // by touch; -1 where none is down
    bool closed = false, hidden = false, left = false, reload = false, overlay = false, presentAll = true,
         typing = false;
    bool pressed = false; // the mouse's button
    ScreenLock lock;
};
