/*
 * Sizes and scales canvases and tells drawing which layer, order and camera apply. Fit decides by
 * whether another canvas lies around this one, and runs on enabling, on a zoom and through FitAll,
 * which walks the list of enabled canvases. Change runs when drawing and passes its settings on in
 * the draw state.
 */
#include "ui/Canvas.h"

#include "core/GameObject.h"
#include "draw/View.h"

namespace
{
constexpr float kUnitsPerPixel = 1 / View::kPixelsPerUnit;

// Each canvas looks for the one around it in every frame, for which GetAbove would take far too long.
Ref<Canvas> Around(const GameObject* object)
{
    const ComponentType* const type = &ComponentTypeOf<Canvas>();
    for (; object; object = object->Parent() ? &*object->Parent() : nullptr)
        for (const auto& component : object->Components())
            if (&component->Type() == type)
                return Ref<Canvas>(static_cast<Canvas*>(component.get()));
    return {};
}
}

void Canvas::OnEnable()
{
    all.push_back(this);
    Fit();
}

void Canvas::OnDisable()
{
    std::erase(all, this);
}

Ref<Canvas> Canvas::Outer() const
{
    const auto parent = Object()->Parent();
    return parent ? Around(&*parent) : Ref<Canvas>();
}

bool Canvas::InScene() const
{
    // The outermost canvas decides for all within it: it is in the scene if it hangs on an object.
    const auto outer = Outer();
    return outer ? outer->InScene() : static_cast<bool>(Object()->Parent());
}

bool Canvas::InScene(const GameObject& widget)
{
    const auto canvas = Around(&widget);
    return canvas && canvas->InScene();
}

void Canvas::Fit()
{
    const auto object = Object();
    const bool alone = !Outer();
    // The scale is set only when this changes, so a canvas that was nested from the start keeps
    // its own.
    if (alone != fitted)
        object->Scale(alone ? kUnitsPerPixel * zoom : 1);
    if (fitted && !alone) // it was moved into another canvas
        object->Fill(0, 0, 0, 0);
    fitted = alone;
    // A canvas on a scene object gets the scale but keeps the size it was given.
    if (!alone || object->Parent())
        return;
    // Zoom 0.5 halves the scale and doubles the size, so the same window is covered.
    Vec2 size = View::CanvasSize() / zoom;
    if (widest > 0)
        size.x = std::min(size.x, widest);
    object->Size(size);
}

void Canvas::Zoom(float value)
{
    zoom = value;
    // Fit leaves the scale alone while the canvas stays outermost, so the new zoom has to be
    // applied here.
    if (fitted)
        Object()->Scale(kUnitsPerPixel * zoom);
    Fit();
}

void Canvas::FitAll()
{
    for (Canvas* const canvas : all)
        canvas->Fit();
}

void Canvas::Change(DrawState& state, DrawList&)
{
    // Inside another canvas the answer is already in the state, which saves the search upwards.
    state.scene = state.canvas ? state.scene : InScene();
    state.canvas = true;
    if (layer.empty())
        return;
    state.layer = DrawLayers::Index(layer);
    state.order = order;
}
