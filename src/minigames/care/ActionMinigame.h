#pragma once

#include "core/GameObject.h"

// A thing that can be dragged in a little scene.
class ActionMinigame final : public Component
{
public:
    std::string AnimationName;   // what happens when it arrives
    Ref<GameObject> objCollider; // its place
    bool isTriggerStart = false; // it is there, and stays

    void OnPress(const PointerEvent& event) override;
    void OnDrag(const PointerEvent& event) override;
    void OnPointerUp(const PointerEvent&) override { isClick = false; }

    bool IsHeld() const { return isClick; }
    bool IsThere() const; // touches its place

private:
    static bool checkInviArea(Vec2 place); // can be seen, so that nothing gets lost

    bool isClick = false;
    Vec2 delta; // from the finger
};
FIELDS(ActionMinigame, AnimationName, objCollider)
