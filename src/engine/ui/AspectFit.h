#pragma once

#include "ui/Layout.h"

enum class AspectMode
{
    WidthDecides,
    HeightDecides,
    Inside, // as large as fits into the parent
    Cover   // as small as covers the parent
};
ENUM_NAMES(AspectMode, WidthDecides, HeightDecides, Inside, Cover)

// Keeps its object's width and height in one proportion.
class AspectFit final : public Layout
{
public:
    AspectMode mode = AspectMode::Inside;
    float ratio = 1; // width by height

protected:
    void Arrange() override;
    bool SizesItself() const override { return !ByParent(); }
    Vec2 Basis() const override;

private:
    bool ByParent() const { return mode == AspectMode::Inside || mode == AspectMode::Cover; }
};
FIELDS(AspectFit, mode, ratio)
