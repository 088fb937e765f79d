/*
 * Turns the share of a tween's time that has passed into the share of its way. Eased picks the
 * curve. The helpers hold curves that slow down towards the end; the In forms of Back, Elastic and
 * Bounce mirror them as 1 - out(1 - t), and InOut joins both halves.
 */
#include "core/Ease.h"

namespace
{
constexpr float kPi = 3.14159265f;

float OutBack(float t)
{
    // Runs past the goal and comes back: about 1.1 near t = 0.58, then 1 at the end.
    constexpr float overshoot = 1.70158f;
    const float u = t - 1;
    return 1 + u * u * ((overshoot + 1) * u + overshoot);
}

float OutElastic(float t)
{
    // At t = 1 the formula alone gives about 1.0005, so the ends are set by hand.
    return t <= 0 ? 0 : t >= 1 ? 1 : std::pow(2.0f, -10 * t) * std::sin((t - 0.075f) * 2 * kPi / 0.3f) + 1;
}

float OutBounce(float t)
{
    constexpr float k = 7.5625f, step = 2.75f;
    if (t < 1 / step)
        return k * t * t;
    // The arcs meet at 1 because step * step equals k: at t = 2 / step, u is 0.5 / step, so k * u
    // * u is 0.25 on a height of 0.75.
    const float middle = t < 2 / step ? 1.5f : t < 2.5f / step ? 2.25f : 2.625f;
    const float height = t < 2 / step ? 0.75f : t < 2.5f / step ? 0.9375f : 0.984375f;
    const float u = t - middle / step;
    return k * u * u + height;
}

// Half the way in, half the way out.
template <class Out>
float InOut(Out out, float t)
{
    // With OutPower(u, 2) and t = 0.25, out(0.5) is 0.75 and the result 0.125.
    return t < 0.5f ? (1 - out(1 - 2 * t)) / 2 : (1 + out(2 * t - 1)) / 2;
}

float OutPower(float t, int power)
{
    return 1 - static_cast<float>(std::pow(1 - t, power));
}
}

float Eased(Ease ease, float t)
{
    switch (ease)
    {
    case Ease::Linear:
        return t;
    case Ease::InSine:
        return 1 - std::cos(t * kPi / 2);
    case Ease::OutSine:
        return std::sin(t * kPi / 2);
    case Ease::InOutSine:
        return (1 - std::cos(t * kPi)) / 2;
    case Ease::InQuad:
        return t * t;
    case Ease::OutQuad:
        return OutPower(t, 2);
    case Ease::InOutQuad:
        return InOut([](float u) { return OutPower(u, 2); }, t);
    case Ease::InCubic:
        return t * t * t;
    case Ease::OutCubic:
        return OutPower(t, 3);
    case Ease::InOutCubic:
        return InOut([](float u) { return OutPower(u, 3); }, t);
    case Ease::InExpo:
        // 2^-10 isn't quite 0, so the start needs its own case.
        return t <= 0 ? 0 : std::pow(2.0f, 10 * (t - 1));
    case Ease::OutExpo:
        return t >= 1 ? 1 : 1 - std::pow(2.0f, -10 * t);
    case Ease::InBack:
        return 1 - OutBack(1 - t);
    case Ease::OutBack:
        return OutBack(t);
    case Ease::InOutBack:
        return InOut(OutBack, t);
    case Ease::InElastic:
        return 1 - OutElastic(1 - t);
    case Ease::OutElastic:
        return OutElastic(t);
    case Ease::InBounce:
        return 1 - OutBounce(1 - t);
    case Ease::OutBounce:
        return OutBounce(t);
    }
    return t;
}
