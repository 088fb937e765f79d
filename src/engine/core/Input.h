#pragma once

#include "core/Geometry.h"

#include <string>
#include <vector>

enum class Key
{
    None,
    Back, // Escape, and the button of that name on phones
    Enter,
    Erase,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Tab,
    Space,
    Control,
    A,
    B,
    Letter // any other that writes something
};

enum class InputKind
{
    Down,
    Move,
    Up,
    Cancel, // the touch ends without having been lifted
    Key,
    Text,
    Composed // letters of a Japanese, Korean or Chinese keyboard that may still change; the next ones take their place
};

// One thing that the player did. Places are pixels of the window, from its lower left corner.
struct InputEvent
{
    InputKind kind;
    int touch = 0;
    Vec2 at{};
    Key key = Key::None;
    std::string text{}; // what was typed
};

// A finger or the pressed mouse in this frame.
struct Touch
{
    int id = 0;
    Vec2 at;
    Vec2 movement; // since the last frame
    bool began = false, ended = false;
};

// What the player does, from the window or from a test that plays: both push, and who hands out the taps takes.
class Input
{
public:
    static void Push(InputEvent event);
    // The mouse wheel counts as two fingers that move apart (steps > 0) or together for one frame. Sideways, which
    // touchpads can do, it only moves lists.
    static void PushWheel(Vec2 at, float steps, float sideways = 0);
    static void CancelTouches(); // the window is hidden: nobody tells when they end

    // Starts a frame: brings touches, pointer and keys up to date and gives what happened since the last one.
    static const std::vector<InputEvent>& Take();

    static const std::vector<Touch>& Touches();
    static bool TouchBegan();     // any, in this frame
    static Vec2 WheelSteps();     // turned since the last frame; right and up are above 0
    static Vec2 Pointer();        // where the mouse is or the last touch was
    static bool Pressed(Key key); // went down in this frame

    // While a text field has the focus: phones then show their keyboard.
    static void WantsText(bool wanted);
    static bool WantsText();
    // That field, in pixels of the window: keyboards show beside it which words they know.
    static void TextArea(Rect field);
    static Rect TextArea();

    static void Clear();
};
