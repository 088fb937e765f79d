#pragma once

#include "draw/Sprite.h"
#include "figure/Figure.h"
#include "scene/ClipPlayer.h"

// A car on the map that stops at each point of its way.
class AnimCarMap final : public Component
{
public:
    std::vector<Vec2> lstPosMove;
    std::vector<float> DurationAnim; // seconds at the point
    std::vector<float> ToadoZ;       // depths, or nothing
    float _speedCus = 0.1f;          // units a second
    Vec2 PosStart;
    Ref<ClipPlayer> _AniLight; // has a clip for each of four directions; may be missing
    Ref<Figure> picture;       // fades while a decoration is looked at, which it could hide; may be missing

    std::size_t index = 0;
    bool isAnim = false; // it stands
    float time = 0;

    void OnFrame() override;

private:
    void MakeWay();
    void GoOn();
};
FIELDS(AnimCarMap, lstPosMove, DurationAnim, ToadoZ, _speedCus, PosStart, _AniLight, picture)

// A car on the map that never stops once it has started.
class CarMoveInMap final : public Component
{
public:
    std::vector<Vec2> lstPosMove;
    std::vector<float> ToadoZ;      // depths, or nothing
    std::vector<SpriteName> lstRpr; // how it looks on the way to each point
    float _speedCus = 0.1f;         // units a second
    float timeDelay = 0;            // seconds until it first starts, also over pauses
    Vec2 PosStart;
    Ref<Sprite> _render;
    Ref<ClipPlayer> _AniLight;

    std::size_t index = 0;
    float waited = 0;
    std::string current_anim;

    void OnEnable() override;
    void OnFrame() override;
};
FIELDS(CarMoveInMap, lstPosMove, ToadoZ, lstRpr, _speedCus, timeDelay, PosStart, _render, _AniLight)
