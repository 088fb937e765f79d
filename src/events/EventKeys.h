/*
 * Holds the strings under which four event modules keep their values, one namespace for each
 * module. The constant is what the code uses, while the string is what stands in a save, and the
 * two don't always match. Some strings occur in more than one module, so a string alone doesn't
 * tell whose value it is.
 */
#pragma once

#include "data/DataKey.h"

// The names under which the live events are kept. Saves hold them: see RenamedKeys.h before you change one.
namespace DataKey
{
// Module "event_racing".
namespace DataEventRacingKey
{
inline constexpr Key ID = "IDER";
inline constexpr Key IDEvent = "IDEvent";
inline constexpr Key ERTimeEnd = "ER_timeEnd";
inline constexpr Key ERTimeStart = "ER_timeStart";
inline constexpr Key ERTimeShowFrom = "ERTimeShowFrom";
inline constexpr Key ERTimeShowTo = "ERTimeShowTo";
inline constexpr Key ERScoreNeedPush = "ERScoreNeedPush";
inline constexpr Key ERScoreCurrent = "ERScoreCurrent";
}

// Module "EventEmergencyRush".
namespace DataEmergencyRushKey
{
// All eight strings here equal those of DataEventRacingKey. Only the module keeps the race and the
// Emergency Rush apart, so a key must go with its own module.
inline constexpr Key ID = "IDER";
inline constexpr Key IDEvent = "IDEvent";
inline constexpr Key ERTimeEnd = "ER_timeEnd";
inline constexpr Key ERTimeStart = "ER_timeStart";
inline constexpr Key ERTimeShowFrom = "ERTimeShowFrom";
inline constexpr Key ERTimeShowTo = "ERTimeShowTo";
inline constexpr Key ERScoreNeedPush = "ERScoreNeedPush";
inline constexpr Key ERScoreCurrent = "ERScoreCurrent";
}

// Module "EventEndless".
namespace EventEndlessData
{
inline constexpr Key EventEndless = "EventEndless";
inline constexpr Key BuyTask = "BuyTask";
inline constexpr Key TimeCloseEventEndless = "TimeCloseEventEndless";
inline constexpr Key TimeResetEvent = "TimeResetEvent";
}

// Module "EventPhamarcy".
namespace DataEvent
{
inline constexpr Key TimeEventPharmacy = "TimeEventPharmacy";
// The spelling is part of the stored name.
inline constexpr Key EventPhamarcy = "EventPhamarcy";
inline constexpr Key PointEvent_A = "PointEvent_A";
inline constexpr Key PointEvent_B = "PointEvent_B";
inline constexpr Key PointEvent_C = "PointEvent_C";
inline constexpr Key PointEvent_D = "PointEvent_D";
inline constexpr Key PointEvent_E = "PointEvent_E";
inline constexpr Key TaskCompleted = "TaskCompleted";
inline constexpr Key ResetCompleted = "ResetCompleted";
// Constant and string differ here; saves know the longer one.
inline constexpr Key TimeResetWeek = "TimeResetWeekly";
inline constexpr Key TimeCloseEvent = "TimeCloseEvent";
inline constexpr Key TimeStart = "TimeStart";
inline constexpr Key TaskCanClaim = "TaskCanClaim";
}
}
