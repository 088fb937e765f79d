#include "minigames/draw/Stroke.h"

void Stroke::Begin(int dot)
{
    drawn.clear();
    start = dot;
}

bool Stroke::Enter(int dot)
{
    const Line line = Between(start, dot);
    if (start == 0 || !lines.contains(line) || !drawn.insert(line).second)
        return false;
    start = dot;
    return true;
}
