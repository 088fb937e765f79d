/*
 * Describes the ending level as pairs of a name and a text for the tracking service. The caller
 * passes what was reached; the target, the boosters in use and the counts of help come from static
 * fields of GameSetting and GameController, so it has to run while these still hold the values of
 * that level.
 */
#include "levelflow/LevelReport.h"

#include "foundation/GameSetting.h"
#include "gameplay/GameController.h"
#include "levelflow/ManageBoostLevel.h"

ByteBrewTracking::Parameters LevelReport::Parameters(int reached)
{
    // All values go out as text: 30 reached of 40 gives "30" under Goal and "40" under Target.
    return {{"Goal", std::to_string(reached)},
            {"Target", std::to_string(GameSetting::GoalLevel)},
            {"InfinityBoost1", Flag(GameSetting::isInfinityBoost1)},
            {"InfinityBoost2", Flag(GameSetting::isInfinityBoost2)},
            {"InfinityBoost3", Flag(GameSetting::isInfinityBoost3)},
            {"InfinityBoost4", Flag(GameSetting::isInfinityBoost4)},
            {"Using_DoubleSpeed", Flag(GameSetting::isUsingRocket)},
            {"Using_SupperMachine", Flag(GameSetting::isUsingSuperMachine)},
            {"Using_DoubleEarning", Flag(GameSetting::isUsingDoubleRevenue)},
            {"Using_DoctorSkill", Flag(GameSetting::isUsingDoctorSkill)},
            {"UsingNMC", std::to_string(GameController::numUsingNMC)},
            {"UsingNMT", std::to_string(GameController::numUsingNMT)},
            {"UsingChance", std::to_string(GameController::numUsingChance)},
            {"UsingPatience", std::to_string(GameController::numUsingPatience)},
            {"DifficultLevel", std::to_string(GameSetting::DifficultLevel())}};
}
