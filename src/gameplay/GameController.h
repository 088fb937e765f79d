#pragma once

#include "core/Single.h"
#include "gameplay/DGU_TYPE.h"
#include "gameplay/LevelNotices.h"
#include "tutorial/TutorialOccasion.h"

class CusController;
class DevicesController;
class DoctorController;
class NurseController;

// Drives the level: starts it, watches its rules, and ends it. Stands on the root of the floor.
class GameController final : public Single<GameController, LevelNotices>
{
public:
    static inline double secondsPlayed = 0; // in this level, without pauses
    // Uses in this level, for the reports at its end
    static inline int numUsingFreeze = 0, numUsingInstantCare = 0, numUsingClearMachine = 0;
    static inline int numUsingNMC = 0, numUsingNMT = 0, numUsingChance = 0, numUsingPatience = 0;

    Ref<NurseController> NurseController_;
    Ref<DevicesController> DevicesController_;
    Ref<DoctorController> DoctorController_;
    Ref<CusController> CusController_;

    int NumCus = 0;        // patients still to come or to be served
    float TimePlay = 0;    // seconds left, or gone by in an endless run
    int maxMovingTime = 0; // the nurse's longest time without a pause
    bool IsAddCoinMinigame1 = false, IsAddCoinMinigame2 = false;

    void OnEnable() override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void OnPause(bool paused) override;
    void OnQuit() override; // as costly as leaving by the pause popup

    void PlayGame();
    void PauseGame();
    void ResumeGame();
    void RestartGameplay();
    static void QuitGameplay(); // also where the hospital's pack has brought no ward
    void InitGameWin();
    void InitGameLose();

    int Score() const; // what counts in this level …
    static int Goal(); // … against this; 0 in an endless run, which counts time

    // A level that is about to be lost may be helped on.
    void UseConditionCusOut(bool isTut);
    void UseConditionCusTrash(bool isTut);
    void UseNeedMore(bool isTut);
    void CheckDontGiveUp(int LevelUnlock, DGU_TYPE type);
    void ShowDontGiveUp(DGU_TYPE type);

    void ControlPlusVariable(int i);
    void ControlPlusEventMinigameEndless(int i);

    void CheatGamewin();
    void CheatGamelose();

private:
    void LoadLevelUp() const; // what was bought since the floor was built counts, too
    void TakeLife();

    // Each is true once it has ended the level.
    bool CheckLoss();
    bool LoadEndGame();
    bool EndOfPatients();
    bool EndOfTime();
    bool EndOfRun();
    void StepRush();

    void Offer(TutorialOccasion occasion, const std::function<void()>& offer); // to go on with a lost level
    void LoadAnimEndGame(bool isCheckAniGameWin);
    Routine Win(bool isCheckAniGameWin);
    Routine MissGoal();

    static void Leave();
    void Boot(); // counts the boosters down
    void ShowTime() const;

    int rushStep = -1;      // of an Emergency Rush
    bool lifeTaken = false; // for leaving the game; it comes back with the player
};
FIELDS(GameController, NurseController_, DevicesController_, DoctorController_, CusController_)
