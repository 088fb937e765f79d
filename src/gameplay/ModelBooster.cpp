#include "gameplay/ModelBooster.h"

#include "foundation/SharedTables.h"

void ModelBooster::LoadInfo() {}

int ModelBooster::LoadNumBoost() const
{
    return {};
}

bool ModelBooster::IsUnlock() const
{
    return {};
}

void ModelBooster::ShowRunning(bool) {}

const BoostItemData& ModelBooster::Data() const
{
    static const std::map<BOOST_TYPE, int> rows{{BOOST_TYPE::Freeze, 7},
                                                {BOOST_TYPE::Rocket, 6},
                                                {BOOST_TYPE::RobotService, 8},
                                                {BOOST_TYPE::SuperMachine, 10},
                                                {BOOST_TYPE::DoubleRevenue, 9},
                                                {BOOST_TYPE::CleanMachine, 12},
                                                {BOOST_TYPE::DoctorSkill, 11},
                                                {BOOST_TYPE::NMT, 1},
                                                {BOOST_TYPE::NMC, 2},
                                                {BOOST_TYPE::PATIENCE, 4},
                                                {BOOST_TYPE::NSC, 3}};
    return SharedTables::dictBooster.At(rows.at(_boostType));
}
