#pragma once

#include "figure/Curve.h"
#include "figure/Pose.h"

#include <string>

enum class Facing
{
    Unchanged,
    Right,
    Left
};

// A named movement of a figure's parts.
struct FigureAnimation
{
    struct Move
    {
        int part;
        float PartPose::*value;
        Curve curve;
    };
    struct Look
    {
        int part;
        std::vector<std::pair<float, int>> changes; // from which time on it has which look
    };
    struct Event
    {
        float time;
        std::string name;
    };

    float length = 0;
    bool loop = false; // made to be repeated: its end leads into its beginning
    Facing facing = Facing::Unchanged;
    int level = -1; // a part whose joint is at the same height for small and large figures, as on a pillow
    float levelHeight = 0;
    int view = 0; // the look of all parts that have it, for a figure seen from behind
    std::vector<Move> moves;
    std::vector<Look> looks;
    std::vector<Event> events;

    void Stretch(float factor); // makes it that many times as long
    void Apply(float time, Pose& pose) const;
};
