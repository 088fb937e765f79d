#pragma once

#include "core/Single.h"
#include "levelflow/DGU_TYPE.h"

class CusController;
class DevicesController;
class DoctorController;
class NurseController;

// Drives the level: starts it, watches its rules, and ends it. Stands on the root of the floor.
class GameController final : public Single<GameController>
{
public:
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
    bool isCheck = false;     // a notice is shown
    int iDBedClearBed = 0;    // the bed that it points at
    bool isShowClear = false; // with a hand

    void OnEnable() override;
    void OnFrame() override;
    void OnPause(bool paused) override;

    void PlayGame();
    void PauseGame();
    void ResumeGame();
    void RestartGameplay();
    void QuitGameplay();
    void InitGameWin();
    void InitGameLose();

    // A level that is about to be lost may be helped on.
    void UseConditionCusOut(bool isTut);
    void UseConditionCusTrash(bool isTut);
    void UseNeedMore(bool isTut);
    void CheckDontGiveUp(int LevelUnlock, DGU_TYPE type);
    void ShowDontGiveUp(DGU_TYPE type);

    void LoadInfoAddGroup();
    void ControlPlusVariable(int i);
    void ControlPlusEventMinigameEndless(int i);

    // Why a tap did nothing
    void CheckShowNotBed();
    void NotTray();
    void Unfinished();

    void CheatGamewin();
    void CheatGamelose();

private:
    Routine Load();
    void LoadLevelUp();
    bool CheckLoss();   // true once a rule has ended the level
    bool LoadEndGame(); // likewise
    void LoadAnimEndGame(bool isCheckAniGameWin);
    Routine EndGame(bool isCheckAniGameWin);
    void Boot();
    int Score() const;
    void ShowNotice(int number);
};
FIELDS(GameController, NurseController_, DevicesController_, DoctorController_, CusController_)
