#pragma once

#include "ui/Layout.h"

// Makes its object as large as what it shows: a text, a picture or laid out children.
class ContentFit final : public Layout
{
public:
    bool width = true, height = true;
    Vec2 least, most; // 0 is no limit
    Vec2 padding;     // added to what a text or picture asks for

    void FitWidth(bool value);

protected:
    void Arrange() override;
    bool SizesItself() const override { return true; }
};
FIELDS(ContentFit, width, height, least, most, padding)
