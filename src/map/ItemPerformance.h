#pragma once

#include "draw/Sprite.h"
#include "figure/Figure.h"

// Lets a picture of the map rest while the camera doesn't see it.
class ItemControlPerformance final : public Component
{
public:
    Ref<Sprite> sprRender;
    float reach = 3; // units around its place that it may cover

    void OnFrame() override;
};
FIELDS(ItemControlPerformance, sprRender, reach)

// The same for one that moves.
class ItemSpinePerformance final : public Component
{
public:
    Ref<Figure> _animation;
    std::string animName; // begins whenever it comes into view; empty: it goes on
    bool loop = true;
    float reach = 3;

    void OnFrame() override;
};
FIELDS(ItemSpinePerformance, _animation, animName, loop, reach)
