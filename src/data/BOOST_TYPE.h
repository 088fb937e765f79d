#pragma once

#include "core/Fields.h"

// The boosters that are counted; saves and reports use the numbers and names.
enum class BOOST_TYPE
{
    Freeze,
    Rocket,
    RobotService,
    SuperMachine,
    DoubleRevenue,
    CleanMachine,
    DoctorSkill,
    NMT,
    NMC,
    PATIENCE,
    NSC
};
ENUM_NAMES(BOOST_TYPE, Freeze, Rocket, RobotService, SuperMachine, DoubleRevenue, CleanMachine, DoctorSkill, NMT, NMC,
           PATIENCE, NSC)

// Their rows in the table of boosters.
constexpr int BoosterRow(BOOST_TYPE type)
{
    constexpr int rows[] = {7, 6, 8, 10, 9, 12, 11, 1, 2, 4, 3};
    return rows[static_cast<std::size_t>(type)];
}
