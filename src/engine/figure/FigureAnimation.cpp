/*
 * Holds what an animation does to a pose at a given time. Apply writes over the values and looks
 * that it moves and leaves the others as they were, so several can be applied in turn.
 */
#include "figure/FigureAnimation.h"

void FigureAnimation::Stretch(float factor)
{
    length *= factor;
    for (Move& move : moves)
        move.curve.Stretch(factor);
    for (Look& look : looks)
        for (auto& change : look.changes)
            change.first *= factor;
    for (Event& event : events)
        event.time *= factor;
}

void FigureAnimation::Apply(float time, Pose& pose) const
{
    for (const Move& move : moves)
        pose[static_cast<std::size_t>(move.part)].*move.value = move.curve.At(time);
    // The last change that is due wins, so the changes have to be in order of time.
    for (const Look& look : looks)
        for (const auto& [from, value] : look.changes)
            if (time >= from)
                pose[static_cast<std::size_t>(look.part)].look = value;
}
