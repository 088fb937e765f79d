#pragma once

#include "draw/Drawable.h"
#include "draw/Picture.h"

// A picture in the scene.
class Sprite final : public Drawable
{
public:
    SpriteName sprite;
    Color tint;
    bool flip = false; // mirrored left to right

    void Draw(DrawList& list) override;

    void Show(SpriteName name) { sprite = std::move(name); }
    float Alpha() const { return tint.a; }
    void Alpha(float value) { tint.a = value; }

private:
    SpriteName found; // what `picture` belongs to
    const Picture* picture = nullptr;
};
FIELDS(Sprite, sprite, tint, flip)
