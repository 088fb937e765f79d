#include "app/Window.h"

#include "core/Input.h"
#include "draw/SdlRenderer.h"
#include "draw/SoftwareRenderer.h"
#include "draw/View.h"

#include <SDL.h>
#include <map>
#include <sstream>

namespace
{
Key KeyOf(int key)
{
    static const std::map<int, Key> keys{{SDLK_ESCAPE, Key::Back},
                                         {SDLK_AC_BACK, Key::Back},
                                         {SDLK_RETURN, Key::Enter},
                                         {SDLK_KP_ENTER, Key::Enter},
                                         {SDLK_BACKSPACE, Key::Erase},
                                         {SDLK_DELETE, Key::Delete},
                                         {SDLK_LEFT, Key::Left},
                                         {SDLK_RIGHT, Key::Right},
                                         {SDLK_UP, Key::Up},
                                         {SDLK_DOWN, Key::Down},
                                         {SDLK_HOME, Key::Home},
                                         {SDLK_END, Key::End},
                                         {SDLK_TAB, Key::Tab},
                                         {SDLK_SPACE, Key::Space},
                                         {SDLK_LCTRL, Key::Control},
                                         {SDLK_a, Key::A},
                                         {SDLK_b, Key::B}};
    const auto found = keys.find(key);
    return found == keys.end() ? Key::None : found->second;
}
}

std::vector<std::string> Window::DeviceLanguages()
{
    std::vector<std::string> codes;
    // SDL begins with LANG, which on some desktops only says how dates and numbers look.
    for (const char* const name : {"LANGUAGE", "LC_ALL", "LC_MESSAGES"})
    {
        const char* const locales = std::getenv(name);
        std::istringstream rest(locales ? locales : "");
        for (std::string locale; std::getline(rest, locale, ':');) // "de_AT.UTF-8:en"
            codes.push_back(locale.substr(0, locale.find_first_of("_.@")));
    }
    const std::unique_ptr<SDL_Locale, decltype(&SDL_free)> wanted(SDL_GetPreferredLocales(), &SDL_free);
    for (const SDL_Locale* locale = wanted.get(); locale && locale->language; ++locale)
        codes.emplace_back(locale->language);
    return codes;
}

Window::Window(const std::string& title, int width, int height)
    : shape(static_cast<float>(width) / static_cast<float>(height))
{
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");   // who plays taps, and who is away wants his screen locked
    SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1"); // long Japanese phrases whole
    SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
    if (SDL_Init(SDL_INIT_VIDEO) != 0)
        throw std::runtime_error(std::string("no display: ") + SDL_GetError());
    if (std::string_view(SDL_GetCurrentVideoDriver()) != "wayland") // which has no other way to show a picture
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    SDL_EventState(SDL_SYSWMEVENT, SDL_ENABLE); // what the screen lock is known by
    window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                              SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (!window)
        throw std::runtime_error(std::string("no window: ") + SDL_GetError());
    if (auto accelerated = SdlRenderer::Create(window))
    {
        card = accelerated.get();
        renderer = std::move(accelerated);
    }
    else
    {
        auto own = std::make_unique<SoftwareRenderer>();
        software = own.get();
        renderer = std::move(own);
    }
    SDL_StopTextInput();
    FitArea();
}

