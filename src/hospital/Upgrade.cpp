/*
 * Works out ranks, prices and effects of the current hospital's upgrades from its tables and the
 * save. An Upgrade holds only its group and table row; the rank is read from the save at each
 * call, so copies of it don't become outdated. Raise saves the new rank and then the value that
 * the levels use, such as a treatment time or a number of places. All gathers the rows group by
 * group, and Recommended filters and sorts them. The table kKinds holds what differs between the
 * groups: rows, keys, names for reports and currency.
 */
#include "hospital/Upgrade.h"

#include "data/DataKey.h"
#include "data/GameData.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/Hospitals.h"

#include <cmath>

namespace
{
struct Kind
{
    // A pointer to a member, so that Of can read the rows of any group with the same loop.
    std::vector<UpgradeItemData> UpgradeData::*rows;
    std::string_view rank;           // key
    const char *changeType, *detail; // for the reports
    REWARD_TYPE currency = REWARD_TYPE::COIN;
};

// In the order of UpgradeGroup.
const Kind kKinds[] = {
    {&UpgradeData::Nurse, DataKey::DataUpgradeKey::RankNurseItem, "UpgradeNurse", "UpgradeNurseItem_"},
    {&UpgradeData::Doctor, DataKey::DataUpgradeKey::RankDoctorItem, "UpgradeDoctor", "UpgradeDoctorItem_"},
    {&UpgradeData::Device, DataKey::DataUpgradeKey::RankDeviceItem, "UpgradeDevice", "UpgradeDeviceItem_"},
    {&UpgradeData::Revenue, DataKey::DataUpgradeKey::RankRevenueItem, "UpgradeRevenue", "UpgradeRevenueItem_"},
    {&UpgradeData::Patience, DataKey::DataUpgradeKey::RankPatienceItem, "UpgradePatien", "UpgradePatienItem_"},
    {&UpgradeData::AutoDevice, DataKey::DataUpgradeKey::RankAutoDeviceItem, "UpgradeAutoDevice", "UpgradeAutoDevice_",
     REWARD_TYPE::GEM}};

const Kind& KindOf(UpgradeGroup group)
{
    // The group's value is the index, so a new group needs its row at the same place in the table.
    return kKinds[static_cast<std::size_t>(group)];
}

std::string RankKey(const Upgrade& upgrade)
{
    // In hospital 2 the upgrade with ID 3 gets the group's key followed by 23. Changing this form
    // would lose the ranks in existing saves.
    return std::string(KindOf(upgrade.group).rank) + std::to_string(GameSetting::IDHospital()) +
           std::to_string(upgrade.data.ID);
}

// What would open after the hospital's last level isn't there yet.
std::vector<Upgrade> Of(UpgradeGroup group)
{
    const int lastLevel = GameSetting::TotalLevelHos(GameSetting::IDHospital());
    std::vector<Upgrade> upgrades;
    for (const UpgradeItemData& row : GameConfigManager::Instance->upgradeData.*KindOf(group).rows)
        if (row.LevelUnlock <= lastLevel)
            upgrades.push_back({group, row});
    return upgrades;
}

int At(const std::vector<int>& values, int place)
{
    return values.at(static_cast<std::size_t>(place));
}

float Cut(float time, int percent)
{
    // 20 percent off 10 seconds leaves 8.
    return time * (1 - static_cast<float>(percent) / 100);
}
}

int Upgrade::Rank() const
{
    // No rank is below 1, because prices and properties are looked up at rank - 1.
    const int rank = std::max(static_cast<int>(GameData::GetRankUpgrade(RankKey(*this), 1)), 1);
    return group == UpgradeGroup::Device ? std::max(rank, RankOfPlaces()) : rank;
}

// A save of an earlier version may hold more places than its rank brings now. Nobody pays for them again.
int Upgrade::RankOfPlaces() const
{
    const auto owned = static_cast<int>(GameData::GetSlot(data.ID, static_cast<float>(data.Property1.at(0))));
    // With places of 1, 2 and 3 in the table, somebody who owns 2 has at least rank 2.
    return static_cast<int>(std::ranges::count_if(data.Property1, [owned](int places) { return places <= owned; }));
}

// What somebody has paid for stays open, though another version of the tables may open it later.
bool Upgrade::IsOpen() const
{
    return GameData::OnGetLevel() >= data.LevelUnlock || Rank() > 1;
}

int Upgrade::Price() const
{
    // Ranks beyond the list cost its last price plus a fixed sum for each further rank. With three
    // prices and PlusPrice 50, rank 5 is 2 beyond: the third price plus 100.
    const int count = static_cast<int>(data.Price.size()), beyond = std::max(Rank() - count, 0);
    return At(data.Price, Rank() - beyond - 1) + data.PlusPrice * beyond;
}

Purchase Upgrade::NextRank() const
{
    const Kind& kind = KindOf(group);
    return {.currency = kind.currency,
            .price = Price(),
            .changeType = kind.changeType,
            .detail = kind.detail + std::to_string(data.ID)};
}

