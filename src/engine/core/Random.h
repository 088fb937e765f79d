#pragma once

#include <cstddef>
#include <cstdint>
#include <utility>
#include <vector>

// The game's one source of chance: the same seed gives the same game.
class Random
{
public:
    static void Seed(std::uint64_t seed);

    static int Int(int count);           // 0 to count - 1; 0 when there is nothing to choose from
    static int Int(int from, int below); // from to below - 1
    static float Float();                // 0 to just under 1
    static float Float(float from, float to);

    template <class T>
    static const T& Pick(const std::vector<T>& values)
    {
        return values.at(static_cast<std::size_t>(Int(static_cast<int>(values.size()))));
    }

    template <class T>
    static void Shuffle(std::vector<T>& values)
    {
        for (std::size_t left = values.size(); left > 1; --left)
            std::swap(values[left - 1], values[static_cast<std::size_t>(Int(static_cast<int>(left)))]);
    }
};
