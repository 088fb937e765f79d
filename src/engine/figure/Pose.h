#pragma once

#include <vector>

// How one part of a figure is held. Lengths are pixels of the drawing, turns are degrees clockwise.
struct PartPose
{
    float turn = 0;
    float right = 0, up = 0;
    float width = 1, height = 1;
    int look = 0; // which of its pictures is shown
};

// One PartPose for each part of the figure; the first one moves it as a whole.
using Pose = std::vector<PartPose>;
