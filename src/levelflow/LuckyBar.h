#pragma once

#include "core/GameObject.h"
#include "scene/ClipPlayer.h"
#include "ui/Label.h"

// A pointer runs over parts with factors; where it is stopped, that factor counts.
class LuckyBar final : public Component
{
public:
    std::vector<Ref<Label>> slots;
    std::vector<float> factors; // by slot
    Ref<GameObject> pointer;
    Ref<ClipPlayer> sweep;

    void OnEnable() override;
    void OnFrame() override;

    void Begin(const std::vector<float>& values, float speed); // without values those of the template stay
    void Stop();                                               // leaves only the chosen part

    bool IsStopped() const { return stopped; }
    float Factor() const { return factors.at(chosen); }

private:
    std::size_t chosen = 0;
    bool stopped = false;
};
FIELDS(LuckyBar, slots, factors, pointer, sweep)
