#pragma once

#include "core/Component.h"

class Figure;

struct StrollStop
{
    Vec2 at;
    int order = 0;     // in which the figure is drawn on its way there
    std::string play;  // what it does once it is there
    float seconds = 0; // 0: it walks on
};
FIELDS(StrollStop, at, order, play, seconds)

// Lets a figure of the gallery go its round and do something at each stop.
class Stroll final : public Component
{
public:
    std::vector<StrollStop> stops;
    float speed = 1.7f; // units per second

    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void SetOut();
    void Arrive();

    Ref<Figure> figure;
    std::size_t next = 0;
    float rest = 0;
};
FIELDS(Stroll, stops, speed)
