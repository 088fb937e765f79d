/*
 * Turns the input of a step into calls on components. Keys go to Selection; each touch goes to
 * Take, which finds what lies under it, updates the hovering and then presses, moves, lifts or
 * cancels. A Finger carries the state from one event to the next. A press belongs to the nearest
 * object that takes touches, until a drag by another object takes it over; then it ends with
 * OnPointerUp and without OnRelease.
 */
#include "ui/TouchRouter.h"

#include "core/Input.h"
#include "core/Lifecycle.h"
#include "core/PointerEvent.h"
#include "draw/View.h"
#include "ui/ScrollView.h"
#include "ui/Selection.h"
#include "ui/TouchFinder.h"

namespace
{
constexpr float kDragFrom = 0.2f; // units that a finger may tremble before a list moves with it
constexpr float kSlack = 24;      // pixels of the canvas that it may slip off a button before it is lifted

// `touched` is the top-most object at the press, and `pressed` the nearest one from there up that
// takes touches. `over` follows the finger as it moves, and `pressed` is emptied when the press
// ends or a drag takes it over.
struct Finger
{
    int id = 0;
    Vec2 at, start; // in the window
    bool down = false, dragging = false, ofInterface = false;
    Ref<GameObject> over, touched, pressed, dragged;
    Ref<ScrollView> list; // lies in front of what was touched
};

std::vector<Finger>& Fingers()
{
    static std::vector<Finger> fingers;
    return fingers;
}

// An entry stays after the finger is lifted and serves the next touch with the same id. A new
// entry can move the others in memory, so the reference holds only until another finger is added.
Finger& FingerOf(const InputEvent& event)
{
    for (Finger& finger : Fingers())
        if (finger.id == event.touch)
            return finger;
    Finger& added = Fingers().emplace_back();
    added.id = event.touch;
    // Set here so that the first event of a finger has a movement of zero, not a leap from the
    // corner.
    added.at = event.at;
    return added;
}

bool Hears(const GameObject& object, unsigned hook)
{
    // `hooks` is a set of bits, and components that aren't running don't count.
    return std::any_of(object.Components().begin(), object.Components().end(),
                       [hook](const auto& component)
                       { return component->Running() && component->Type().hooks & hook; });
}

// The object itself or the nearest one above it that has such a hook.
Ref<GameObject> HearerAt(Ref<GameObject> object, unsigned hook)
{
    while (object && !Hears(*object, hook))
        object = object->Parent();
    return object;
}

// What a finger drags that way: lists let go what they can't scroll.
Ref<GameObject> DraggedFrom(Ref<GameObject> object, Vec2 way)
{
    // Goes on from the parent of a list that can't scroll that way, so a sideways pull on an
    // upright list can reach a sideways list around it. Anything but a list takes the drag
    // whatever its direction.
    for (object = HearerAt(object, kOnDrag); object; object = HearerAt(object->Parent(), kOnDrag))
    {
        const auto list = object->Get<ScrollView>();
        if (!list || list->Scrolls(way))
            return object;
    }
    return {};
}

using Hook = void (Component::*)(const PointerEvent&);

void Tell(Ref<GameObject> object, unsigned kind, Hook hook, const PointerEvent& event)
{
    if (!object)
        return;
    // Each component is asked again just before its call, since a hook called earlier may have
    // removed it or switched it off.
    for (const auto& component : object->GetAll<Component>())
        if (component && component->Running() && component->Type().hooks & kind)
            Lifecycle::Guard(*component, [&] { ((*component).*hook)(event); });
}

PointerEvent EventOf(const Finger& finger, Vec2 before)
{
    PointerEvent event;
    event.touch = finger.id;
    event.world = View::ScreenToWorld(finger.at);
    event.canvas = View::ScreenToCanvas(finger.at);
    event.worldMovement = event.world - View::ScreenToWorld(before);
    event.canvasMovement = event.canvas - View::ScreenToCanvas(before);
    return event;
}

void Hover(Finger& finger, Ref<GameObject> over, const PointerEvent& event)
{
    if (finger.over == over)
        return;
    // The new object is stored before any hook runs, and the old one hears of the exit before the
    // new one hears of the entry.
    const auto left = std::exchange(finger.over, over);
    Tell(left, kTakesTouch, &Component::OnPointerExit, event);
    Tell(over, kTakesTouch, &Component::OnPointerEnter, event);
}

void Press(Finger& finger, const Touched& touched, const PointerEvent& event)
{
    finger.start = finger.at;
    finger.down = true;
    finger.dragging = false;
    finger.dragged = {};
    finger.ofInterface = touched.ofInterface;
    finger.touched = touched.object;
    finger.list = TouchFinder::ListAt(finger.at, touched);
    // A finger put on a list that is still moving holds it.
    if (finger.list)
        finger.list->Stop();
    finger.pressed = finger.over;
    // Comes before OnPress, so a text field is already selected when it hears the press and can
    // set its caret. A press on the scene clears the selection.
    Selection::Set(touched.ofInterface ? finger.pressed : Ref<GameObject>());
    Tell(finger.pressed, kTakesTouch, &Component::OnPress, event);
}

void Move(Finger& finger, const PointerEvent& event)
{
    if (!finger.down || !(finger.touched || finger.list))
        return;
    if (!finger.dragging)
    {
        const Vec2 way = View::ScreenToCanvas(finger.at) - View::ScreenToCanvas(finger.start);
        const auto nearest = finger.list ? finger.list->Object() : HearerAt(finger.touched, kOnDrag);
        // Only lists wait for the finger to go some way, so that a tap with a slight tremble stays
        // a tap: at 0.1 nothing happens, at 0.3 the drag begins. Something like a slider follows
        // at once.
        if (!nearest || (nearest->Get<ScrollView>() && way.Length() < kDragFrom))
            return;
        finger.dragging = true;
        // Chosen once for each press, by the way the finger went first; later turns don't change
        // it. If the list in front can't scroll that way, what was touched behind it gets its
        // chance.
        finger.dragged = DraggedFrom(nearest, way);
        if (!finger.dragged && finger.list)
            finger.dragged = DraggedFrom(finger.touched, way);
        // A button inside a list loses its press when the list begins to move, so the lift won't
        // set it off. An object that is both pressed and dragged keeps its press.
        if (finger.dragged && finger.dragged != finger.pressed)
            Tell(std::exchange(finger.pressed, {}), kTakesTouch, &Component::OnPointerUp, event);
    }
    Tell(finger.dragged, kOnDrag, &Component::OnDrag, event);
}

void Lift(Finger& finger, const Touched& touched, const PointerEvent& event)
{
    finger.down = false;
    // Emptied before the hooks run; nothing is left if a drag has taken the press over.
    const auto pressed = std::exchange(finger.pressed, {});
    if (!pressed)
        return;
    // A button shrinks while it is pressed, and its rim then belongs to the card that it lies on.
    const bool isBeside = (!finger.over || (finger.over != pressed && pressed->IsUnder(*finger.over))) &&
                          !(touched.object && TouchFinder::IsCovered(*pressed, *touched.object));
    // A lift 10 pixels beside the button still counts if the finger is over nothing or over
    // something that holds the button. Over a neighbour that takes touches itself it doesn't
    // count.
    const bool isOver = finger.over == pressed || (isBeside && TouchFinder::Holds(*pressed, finger.at, kSlack));
    Tell(pressed, kTakesTouch, &Component::OnPointerUp, event);
    // Asked again because a hook of OnPointerUp may have removed the object or hidden it.
    if (isOver && pressed && pressed->ActiveInTree())
        Tell(pressed, kTakesTouch, &Component::OnRelease, event);
}

void Cancel(Finger& finger, const PointerEvent& event)
{
    finger.down = false;
    // The pressed object hears that the finger is gone, but gets no OnRelease, so nothing is set
    // off.
    Tell(std::exchange(finger.pressed, {}), kTakesTouch, &Component::OnPointerUp, event);
}

void Take(const InputEvent& input)
{
    Finger& finger = FingerOf(input);
    const Vec2 before = std::exchange(finger.at, input.at);
    const PointerEvent event = EventOf(finger, before);
    const Touched touched = TouchFinder::Find(finger.at);
    // Must come before Press, which takes `over` as the pressed object.
    Hover(finger, HearerAt(touched.object, kTakesTouch), event);
    if (input.kind == InputKind::Down)
        Press(finger, touched, event);
    else if (input.kind == InputKind::Move)
        Move(finger, event);
    else if (input.kind == InputKind::Up)
        Lift(finger, touched, event);
    else
        Cancel(finger, event);
}

void TurnWheel(Vec2 steps)
{
    const Touched touched = TouchFinder::Find(Input::Pointer());
    const auto front = TouchFinder::ListAt(Input::Pointer(), touched);
    // Climbs from the list in front, or else from what was touched, to the nearest running list,
    // which alone gets the steps.
    for (auto object = front ? front->Object() : touched.object; object; object = object->Parent())
        if (const auto list = object->Get<ScrollView>(); list && list->Running())
            return list->Wheel(steps);
}
}

void TouchRouter::Step()
{
    // The comparison relies on the order of InputKind: the kinds of touches must stand before Key,
    // and those for Selection from Key on.
    for (const InputEvent& event : Input::Take())
        if (event.kind >= InputKind::Key)
            Selection::Send(event);
        else
            Take(event);
    if (const Vec2 steps = Input::WheelSteps(); steps != Vec2{})
        TurnWheel(steps);
}

bool TouchRouter::IsOverInterface(int touch)
{
    // While a finger is down, the place of its press decides: a drag begun in the scene still
    // belongs to the scene when it passes over a widget. Otherwise what lies under the pointer now
    // is looked up.
    for (const Finger& finger : Fingers())
        if (finger.id == touch && finger.down)
            return finger.ofInterface;
    return TouchFinder::Find(Input::Pointer()).ofInterface;
}

bool TouchRouter::IsHeld(const GameObject& object)
{
    return std::any_of(Fingers().begin(), Fingers().end(),
                       [&](const Finger& finger)
                       {
                           // Goes by what was touched and not by `pressed`, so an object still
                           // counts as held after a drag has taken the press over.
                           const auto held = finger.list ? finger.list->Object() : finger.touched;
                           return finger.down && held && held->IsUnder(object);
                       });
}
