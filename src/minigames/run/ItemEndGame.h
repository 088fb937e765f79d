#pragma once

#include "core/GameObject.h"

// The end of the road, where a patient waits for the ambulance.
class ItemEndGame final : public Component
{
public:
    Ref<GameObject> cusItemEndGame; // the patient
    Ref<GameObject> pointend;       // where the ambulance stops
    float brakes = 2;               // units before that
    Vec2 seenFrom;                  // the camera's place while he gets in

    void OnEnable() override { cusItemEndGame->Active(true); }
};
FIELDS(ItemEndGame, cusItemEndGame, pointend, brakes, seenFrom)
