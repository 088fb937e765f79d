#pragma once

#include "core/Single.h"
#include "minigames/care/PointClickBase.h"
#include "minigames/care/TopbarMiniGameOld.h"

#include <array>

// A little scene in which points are tapped: the hand shows the next one, and the last one wins the scene.
class MiniGameManager final : public Single<MiniGameManager>
{
public:
    std::vector<Ref<PointClickBase>> lstCLick1, lstCLick2, lstCLick3, lstCLick4; // the steps, in the order of taps
    Ref<GameObject> animHand;
    int Stepin = 4; // steps that the bar shows

    Ref<TopbarMiniGameOld> bar;

    void OnCreate() override;
    void OnFirstFrame() override;

    void Count(const TapPointRow& row) { bar->Count(row); }
    void SetHand(int group, float time); // shows its next point after that time
    void CheckEndGame(float time);
    void CheatForQA(); // wins at once

private:
    using Group = std::vector<Ref<PointClickBase>>;
    const Group& GroupOf(int group) const;
    void CreateBar();
    Routine SetActiveHand(int group, float time);
    Routine EndGame(float time);
};
FIELDS(MiniGameManager, lstCLick1, lstCLick2, lstCLick3, lstCLick4, animHand, Stepin)
