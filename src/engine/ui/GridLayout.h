#pragma once

#include "ui/Layout.h"

// Places its active children in rows of equal cells, from left to right and top to bottom.
class GridLayout final : public Layout, public Measured
{
public:
    Vec2 cell{100, 100};
    Vec2 spacing, padding;
    Vec2 align{0.5f, 1}; // 0 0 puts them to the lower left, 1 1 to the upper right; so does each row that isn't full
    int columns = 0;     // 0: as many as there is room for
    int rows = 0;        // with this the columns follow from the number of children

    Vec2 PreferredSize(float width) override;

protected:
    void Arrange() override;

private:
    int Count() const;
    int Columns(int count, float width) const;
    Vec2 Extent(int columns, int rows) const;
};
FIELDS(GridLayout, cell, spacing, padding, align, columns, rows)
