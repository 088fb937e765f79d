/*
 * Gives the keys of two groups of saved values one spelling that reading and writing code share.
 * The quoted text is what counts in a save: a constant can be renamed freely, its text can't. A
 * key may also be just the start of a longer one, as with ProgressPatient.
 */
#pragma once

#include "data/DataKey.h"

// The names under which achievements and the welcome back are kept. Saves hold them: see RenamedKeys.h before you
// change one.
namespace DataKey
{
// Module "achievement".
namespace DataAchievementKey
{
inline constexpr Key PlayedTime = "played_time";
inline constexpr Key UnlockedMemory = "unlocked_memory";
inline constexpr Key ProgressMemory = "progress_memory";
// PatientManager appends the group's ID, so group 2 is stored under "progress_patient2"; the value
// 1 means claimed.
inline constexpr Key ProgressPatient = "progress_patient";
// Holds a JSON array of patient ids, such as [3,1]; PatientData reads an empty text as an empty
// list.
inline constexpr Key ListUnlockedPatient = "list_unlocked_patient";
// A whole number, which PatientData reads and writes without limiting its range.
inline constexpr Key NewPatientCount = "new_patient_count";
}

// Module "WelcomeBack".
namespace DataWCB
{
inline constexpr Key ClaimRewardWCB = "ClaimRewardWCB";
inline constexpr Key WelcomeBack = "WelcomeBack";
// The stored text is "TimeOpen", spelled otherwise than the constant, so search saves for the
// text.
inline constexpr Key TimeOPen = "TimeOpen";
inline constexpr Key TimeCloseD1 = "TimeCloseD1";
inline constexpr Key TimeCloseD2 = "TimeCloseD2";
inline constexpr Key TimeCloseD3 = "TimeCloseD3";
inline constexpr Key IDTask1 = "IDTask1";
inline constexpr Key IDTask2 = "IDTask2";
inline constexpr Key IDTask3 = "IDTask3";
inline constexpr Key ClaimRewardTask1 = "ClaimRewardTask1";
inline constexpr Key ClaimRewardTask2 = "ClaimRewardTask2";
inline constexpr Key ClaimRewardTask3 = "ClaimRewardTask3";
inline constexpr Key PointTask1_D1 = "PointTask1_D1";
inline constexpr Key PointTask1_D2 = "PointTask1_D2";
inline constexpr Key PointTask1_D3 = "PointTask1_D3";
inline constexpr Key PointTask2_D2 = "PointTask2_D2";
inline constexpr Key PointTask2_D3 = "PointTask2_D4";
inline constexpr Key PointTask3_D2 = "PointTask3_D2";
inline constexpr Key PointTask3_D3 = "PointTask3_D3";
inline constexpr Key PointTask4_D2 = "PointTask4_D2";
inline constexpr Key PointTask4_D3 = "PointTask4_D3";
inline constexpr Key Wcb_Extra_1 = "Wcb_Extra_1";
inline constexpr Key Wcb_Extra_2 = "Wcb_Extra_2";
inline constexpr Key Wcb_Extra_3 = "Wcb_Extra_3";
inline constexpr Key Time_Extra_1 = "Time_Extra_1";
inline constexpr Key Time_Extra_2 = "Time_Extra_2";
inline constexpr Key Time_Extra_3 = "Time_Extra_3";
inline constexpr Key OpenWelcomeBack = "OpenWelcomeBack";
}
}
