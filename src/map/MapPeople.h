#pragma once

#include "figure/Figure.h"

// Lets a few visitors come to the map, one after the other.
class SpawnCusAnim final : public Component
{
public:
    std::vector<TemplateName> lstCus;
    float timeMin = 0, timeMax = 0; // seconds between two of them
    float tdZStart = 0;             // depth of the first; each next one stands a little further in front

    void OnFirstFrame() override;

private:
    Routine Send();
};
FIELDS(SpawnCusAnim, lstCus, timeMin, timeMax, tdZStart)

// Someone who walks up and down between two places.
class CusAIMap final : public Component
{
public:
    std::vector<Vec2> posMove;
    bool isCusMove = true;

    void OnEnable() override;
    void OnFrame() override;

private:
    Ref<Figure> _animation;
    std::size_t _index = 1;
    float _time = 0, _timeDelay = 0; // seconds of the rest
    bool isMoving = false;
};
FIELDS(CusAIMap, posMove, isCusMove)
