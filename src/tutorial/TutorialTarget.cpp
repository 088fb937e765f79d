/*
 * Turns a tutorial step into pictures that point, holes in the darkness and covers that take taps.
 * OnSetTarget records what the step names; Follow then measures those targets and sets everything
 * from them, at once and again with each frame, so nothing measured is kept. OnSetTarget only adds
 * to the pointers, so OnClear has to come between two steps. A tap on a cover ends in the action
 * that OnTutorial was given.
 */
#include "tutorial/TutorialTarget.h"

#include "core/Log.h"
#include "draw/Spotlight.h"
#include "draw/View.h"
#include "foundation/DataTutorial.h"
#include "tutorial/TutorialCodes.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr int kRing = 0, kSecondRing = 1, kFrame = 4, kSecondFrame = 6; // the shapes of the light
constexpr int kUpright = 3, kLying = 5;                                 // the arrows
constexpr float kMargin = 0.16f;                                        // units around what is lit
constexpr float kAside = 0.1f;                                          // between an arrow and its target

bool IsRound(int kind)
{
    return kind == kRing || kind == kSecondRing;
}

bool IsLight(int kind)
{
    return IsRound(kind) || kind == kFrame || kind == kSecondFrame;
}

// Half the size of the light that shows all of it.
Vec2 LightOver(const TargetArea& area, bool round)
{
    if (!round)
        return area.reach + Vec2{kMargin, kMargin};
    // A ring takes the longer side both ways: a reach of 1 by 0.5 gives 1.16 by 1.16, where a
    // frame gets 1.16 by 0.66.
    const float radius = std::max(area.reach.x, area.reach.y) + kMargin;
    return {radius, radius};
}

// A hand comes from below and from the right, but for targets at the edge of the screen.
Vec2 Turned(Vec2 scale, Vec2 at)
{
    constexpr float kHand = 1.4f; // units
    // The canvas has its origin in the middle, so half its size is the distance to the edge.
    const Vec2 edge = View::CanvasSize() / (2 * View::kPixelsPerUnit);
    // With an edge 5 units away, a hand is mirrored once its target lies beyond 3.6.
    return {at.x > edge.x - kHand ? -scale.x : scale.x, at.y < kHand - edge.y ? -scale.y : scale.y};
}
}

void TutorialTarget::OnSetTarget(const ItemStepTutorial& step)
{
    type = static_cast<TypeTutorials>(step.numTypeTarget);
    for (const Target& target : step.LstTarget)
        Add(target);
    // Stays light with isBlur, and for a step that has neither holes nor targets. Add must have
    // run by now, as the next line asks whether it kept a pointer.
    const bool dark = !step.isBlur && (type != TypeTutorials::None || !step.LstTarget.empty());
    Object()->Active(dark || !pointers.empty());
    objBlur->Object()->Active(dark);
    Follow();
}

void TutorialTarget::Add(const Target& target)
{
    // A negative number turns into a huge one here, so the single comparison with the size refuses
    // both ends.
    const auto kind = static_cast<std::size_t>(target.idTarget);
    const auto object = TutorialCodes::Position(target.Pos);
    if (kind >= lstTarget.size() || !object)
        return;
    // Only logged: the pointer is still kept, and Follow asks anew each frame whether its target
    // has an area.
    if (!object->ActiveInTree())
        Log::Once(LogLevel::Warning, "tutorial: what position " + std::to_string(target.Pos) + " names is hidden (" +
                                         object->Path() + "), so the step shows nothing");
    const Vec2 scale = target.Scale.size() < 2 ? Vec2{1, 1} : Vec2{target.Scale[0], target.Scale[1]};
    // Two pointers of one kind would share one picture, and the later would move it away from the
    // earlier; a numPos other than 0 gives the pointer a copy of its own.
    const bool isCopy = target.numPos != 0;
    const auto picture = isCopy ? lstTarget[kind]->Copy(lstTarget[kind]->Parent()) : lstTarget[kind];
    pointers.push_back({picture, object, target.idTarget, scale, isCopy});
}

void TutorialTarget::OnTutorial(std::function<void()> action)
{
    interaction = std::move(action);
}

void TutorialTarget::OnClick()
{
    // Runs a copy, because the action may lead to OnClear, which empties the member while the
    // function is still running.
    if (const auto action = interaction)
        action();
}

void TutorialTarget::OnClear()
{
    interaction = {};
    isHint = false;
    // Copies belong to their pointers and must go before the list forgets them; the pictures of
    // lstTarget are merely hidden, for later steps.
    for (const Pointer& pointer : pointers)
        if (pointer.isCopy)
            pointer.picture->Destroy();
    pointers.clear();
    for (const auto& picture : lstTarget)
        picture->Active(false);
    for (const auto& tap : onClick)
        tap->Active(false);
    objBlur->holes.clear();
    Object()->Active(false);
}

bool TutorialTarget::HasTarget() const
{
    return Lit().has_value();
}

bool TutorialTarget::CanBeTapped() const
{
    const auto lit = Lit();
    const Vec2 edge = View::CanvasSize() / (2 * View::kPixelsPerUnit);
    // The middle decides: a target that is half outside still counts, one whose middle lies on the
    // edge doesn't.
    return lit && std::abs(lit->middle.x) < edge.x && std::abs(lit->middle.y) < edge.y;
}

