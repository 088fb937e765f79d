/*
 * Decides whether the player is offered a doctor and opens the popup for it. The checks walk
 * LoadInfoDoctor_ in order and stop at the first row that passes, so one call opens at most one
 * popup. Rows are keyed from 0 while specialties count from 1, hence the position + 1.
 */
#include "staff/DoctorChoice.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "popups/UIController.h"
#include "staff/UIChooseDoctor.h"

namespace
{
using Row = GameSetting::LoadInfoDoctor;

// Callers give either a specialty, for a new doctor, or a level, for one more, and pass 0 for the
// other.
bool Open(int specialty, int level, const std::function<void()>& nextStep)
{
    AudioManager::PlaySoundClickBtn();
    const auto fill = [=](Ref<UIChooseDoctor> popup)
    {
        popup->Id_Sick = specialty;
        popup->LvUnlock = level;
    };
    UIController::InitUIChooseDoctor(fill, {}, {}, nextStep);
    return true;
}

// The first two specialties have their doctor from the beginning.
bool IsNew(int specialty, const Row& row)
{
    return specialty > 2 && row.Lv_UnlockBs == GameData::OnGetLevel() &&
           GameData::GetDataDoctor(specialty).numDoctor == 0;
}

// Whether fewer doctors are hired than the level allows. `newOne`: the doctor who comes with this very level counts.
bool SomebodyIsMissing(bool newOne)
{
    const int level = GameData::OnGetLevel();
    int hired = 0, allowed = 0;
    for (const auto& [position, row] : GameSetting::LoadInfoDoctor_)
    {
        hired += GameData::GetDataDoctor(position + 1).numDoctor;
        // A row adds 0, 1 or 2. With Lv_UnlockBs 10 and LevelUnlockBs 15, level 10 adds 1 if
        // newOne is set, else 0; level 15 adds 2 either way.
        allowed += (newOne ? level >= row.Lv_UnlockBs : level > row.Lv_UnlockBs) + (level >= row.LevelUnlockBs);
    }
    return hired < allowed;
}

bool AllowsOneMore(const Row& row, bool newOne)
{
    return GameData::OnGetLevel() >= row.LevelUnlockBs &&
           DataManager::GetDataHospital(GameSetting::IDHospital()).Lv_UpDoctor() < row.LevelUnlockBs &&
           SomebodyIsMissing(newOne);
}
}

bool DoctorChoice::HasNewOne()
{
    return std::ranges::any_of(GameSetting::LoadInfoDoctor_,
                               [](const auto& entry) { return IsNew(entry.first + 1, entry.second); });
}

bool DoctorChoice::CheckShowChooseDoctor(const std::function<void()>& nextStep)
{
    // Both tests run row by row, so one more doctor from an earlier row goes before a new
    // specialty from a later one.
    for (const auto& [position, row] : GameSetting::LoadInfoDoctor_)
    {
        if (IsNew(position + 1, row))
            return Open(position + 1, 0, nextStep);
        if (AllowsOneMore(row, false))
            return Open(0, row.LevelUnlockBs, nextStep);
    }
    return false;
}

bool DoctorChoice::CheckShowChooseDoctor1Hos4(const std::function<void()>& nextStep)
{
    for (const auto& [position, row] : GameSetting::LoadInfoDoctor_)
        if (IsNew(position + 1, row))
            return Open(position + 1, 0, nextStep);
    return false;
}

bool DoctorChoice::CheckShowChooseDoctor2Hos4(const std::function<void()>& nextStep)
{
    // A doctor hired at this very level is already in the hired sum, so newOne must put him into
    // the allowed sum too, or he would use up the extra place.
    for (const auto& [position, row] : GameSetting::LoadInfoDoctor_)
        if (AllowsOneMore(row, true))
            return Open(0, row.LevelUnlockBs, nextStep);
    return false;
}
