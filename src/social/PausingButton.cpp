/*
 * Greys a button out until a given server time and writes the time left on it. RestUntil and
 * OnEnable both call Count, which redraws the button and keeps a repeating timer only while the
 * rest lasts. As OnDisable cancels the timer, OnEnable has to start it again.
 */
#include "social/PausingButton.h"

#include "foundation/Durations.h"
#include "foundation/TimeUtils.h"
#include "ui/Image.h"

namespace
{
constexpr const char* kCount = "Count";
}

void PausingButton::OnEnable()
{
    Count();
}

void PausingButton::RestUntil(DateTime time)
{
    until = time;
    Count();
}

bool PausingButton::IsResting() const
{
    return until - TimeUtils::GetStableServerTime() > 0;
}

void PausingButton::Count()
{
    constexpr double kOften = 0.9; // seconds: no second is left out
    const bool rests = IsResting();
    // The timer calls Count too, so its last tick ends it here.
    if (!rests)
        Cancel(kCount);
    else if (!IsPending(kCount))
        Repeat(kCount, kOften, kOften, [this] { Count(); });
    Get<Button>()->Interactable(!rests);
    Get<Image>()->Sprite(rests ? sprGrey : sprActive);
    if (rests)
        label->Term(resting, {{"TIME", TimeText(until - TimeUtils::GetStableServerTime())}});
    else
        label->Term(ready);
}

std::string PausingButton::TimeText(double left) const
{
    const int seconds = static_cast<int>(left);
    // The fraction is cut off and 1 added: 2.4 seconds left read 3 and 0.4 read 1, so no 0 shows
    // while the button rests.
    return inSeconds ? std::to_string(seconds + 1) : Durations::Countdown(seconds);
}
