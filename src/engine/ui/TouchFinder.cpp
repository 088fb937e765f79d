/*
 * Finds what lies top-most under a point of the window. The point is turned into canvas and world
 * space, each candidate that holds it becomes a Spot, and IsBehind compares Spots by the order of
 * drawing. Widgets are asked first, and tap areas of the scene only if no widget was hit. ListAt
 * and IsCovered compare the same Spots, so they agree with Find on what is in front.
 */
#include "ui/TouchFinder.h"

#include "draw/View.h"
#include "ui/Canvas.h"
#include "ui/CanvasGroup.h"
#include "ui/Graphic.h"
#include "ui/Mask.h"
#include "ui/ScrollView.h"
#include "ui/TapArea.h"

namespace
{
// When something is drawn: what comes later lies above.
struct Spot
{
    // Compared in this order by IsBehind. Widgets leave `first` and `depth` at 0; tap areas put
    // their priority into `first`.
    int first = 0, layer = 0, order = 0;
    float depth = 0;
    const GameObject* object = nullptr;
};

// Whether the tree has `a` before `b`: parents come before their children.
bool IsBefore(const GameObject* a, const GameObject* b)
{
    // The deeper one climbs until both are on one level. If they meet there, one is above the
    // other in the tree, and the one with the smaller level comes first. Otherwise both climb
    // until they share a parent, and their order among its children decides.
    const int levelOfA = a->Level(), levelOfB = b->Level();
    for (int level = levelOfA; level > levelOfB; --level)
        a = &*a->Parent();
    for (int level = levelOfB; level > levelOfA; --level)
        b = &*b->Parent();
    if (a == b)
        return levelOfA < levelOfB;
    while (a->Parent() != b->Parent())
    {
        a = &*a->Parent();
        b = &*b->Parent();
    }
    return a->Order() < b->Order();
}

bool IsBehind(const Spot& a, const Spot& b)
{
    // An empty Spot lies behind everything, so the first candidate replaces it.
    if (!a.object || !b.object)
        return !a.object;
    // The depth is negated because what is farther away lies behind: depths 5 and 2 become -5 and
    // -2, and the smaller key is behind. Only equal keys need the walk through the tree.
    const auto key = [](const Spot& spot) { return std::tuple(spot.first, spot.layer, spot.order, -spot.depth); };
    return key(a) != key(b) ? key(a) < key(b) : IsBefore(a.object, b.object);
}

bool IsWithin(const GameObject& object, Vec2 point, float slack)
{
    const Affine& at = object.World();
    // The determinant; at zero the matrix has no inverse to bring the point back with.
    if (at.a * at.d - at.b * at.c == 0)
        return false; // flattened: neither drawn nor touched
    Rect rect = object.LocalRect();
    // Grows on all sides: a width of 100 from 0 with a slack of 24 becomes 148 from -24.
    rect = {rect.min - Vec2{slack, slack}, rect.size + Vec2{slack, slack} * 2};
    return rect.Contains(at.Inverse() * point);
}

// Whether masks and groups above let a touch at that point through to the object.
bool IsReached(const GameObject& widget, Vec2 point)
{
    // Begins with the widget itself, so its own mask or group counts too. Masks are tested without
    // slack, so a touch beside a button is not let through where a mask cuts it off.
    for (Ref<GameObject> object(const_cast<GameObject*>(&widget)); object; object = object->Parent())
        for (const auto& component : object->Components())
        {
            if (!component->Running())
                continue;
            if (const auto group = dynamic_cast<const CanvasGroup*>(component.get()); group && !group->takesTaps)
                return false;
            if (dynamic_cast<const Mask*>(component.get()) && !IsWithin(*object, point, 0))
                return false;
        }
    return true;
}

struct Points
{
    Vec2 canvas, world;
    explicit Points(Vec2 screen) : canvas(View::ScreenToCanvas(screen)), world(View::ScreenToWorld(screen)) {}
};

bool Lies(const GameObject& widget, const Points& points, float slack = 0)
{
    const GameObject* const object = &widget;
    // Tried in both spaces before the walks up the tree below, which a widget far from the touch
    // can thus skip.
    if (!IsWithin(*object, points.canvas, slack) && !IsWithin(*object, points.world, slack))
        return false;
    const Vec2 point = Canvas::InScene(*object) ? points.world : points.canvas;
    return object->GetAbove<Canvas>() && IsWithin(*object, point, slack) && IsReached(*object, point);
}

bool IsHit(const Graphic& widget, const Points& points, float slack = 0)
{
    return widget.takesTaps && Lies(*widget.Object(), points, slack);
}

Spot SpotOfWidget(const GameObject& object)
{
    Spot spot{.object = &object};
    // The nearest canvas that names a layer decides; one without a layer is passed over for the
    // next above it. If none names a layer, layer and order stay 0.
    for (auto canvas = spot.object->GetAbove<Canvas>(); canvas;)
    {
        if (!canvas->Layer().empty())
        {
            spot.layer = DrawLayers::Index(canvas->Layer());
            spot.order = canvas->Order();
            return spot;
        }
        const auto parent = canvas->Object()->Parent();
        canvas = parent ? parent->GetAbove<Canvas>() : Ref<Canvas>();
    }
    return spot;
}

Spot SpotOf(const TapArea& area)
{
    Spot spot{.first = area.priority, .object = &*area.Object()};
    spot.depth = spot.object->WorldDepth();
    // An area draws nothing itself, so it takes the layer and order of a drawable below its object
    // or, failing that, above it. With neither, both stay 0.
    auto seen = spot.object->GetBelow<Drawable>();
    if (!seen)
        seen = spot.object->GetAbove<Drawable>();
    if (seen)
    {
        spot.layer = DrawLayers::Index(seen->layer);
        spot.order = seen->order;
    }
    return spot;
}
}

