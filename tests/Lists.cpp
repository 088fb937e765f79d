/*
 * Measures on how much of its surface a list can be pulled. PulledParts picks the lists in front,
 * touches each at up to 49 points and returns the share that moved it, by path. Each try sends
 * real touches through the game's frames and then puts the list back, so that the next starts from
 * the same place.
 */
#include "Lists.h"

#include "core/Input.h"
#include "draw/View.h"
#include "popups/UIController.h"
#include "ui/Canvas.h"
#include "ui/ScrollView.h"

namespace
{
constexpr int kAcross = 7, kPlaces = kAcross * kAcross; // that are tried, all over a list
constexpr float kPull = 60;                             // pixels

// How far content that lies beside the view can come into it.
float Hidden(const ScrollView& list)
{
    return std::max(list.vertical ? list.Hidden().y : 0, list.horizontal ? list.Hidden().x : 0);
}

std::vector<Vec2> PlacesOnScreen(const GameObject& object)
{
    std::vector<Vec2> places;
    const Rect rect = object.LocalRect();
    for (int i = 0; i < kPlaces; ++i)
    {
        // Place 10 is column 3 of row 1, so it lies 3.5 sevenths along one side and 1.5 along the
        // other.
        const Vec2 cell{static_cast<float>(i % kAcross) + 0.5f, static_cast<float>(i / kAcross) + 0.5f};
        const Vec2 at = object.ToWorld(rect.min + rect.size * cell / kAcross);
        const Vec2 screen = Canvas::InScene(object) ? View::WorldToScreen(at) : View::CanvasToScreen(at);
        if (Rect{{}, View::ScreenSize()}.Contains(screen))
            places.push_back(screen);
    }
    return places;
}

// The finger is never lifted, so that nothing is tapped.
bool Follows(TestGame& game, ScrollView& list, Vec2 from)
{
    const Vec2 before = list.Position();
    // Pulls towards the end with more room; at the very end, the other way would move nothing.
    const float further = (list.vertical ? before.y > 0.5f : before.x > 0.5f) ? kPull : -kPull;
    const Vec2 way = list.vertical ? Vec2{0, further} : Vec2{further, 0};
    // Down at the start, then moved by 30 and by 60 pixels, with a frame after each.
    for (const float part : {0.0f, 0.5f, 1.0f})
    {
        Input::Push({.kind = part == 0 ? InputKind::Down : InputKind::Move, .at = from + way * part});
        game.Frames();
    }
    // Position is a share of the hidden length, so the product is a distance. More than 15 of the
    // 60 pixels will do.
    const bool follows = ((list.Position() - before) * list.Hidden()).Length() > kPull / 4;
    // The touch has to end before the position is restored, or it would still hold the list.
    Input::CancelTouches();
    game.Frames();
    list.Position(before);
    return follows;
}
}

std::map<std::string, float> PulledParts(TestGame& game)
{
    const auto popup = UIController::Instance->currentPopup;
    // Gathered before the first pull, as the frames in between may change what is shown.
    std::vector<Ref<ScrollView>> lists;
    for (ScrollView* const list : ScrollView::Shown())
        if (Hidden(*list) > kPull && (!popup || !popup->ActiveInTree() || list->Object()->IsUnder(*popup)))
            lists.emplace_back(list);
    std::map<std::string, float> parts;
    for (const auto& list : lists)
    {
        const auto places = PlacesOnScreen(*list->Object());
        const auto follow = std::ranges::count_if(places, [&](Vec2 at) { return Follows(game, *list, at); });
        // With no place on the screen this is 0 / 0, which no comparison such as Gt accepts.
        parts[list->Object()->Path()] = static_cast<float>(follow) / static_cast<float>(places.size());
    }
    return parts;
}
