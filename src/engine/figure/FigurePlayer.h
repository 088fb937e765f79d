#pragma once

#include "figure/FigureData.h"

#include <functional>

// How an animation is played: figure->Play("hop", {.loop = false, .speed = 2}).
struct PlayOptions
{
    bool loop = true;
    float speed = 1;
    int track = 0;                // animations on higher tracks move their parts in place of the lower ones
    std::function<void()> done{}; // at the end of one that isn't repeated; never when another takes its place
};

// Which animations run on which tracks, and how far they are.
class FigurePlayer
{
public:
    void Play(const FigureAnimation& animation, std::string name, PlayOptions options);
    void Stop(int track);
    const std::string& Current(int track) const; // empty when nothing runs there; the last one stays after its end

    // Tells events and ends. Either may play something else.
    void Advance(float seconds, const std::function<void(const std::string&)>& event);

    void Apply(Pose& pose) const;
    const FigureAnimation* Lowest() const; // which decides how the figure as a whole is seen; nullptr when none runs

private:
    struct Track
    {
        const FigureAnimation* animation = nullptr;
        std::string name;
        PlayOptions options;
        float time = 0;
        int run = 0; // tells whether a hook has put another animation in its place
    };
    void Advance(std::size_t index, float seconds, const std::function<void(const std::string&)>& event);

    std::vector<Track> tracks;
    int runs = 0;
};
