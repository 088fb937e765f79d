#pragma once

#include "core/Fields.h"

// The boosters that are counted; saves and reports use the numbers and names. Each has a line in Boosters.cpp.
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
