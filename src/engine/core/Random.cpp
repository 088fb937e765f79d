/*
 * Draws all numbers from one 64-bit state that each call of Next moves on. The order and number of
 * draws therefore belong to what a seed repeats.
 */
#include "core/Random.h"

namespace
{
std::uint64_t state = 1;

// splitmix64: short, fast and the same on every machine
std::uint32_t Next()
{
    std::uint64_t z = state += 0x9e3779b97f4a7c15u;
    z = (z ^ (z >> 30)) * 0xbf58476d1ce4e5b9u;
    z = (z ^ (z >> 27)) * 0x94d049bb133111ebu;
    return static_cast<std::uint32_t>((z ^ (z >> 31)) >> 32);
}
}

void Random::Seed(std::uint64_t seed)
{
    state = seed;
}

int Random::Int(int count)
{
    // Takes no number from the sequence.
    if (count <= 1)
        return 0;
    const auto range = static_cast<std::uint32_t>(count);
    // This is 2^32 modulo range: 4 for a range of 6. Products whose low half is below it are drawn
    // again, and the high half of the others is the result.
    const std::uint32_t uneven = (0u - range) % range; // values below it would favour the small results
    while (true)
    {
        const std::uint64_t product = std::uint64_t{Next()} * range;
        if (static_cast<std::uint32_t>(product) >= uneven)
            return static_cast<int>(product >> 32);
    }
}

int Random::Int(int from, int below)
{
    return from + Int(below - from);
}

float Random::Float()
{
    // 24 bits fit a float exactly, so the largest result is 16777215 / 16777216 and never rounds
    // up to 1.
    return static_cast<float>(Next() >> 8) * (1.0f / 16777216);
}

float Random::Float(float from, float to)
{
    return from + (to - from) * Float();
}
