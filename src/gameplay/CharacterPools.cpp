/*
 * Sorts the patients into those the player knows and those still new, and decides who may come in
 * a level. SetDataNewPatient has to run before the level and fills the pools; Draw then takes
 * patients out of whichever pool it is given, one at a time.
 */
#include "gameplay/CharacterPools.h"

#include "core/Random.h"
#include "data/GameData.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "retention/PatientData.h"
#include "retention/TableUnlockPatient.h"

namespace
{
bool Holds(const std::vector<int>& patients, int patient)
{
    return std::find(patients.begin(), patients.end(), patient) != patients.end();
}

// How many new ones the album still waits for, and those whom this level brings.
int NewPatients()
{
    const int missed = std::max(PatientData::newPatientCount(), 0);
    const auto& rows = GameConfigManager::Instance->tableUnlockPatient.datas;
    // A level without a row brings nobody new.
    const auto row = std::ranges::find(rows, GameData::OnGetLevel(), &UnlockPatientData::Level);
    const int more = row == rows.end() ? 0 : row->Num_patient_unlock;
    switch (GameSetting::Run)
    {
    case RunKind::Normal:
        // With 2 missed and 1 for this level, a normal run gets 3; an endless one gets the larger
        // number, 2, so that repeating it doesn't add up.
        return missed + more;
    case RunKind::EndLess: // comes again and again
        return std::max(missed, more);
    default:
        return missed;
    }
}
}

void CharacterPools::SetDataNewPatient()
{
    // The full list stays the same for the whole program, so it is built once.
    if (lstTotalPatient.empty())
        for (int patient = 1; patient <= kCharacters; ++patient)
            lstTotalPatient.push_back(patient);
    lstUnlockedPatient = lstPatientSOS = PatientData::GetListUnlockedPatient();
    lstPatientEnabledEffect.clear();
    // No more can be new than are still unknown: with 43 of 45 unlocked, at most 2.
    newPatientCount = std::min(NewPatients(), kCharacters - static_cast<int>(lstUnlockedPatient.size()));

    // In the first level everybody counts as new, whatever newPatientCount says.
    if (GameData::OnGetLevel() == 1)
        lstNewPatient = lstTotalPatient;
    else
        DrawNewPatients();
    lstCurrentPatient = lstNewPatient.empty() ? lstUnlockedPatient : lstNewPatient;
}

void CharacterPools::DrawNewPatients()
{
    std::vector<int> unknown;
    for (const int patient : lstTotalPatient)
        if (!Holds(lstUnlockedPatient, patient))
            unknown.push_back(patient);
    // Shuffling first and cutting the list afterwards gives a random choice without repeats.
    Random::Shuffle(unknown);

    int wanted = newPatientCount;
    // The draw is 0, 1 or 2, so an endless level may well bring nobody new.
    if (GameSetting::IsEndLess())
        wanted = std::min(wanted, Random::Int(3));
    // A negative number turned into size_t would be huge, so it is raised to 0 first.
    unknown.resize(std::min(unknown.size(), static_cast<std::size_t>(std::max(wanted, 0))));
    lstNewPatient = std::move(unknown);
}

int CharacterPools::Draw(std::vector<int>& pool)
{
    // Refilled only when used up, so nobody is drawn twice before the whole pool has been. If
    // nobody is unlocked yet, all the characters go in.
    if (pool.empty())
        pool = lstUnlockedPatient;
    if (pool.empty())
        for (int patient = 1; patient <= kCharacters; ++patient)
            pool.push_back(patient);
    const int index = Random::Int(static_cast<int>(pool.size()));
    const int patient = pool[static_cast<std::size_t>(index)];
    // The pool is the caller's own list, and it shrinks with each draw.
    pool.erase(pool.begin() + index);
    return patient;
}
