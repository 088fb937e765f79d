/*
 * Holds the one fixed table of boosters and searches it by type or by the reward that gives free
 * use. What is handed out points into that static table, so it stays valid for the whole run and
 * nobody has to free it.
 */
#include "data/Boosters.h"

#include <algorithm>

std::span<const Booster> Boosters::All()
{
    using Type = BOOST_TYPE;
    using namespace DataKey::CurrencyKey;
    using enum REWARD_TYPE;
    // The number is a row of the booster table, not a position here. The last four have no free
    // use, so their until stays nullptr.
    static constexpr Booster all[] = {
        {Type::Freeze, FREEZE, Boost_Freeze, 7, FREEZE_INFI, Boost_Freeze_Infi},
        {Type::Rocket, ROCKET, Boost_Rocket, 6, ROCKET_INFI, Boost_Rocket_Infi},
        {Type::RobotService, ROBOTSERVICE, Boost_RobotService, 8, ROBOTSERVICE_INFI, Boost_RobotService_Infi},
        {Type::SuperMachine, SUPERMACHINE, Boost_SuperMachine, 10, SUPERMACHINE_INFI, Boost_SuperMachine_Infi},
        {Type::DoubleRevenue, DOUBLEREVENUE, Boost_DoubleRevenue, 9, DOUBLEREVENUE_INFI, Boost_DoubleRevenue_Infi},
        {Type::CleanMachine, CLEANMACHINE, Boost_CleanMachine, 12, CLEANMACHINE_INFI, Boost_CleanMachine_Infi},
        {Type::DoctorSkill, DOCTORSKILL, Boost_DoctorSkill, 11, DOCTORSKILL_INFI, Boost_DoctorSkill_Infi},
        {Type::NMT, NMT, Boost_NMT, 1},
        {Type::NMC, NMC, Boost_NMC, 2},
        {Type::PATIENCE, PATIENCE, Boost_Patience, 4},
        {Type::NSC, NSC, Boost_NSC, 3},
    };
    return all;
}

const Booster* Boosters::Find(BOOST_TYPE type)
{
    const auto found = std::ranges::find(All(), type, &Booster::type);
    return found == All().end() ? nullptr : &*found;
}

const Booster* Boosters::FindUnlimited(REWARD_TYPE time)
{
    // Without the test of until, a search for NONE would find NMT.
    for (const Booster& booster : All())
        if (booster.until && booster.unlimited == time)
            return &booster;
    return nullptr;
}
