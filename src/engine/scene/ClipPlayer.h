#pragma once

#include "core/GameObject.h"
#include "scene/ClipTarget.h"

// Plays clips on its object and what lies below it. It asks for no picture, so rules may wait for a clip's length.
class ClipPlayer final : public Component
{
public:
    std::vector<ClipName> clips; // those it holds; the game asks for "ui/aniShowWindow" by "aniShowWindow"
    ClipName clip;               // runs whenever the object is switched on
    ClipName on, off;            // what a change of its state plays
    bool state = false;
    float speed = 1; // 0 holds it still

    void Play() { Play(clip || clips.empty() ? clip.name : clips.front().name); } // or the first of those it holds
    // From the start, in place of the running one. On an inactive object it begins when that is switched on.
    void Play(std::string_view name);
    void Stop(); // leaves everything as it is

    bool Has(std::string_view name) const;
    float Length() const { return Length(clip.name); }
    float Length(std::string_view name) const; // seconds at speed 1; 0 for a missing clip, which is logged once
    bool IsPlaying(std::string_view name = {}) const;

    bool State() const { return state; }
    void State(bool value);

    // What of the clip has nothing to move or to call below this object. For the content check.
    std::vector<std::string> Check(const Clip& wanted) const;

    void OnEnable() override;
    void OnDisable() override;
    void OnAnimate() override;

private:
    std::string FullName(std::string_view name) const;
    void Start(std::shared_ptr<const Clip> next, float from);
    void Bind();
    void Show();
    bool TellEvents(float from, float to); // false when one of them has stopped or changed the clip
    static std::pair<Component*, const Operation*> Find(GameObject& from, std::string_view call); // throws BadText

    std::shared_ptr<const Clip> current; // the last one stays after its end
    std::vector<std::pair<const ClipTrack*, ClipTarget>> targets;
    float time = 0;
    std::int64_t startedIn = 0; // frame
    int starts = 0;
    bool playing = false, waiting = false;
};
FIELDS(ClipPlayer, clips, clip, on, off, state, speed)
