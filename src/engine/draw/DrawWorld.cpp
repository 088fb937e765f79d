/*
 * Walks the object tree from its roots and lets drawables add themselves to the list. State and
 * depth go down by value, so what a group changes holds for its own object and what is below it,
 * but not for siblings.
 */
#include "draw/DrawWorld.h"

#include "core/Lifecycle.h"
#include "core/World.h"
#include "draw/Drawable.h"

namespace
{
class Walk
{
public:
    explicit Walk(DrawList& list) : list(list) {}

    void Visit(const GameObject& object, DrawState state, float depth)
    {
        // Returning here leaves out the whole branch, since children are visited last.
        const Vec2 scale = object.Scale();
        if (!object.Active() || scale.x == 0 || scale.y == 0)
            return;
        depth += object.Depth();
        const bool wasInCanvas = state.canvas;
        for (const auto& component : object.Components())
            if (component->Running())
                if (const auto group = dynamic_cast<DrawGroup*>(component.get()))
                {
                    list.Use(state, 0); // a mask asks the list where it is
                    Lifecycle::Guard(*group, [&] { group->Change(state, list); });
                }
        // Asked after the groups have run, because they may change the alpha.
        if (state.alpha <= 0)
            return;
        if (state.canvas && !wasInCanvas)
            depth = 0; // where the canvas stands doesn't move what is on it
        for (const auto& component : object.Components())
            if (component->Running())
                if (const auto drawable = dynamic_cast<Drawable*>(component.get()))
                    Draw(*drawable, state, depth);
        object.ForEachChild([&](const GameObject& child) { Visit(child, state, depth); });
    }

private:
    void Draw(Drawable& drawable, DrawState state, float depth)
    {
        // On a canvas, layer and order stay as the state brought them down.
        if (!state.canvas)
        {
            state.layer = DrawLayers::Index(drawable.layer);
            state.order = drawable.order;
        }
        list.Use(state, depth);
        Lifecycle::Guard(drawable, [&] { drawable.Draw(list); });
    }

    DrawList& list;
};
}

void DrawWorld(DrawList& list)
{
    World::ForEachRoot([&](const GameObject& root) { Walk(list).Visit(root, {}, 0); });
}
