/*
 * Flies reward icons to their target or lets them vanish on the spot. Move picks the way; Spawn
 * takes an icon from the pool or makes one, Appear lets it grow, and the next stage hangs on the
 * end of that tween. When an icon is done, Ended puts it back into the pool and calls what
 * follows. Flights of several icons share a Group, which first waits until all have gathered and
 * then until all have landed before the reward's callback runs.
 */
#include "popups/MoveControl.h"

#include "core/Callbacks.h"
#include "core/Log.h"
#include "core/Random.h"
#include "draw/Particles.h"
#include "draw/Trail.h"
#include "map/TopbarMapController.h" // upwards: rewards fly to it
#include "popups/FlightPath.h"
#include "popups/UIConstants.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "ui/Image.h"

namespace
{
constexpr float kDuration = 1, kPopIn = 0.5f; // seconds
constexpr int kIcons = 6;
constexpr float kTrailFades = 1.5f;

float Stagger()
{
    return Random::Float(0.025f, 0.05f);
}

Vec2 PointOfDisc()
{
    const float angle = Random::Float(0, 6.2831853f);
    // The square root spreads the points evenly over the disc. A draw of 0.25 gives radius 0.5, so
    // a quarter of the points fall into the inner circle, which has a quarter of the area. Without
    // it they would crowd in the middle.
    return Vec2{std::cos(angle), std::sin(angle)} * std::sqrt(Random::Float());
}

bool RefreshesTopbar(GiftMoveType type)
{
    return type == GiftMoveType::Multi_Bezier_Double || type == GiftMoveType::Multi_Bezier_Numerous;
}
}

// What the icons of one flight have in common. The callbacks of the tweens hold it by shared
// pointer, so it lives as long as one of them may still need it.
struct MoveControl::Group
{
    RewardFlight flight;
    GiftMoveType type;
    std::vector<Icon> icons;
    std::size_t done = 0; // icons that have gathered, and then those that have landed
    float pace = 1;       // more icons follow each other more closely
};

void MoveControl::Move(const RewardFlight& flight, GiftMoveType moveType, int value)
{
    switch (moveType)
    {
    case GiftMoveType::Linear:
        return Linear(flight);
    case GiftMoveType::Bezier:
        return Bezier(flight, -0.5f);
    case GiftMoveType::Bezier_Random:
        return Bezier(flight, Random::Float(-0.75f, 0.75f));
    case GiftMoveType::Disappear:
    case GiftMoveType::ZoomIn:
    case GiftMoveType::Fade:
    case GiftMoveType::FlyUp:
        return Vanish(flight, moveType);
    case GiftMoveType::Multi_Bezier_Numerous:
        // Here value is the number of icons; the other ways ignore it. Without a usable number a
        // single icon flies instead, so that the flight's callback still comes.
        if (value >= 1)
            return Several(flight, moveType, value);
        Log::Error("value param is smaller than 0 or has not set, please recheck!");
        return Bezier(flight, -0.5f);
    case GiftMoveType::Multi_Bezier_Expand:
    case GiftMoveType::Multi_Bezier_Appear:
    case GiftMoveType::Multi_Bezier_Double:
        return Several(flight, moveType, kIcons);
    }
}

MoveControl::Icon MoveControl::Spawn(const RewardFlight& flight, Vec2 place)
{
    Icon icon;
    if (pool.empty())
    {
        icon = GameObject::Create("move_Item", parent);
        const auto image = icon->Add<Image>();
        image->takesTaps = false;
        image->keepShape = true;
    }
    else
    {
        icon = pool.front();
        pool.pop_front();
    }
    const auto image = icon->Get<Image>();
    image->Sprite(flight.sprite);
    image->Alpha(1); // the last flight may have faded it out
    image->ToPictureSize();
    // A size of 0 leaves the picture's own size, which was set just before. That also undoes the
    // size of an earlier flight.
    if (flight.size.Length() > 0)
        icon->Size(flight.size);
    icon->Position(place);
    // Starts at nothing, since Appear makes it grow to 1.
    icon->Scale(0);
    icon->Active(true);
    return icon;
}

void MoveControl::Appear(const Icon& icon, const RewardFlight& flight, bool hasTrail, float delay, Call then)
{
    // The trail is hung on only when the icon has its full size, just before the next stage sets
    // it moving. Both the trail and the next stage may be left out.
    const auto end = [this, icon, flight, hasTrail, then = std::move(then)]
    {
        if (hasTrail)
            AddTrail(icon, flight);
        if (then)
            then();
    };
    ScaleTo(icon, 1, kPopIn).Curve(Ease::OutBack).Delay(delay).OnEnd(Bound(this, end));
}

