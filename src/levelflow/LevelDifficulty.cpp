/*
 * Lets the player pick a difficulty from 1 to 3 before a level and keeps the picture, the goal and
 * the saved choice in step with it. LoadDifficult must run first, since it sets both the highest
 * open difficulty and the starting one. Arrows and direct taps then meet in Change, which redraws,
 * reloads the goal and saves, while a locked difficulty leads to ShowLocked. Where the level
 * offers no choice, Difficult stays 0 and is drawn as 1.
 */
#include "levelflow/LevelDifficulty.h"

#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nExtension.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "levelflow/DifficultyRewards.h"
#include "popups/UIController.h"
#include "services/ByteBrewTracking.h"

namespace
{
constexpr int kDifficulties = 3;

const char* ClipOf(int from, int to)
{
    // A jump of two has its own clips: 1 to 3 plays ShowD2 and 3 to 1 plays ShowD3. Single steps
    // are named after the upper of the two, so 2 to 3 is D3Up and 3 to 2 is D3Down.
    if (std::abs(to - from) > 1)
        return to > from ? "ShowD2" : "ShowD3";
    if (to > from)
        return to == 3 ? "D3Up" : "D2Up";
    return from == 3 ? "D3Down" : "D2Down";
}
}

int LevelDifficulty::UnlockLevel(int difficult)
{
    const TableLevelUnlockFeature& levels = GameConfigManager::Instance->tableLevelUnlockFeature;
    return difficult == 3   ? levels.Level_unlock_Difficutl_3
           : difficult == 2 ? levels.Level_unlock_Difficutl_2
                            : levels.Level_unlock_Difficutl_1;
}

int LevelDifficulty::Highest()
{
    // Goes from the top down, so the first unlocked one is the answer. Difficulty 1 is never
    // checked and is the result when nothing else is open.
    for (int difficult = kDifficulties; difficult > 1; --difficult)
        if (GameUtils::CheckUnlockFeature(UnlockLevel(difficult)))
            return difficult;
    return 1;
}

bool LevelDifficulty::HasChoice() const
{
    return GameSetting::Run == RunKind::Normal && GameSetting::OpenDifficulty > 0;
}

void LevelDifficulty::LoadDifficult()
{
    MaxDifficult = HasChoice() ? Highest() : 1;
    objDifficult->Active(HasChoice());
    Difficult = 0;
    if (HasChoice())
    {
        const int level = GameData::OnGetLevel();
        // Compared before the current level is stored below; the other way round, every level
        // would look like a repeated one.
        const bool again = level == GameSetting::DifficultLevelComplete();
        // Highest never gives less than 1, which keeps the bounds of the clamp in order. A saved 3
        // with only 2 unlocked becomes 2.
        Difficult = std::clamp(again ? GameSetting::DifficultLevel() : GameSetting::OpenDifficulty, 1, MaxDifficult);
        GameSetting::DifficultLevelComplete(level);
    }
    SetUIDifficult();
}

void LevelDifficulty::Remember() const
{
    if (HasChoice())
        GameSetting::DifficultLevel(Difficult);
}

void LevelDifficulty::InitButtonEvents()
{
    LevelGoals::InitButtonEvents();
    On(btnUp, &LevelDifficulty::UpDifficult);
    On(btnDown, &LevelDifficulty::DownDifficult);
    On(btnDifficult.at(0), &LevelDifficulty::ClickD1);
    On(btnDifficult.at(1), &LevelDifficulty::ClickD2);
    On(btnDifficult.at(2), &LevelDifficulty::ClickD3);
}

void LevelDifficulty::SetUIDifficult()
{
    const int shown = std::max(Difficult, 1);
    for (int i = 0; i < kDifficulties; ++i)
    {
        lstimgDifficult.at(i)->Fill(i < shown ? 1.f : 0.f);
        lstLockDiff.at(i)->Active(i >= MaxDifficult);
        // The difficulty shown cannot be tapped again, but locked ones can, because Choose answers
        // with the level that unlocks them.
        btnDifficult.at(i)->Interactable(HasChoice() && i + 1 != shown);
    }
    // Stays usable at the highest open difficulty while a locked one is left: with 2 shown and 2
    // open, the arrow looks off, yet a press plays the lock clip for 3.
    btnUp->Interactable(HasChoice() && (shown < MaxDifficult || MaxDifficult < kDifficulties));
    btnDown->Interactable(HasChoice() && shown > 1);
    btnUp->Get<Image>()->Sprite(shown < MaxDifficult ? sprArrowOn : sprArrowOff);
    btnDown->Get<Image>()->Sprite(shown > 1 ? sprArrowOn : sprArrowOff);
    rewards->Show(shown);
}

void LevelDifficulty::UpDifficult()
{
    if (!HasChoice())
        return;
    if (Difficult < MaxDifficult)
    {
        Change(Difficult + 1);
        ByteBrewTracking::CustomEventTracking("ClickUpDifficult", {{"Difficult", std::to_string(Difficult)}});
    }
    else if (MaxDifficult < kDifficulties)
        ShowLocked(MaxDifficult + 1);
}

void LevelDifficulty::DownDifficult()
{
    // Covers levels without a choice too, as Difficult is 0 there.
    if (Difficult <= 1)
        return;
    Change(Difficult - 1);
    ByteBrewTracking::CustomEventTracking("ClickDownDifficult", {{"Difficult", std::to_string(Difficult)}});
}

void LevelDifficulty::Choose(int difficult)
{
    if (!HasChoice())
        return;
    if (difficult <= MaxDifficult)
        return Change(difficult);
    ShowLocked(difficult);
    const auto button = btnDifficult.at(difficult - 1);
    const std::string level = std::to_string(UnlockLevel(difficult));
    UIController::ShowBubbleReward({.parent = Object(),
                                    .posSpawn = button->Object()->Position() + Vec2{0.1f, 0.7f},
                                    .text = I18nExtension::GetTextI18n("Unlock_boost", {{"0", level}}),
                                    .opener = button});
}

void LevelDifficulty::Change(int difficult)
{
    if (difficult == Difficult)
        return;
    AudioManager::PlaySoundClickBtn();
    (difficult > Difficult ? effUp : effDown)->Play();
    // The effect and the clip need the old and the new difficulty, so both come before the
    // assignment. The three calls after it read the new value.
    animDifficult->Play(ClipOf(Difficult, difficult));
    Difficult = difficult;
    SetUIDifficult();
    LoadGoalLevel();
    Remember();
}

void LevelDifficulty::ShowLocked(int difficult)
{
    AudioManager::PlaySoundClickBtn();
    animDifficult->Play(difficult == 3 ? "lock3" : "lock");
}