std::optional<TargetArea> TutorialTarget::Lit() const
{
    // A pointer whose target has no area now is passed over, so the second may answer for the
    // first.
    for (const Pointer& pointer : pointers)
        if (pointer.target)
            if (const auto area = TargetArea::Of(*pointer.target))
                return area;
    return {};
}

void TutorialTarget::OnFrame()
{
    Follow();
    // Without its target a hint would wait for a tap that can't come, so it moves on by itself.
    if (isHint && !HasTarget())
        TutorialManage::Instance->NextStep();
}

void TutorialTarget::Follow()
{
    for (const Pointer& pointer : pointers)
    {
        const auto area = pointer.target ? TargetArea::Of(*pointer.target) : std::nullopt;
        pointer.picture->Active(area.has_value());
        if (area)
            Place(pointer, *area);
    }
    // Holes are cut anew each time; without this they would pile up frame by frame.
    objBlur->holes.clear();
    objBlur->square = type == TypeTutorials::Square || type == TypeTutorials::TwoSquare;
    if (type != TypeTutorials::None)
        Light(0, objBlur->square ? kFrame : kRing);
    if (type == TypeTutorials::TwoCircle || type == TypeTutorials::TwoSquare)
        Light(1, objBlur->square ? kSecondFrame : kSecondRing);
    CoverTaps();
}

// Rings and frames surround their target, arrows stand beside it, and hands touch it.
void TutorialTarget::Place(const Pointer& pointer, const TargetArea& area)
{
    GameObject& picture = *pointer.picture;
    picture.Position(area.middle);
    picture.Scale(pointer.scale);
    // The reach is half an extent in units, hence the doubling and the change to pixels. The scale
    // set above still applies to this size.
    if (IsLight(pointer.kind))
        return picture.Size(LightOver(area, IsRound(pointer.kind)) * 2 * View::kPixelsPerUnit);
    // Only a picture that isn't rotated is mirrored at the edges.
    if (picture.Rotation() == 0 && pointer.kind != kUpright)
        picture.Scale(Turned(pointer.scale, area.middle));
    // The sign of the scale picks the side. For a middle at 2 and a reach of 0.5, the arrow stands
    // at 1.4, or at 2.6 if the scale is negative.
    if (pointer.kind == kUpright)
        picture.Position(area.middle - Vec2{0, std::copysign(area.reach.y + kAside, pointer.scale.y)});
    if (pointer.kind == kLying)
    {
        picture.Position(area.middle - Vec2{std::copysign(area.reach.x + kAside, pointer.scale.x), 0});
        picture.Scale({pointer.scale.y, pointer.scale.x}); // its x is the screen's y
    }
}

// Over the shape of that kind, or else over what the pointer of that place shows.
void TutorialTarget::Light(std::size_t hole, int kind)
{
    auto found = std::ranges::find(pointers, kind, &Pointer::kind);
    // A step with just a hand thus gets its hole over what the hand touches. With one pointer
    // there is nothing for a second hole to fall back on.
    if (found == pointers.end() && hole < pointers.size())
        found = pointers.begin() + static_cast<std::ptrdiff_t>(hole);
    if (found == pointers.end() || !found->target)
        return;
    const auto area = TargetArea::Of(*found->target);
    if (!area)
        return;
    // The scale of an arrow or hand concerns its picture alone, so only a ring or frame passes its
    // own on; a mirrored one must not give a negative size.
    const Vec2 scale = IsLight(found->kind) ? Vec2{std::abs(found->scale.x), std::abs(found->scale.y)} : Vec2{1, 1};
    constexpr Vec2 kOutline{4, 4}; // pixels; the dark begins under that of the ring or frame
    // A hole is told by its middle and half its size, so nothing is doubled here. If a unit were
    // 100 pixels, a half size of 1.16 would become 112.
    objBlur->holes.push_back({objBlur->Object()->ToLocal(area->middle),
                              LightOver(*area, !objBlur->square) * scale * View::kPixelsPerUnit - kOutline});
}

void TutorialTarget::CoverTaps()
{
    std::vector<TargetArea> areas;
    for (auto pointer = pointers.begin(); pointer != pointers.end(); ++pointer)
    {
        // Looks only among the earlier pointers. A hand and a ring on the same target count once;
        // otherwise both covers would lie there and the second target would have none.
        const bool isKnown =
            std::find_if(pointers.begin(), pointer,
                         [&](const Pointer& other) { return other.target == pointer->target; }) != pointer;
        const auto area = pointer->target && !isKnown ? TargetArea::Of(*pointer->target) : std::nullopt;
        if (area)
            areas.push_back(*area);
    }
    for (std::size_t i = 0; i < onClick.size(); ++i)
    {
        // Without an action the covers stay off and take no taps.
        onClick[i]->Active(interaction && i < areas.size());
        if (i >= areas.size())
            continue;
        onClick[i]->Position(areas[i].middle);
        onClick[i]->Size(areas[i].reach * 2 * View::kPixelsPerUnit);
    }
}