Touched TouchFinder::Find(Vec2 screen)
{
    const Points points(screen);
    Spot top;
    const auto consider = [&](const Spot& spot)
    {
        // A spot must lie in front of the best so far to replace it, so the order in which
        // candidates come doesn't matter.
        if (IsBehind(top, spot))
            top = spot;
    };
    for (const Graphic* const widget : Graphic::Shown())
        if (IsHit(*widget, points))
            consider(SpotOfWidget(*widget->Object()));
    const bool ofInterface = top.object != nullptr;
    if (!ofInterface)
        for (const TapArea* const area : TapArea::All())
            if (area->Holds(points.world))
                consider(SpotOf(*area));
    return {Ref<GameObject>(const_cast<GameObject*>(top.object)), ofInterface};
}

Ref<ScrollView> TouchFinder::ListAt(Vec2 screen, const Touched& touched)
{
    const Points points(screen);
    // Find sets `ofInterface` only together with an object, so the object can be read here. Over
    // the scene the empty Spot lets any list count.
    Spot top = touched.ofInterface ? SpotOfWidget(*touched.object) : Spot{};
    Ref<ScrollView> list;
    for (ScrollView* const shown : ScrollView::Shown())
    {
        const Ref<GameObject> object = shown->Object();
        const Spot spot = SpotOfWidget(*object);
        // A list that holds the touched widget in the same layer and order comes before it in the
        // tree and is left out here; TouchRouter finds such a list by climbing from the widget.
        if (!IsBehind(top, spot) || shown->Hidden() == Vec2{} || !Lies(*object, points))
            continue;
        top = spot;
        list = Ref<ScrollView>(shown);
    }
    return list;
}

bool TouchFinder::Holds(const GameObject& object, Vec2 screen, float slack)
{
    const Points points(screen);
    for (const Graphic* const widget : Graphic::Shown())
        if (widget->Object()->IsUnder(object) && IsHit(*widget, points, slack))
            return true;
    for (const TapArea* const area : TapArea::All())
        if (area->Object()->IsUnder(object) && area->Holds(points.world))
            return true;
    return false;
}

bool TouchFinder::IsCovered(const GameObject& object, const GameObject& touched)
{
    // Widgets of one canvas don't count as covering each other, whatever their order; only another
    // canvas drawn later does.
    return object.GetAbove<Canvas>() != touched.GetAbove<Canvas>() &&
           IsBehind(SpotOfWidget(object), SpotOfWidget(touched));
}
