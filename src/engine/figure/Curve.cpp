/*
 * Runs a smooth curve through keys that have to be in order of time. The constructor works out a
 * slope for each inner key, and At blends the values and slopes of the two keys around the asked
 * time. A periodic curve gets copies of its keys beyond both ends, so the seam is as smooth as the
 * rest.
 */
#include "figure/Curve.h"

#include <algorithm>

namespace
{
float Steepness(const Curve::Key& a, const Curve::Key& b)
{
    return (b.value - a.value) / (b.time - a.time);
}

// Flat where the curve turns, or it would run beyond the key.
float Slope(const Curve::Key& before, const Curve::Key& key, const Curve::Key& after)
{
    const float in = Steepness(before, key), out = Steepness(key, after);
    // The harmonic mean stays near the gentler side: 1 and 3 give 1.5. The test also keeps the sum
    // from being zero.
    return in * out <= 0 ? 0 : 2 * in * out / (in + out);
}
}

Curve::Curve(std::vector<Key> given, float period) : keys(std::move(given))
{
    if (period > 0 && keys.size() > 1)
    {
        // The neighbours from the turns before and after stand beside the keys of this one.
        const Key first = keys.front(), second = keys[1], last = keys.back();
        // Keys at 0, 1 and 2 with a period of 3 become -1, 0, 1, 2, 3 and 4.
        keys.insert(keys.begin(), {last.time - period, last.value});
        keys.push_back({first.time + period, first.value});
        keys.push_back({second.time + period, second.value});
    }
    for (std::size_t i = 1; i + 1 < keys.size(); ++i)
        keys[i].slope = Slope(keys[i - 1], keys[i], keys[i + 1]);
    // The added first key is the old last one a period earlier, which now stands third from the
    // end.
    if (period > 0 && keys.size() > 1)
        keys.front().slope = keys[keys.size() - 3].slope;
}

void Curve::Stretch(float factor)
{
    for (Key& key : keys)
    {
        key.time *= factor;
        key.slope /= factor;
    }
}

float Curve::At(float time) const
{
    // The first key later than `time`, so the stretch before it can't have a length of zero.
    const auto next = std::ranges::upper_bound(keys, time, {}, &Key::time);
    if (next == keys.begin())
        return keys.front().value;
    if (next == keys.end())
        return keys.back().value;
    const Key &a = next[-1], &b = *next;
    const float length = b.time - a.time, t = (time - a.time) / length, u = 1 - t;
    return u * u * ((1 + 2 * t) * a.value + t * length * a.slope) +
           t * t * ((1 + 2 * u) * b.value - u * length * b.slope);
}
