#pragma once

#include "draw/Particles.h"
#include "levelflow/LevelGoals.h"
#include "scene/ClipPlayer.h"

class DifficultyRewards;

// The part of the popup before a level in which the player chooses how hard it is, and sees what that pays.
class LevelDifficulty : public LevelGoals
{
public:
    int MaxDifficult = 0; // the highest that can be chosen

    Ref<GameObject> objDifficult; // all of this
    Ref<Button> btnUp, btnDown;
    SpriteName sprArrowOn, sprArrowOff;
    std::vector<Ref<Button>> btnDifficult;    // one for each
    std::vector<Ref<Image>> lstimgDifficult;  // what fills them
    std::vector<Ref<GameObject>> lstLockDiff; // their locks
    Ref<ClipPlayer> animDifficult;            // moves all of them
    Ref<Particles> effUp, effDown;
    Ref<DifficultyRewards> rewards;

    void InitButtonEvents() override;

    void LoadDifficult(); // the last choice for the same level, else what its row offers
    void SetUIDifficult();

    void UpDifficult();
    void DownDifficult();
    void ClickD1() { Choose(1); }
    void ClickD2() { Choose(2); }
    void ClickD3() { Choose(3); }

protected:
    bool HasChoice() const; // not every level can be made harder
    void Remember() const;

private:
    static int UnlockLevel(int difficult);
    static int Highest();
    void Choose(int difficult);
    void Change(int difficult);
    void ShowLocked(int difficult);
};
FIELDS(LevelDifficulty, objDifficult, btnUp, btnDown, sprArrowOn, sprArrowOff, btnDifficult, lstimgDifficult,
       lstLockDiff, animDifficult, effUp, effDown, rewards)
