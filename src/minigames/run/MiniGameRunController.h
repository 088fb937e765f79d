#pragma once

#include "core/Single.h"
#include "core/Tween.h"
#include "minigames/TableItemMiniGameRun.h"
#include "minigames/run/RunItemKind.h"
#include "ui/TapArea.h"

#include <map>

// A run of the ambulance along three lanes: it dodges what lies in its way and collects the rest, until the patient at
// the end of the road is on board.
class MiniGameRunController final : public Single<MiniGameRunController>
{
public:
    Ref<GameObject> p1, p2, p3;                // where the ambulance drives, from the top
    std::vector<Ref<TapArea>> btn;             // the lanes to tap
    std::vector<Ref<GameObject>> RankGame;     // the town and the beach
    Ref<GameObject> itemTutDie, itemTutReward; // shown to somebody who plays for the first time
    Ref<GameObject> objEndGame;                // the end of the road, with the patient who waits there

    // This run
    ItemMiniGameRun data;
    float totalTimeWin = 0, durationSpawnItem = 1, speedItem = 0, speedBg = 0; // seconds, units per second
    float timeplay = 0;
    float timeusingBoost = 0; // seconds of shield that are left in this run
    bool isPauseGame = true;  // nothing moves
    bool isWin = false;       // the end is reached
    bool isHaveBoost = false; // the shield is on
    int line = 2;             // the ambulance's lane, from 1
    int totalPointClaim = 0;
    std::map<REWARD_TYPE, int> claimed;

    static void Open(); // from the map

    void OnCreate() override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void OnPause(bool hidden) override;

    void LoadInforRank();
    void StartGame();
    void RestartGame(); // gets ready for another run
    void ClickLine(int lane);
    void ClickLine1() { ClickLine(1); }
    void ClickLine2() { ClickLine(2); }
    void ClickLine3() { ClickLine(3); }

    bool IsMoving() const; // also false while the player is asked whether he wants to leave, and once he does
    bool IsRunning() const { return isRunning; }
    bool CanPause() const { return !isWin && !hasCrashed; } // otherwise its end is on its way
    const Ref<GameObject>& Lane(int lane) const { return lane == 1 ? p1 : lane == 2 ? p2 : p3; }
    int Claimed(REWARD_TYPE type) const;
    void Collect(const RunItemKind& kind);
    void ShowShield(bool shown);
    void Stop();
    void Crash(); // stops until gems let it go on
    void GoOn();
    void EnableLanes(bool enabled);

private:
    void ArrangeLanes();
    void ShowBackground();
    void GetReady();
    Routine Delay();
    void Teach();
    void CountTime();
    void CountShield();
    void MoveFinish();
    Routine Arrive();

    Tween tween1;           // to another lane
    bool ishowWin = false;  // the end has come into sight
    bool isRunning = false; // between the start and the end of a run
    bool hasCrashed = false;
};
FIELDS(MiniGameRunController, p1, p2, p3, btn, RankGame, itemTutDie, itemTutReward, objEndGame)
