/*
 * Finds a picture by name and draws it whole, partly filled or, without a name, as a plain area.
 * Find is the way to the picture for measuring and drawing alike, and looks it up again only after
 * the name has changed. Draw then narrows the area to the picture's shape, mirrors it if wanted
 * and picks the way to draw.
 */
#include "ui/Image.h"

#include "core/Log.h"
#include "draw/DrawList.h"
#include "ui/FillShape.h"

void Image::Sprite(SpriteName value)
{
    if (sprite == value)
        return;
    sprite = std::move(value);
    // Another picture may ask for another size, so layouts need to know.
    Object()->Reshaped();
}

const Picture* Image::Find()
{
    if (found == sprite)
        return picture;
    // Remembered even if nothing is found, so a missing picture isn't searched for in every frame.
    found = sprite;
    picture = sprite ? Pictures::Find(sprite.name) : nullptr;
    if (sprite && !picture)
        Log::Once(LogLevel::Warning, "no picture is called \"" + sprite.name + "\"");
    return picture;
}

Tween Image::FillTo(float value, float seconds)
{
    const auto begin = [this, value]
    { return [this, from = fill, value](float way) { fill = Mix(from, value, way); }; };
    return StartTween(Ref<Entity>(this), seconds, begin);
}

Vec2 Image::PreferredSize(float)
{
    const Picture* const shown = Find();
    // A missing picture asks for no room; a plain area is content with the size it has.
    if (!shown)
        return sprite ? Vec2{} : Object()->Size();
    const Vec2 borders{shown->left + shown->right, shown->top + shown->bottom};
    return borders == Vec2{} ? shown->whole.size : borders; // one that stretches adapts to what stands on it
}

void Image::ToPictureSize()
{
    if (const Picture* const shown = Find())
        Object()->Size(shown->whole.size);
}

Rect Image::Area(const Picture* shown) const
{
    const Rect all = Object()->LocalRect();
    if (!shown || !keepShape || shown->whole.size.x <= 0 || shown->whole.size.y <= 0)
        return all;
    const Vec2 whole = shown->whole.size;
    // The smaller scale lets both sides fit: 200 by 100 in a square of 100 takes 0.5 and becomes
    // 100 by 50, in the middle.
    const Vec2 size = whole * std::min(all.size.x / whole.x, all.size.y / whole.y);
    return {all.Middle() - size / 2, size};
}

void Image::Draw(DrawList& list)
{
    if (color.a <= 0 || fill <= 0)
        return;
    const Picture* const shown = Find();
    if (sprite && !shown)
        return;
    const Rect area = Area(shown);
    const Vec2 middle = area.Middle();
    Affine at = Object()->World();
    // Turns x into 2 * middle.x - x, so the picture flips in place.
    if (mirrored)
        at = at * Affine{-1, 0, 0, 1, 2 * middle.x, 0};
    if (fill < 1)
        DrawFilled(list, shown, at, area, color, fillWay, fill);
    else if (shown)
        list.AddIn(*shown, at, area, color);
    else
        list.Fill(at, area, color);
}
