/*
 * Plays a clip by writing its tracks' values into fields and calling its events as their times go
 * by. Play, State and OnEnable lead to Start, which binds the tracks to their targets and shows
 * them at once. From the next frame on OnAnimate moves the time, shows the values and then tells
 * the events. Those may call anything, even this player, so the state is settled before they are
 * told.
 */
#include "scene/ClipPlayer.h"

#include "core/Clocks.h"
#include "core/Lifecycle.h"
#include "scene/FieldPath.h"
#include "scene/FieldText.h"
#include "scene/Problems.h"

namespace
{
std::string_view ShortName(std::string_view name)
{
    // Without a ':' or '/' the search gives npos, and npos + 1 is 0, so the whole name stays.
    return name.substr(name.find_last_of(":/") + 1);
}
}

// The held clips come before clip, on and off, and the first match wins. When none fits the result
// is empty: Play and Length then try the name as it was given, while Has says no.
std::string ClipPlayer::FullName(std::string_view name) const
{
    for (const auto& held : clips)
        if (held.name == name || ShortName(held.name) == name)
            return held.name;
    for (const auto* const own : {&clip, &on, &off})
        if (own->name == name || ShortName(own->name) == name)
            return own->name;
    return {};
}

bool ClipPlayer::Has(std::string_view name) const
{
    const std::string full = FullName(name);
    return !full.empty() && Clips::Exists(full);
}

float ClipPlayer::Length(std::string_view name) const
{
    const std::string full = FullName(name);
    return Clips::Length(full.empty() ? name : full);
}

bool ClipPlayer::IsPlaying(std::string_view name) const
{
    // current can be followed here, since playing is set only after Start has filled it.
    return playing && (name.empty() || current->name == name || ShortName(current->name) == name);
}

void ClipPlayer::Play(std::string_view name)
{
    const std::string full = FullName(name);
    if (!name.empty())
        Start(Clips::Find(full.empty() ? name : full), 0);
}

// A change in the middle of the way turns back from there.
void ClipPlayer::State(bool value)
{
    if (state == value)
        return;
    // Stopped at 0.1 s of 0.4 s, gone is 0.25, so a next clip of 0.2 s starts at 0.15 s. With
    // nothing playing gone is 1 and the next clip starts at 0.
    const float gone = playing && current->length > 0 ? time / current->length : 1;
    state = value;
    if (const auto next = Clips::Find((value ? on : off).name))
        Start(next, next->length * (1 - gone));
}

void ClipPlayer::Start(std::shared_ptr<const Clip> next, float from)
{
    if (!next)
        return;
    current = std::move(next);
    time = from;
    // OnAnimate leaves out this frame, so the clip's first values aren't skipped by a frame time
    // that passed before it began.
    startedIn = Clocks::Frame();
    ++starts;
    // While the player isn't running the clip only waits, and OnEnable starts it again from the
    // same time.
    playing = Running();
    waiting = !playing;
    Bind();
    Show(); // or the object would be seen for one frame as it was before
}

void ClipPlayer::Stop()
{
    playing = waiting = false;
}

void ClipPlayer::OnEnable()
{
    if (waiting)
        Start(current, time);
    else if (clip)
        Play();
}

void ClipPlayer::OnDisable()
{
    // Forgets a waiting clip, too, so a clip that was cut off isn't taken up again on the next
    // OnEnable.
    Stop();
}

void ClipPlayer::Bind()
{
    // The pairs point into the tracks of current, so they must be made anew whenever it changes.
    targets.clear();
    // A track that leads nowhere is reported and left out, and the others still play.
    for (const auto& track : current->tracks)
        try
        {
            targets.emplace_back(&track, ClipTarget(*Object(), track));
        }
        catch (const BadText& bad)
        {
            Problems::Report(Path() + " can't play " + track.field + " of the clip " + current->name + ": " +
                             bad.what());
        }
}

void ClipPlayer::Show()
{
    for (auto& [track, target] : targets)
        target.Show(*track, time);
}

void ClipPlayer::OnAnimate()
{
    if (!playing || startedIn == Clocks::Frame())
        return;
    const float length = current->length;
    const float from = time;
    const float to = from + Clocks::FrameTime() * speed;
    if (to == from)
        return;
    // fmod gives no number for a length of 0 or an infinite time.
    const bool goesRound = current->loop && length > 0 && std::isfinite(to);
    // In a loop of 0.5 s, going from 0.45 to 0.6 leaves the time at about 0.1.
    time = to < length ? to : goesRound ? std::fmod(to, length) : length;
    // Set before the events are told, or it would overwrite what an event's Play or Stop has
    // decided.
    playing = to < length || current->loop;
    Show();
    // The end of a span is left out, so the next frame can begin with it and tell no event twice.
    // The last span reaches to infinity to take in events that lie right at the clip's end, and a
    // new round begins at -1 to take in those at 0.
    if (to < length)
        TellEvents(from, to);
    else if (TellEvents(from, std::numeric_limits<float>::infinity()) && goesRound)
        TellEvents(-1, time);
}

bool ClipPlayer::TellEvents(float from, float to)
{
    // Keeps the clip alive while its events are walked, even if one of them starts another.
    const auto clipThen = current;
    const int then = starts;
    const Ref<ClipPlayer> self(this);
    for (const auto& event : clipThen->events)
        if (event.time >= from && event.time < to)
        {
            const auto found = Find(*Object(), event.call);
            Lifecycle::Guard(*found.first, [&] { found.second->call(*found.first); });
            // The player may be gone by now, so self is asked before any member. starts differs
            // even when the same clip was started anew.
            if (!self || starts != then || !Running())
                return false;
        }
    return true;
}

std::pair<Component*, const Operation*> ClipPlayer::Find(GameObject& from, std::string_view call)
{
    // Splits at the last dot: "a.b.Open" looks for Open on a.b. Without a dot npos + 1 is 0, and
    // the whole call is the operation.
    const auto dot = call.rfind('.');
    const auto operation = call.substr(dot + 1);
    const GameObject& object = dot == call.npos ? from : FieldPath::Below(from, call.substr(0, dot));
    for (const auto& component : object.Components())
        if (const auto* const found = component->Type().FindOperation(operation))
            return {component.get(), found};
    throw BadText("no component of " + object.Name() + " lists the operation " + std::string(operation));
}

// Makes the same lookups as playing does, but writes no value and calls no operation.
std::vector<std::string> ClipPlayer::Check(const Clip& wanted) const
{
    std::vector<std::string> problems;
    const auto check = [&](const std::string& what, const auto& find)
    {
        try
        {
            find();
        }
        catch (const BadText& bad)
        {
            problems.push_back("clips/" + wanted.name + ".xml: " + Object()->Name() + ", " + what + ": " + bad.what());
        }
    };
    for (const auto& track : wanted.tracks)
        check(track.field, [&] { ClipTarget(*Object(), track); });
    for (const auto& event : wanted.events)
        check(event.call, [&] { Find(*Object(), event.call); });
    return problems;
}
