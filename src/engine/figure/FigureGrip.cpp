/*
 * On each OnAnimate the object moves to the first shown part in the list, or is scaled to nothing.
 */
#include "figure/FigureGrip.h"

#include "core/GameObject.h"
#include "figure/Figure.h"

void FigureGrip::OnEnable()
{
    // A zero scale is what hiding leaves behind; remembering it would keep the object invisible.
    if (Object()->Scale() != Vec2{})
        scale = Object()->Scale();
    if (!figure)
        figure = Object()->GetAbove<Figure>();
}

void FigureGrip::OnAnimate()
{
    std::optional<Affine> place;
    for (std::size_t i = 0; i < parts.size() && !place; ++i)
        place = figure->PartPlace(parts[i]);
    Object()->Scale(place ? scale : Vec2{});
    if (!place)
        return;
    Object()->LocalPosition(*place * offset);
    if (const auto held = Get<Drawable>())
        held->order = figure->order;
}
