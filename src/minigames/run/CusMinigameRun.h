#pragma once

#include "core/Single.h"
#include "core/Tween.h"
#include "figure/Figure.h"
#include "scene/ClipPlayer.h"

class ItemSpawn;

// The ambulance of the run.
class CusMinigameRun final : public Single<CusMinigameRun>
{
public:
    Vec2 reach{1.3f, 0.6f}; // how near something has to be to be touched
    Ref<GameObject> item;   // the shield round it
    Ref<GameObject> cus;    // the patient on its back seat
    Ref<Figure> animCar, animYta;

    void OnFrame() override;

    void Drive(const std::string& animation) { animCar->Play(animation); }
    Tween MoveTo(Vec2 place, float seconds);
    void Place(Vec2 place);

private:
    void Touch(ItemSpawn& touched);
    Routine Crash();
};
FIELDS(CusMinigameRun, reach, item, cus, animCar, animYta)
