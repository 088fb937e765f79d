/*
 * Turns the events that arrive between two frames into the state of one frame. Push and PushWheel
 * only collect; Take makes the collected events current, updates the touches from them and adds
 * the wheel's two fingers. The other readers then give the same answers until the next Take.
 * Everything lives in one state, which Clear resets as a whole.
 */
#include "core/Input.h"

#include <algorithm>
#include <map>
#include <optional>

namespace
{
constexpr int kWheelTouch = 1000; // its two fingers, apart from all real ones
constexpr float kWheelDistance = 100, kWheelStep = 60;

struct Wheel
{
    // steps.x is sideways, steps.y up and down.
    Vec2 at, steps;
};

struct State
{
    // pending waits for the next Take; events are those of the current frame.
    std::vector<InputEvent> pending, events;
    std::vector<Touch> touches;
    std::optional<Wheel> wheel;
    Vec2 pointer;
    Vec2 wheelSteps;
    bool wantsText = false;
    Rect textArea;
} state;

Touch* FindTouch(int id)
{
    const auto touch =
        std::find_if(state.touches.begin(), state.touches.end(), [id](const Touch& t) { return t.id == id; });
    return touch == state.touches.end() ? nullptr : &*touch;
}

void Apply(const InputEvent& event)
{
    // Relies on the order of InputKind: the four kinds of touches come before Key.
    if (event.kind >= InputKind::Key)
        return;
    state.pointer = event.at;
    Touch* touch = FindTouch(event.touch);
    if (event.kind == InputKind::Down && !touch)
        touch = &state.touches.emplace_back(Touch{event.touch, event.at, {}, true});
    if (!touch)
        return; // the mouse moves without a pressed button
    // Adds up over the frame: from 10 to 15 and back to 12 leaves a movement of 2.
    touch->movement += event.at - touch->at;
    touch->at = event.at;
    touch->ended = event.kind == InputKind::Up || event.kind == InputKind::Cancel;
}

// Needs the touches of this frame, so it runs after the events: a real finger keeps the wheel's
// two away.
void ApplyWheel()
{
    const auto isWheel = [](const Touch& touch) { return touch.id >= kWheelTouch; };
    std::erase_if(state.touches, isWheel);
    if (!state.wheel || state.wheel->steps.y == 0 || !state.touches.empty())
        return;
    // One step up puts them 160 apart, as if they had been 100 apart before, so each moved 30. Two
    // steps down would give -20; the limit of 1 keeps them from changing sides.
    const Vec2 apart{std::max(kWheelDistance + state.wheel->steps.y * kWheelStep, 1.0f), 0};
    const Vec2 movement{apart.x - kWheelDistance, 0};
    state.touches.push_back({kWheelTouch, state.wheel->at - apart / 2, -movement / 2});
    state.touches.push_back({kWheelTouch + 1, state.wheel->at + apart / 2, movement / 2});
}
}

void Input::Push(InputEvent event)
{
    state.pending.push_back(std::move(event));
}

void Input::PushWheel(Vec2 at, float steps, float sideways)
{
    // Several turns in one frame add up, and the last place counts.
    state.wheel = Wheel{at, Vec2{sideways, steps} + (state.wheel ? state.wheel->steps : Vec2{})};
}

void Input::CancelTouches()
{
    std::map<int, Vec2> places;
    for (const Touch& touch : state.touches)
        places[touch.id] = touch.at;
    // Pending events are newer than the touches, and a finger whose Down still waits must be
    // cancelled too. Cancels join the end of the queue, so they take effect after it.
    for (const InputEvent& event : state.pending)
        if (event.kind == InputKind::Down || event.kind == InputKind::Move)
            places[event.touch] = event.at;
    for (const auto& [touch, at] : places)
        Push({.kind = InputKind::Cancel, .touch = touch, .at = at});
}

const std::vector<InputEvent>& Input::Take()
{
    state.events.clear();
    // What is pushed while the caller walks the returned events goes to the other list and waits
    // for the next frame.
    state.events.swap(state.pending);
    // A touch stays listed through the frame in which it ends, so a quick tap is seen with both
    // began and ended set.
    std::erase_if(state.touches, [](const Touch& touch) { return touch.ended; });
    for (Touch& touch : state.touches)
    {
        touch.movement = {};
        touch.began = false;
    }
    for (const InputEvent& event : state.events)
        Apply(event);
    ApplyWheel();
    state.wheelSteps = state.wheel ? state.wheel->steps : Vec2{};
    state.wheel.reset();
    return state.events;
}

const std::vector<Touch>& Input::Touches()
{
    return state.touches;
}

bool Input::TouchBegan()
{
    return std::ranges::any_of(Touches(), &Touch::began);
}

Vec2 Input::WheelSteps()
{
    return state.wheelSteps;
}

Vec2 Input::Pointer()
{
    return state.pointer;
}

bool Input::Pressed(Key key)
{
    return std::any_of(state.events.begin(), state.events.end(),
                       [key](const InputEvent& event) { return event.kind == InputKind::Key && event.key == key; });
}

void Input::WantsText(bool wanted)
{
    state.wantsText = wanted;
}

bool Input::WantsText()
{
    return state.wantsText;
}

void Input::TextArea(Rect field)
{
    state.textArea = field;
}

Rect Input::TextArea()
{
    return state.textArea;
}

void Input::Clear()
{
    state = {};
}
