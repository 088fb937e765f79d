/*
 * Each track holds one animation and its time. Play fills a track, Advance moves the times on and
 * calls the hooks, and Apply lays the tracks over a pose from low to high. An ended animation
 * stays on its track at its full length until Stop or Play.
 */
#include "figure/FigurePlayer.h"

void FigurePlayer::Play(const FigureAnimation& animation, std::string name, PlayOptions options)
{
    const auto index = static_cast<std::size_t>(options.track);
    if (tracks.size() <= index)
        tracks.resize(index + 1);
    tracks[index] = {&animation, std::move(name), std::move(options), 0, ++runs};
}

void FigurePlayer::Stop(int track)
{
    if (static_cast<std::size_t>(track) < tracks.size())
        tracks[static_cast<std::size_t>(track)] = {};
}

const std::string& FigurePlayer::Current(int track) const
{
    static const std::string none;
    return static_cast<std::size_t>(track) < tracks.size() ? tracks[static_cast<std::size_t>(track)].name : none;
}

void FigurePlayer::Advance(float seconds, const std::function<void(const std::string&)>& event)
{
    // A hook may enlarge tracks, hence the index and the size read anew.
    for (std::size_t i = 0; i < tracks.size(); ++i)
        if (tracks[i].animation)
            Advance(i, seconds * tracks[i].options.speed, event);
}

void FigurePlayer::Advance(std::size_t index, float seconds, const std::function<void(const std::string&)>& event)
{
    const FigureAnimation& animation = *tracks[index].animation;
    const bool loop = tracks[index].options.loop;
    const int run = tracks[index].run;
    const float from = tracks[index].time, to = from + seconds;
    if (!loop && from == animation.length)
        return; // it has ended
    // Stored before the hooks run, so that a Play from one of them keeps its own start at 0.
    tracks[index].time = loop ? std::fmod(to, animation.length) : std::min(to, animation.length);

    // Goes through the repeats that this step touches. With length 1.2, from 1.1 and to 1.3, an
    // event at 0.05 is told in the second turn, at 1.25.
    for (float turn = 0; event && turn <= to && (loop || turn == 0); turn += animation.length)
        for (const auto& [time, name] : animation.events)
        {
            const float at = turn + time;
            // The span leaves out its end, so the last moment of an unrepeated animation needs a
            // case of its own.
            const bool atEnd = !loop && time == animation.length && to >= at;
            if ((at >= from && at < to) || atEnd)
                event(name);
            if (tracks[index].run != run)
                return;
        }
    // Taken out first, since done may call Play and overwrite the options that hold it.
    if (!loop && to >= animation.length)
        if (const auto done = std::exchange(tracks[index].options.done, nullptr))
            done();
}

void FigurePlayer::Apply(Pose& pose) const
{
    for (const Track& track : tracks)
        if (track.animation)
            track.animation->Apply(track.time, pose);
}

const FigureAnimation* FigurePlayer::Lowest() const
{
    for (const Track& track : tracks)
        if (track.animation)
            return track.animation;
    return nullptr;
}
