/*
 * Derives one side of the object's size from the other, starting from the parent's size or from
 * its own.
 */
#include "ui/AspectFit.h"

Vec2 AspectFit::Basis() const
{
    const auto parent = Object()->Parent();
    return ByParent() && parent ? parent->Size() : Object()->Size();
}

void AspectFit::Arrange()
{
    const Vec2 basis = Basis();
    // Inside with ratio 1 in a parent of 200 by 100: 200 < 100 is false, so the height decides,
    // giving 100 by 100.
    const bool byWidth =
        mode == AspectMode::WidthDecides || (ByParent() && (basis.x < basis.y * ratio) == (mode == AspectMode::Inside));
    Object()->Size(byWidth ? Vec2{basis.x, basis.x / ratio} : Vec2{basis.y * ratio, basis.y});
}
