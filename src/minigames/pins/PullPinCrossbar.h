#pragma once

#include "core/Tween.h"
#include "physics/Collider.h"
#include "scene/ClipPlayer.h"

// A pin of a board. It is pulled out once, or it is a trapdoor that each tap slides away or back.
class PullPinCrossbar final : public Component
{
public:
    enum Kind
    {
        kPin = 1,
        kOpenDoor,
        kClosedDoor
    };

    int id = kPin;  // its Kind
    int idName = 0; // in the names of a trapdoor's clips
    Ref<ClipPlayer> anim;
    Ref<Collider> box2D;
    bool isOpen = false;
    bool isStart = false; // pulled out
    bool isRun = false;   // locked
    Ref<GameObject> hand; // shows what to do
    Ref<GameObject> lock; // of a pin that can be locked

    void OnCreate() override;
    void OnFrame() override;
    void OnPress(const PointerEvent&) override;

    bool CanPull() const;

private:
    void PullOut();
    void Slide();
    void ShowHand();

    Tween shake;
    float _time = -1; // seconds towards the next hint
};
FIELDS(PullPinCrossbar, id, idName, anim, box2D, isOpen, hand, lock)