void Upgrade::Raise() const
{
    const int rank = Rank() + 1;
    // Saved before the effects, because SetTreatmentTime reads the rank again.
    GameData::SetRankUpgrade(RankKey(*this), static_cast<float>(rank));
    switch (group)
    {
    case UpgradeGroup::Nurse: // her ranks say it all
        return;
    case UpgradeGroup::Doctor:
        return SetTreatmentTime();
    case UpgradeGroup::Device:
        return ImproveDevice(rank);
    case UpgradeGroup::Revenue:
    {
        const float coins = GameData::GetRevenue(data.ID, static_cast<float>(data.Property2.at(0)));
        // The percentage applies to what is already earned: 100 coins with 10 percent become 110,
        // and the next rank builds on 110. The result is rounded to whole coins.
        const float more = static_cast<float>(At(data.Property1, rank - 1)) / 100 + 1;
        return GameData::SetRevenue(data.ID, std::nearbyint(coins * more));
    }
    case UpgradeGroup::Patience: // the first one adds chairs, the others seconds
        // Replaces the stored value, as the table lists the full amount for each rank.
        return GameData::SetPatience(data.ID,
                                     static_cast<float>(At(data.ID == 1 ? data.Property1 : data.Property2, rank - 1)));
    case UpgradeGroup::AutoDevice:
        return GameData::SetDeviceAuto(data.ID, 1);
    }
}

// Places first, then time; some devices have only one of them.
void Upgrade::ImproveDevice(int rank) const
{
    const int places = static_cast<int>(data.Property1.size());
    float slots = GameData::GetSlot(data.ID, static_cast<float>(data.Property1.at(0)));
    float time = GameData::GetSpeed(data.ID, static_cast<float>(data.Property2.at(0)));
    // With three places listed, rank 2 takes the second of them, while rank 4 is the first to save
    // time and reads Property2 at 1. Its entry 0 is the time to begin with. Each cut applies to
    // the time already shortened: 10 seconds less 10 percent twice are 8.1.
    if (rank <= places)
        slots = static_cast<float>(At(data.Property1, rank - 1));
    else
        time = Cut(time, At(data.Property2, rank - places));
    GameData::SetSlot(data.ID, slots);
    GameData::SetSpeed(data.ID, time);
}

int Upgrade::TreatmentTime(int rank) const
{
    const int difficulty = GameSetting::Difficulty, base = data.Property1.at(0);
    // With a base of 10 and difficulty 5, rank 3 needs 3 * 10 = 30 seconds and rank 5 needs 10.
    // Each rank above that saves one second, down to the limit in Property2: with a limit of 6,
    // rank 7 needs 8 and rank 9 or higher 6. The inner minimum keeps a limit above the base from
    // making a doctor slower.
    return rank < difficulty ? (difficulty - rank + 1) * base
                             : std::max(base + difficulty - rank, std::min(base, data.Property2.at(0)));
}

void Upgrade::SetTreatmentTime() const
{
    GameData::SetSpeedHealing(data.ID, static_cast<float>(TreatmentTime(Rank())));
}

bool Upgrade::HelpsNow() const
{
    constexpr int kFirstForEmergencies = 5; // who are seen to long before even the least patience ends
    if (group == UpgradeGroup::Patience && Hospitals::HasEmergencies())
        return data.ID < kFirstForEmergencies;
    // Groups other than doctors pass. A doctor passes only while the next rank saves time; one who
    // has reached the limit doesn't.
    return group != UpgradeGroup::Doctor || TreatmentTime(Rank() + 1) < TreatmentTime(Rank());
}

void Upgrade::SetTreatmentTimes()
{
    for (const Upgrade& doctor : Of(UpgradeGroup::Doctor))
        doctor.SetTreatmentTime();
}

bool Upgrade::DoctorsKeepUp()
{
    // Also true when no doctor is hired. Those with numDoctor 0 don't count, however low their
    // rank.
    return std::ranges::none_of(
        Of(UpgradeGroup::Doctor), [](const Upgrade& doctor)
        { return GameData::GetDataDoctor(doctor.data.ID).numDoctor > 0 && doctor.Rank() < GameSetting::Difficulty; });
}

std::vector<Upgrade> Upgrade::All()
{
    std::vector<Upgrade> all;
    for (int group = 0; group < static_cast<int>(std::size(kKinds)); ++group)
        std::ranges::copy(Of(static_cast<UpgradeGroup>(group)), std::back_inserter(all));
    return all;
}

// Whoever begins needs a second place on the tray and a bed more than anything else.
bool Upgrade::IsFirstStep() const
{
    // Holds only until the first raise, since the rank is then 2.
    return GameSetting::IDHospital() == 1 && (group == UpgradeGroup::Nurse || group == UpgradeGroup::Device) &&
           data.ID == 1 && Rank() == 1;
}

std::vector<Upgrade> Upgrade::Recommended()
{
    std::vector<Upgrade> upgrades = All();
    // Must come before sorting: Priority looks up the current rank in IndexRCM, and here full
    // upgrades are already gone. Devices of the AutoDevice group are left out altogether.
    std::erase_if(upgrades,
                  [](const Upgrade& upgrade) {
                      return upgrade.group == UpgradeGroup::AutoDevice || upgrade.IsFull() || !upgrade.IsOpen() ||
                             !upgrade.HelpsNow();
                  });
    // Doctors who can't keep up come before machines and comfort, the others after them.
    const auto place = [](const Upgrade& upgrade)
    {
        if (upgrade.IsFirstStep())
            return std::pair(0, 0);
        if (upgrade.group != UpgradeGroup::Doctor)
            return std::pair(2, upgrade.Priority());
        // At difficulty 3 a doctor of rank 2 gets (1, 2), a machine of priority 4 gets (2, 4) and
        // a doctor of rank 3 gets (3, 3), so they come in this order. Among doctors the lowest
        // rank leads.
        return std::pair(upgrade.Rank() < GameSetting::Difficulty ? 1 : 3, upgrade.Rank());
    };
    // Stable, so that equals keep the order of All and the recommendation doesn't jump about.
    std::ranges::stable_sort(upgrades, {}, place);
    return upgrades;
}
