/*
 * Moves a reward's icon along an arc to a counter, one step a frame. The target is read once at
 * the start, so a counter that moves later is not followed. On landing the counters are told
 * first, if wanted, then the caller, and the object is destroyed last.
 */
#include "popups/OneItemReward.h"

#include "core/Clocks.h"
#include "data/DataManagerEvent.h"
#include "popups/FlightArc.h"

namespace
{
constexpr float kFlightSeconds = 0.4f;
}

void OneItemReward::SetupToFly(const GameRewardItem&, Ref<GameObject> endPoint, float, Callback onShow, Callback onHide,
                               bool isAddReward, bool activeText)
{
    for (const auto& effect : particleSystemAdd)
        effect->Active(true);
    if (onShow)
        onShow();
    txtNumber->Object()->Active(activeText);
    StartRoutine(Fly(endPoint->Position(), std::move(onHide), isAddReward));
}

Routine OneItemReward::Fly(Vec2 end, Callback onHide, bool isAddReward)
{
    const FlightArc arc(Object()->Position(), end);
    for (float progress = 0; progress < 1; progress = FlightArc::Next(progress, Clocks::FrameTime(), kFlightSeconds))
    {
        Object()->Position(arc.At(progress));
        co_await EndOfFrame{};
    }
    // The loop ends without drawing progress 1, so the exact end is set here.
    Object()->Position(end);
    if (isAddReward)
        DataManagerEvent::RaiseCurrencyEvents(REWARD_TYPE::GEM);
    if (onHide)
        onHide();
    Object()->Destroy();
}
