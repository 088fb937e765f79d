/*
 * Times the fading of a kept picture. Leave asks for a new one, and the next Step marks it as new
 * at full strength, lets it rest and then fades it out.
 */
#include "draw/Afterimage.h"

#include "core/Clocks.h"
#include "draw/FrameBudget.h"

#include <algorithm>
#include <utility>

namespace
{
constexpr int kRest = 3; // frames
constexpr float kFade = 0.15f, kLongestStep = 0.05f;

bool isAsked = false;
int rest = 0;
KeptPicture now;
}

// What is hidden can't be missed.
void Afterimage::Leave()
{
    isAsked = isAsked || !FrameBudget::IsCovered();
}

const KeptPicture& Afterimage::Now()
{
    return now;
}

void Afterimage::Step()
{
    now.isNew = std::exchange(isAsked, false);
    if (now.isNew)
    {
        now.strength = 1;
        rest = kRest;
    }
    // Goes 0, 1/3, 2/3, 1 over four steps; fading starts with the fourth.
    now.ready = 1 - static_cast<float>(rest) / kRest;
    if (rest > 0)
        --rest;
    else if (now.strength > 0)
        now.strength = std::max(now.strength - std::min(Clocks::FrameTime(), kLongestStep) / kFade, 0.0f);
}
