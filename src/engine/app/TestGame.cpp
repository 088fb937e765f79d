#include "app/TestGame.h"

#include "app/Browser.h"
#include "app/Engine.h"
#include "app/SaveFolder.h"
#include "app/TestDevice.h"
#include "core/Clocks.h"
#include "core/Random.h"
#include "core/World.h"
#include "draw/View.h"
#include "net/Http.h"
#include "net/NetworkLink.h"
#include "storage/Files.h"
#include "storage/Preferences.h"
#include "ui/Button.h"
#include "ui/Canvas.h"
#include "ui/TapArea.h"
#include "ui/TouchFinder.h"

#include <optional>
#include <stdexcept>
#include <unistd.h>

namespace
{
Ref<GameObject> FindActive(const GameObject& below, std::string_view name)
{
    Ref<GameObject> found;
    const auto visit = [&](const auto& self, const GameObject& object) -> void
    {
        if (found || !object.Active())
            return;
        if (object.Name() == name)
            found = Ref<GameObject>(const_cast<GameObject*>(&object));
        object.ForEachChild([&](const GameObject& child) { self(self, child); });
    };
    visit(visit, below);
    return found;
}

// The first part of a path may stand anywhere, the others right below one another.
Ref<GameObject> FindSeen(std::string_view name)
{
    const auto slash = name.find('/');
    Ref<GameObject> found;
    World::ForEachRoot(
        [&](const GameObject& root)
        {
            if (!found)
                found = FindActive(root, name.substr(0, slash));
        });
    if (found && slash != name.npos)
        found = found->Find(name.substr(slash + 1));
    return found && found->ActiveInTree() ? found : Ref<GameObject>();
}

// What a finger would aim at, in the measure of the object.
Rect AimOf(const GameObject& object)
{
    const auto area = object.Get<TapArea>();
    if (!area)
        return object.LocalRect();
    const Vec2 size = area->shape == TapShape::Box ? area->size : Vec2{area->radius, area->radius};
    return {area->offset - size / 2, size};
}

// Where the object can be touched, tried from its middle outwards. What has no button of its own leaves that to those
// above it.
std::optional<Vec2> TouchablePoint(const GameObject& object, std::string& cover)
{
    constexpr float kTries[] = {0.5f, 0.3f, 0.7f, 0.1f, 0.9f};
    const auto canvas = object.GetAbove<Canvas>();
    const bool onScreen = canvas && !canvas->InScene();
    const Rect aim = AimOf(object);
    for (const float y : kTries)
        for (const float x : kTries)
        {
            const Vec2 point = object.ToWorld(aim.min + aim.size * Vec2{x, y});
            const Vec2 screen = onScreen ? View::CanvasToScreen(point) : View::WorldToScreen(point);
            if (!Rect{{}, View::ScreenSize()}.Contains(screen))
                continue;
            const auto touched = TouchFinder::Find(screen).object;
            if (touched && (touched->IsUnder(object) || (!object.Get<Button>() && object.IsUnder(*touched))))
                return screen;
            if (cover.empty())
                cover = touched ? "is covered by " + touched->Path() : "takes no touch at its middle";
        }
    return {};
}

Vec2 PointOf(const GameObject& object)
{
    std::string cover;
    if (const auto point = TouchablePoint(object, cover))
        return *point;
    throw std::runtime_error(object.Path() + " " + (cover.empty() ? "is outside the screen" : cover));
}

Vec2 PointOf(std::string_view name)
{
    const auto object = FindSeen(name);
    if (!object)
        throw std::runtime_error("nothing that is shown is called " + std::string(name));
    return PointOf(*object);
}
}

TestGame::TestGame(std::uint64_t seed, const std::filesystem::path& save, double start)
    : folder(std::filesystem::temp_directory_path() / ("game-" + std::to_string(getpid())))
{
    std::filesystem::remove_all(folder); // of a process that crashed
    Files::DataFolder(save.empty() ? folder : save);
    if (!save.empty())
        Preferences::Open(save / SaveFolder::kStore);
    Clocks::SetByHand(start);
    Random::Seed(seed);
    View::ScreenSize({1920, 1080});
    NetworkLink::SetByHand(false);
    Http::AnswerWith([](const HttpRequest&) { return HttpAnswer{.error = "there is no network"}; });
    Browser::OpenWith([](const std::string&) {});
    SetUpEngine(game);
    if (game.setUp)
        game.setUp();
    Frames();
}

TestGame::~TestGame()
{
    World::Clear();
    Input::Clear();
    std::error_code ignored;
    std::filesystem::remove_all(folder, ignored);
}

void TestGame::Frames(int count)
{
    for (int i = 0; i < count; ++i)
    {
        Clocks::Step(TestDevice::frameLength);
        World::Frame();
    }
}

void TestGame::Seconds(double seconds)
{
    Frames(static_cast<int>(std::lround(seconds / TestDevice::frameLength)));
}

bool TestGame::Until(const std::function<bool()>& holds, double seconds)
{
    for (const double end = Clocks::Real() + seconds; !holds();)
    {
        if (Clocks::Real() > end)
            return false;
        Frames();
    }
    return true;
}

void TestGame::Push(InputEvent event)
{
    Input::Push(std::move(event));
    Frames();
}

void TestGame::MoveTo(Vec2 screen)
{
    finger = screen;
    Push({.kind = InputKind::Move, .at = finger});
}

void TestGame::Tap(std::string_view name)
{
    finger = PointOf(name);
    touched = name;
    for (int i = 0; i < TestDevice::taps; ++i)
    {
        Push({.kind = InputKind::Down, .at = finger});
        Release();
    }
}

void TestGame::Press(std::string_view name)
{
    finger = PointOf(name);
    touched = name;
    Push({.kind = InputKind::Down, .at = finger});
}

void TestGame::Release()
{
    Push({.kind = InputKind::Up, .at = finger});
}

void TestGame::Drag(std::string_view name, Vec2 way, double seconds)
{
    Press(name);
    const Vec2 start = finger, end = finger + View::CanvasToScreen(way) - View::CanvasToScreen({});
    const int steps = std::max(1, static_cast<int>(std::lround(seconds / TestDevice::frameLength)));
    for (int i = 1; i <= steps; ++i)
        MoveTo(Mix(start, end, static_cast<float>(i) / static_cast<float>(steps)));
    Release();
}

// A button may rest for a moment, such as one that has just appeared.
static bool Reacts(const GameObject& object)
{
    const auto button = object.Get<Button>();
    return !button || button->Reacts();
}

bool TestGame::CanTap(std::string_view name) const
{
    const auto object = FindSeen(name);
    std::string cover;
    return object && Reacts(*object) && TouchablePoint(*object, cover);
}

void TestGame::Tap(const GameObject& object)
{
    finger = PointOf(object);
    touched = object.Path();
    for (int i = 0; i < TestDevice::taps; ++i)
    {
        Push({.kind = InputKind::Down, .at = finger});
        Release();
    }
}

bool TestGame::CanTap(const GameObject& object) const
{
    std::string cover;
    return object.ActiveInTree() && Reacts(object) && TouchablePoint(object, cover);
}
