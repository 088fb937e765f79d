#pragma once

#include "gameplay/LevelBooster.h"
#include "levelflow/BoosterCard.h"
#include "popups/Refusal.h"

#include <array>

// The boosters that the player may switch on for a level: before it begins, and while it is paused.
class ManageBoostLevel final : public Component
{
public:
    static inline Ref<ManageBoostLevel> Instance;

    std::vector<Ref<BoosterCard>> cards; // in the order of LevelBooster::At

    void OnEnable() override;
    void OnDisable() override;

    void LoadInfoBoot();

    // A tap on a booster that is open.
    void UsingBoostRocket() { Tap(0); }
    void UsingBoostDoctorSkill() { Tap(1); }
    void UsingBoostDoubleRevenue() { Tap(2); }
    void UsingBoostSuperMachine() { Tap(3); }

    void CheckMinusBoost(); // spends what was chosen before the level
    bool HasChosen(int slot) const { return chosen.at(static_cast<std::size_t>(slot)); }
    void Drop(); // takes back what was chosen here

private:
    void Load(int slot);
    void Tap(int slot);
    void Click(int slot);
    void Choose(int slot, bool value);
    void Buy(const LevelBooster& booster);
    void ShowUnlockLevel(int slot);
    void CountDown();
    void EndUnlimited(int slot);

    std::array<bool, LevelBooster::kCount> chosen{}; // here, by a tap
    Refusal refusal;
};
FIELDS(ManageBoostLevel, cards)
