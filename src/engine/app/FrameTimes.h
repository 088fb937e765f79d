#pragma once

#include <cstddef>
#include <vector>

// How long the last frames took, in milliseconds.
class FrameTimes
{
public:
    explicit FrameTimes(std::size_t most) : most(most) {}

    void Add(double milliseconds);
    // The time that this part of the frames stayed below: 0.5 for the middle, 1 for the worst.
    double Share(double part) const;
    std::size_t Count() const { return times.size(); }

private:
    std::size_t most, next = 0;
    std::vector<double> times;
};

// The most memory that the program ever held, and what it holds now, in megabytes.
double PeakMemory();
double Memory();