Window::~Window()
{
    renderer.reset();
    SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

bool Window::PacesItself() const
{
    return card != nullptr;
}

// The picture keeps its shape; what the window has more of stays black.
void Window::FitArea()
{
    int points = 0, width = 0, height = 0;
    SDL_GetWindowSize(window, &points, nullptr);
    SDL_GetWindowSizeInPixels(window, &width, &height);
    pixelsPerPoint = static_cast<float>(width) / static_cast<float>(std::max(points, 1));
    const float fullWidth = static_cast<float>(width), fullHeight = static_cast<float>(height);
    const int usedWidth = std::max(1, static_cast<int>(std::lround(std::min(fullWidth, fullHeight * shape))));
    const int usedHeight = std::max(1, static_cast<int>(std::lround(std::min(fullHeight, fullWidth / shape))));
    area.left = (width - usedWidth) / 2;
    area.top = (height - usedHeight) / 2;
    area.right = area.left + usedWidth;
    area.bottom = area.top + usedHeight;
    if (card)
        card->Area(area);
    if (software)
    {
        software->DrawAnew(); // the surface is a new one, even if it lies at the old place
        if (SDL_Surface* const surface = SDL_GetWindowSurface(window))
            SDL_FillRect(surface, nullptr, 0);
    }
    presentAll = true;
    View::ScreenSize({static_cast<float>(usedWidth), static_cast<float>(usedHeight)});
}

void Window::Show(const DrawFrame& frame)
{
    if (software)
        UseSurface();
    renderer->Draw(frame);
    if (software)
        Present();
}

// The renderer draws right into the window's own memory, if that has its format.
void Window::UseSurface()
{
    SDL_Surface* const surface = SDL_GetWindowSurface(window);
    if (!surface || surface->format->format != SDL_PIXELFORMAT_RGB888 || SDL_MUSTLOCK(surface) ||
        surface->w < area.right || surface->h < area.bottom)
        return software->DrawInto(nullptr, 0);
    const int pitch = surface->pitch / static_cast<int>(sizeof(std::uint32_t));
    software->DrawInto(static_cast<std::uint32_t*>(surface->pixels) + area.top * pitch + area.left, pitch);
}

void Window::Present()
{
    SDL_Surface* const surface = SDL_GetWindowSurface(window);
    if (!surface)
        return;
    std::vector<SDL_Rect> shown;
    for (const ScreenRect& part : software->Redrawn())
        shown.push_back({part.left + area.left, part.top + area.top, part.right - part.left, part.bottom - part.top});
    if (const std::uint32_t* const own = software->OwnPixels())
    {
        SDL_Surface* const picture =
            SDL_CreateRGBSurfaceWithFormatFrom(const_cast<std::uint32_t*>(own), Width(), Height(), 32,
                                               Width() * static_cast<int>(sizeof *own), SDL_PIXELFORMAT_RGB888);
        for (const SDL_Rect& part : shown)
        {
            const SDL_Rect from{part.x - area.left, part.y - area.top, part.w, part.h};
            SDL_Rect to = part;
            SDL_BlitSurface(picture, &from, surface, &to);
        }
        SDL_FreeSurface(picture);
    }
    if (std::exchange(presentAll, false))
        SDL_UpdateWindowSurface(window);
    else if (!shown.empty())
        SDL_UpdateWindowSurfaceRects(window, shown.data(), static_cast<int>(shown.size()));
}

Vec2 Window::FromWindow(float x, float y) const
{
    return {x * pixelsPerPoint - static_cast<float>(area.left), static_cast<float>(area.bottom) - y * pixelsPerPoint};
}

ScreenRect Window::InWindow(Rect pixels) const
{
    const auto points = [this](float length) { return static_cast<int>(length / pixelsPerPoint); };
    const float left = static_cast<float>(area.left) + pixels.min.x,
                top = static_cast<float>(area.bottom) - pixels.Max().y;
    return {points(left), points(top), points(left + pixels.size.x), points(top + pixels.size.y)};
}

void Window::ReadEvents()
{
    left = reload = overlay = false;
    FollowWriting();
    SDL_Event event;
    while (SDL_PollEvent(&event))
        Read(event);
    left |= lock.HasBegun();
}

void Window::FollowWriting()
{
    if (typing && (!Input::WantsText() || Input::TouchBegan())) // a tap ends what is being composed
    {
        SDL_StopTextInput();
        typing = false;
    }
    if (!Input::WantsText())
        return;
    if (!std::exchange(typing, true))
        SDL_StartTextInput();
    const ScreenRect field = InWindow(Input::TextArea());
    if (std::exchange(textArea, field) == field)
        return;
    const SDL_Rect shown{field.left, field.top, field.right - field.left, field.bottom - field.top};
    SDL_SetTextInputRect(&shown);
}

void Window::Read(const SDL_Event& event)
{
    const auto mouse = [&](InputKind kind, int x, int y)
    { Input::Push({.kind = kind, .at = FromWindow(static_cast<float>(x), static_cast<float>(y))}); };
    const auto finger = [&](InputKind kind)
    {
        int width = 0, height = 0;
        SDL_GetWindowSize(window, &width, &height);
        const Vec2 at =
            FromWindow(event.tfinger.x * static_cast<float>(width), event.tfinger.y * static_cast<float>(height));
        Input::Push({.kind = kind, .touch = TouchOf(event.tfinger.fingerId, kind == InputKind::Up), .at = at});
    };
    switch (event.type)
    {
    case SDL_QUIT:
        closed = true;
        break;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
        if (event.button.button != SDL_BUTTON_LEFT)
            break;
        // After a release beside the hidden window SDL keeps the next press to itself.
        if (event.type == SDL_MOUSEBUTTONDOWN || !pressed)
            mouse(InputKind::Down, event.button.x, event.button.y);
        if (event.type == SDL_MOUSEBUTTONUP)
            mouse(InputKind::Up, event.button.x, event.button.y);
        pressed = event.type == SDL_MOUSEBUTTONDOWN;
        break;
    case SDL_MOUSEMOTION:
        mouse(InputKind::Move, event.motion.x, event.motion.y);
        break;
    case SDL_MOUSEWHEEL:
        Input::PushWheel(Input::Pointer(), event.wheel.preciseY, event.wheel.preciseX);
        break;
    case SDL_FINGERDOWN:
        finger(InputKind::Down);
        break;
    case SDL_FINGERMOTION:
        finger(InputKind::Move);
        break;
    case SDL_FINGERUP:
        finger(InputKind::Up);
        break;
    case SDL_KEYDOWN:
        if (event.key.repeat == 0 || KeyOf(event.key.keysym.sym) != Key::Back) // held down it goes back once
            ReadKey(event.key.keysym.sym);
        break;
    case SDL_TEXTINPUT:
        Input::Push({.kind = InputKind::Text, .text = event.text.text});
        break;
    case SDL_TEXTEDITING:
        Input::Push({.kind = InputKind::Composed, .text = event.edit.text});
        break;
    case SDL_TEXTEDITING_EXT:
        Input::Push({.kind = InputKind::Composed, .text = event.editExt.text});
        SDL_free(event.editExt.text);
        break;
    case SDL_RENDER_TARGETS_RESET:
    case SDL_RENDER_DEVICE_RESET:
        if (card)
            card->Restore();
        break;
    case SDL_WINDOWEVENT:
        ReadWindow(event.window.event);
        break;
    case SDL_SYSWMEVENT:
        lock.Read(event.syswm);
        break;
    default:
        break;
    }
}

// Small numbers for the system's fingers: the first one down is 0, like the mouse.
int Window::TouchOf(std::int64_t finger, bool ends)
{
    constexpr std::int64_t none = -1;
    auto place = std::find(fingers.begin(), fingers.end(), finger);
    if (place == fingers.end())
        place = std::find(fingers.begin(), fingers.end(), none);
    if (place == fingers.end())
        place = fingers.insert(place, finger);
    *place = ends ? none : finger;
    return static_cast<int>(place - fingers.begin());
}

void Window::ReadKey(int key)
{
    reload |= key == SDLK_F5;
    overlay |= key == SDLK_F3;
    const bool writes = (key & SDLK_SCANCODE_MASK) == 0;
    if (const Key known = KeyOf(key); known != Key::None || writes)
        Input::Push({.kind = InputKind::Key, .key = known == Key::None ? Key::Letter : known});
}

void Window::ReadWindow(int event)
{
    if (event == SDL_WINDOWEVENT_SIZE_CHANGED)
        FitArea();
    else if (event == SDL_WINDOWEVENT_FOCUS_LOST)
        left = true;
    else if (event == SDL_WINDOWEVENT_EXPOSED)
        presentAll = true;
    else if (event == SDL_WINDOWEVENT_MINIMIZED || event == SDL_WINDOWEVENT_HIDDEN)
    {
        hidden = true;
        pressed = false;
        Input::CancelTouches();
    }
    else if (event == SDL_WINDOWEVENT_RESTORED || event == SDL_WINDOWEVENT_SHOWN)
        hidden = false;
}
