/*
 * Shows the words of one step in the small or the large bubble, mirrored to the side that the step
 * asks for, and then shifts the whole so that it neither covers the target nor leaves the screen.
 * The marker for a tap anywhere follows after a short delay, which is cancelled when the object is
 * switched off.
 */
#include "tutorial/TutorialConversation.h"

#include "draw/View.h"
#include "foundation/AudioManager.h"
#include "foundation/DataTutorial.h"

namespace
{
constexpr int kLarge = 2;
constexpr double kReadingTime = 0.5; // seconds until the marker says that a tap goes on
constexpr Vec2 kMarker{600, -130}, kLargeMarker{400, 130};
constexpr float kEdge = 0.3f, kGap = 0.5f; // units

// What the shape and the nurse beside it cover.
Rect AreaOf(const GameObject& shape)
{
    // The reach is half the size: a middle of 3 and a reach of 2 give a start of 1 and a size of
    // 4.
    const auto area = TargetArea::Of(shape);
    return area ? Rect{area->middle - area->reach, area->reach * 2} : Rect{};
}
}

void TutorialConversation::OnTutorial(const ItemConversation& words, bool goesOnAnywhere,
                                      const std::optional<TargetArea>& target)
{
    const bool large = words.Type == kLarge;
    const Vec2 facing{words.direction < 0 ? -1.0f : 1.0f, 1};
    const auto& text = large ? txtConversationType2 : txtConversation;
    small->Active(!large);
    objBubbleDeco->Active(large);
    text->Term(words.I2KeyConversation);
    text->Object()->Scale(facing); // or it would read backwards
    Object()->LocalPosition({words.Vector2Pos.at(0), words.Vector2Pos.at(1)});
    Object()->Scale(facing);
    next->LocalPosition(large ? kLargeMarker : kMarker);
    next->Scale(facing);
    next->Active(false);
    Object()->Active(true);
    AudioManager::PlaySoundPopupText();
    // Comes after text, position and scale, since it measures the bubble where it now stands.
    KeepClear(large ? *largeBubble : *bubble, target);
    if (goesOnAnywhere)
        Later("next", kReadingTime, [this] { next->Active(true); });
}

void TutorialConversation::OnDisable()
{
    // Otherwise a marker still pending from this step could appear in the next one.
    Cancel("next");
    next->Active(false);
}

void TutorialConversation::KeepClear(const GameObject& shape, const std::optional<TargetArea>& target)
{
    const Rect words = AreaOf(shape);
    Vec2 way;
    if (target)
    {
        // Shifts that put the words just below or just above the target. With a target from 1 to 3
        // and words from 0 to 2, below is 1 - 0.5 - 2 = -1.5 and above is 3 + 0.5 - 0 = 3.5. Only
        // if below is negative and above positive do they overlap in height.
        const float below = target->middle.y - target->reach.y - kGap - words.Max().y;
        const float above = target->middle.y + target->reach.y + kGap - words.min.y;
        const bool overlaps = below < 0 && above > 0 && words.min.x < target->middle.x + target->reach.x + kGap &&
                              words.Max().x > target->middle.x - target->reach.x - kGap;
        if (overlaps)
            way.y = target->middle.y > 0 ? below : above;
    }
    const Vec2 edge = View::CanvasSize() / (2 * View::kPixelsPerUnit) - Vec2{kEdge, kEdge};
    // The inner max keeps the range valid for words larger than the screen; they then line up with
    // the left or lower edge.
    const auto within = [](float shift, float low, float high) { return std::clamp(shift, low, std::max(low, high)); };
    // Applied last, so staying on the screen outranks keeping clear of the target.
    way.x = within(way.x, -edge.x - words.min.x, edge.x - words.Max().x);
    way.y = within(way.y, -edge.y - words.min.y, edge.y - words.Max().y);
    Object()->Position(Object()->Position() + way);
}
