#pragma once

#include "core/Component.h"

class Figure;

// Keeps its object on a part of a figure, as if it were held there: drawn right after the figure, and gone while the
// part isn't shown.
class FigureGrip final : public Component
{
public:
    Ref<Figure> figure;             // empty: the nearest one above
    std::vector<std::string> parts; // the first of them that is shown holds it
    Vec2 offset;                    // from the part's joint, in units of the figure's object

    void OnEnable() override;
    void OnAnimate() override;

private:
    Vec2 scale{1, 1};
};
FIELDS(FigureGrip, figure, parts, offset)