void MoveControl::AddTrail(const Icon& icon, const RewardFlight& flight)
{
    const auto tail = Templates::Create(trail.name, icon);
    if (!tail)
        return;
    const auto [strong, light] = flight.colors;
    for (const auto& sparks : tail->GetAllBelow<Particles>())
    {
        // Sparks go from the light colour to the strong one, while strokes keep the strong one.
        // Both end with alpha 0 and so fade out.
        sparks->color = light;
        sparks->endColor = {strong.r, strong.g, strong.b, 0};
    }
    for (const auto& stroke : tail->GetAllBelow<Trail>())
    {
        stroke->color = strong;
        stroke->endColor = {strong.r, strong.g, strong.b, 0};
    }
}

// The trail dies out where it is.
void MoveControl::Enqueue(const Icon& icon)
{
    for (const auto& tail : icon->Children())
    {
        // The trail must leave the icon before this is switched off, or it would vanish with it
        // and hang on the icon again at its next flight. On the parent canvas it gets time to fade
        // before it is destroyed.
        tail->MoveTo(parent, true);
        for (const auto& sparks : tail->GetAllBelow<Particles>())
            sparks->Stop();
        tail->DestroyAfter(kTrailFades);
    }
    icon->Active(false);
    icon->Scale(0);
    pool.push_back(icon);
}

MoveControl::Call MoveControl::Ended(const Icon& icon, Call onComplete)
{
    return [this, icon, onComplete = std::move(onComplete)]
    {
        // The icon goes back first, so a flight that is started by the callback can already use
        // it.
        Enqueue(icon);
        if (onComplete)
            onComplete();
    };
}

void MoveControl::FlyThrough(const Icon& icon, Vec2 middle, Vec2 target, float seconds, float delay, Ease curve,
                             Call landed)
{
    // The path begins where the icon is at the time of this call, not where it would be after the
    // delay.
    FollowPath(icon, FlightPath::Through(icon->Position(), middle, target), seconds)
        .Curve(curve)
        .Delay(delay)
        .OnEnd(Bound(this, std::move(landed)));
}

void MoveControl::Linear(const RewardFlight& flight)
{
    const Icon icon = Spawn(flight, flight.start);
    const auto fly = [this, icon, flight]
    { SlideTo(icon, flight.target, kDuration).Curve(Ease::InBack).OnEnd(Bound(this, Ended(icon, flight.onComplete))); };
    // The flight starts when the icon has grown, so the reward lands after 0.5 + 1 = 1.5 seconds.
    // In Bezier a delay of 0.2 seconds comes on top.
    Appear(icon, flight, true, 0, fly);
}

void MoveControl::Bezier(const RewardFlight& flight, float curve)
{
    const Icon icon = Spawn(flight, flight.start);
    const auto fly = [this, icon, flight, curve]
    {
        FlyThrough(icon, FlightPath::Middle(flight.start, flight.target, curve), flight.target, kDuration, 0.2f,
                   Ease::InOutCubic, Ended(icon, flight.onComplete));
    };
    Appear(icon, flight, true, 0, fly);
}

// The icon stays where it is, and goes in one way or another.
void MoveControl::Vanish(const RewardFlight& flight, GiftMoveType moveType)
{
    const Icon icon = Spawn(flight, flight.start);
    const auto end = Bound(this, Ended(icon, flight.onComplete));
    const auto fade = [icon, end] { icon->Get<Image>()->FadeTo(0, kDuration).Curve(Ease::InOutQuad).OnEnd(end); };
    switch (moveType)
    {
    case GiftMoveType::ZoomIn:
        return Appear(icon, flight, false, 0,
                      [icon, end] { ScaleTo(icon, 0, kDuration).Curve(Ease::InOutQuad).OnEnd(end); });
    case GiftMoveType::Fade:
        return Appear(icon, flight, false, 0, fade);
    case GiftMoveType::FlyUp:
        // Growing, rising and fading start together here, so this takes 1 second where ZoomIn and
        // Fade take 1.5. Only the fade reports the end, or the icon would go into the pool twice.
        Appear(icon, flight, false, 0, {});
        SlideTo(icon, flight.start + Vec2{0, 2}, kDuration).Curve(Ease::InOutQuad);
        return fade();
    default:
        // Without a further stage the icon goes as soon as it has grown.
        return Appear(icon, flight, false, 0, end);
    }
}

