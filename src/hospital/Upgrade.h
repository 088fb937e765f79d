#pragma once

#include "foundation/UpgradeData.h"
#include "store/Purchase.h"

enum class UpgradeGroup
{
    Nurse,
    Doctor,
    Device,
    Revenue,
    Patience,
    AutoDevice
};

// An upgrade of the current hospital: its rank, what the next one costs, and what that changes in the levels.
class Upgrade
{
public:
    UpgradeGroup group = UpgradeGroup::Nurse;
    UpgradeItemData data;

    int Rank() const;
    bool IsFull() const { return Rank() >= data.MaxRank; }
    bool IsOpen() const; // the player's level allows the next rank
    // The next rank makes the coming level easier. A doctor's may only pay off once levels get more difficult, and the
    // comforts of emergencies are for those who leave them waiting.
    bool HelpsNow() const;
    Purchase NextRank() const;
    void Raise() const; // gives it

    // All that the hospital's table lists, group after group.
    static std::vector<Upgrade> All();
    // Those that can be bought and help now, the best choice first.
    static std::vector<Upgrade> Recommended();

    // A doctor needs longer in a level that is more difficult than his rank. Wherever a level or a rank changes, all
    // get their time for it.
    static void SetTreatmentTimes();
    static bool DoctorsKeepUp(); // all who are hired

private:
    int RankOfPlaces() const;
    int Price() const;
    void ImproveDevice(int rank) const;
    int TreatmentTime(int rank) const; // seconds
    void SetTreatmentTime() const;
    int Priority() const { return data.IndexRCM.at(static_cast<std::size_t>(Rank() - 1)); }
    bool IsFirstStep() const;
};
