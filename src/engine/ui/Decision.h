#pragma once

#include "core/GameObject.h"

// Beside a button that spends or decides. Such a button reacts to what the player has seen, and once: not before it has
// stood still for a moment, and not to the rest of a double tap, whether on itself or on what lay over it.
class Decision final : public Component
{
public:
    static constexpr double kMoment = 0.5; // seconds; nobody reads and decides faster

    void OnEnable() override;
    void OnDisable() override { std::erase(all, this); }

    bool CanBeMade() const;

    static void CountTap(Ref<GameObject> button, bool isAnswered); // of any button
    static void LookAtAll();                                       // each frame, once all stand where they are drawn

private:
    static inline std::vector<Decision*> all;

    double shown = 0, moved = 0; // game time of the last time
    Vec2 place;                  // where it has stood since
};
FIELDS(Decision)