void MoveControl::Several(const RewardFlight& flight, GiftMoveType moveType, int count)
{
    const auto group = std::make_shared<Group>(Group{flight, moveType, {}});
    // Keeps the whole row of starts about equally long, however many icons there are: 12 icons
    // give 6 / 12 = 0.5 and follow each other twice as closely, 3 icons give 2.
    group->pace =
        moveType == GiftMoveType::Multi_Bezier_Numerous ? static_cast<float>(kIcons) / static_cast<float>(count) : 1;
    const float spread = moveType == GiftMoveType::Multi_Bezier_Double ? 0.5f : 1;
    float delay = 0;
    for (int i = 0; i < count; ++i, delay += Stagger() * group->pace)
    {
        const Vec2 place = flight.start + PointOfDisc() * spread;
        const bool expands = moveType == GiftMoveType::Multi_Bezier_Expand;
        // When expanding, all icons start in one point and slide out to their places while they
        // grow. Otherwise each grows where it belongs.
        const Icon icon = Spawn(flight, expands ? flight.start : place);
        group->icons.push_back(icon);
        const auto gathered = [this, group]
        {
            // Only the last icon to gather sends the group off.
            if (++group->done == group->icons.size())
                SendOff(group);
        };
        // An expanding icon reports at the end of its slide instead, so that each is counted just
        // once.
        Appear(icon, flight, true, delay, expands ? Call() : gathered);
        if (expands)
            SlideTo(icon, place, kPopIn).Curve(Ease::OutBack).Delay(delay).OnEnd(Bound(this, gathered));
    }
}

// The nearest first.
void MoveControl::SendOff(const std::shared_ptr<Group>& group)
{
    // The same counter now starts again for the landings.
    group->done = 0;
    auto& icons = group->icons;
    const Vec2 target = group->flight.target;
    std::stable_sort(icons.begin(), icons.end(),
                     [target](const Icon& a, const Icon& b)
                     { return Distance(a->Position(), target) < Distance(b->Position(), target); });
    const bool twoStreams = group->type == GiftMoveType::Multi_Bezier_Double;
    const float bend = group->type == GiftMoveType::Multi_Bezier_Appear ? 0.25f : 0.5f;
    // Two common middle points, bent to opposite sides, draw the icons into two streams. The
    // second index is a truth value: 1 with two or more icons, and 0 for a single one, which keeps
    // it within the range.
    const Vec2 streams[] = {FlightPath::Middle(icons.front()->Position(), target, 0.5f),
                            FlightPath::Middle(icons.at(icons.size() > 1)->Position(), target, -0.25f)};
    float delay = 0;
    for (std::size_t i = 0; i < icons.size(); ++i)
    {
        const auto landed = Ended(icons[i], [this, group] { Land(group); });
        if (twoStreams)
        {
            // Later icons start later but fly faster, so they land close together. The first
            // starts at 0.1 and flies 0.93 seconds, the sixth starts at 0.475 and flies 0.68:
            // starts 0.375 seconds apart become landings 0.125 apart.
            delay = 0.1f + 0.075f * static_cast<float>(i);
            FlyThrough(icons[i], streams[i % 2], target, kDuration - delay / 1.5f, delay, Ease::InOutQuad, landed);
            continue;
        }
        // Each icon gets a bend of its own to either side, at most half as strong for
        // Multi_Bezier_Appear.
        const Vec2 middle = FlightPath::Middle(icons[i]->Position(), target, Random::Float(-bend, bend));
        FlyThrough(icons[i], middle, target, kDuration, delay, Ease::InOutQuad, landed);
        delay += Stagger() * group->pace;
    }
}

void MoveControl::Land(const std::shared_ptr<Group>& group)
{
    if (++group->done < group->icons.size())
        return;
    // Runs before the topbar is refreshed, so that the refresh comes after whatever the callback
    // changes.
    if (group->flight.onComplete)
        group->flight.onComplete();
    const bool countsItself = UIController::IsOpen(UIConstants::UIGameWin); // each reward when it has landed
    if (RefreshesTopbar(group->type) && TopbarMapController::Instance && !countsItself)
        TopbarMapController::Instance->UpdateFullTopbar();
}
