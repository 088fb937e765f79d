#pragma once

#include <vector>

// A number that changes over time, smoothly through all its keys and never beyond them.
class Curve
{
public:
    struct Key
    {
        float time = 0;
        float value = 0;
        float slope = 0; // worked out from the neighbours
    };

    // With a period the end leads back into the beginning; 0 rests before the first key and after the last.
    Curve(std::vector<Key> keys, float period);

    float At(float time) const;
    void Stretch(float factor); // makes it that many times as long

private:
    std::vector<Key> keys;
};
