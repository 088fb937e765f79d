#pragma once

#include "draw/Picture.h"
#include "ui/Graphic.h"
#include "ui/Layout.h"

// Which way a picture appears as its fill grows.
enum class FillWay
{
    Right,
    Left,
    Up,
    Down,
    Clockwise, // from the top round the middle
    CounterClockwise
};
ENUM_NAMES(FillWay, Right, Left, Up, Down, Clockwise, CounterClockwise)

// A picture that fills its object's rectangle; the borders of one that has some keep their size.
// Without a picture it is a plain area of its colour.
class Image final : public Graphic, public Measured
{
public:
    SpriteName sprite;
    float fill = 1; // the part that is shown
    FillWay fillWay = FillWay::Right;
    bool keepShape = false; // as large as fits without being stretched
    bool mirrored = false;

    const SpriteName& Sprite() const { return sprite; }
    void Sprite(SpriteName value);
    float Fill() const { return fill; }
    void Fill(float value) { fill = value; }
    Tween FillTo(float value, float seconds);

    void ToPictureSize(); // gives the object the size of its picture
    Vec2 PreferredSize(float width) override;
    void Draw(DrawList& list) override;

private:
    const Picture* Find();
    Rect Area(const Picture* shown) const;

    const Picture* picture = nullptr;
    SpriteName found; // what `picture` belongs to
};
FIELDS(Image, sprite, fill, fillWay, keepShape, mirrored)
