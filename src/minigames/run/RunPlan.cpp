/*
 * Chooses by counting: Begin turns percentages into quotas, NextKind draws among the kinds that
 * Fits lets through, and Count books the choice, which changes what fits next. Begin has to come
 * first, because with quotas of zero nothing but obstacles would follow.
 */
#include "minigames/run/RunPlan.h"

#include "core/Random.h"
#include "data/Boosters.h"
#include "foundation/GameUtils.h"
#include "foundation/SharedTables.h"

#include <algorithm>

namespace
{
constexpr int kInfiHeart = 5; // its row in the table of boosters

const std::vector<RunItemKind>& Kinds()
{
    using enum RunShare;
    const auto booster = [](std::size_t picture, BOOST_TYPE type)
    {
        const Booster* const row = Boosters::Find(type);
        return RunItemKind{BoostGP, picture, true, RunTarget::Box, row->reward, row->row};
    };
    // Built once and kept, so the references and pointers that KindOf and NextKind give out stay
    // valid.
    static const std::vector<RunItemKind> kinds{
        {Die, 0, false, RunTarget::None},
        {Point, 1, true, RunTarget::Point},
        {Gem, 3, false, RunTarget::Gem, REWARD_TYPE::GEM},
        {Coin, 2, false, RunTarget::Coin, REWARD_TYPE::COIN},
        {BoostMiniGame, 4, true, RunTarget::Shield},
        booster(5, BOOST_TYPE::Rocket),
        booster(6, BOOST_TYPE::Freeze),
        booster(7, BOOST_TYPE::CleanMachine),
        booster(8, BOOST_TYPE::RobotService),
        booster(9, BOOST_TYPE::DoctorSkill),
        booster(10, BOOST_TYPE::DoubleRevenue),
        booster(11, BOOST_TYPE::SuperMachine),
        {BoostGP, 12, true, RunTarget::Box, REWARD_TYPE::INFINITY_HEART, kInfiHeart},
    };
    return kinds;
}
}

void RunPlan::Begin(const ItemMiniGameRun& row, float totalItem)
{
    *this = {};
    maxItemDie = row.maxItemDie;
    maxItemReward = row.maxItemReward;
    // The order must be that of RunShare, whose values are the indices into quota and made.
    const std::array percents{row.percentDie,  row.percentPoint,         row.percentGem,
                              row.percentCoin, row.percentBoostMiniGame, row.percentBoostGP};
    // 30 percent of 60 items is a quota of 18. A quota of 1.5 lets two through, since IsOpen asks
    // whether fewer were made.
    std::ranges::transform(percents, quota.begin(), [totalItem](float percent) { return percent / 100 * totalItem; });
}

const RunItemKind& RunPlan::KindOf(RunShare share)
{
    return *std::ranges::find(Kinds(), share, &RunItemKind::share);
}

int RunPlan::NextLane()
{
    std::vector<int> others;
    for (int other = 0; other < kLanes; ++other)
        if (other != lane)
            others.push_back(other);
    // Lanes count from 0 here. At first lane is -1, so all three can be picked, later only two.
    return lane = Random::Pick(others);
}

bool RunPlan::Fits(const RunItemKind& kind) const
{
    if (!IsOpen(kind.share))
        return false;
    if (kind.share == RunShare::Die)
        return countDie < maxItemDie;
    // A boosterRow of 0 needs no unlocking.
    return countReward < maxItemReward &&
           (kind.boosterRow == 0 ||
            GameUtils::CheckUnlockFeature(SharedTables::dictBooster.At(kind.boosterRow).LevelUnlock));
}

const RunItemKind& RunPlan::NextKind()
{
    using enum RunShare;
    // Boosters don't count here: once the other rewards are used up, only obstacles come,
    // uncounted and without regard to maxItemDie.
    if (std::ranges::none_of(std::array{Point, Gem, Coin, BoostMiniGame}, [this](RunShare s) { return IsOpen(s); }))
        return KindOf(Die);
    std::vector<const RunItemKind*> fitting;
    for (const RunItemKind& kind : Kinds())
        if (Fits(kind))
            fitting.push_back(&kind);
    // Too many rewards in a row, and the obstacles are used up: one more of those.
    const RunItemKind& next = fitting.empty() ? KindOf(Die) : *Random::Pick(fitting);
    Count(next.share);
    return next;
}

void RunPlan::Count(RunShare share)
{
    // An item ends the other side's streak: with a maxItemDie of 2, two obstacles keep Fits from
    // allowing a third until a reward sets countDie to 0.
    ++made.at(static_cast<std::size_t>(share));
    if (share == RunShare::Die)
    {
        ++countDie;
        countReward = 0;
    }
    else
    {
        ++countReward;
        countDie = 0;
    }
}
