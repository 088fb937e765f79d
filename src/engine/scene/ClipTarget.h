#pragma once

#include "core/GameObject.h"
#include "scene/Clip.h"

struct ObjectNumbers;

// The field that a track of a clip moves, found once for each time it is played.
class ClipTarget
{
public:
    // Throws BadText where the path leads nowhere.
    ClipTarget(GameObject& from, const ClipTrack& track);

    void Show(const ClipTrack& track, float time);

private:
    void Write(const std::array<float, 4>& numbers) const;
    void Write(const std::string& text) const;
    static int ChannelIn(std::string_view& path);

    Ref<GameObject> object;
    Ref<Component> component;
    void* value = nullptr;
    const ValueType* type = nullptr;
    const ObjectNumbers* ofObject = nullptr;
    void (*setText)(GameObject& object, std::string_view text) = nullptr;
    int channel = -1; // only x, or only the opacity; -1 is all of it
    std::size_t shown = static_cast<std::size_t>(-1);
};
