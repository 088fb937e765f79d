/*
 * Turns drags, wheel steps and glides into offsets of the content. OnDrag moves it at once and
 * sums the way in dragged; OnAnimate makes speed from that sum while the object is held, and after
 * release lets the speed fade and brings the content back with Settle. Both ends and small content
 * are handled through Beyond, the way to the nearest allowed place. Listeners are called from
 * OnAnimate when the position differs from the last one told, not by the move itself.
 */
#include "ui/ScrollView.h"

#include "core/Clocks.h"
#include "core/PointerEvent.h"
#include "ui/Canvas.h"
#include "ui/TouchRouter.h"

namespace
{
constexpr float kGlideKept = 0.13f;  // part of the speed that is left after a second
constexpr float kSlowest = 8;        // pixels a second
constexpr float kBackInSecond = 12;  // how fast it comes back from over its end
constexpr float kLongestPull = 0.5f; // part of the view

// How far content of a size may be pulled over its end: less and less.
float Pulled(float movement, float beyond, float view)
{
    // In a view of 400 the limit is 200: at 50 over the end a movement of 10 becomes 7.5, and at
    // 200 nothing is left.
    return movement * std::max(0.0f, 1 - std::abs(beyond) / (view * kLongestPull));
}
}

Ref<GameObject> ScrollView::Content() const
{
    return Object()->Child(0);
}

Rect ScrollView::ContentRect() const
{
    const auto content = Content();
    if (!content)
        return Object()->LocalRect();
    const Vec2 size = content->Size() * content->Scale();
    return {content->LocalPosition() - content->Pivot() * size, size};
}

Vec2 ScrollView::Hidden() const
{
    const Vec2 more = ContentRect().size - Object()->Size();
    return {std::max(0.0f, more.x), std::max(0.0f, more.y)};
}

Vec2 ScrollView::Position() const
{
    const Vec2 hidden = Hidden(), from = Object()->LocalRect().min - ContentRect().min;
    // With 600 hidden and the content's lower edge 150 below the view's, this is 0.25. An axis
    // with nothing hidden would divide by zero and reports align instead.
    return {hidden.x > 0 ? from.x / hidden.x : align.x, hidden.y > 0 ? from.y / hidden.y : align.y};
}

void ScrollView::Position(Vec2 value)
{
    Stop();
    const Vec2 hidden = Hidden(), wanted = Object()->LocalRect().min - value * hidden;
    const Vec2 way = wanted - ContentRect().min;
    MoveBy({hidden.x > 0 ? way.x : 0, hidden.y > 0 ? way.y : 0});
}

void ScrollView::MoveBy(Vec2 pixels)
{
    const auto content = Content();
    if (content && pixels != Vec2{})
        content->Offset(content->Offset() + pixels);
}

Vec2 ScrollView::Beyond() const
{
    const Rect view = Object()->LocalRect(), content = ContentRect();
    const auto axis = [](float viewMin, float viewSize, float min, float size, float aligned)
    {
        if (size <= viewSize)
            return viewMin + (viewSize - size) * aligned - min;
        // Larger content has to cover the view: with a view from 0 to 400 and a size of 1000, min
        // may lie between -600 and 0, so a min of 30 gives -30.
        return std::clamp(min, viewMin + viewSize - size, viewMin) - min;
    };
    return {horizontal ? axis(view.min.x, view.size.x, content.min.x, content.size.x, align.x) : 0,
            vertical ? axis(view.min.y, view.size.y, content.min.y, content.size.y, align.y) : 0};
}

bool ScrollView::Scrolls(Vec2 way) const
{
    if (!Running())
        return false;
    return std::abs(way.x) > std::abs(way.y) ? horizontal : vertical;
}

void ScrollView::Stop()
{
    speed = dragged = {};
}

void ScrollView::OnPress(const PointerEvent&)
{
    Stop();
}

void ScrollView::OnDrag(const PointerEvent& event)
{
    const Vec2 scale = Object()->WorldScale();
    const Vec2 units = Canvas::InScene(*Object()) ? event.worldMovement : event.canvasMovement;
    Vec2 movement{horizontal ? units.x / scale.x : 0, vertical ? units.y / scale.y : 0};
    const Vec2 beyond = Beyond(), view = Object()->Size();
    // Beyond points back to the allowed range, so opposite signs mean a pull further out. A
    // movement back is not damped.
    if (beyond.x * movement.x < 0)
        movement.x = elastic ? Pulled(movement.x, beyond.x, view.x) : 0;
    if (beyond.y * movement.y < 0)
        movement.y = elastic ? Pulled(movement.y, beyond.y, view.y) : 0;
    MoveBy(movement);
    // Summed after damping, so that a glide starts with the speed of the content, not of the
    // finger.
    dragged += movement;
    if (!elastic)
        Settle(1);
}

void ScrollView::Wheel(Vec2 steps)
{
    Stop();
    // Without vertical scrolling, upright wheel steps move the content sideways too.
    MoveBy((vertical ? Vec2{0, -steps.y} : Vec2{steps.y - steps.x, 0}) * wheelStep);
    Settle(1);
}

// Brings content that is over an end back, by that part of the way.
void ScrollView::Settle(float part)
{
    const Vec2 beyond = Beyond();
    // The last half pixel is taken whole, since a part of the rest would only creep towards the
    // end.
    MoveBy(beyond.Length() < 0.5f ? beyond : beyond * part);
}

void ScrollView::OnAnimate()
{
    const float time = Clocks::FrameTime();
    if (time <= 0)
        return;
    if (TouchRouter::IsHeld(*Object()))
    {
        // Blended, so that one uneven frame doesn't decide the speed: at 60 frames a second a
        // third of the new value goes in.
        speed = Mix(speed, std::exchange(dragged, {}) / time, std::min(1.0f, time * 20));
    }
    else
    {
        const Vec2 beyond = Beyond();
        // The power makes the fade independent of the frame rate: two halves of a second keep
        // about 0.36 each, together 0.13.
        speed = inertia ? speed * std::pow(kGlideKept, time) : Vec2{};
        // Over an end the glide stops, and Settle alone moves the content.
        if (beyond.x != 0 || std::abs(speed.x) < kSlowest)
            speed.x = 0;
        if (beyond.y != 0 || std::abs(speed.y) < kSlowest)
            speed.y = 0;
        MoveBy(speed * time);
        Settle(elastic ? std::min(1.0f, time * kBackInSecond) : 1);
    }
    TellIfMoved();
}

void ScrollView::AddListener(std::function<void()> moved)
{
    listeners.push_back(std::move(moved));
}

void ScrollView::TellIfMoved()
{
    const Vec2 now = Position();
    if (now == told)
        return;
    told = now;
    // A copy, since a listener may add or remove listeners while the loop runs.
    const auto called = listeners;
    for (const auto& listener : called)
        listener();
}
