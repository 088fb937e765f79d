#include "figure/FigureAnimation.h"

void FigureAnimation::Apply(float time, Pose& pose) const
{
    for (const Move& move : moves)
        pose[static_cast<std::size_t>(move.part)].*move.value = move.curve.At(time);
    for (const Look& look : looks)
        for (const auto& [from, value] : look.changes)
            if (time >= from)
                pose[static_cast<std::size_t>(look.part)].look = value;
}
