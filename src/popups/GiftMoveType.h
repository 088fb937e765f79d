#pragma once

// How the icons of a reward fly; several of them gather first.
enum class GiftMoveType
{
    Linear = 0,
    Bezier = 1,
    Multi_Bezier_Expand = 2,
    Disappear = 3,
    ZoomIn = 4,
    FlyUp = 5,
    Fade = 6,
    Multi_Bezier_Appear = 7,
    Multi_Bezier_Numerous = 8,
    Multi_Bezier_Double = 9,
    Bezier_Random = 11
};
