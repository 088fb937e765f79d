/*
 * Compares prices, levels and upgrades with what the player has, and keeps the progress through a
 * chain of popups as a text. The price checks share IsEnough. The popup methods build the expected
 * path anew with PathOf and compare it as a whole, so the caller has to hand back the text
 * unchanged.
 */
#include "foundation/PlayerChecks.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/GameSetting.h"
#include "foundation/UpgradeData.h"

namespace
{
bool IsEnough(int owned, int price, int& missing)
{
    // With 70 owned, a price of 100 leaves 30 missing. With 120 owned it is 0, not -20.
    missing = std::max(price - owned, 0);
    return missing == 0;
}

// Without what never opens there, and the ranks after the list of prices: doctors learn on for ever.
bool IsFullyUpgraded(const std::vector<UpgradeItemData>& rows, const std::string& group, int hospital)
{
    const int lastLevel = GameSetting::TotalLevelHos(hospital);
    // For hospital 2 and the nurse's row 4 this gives "RankNurseItem24". Ranks are found by this
    // text, so its parts and their order must stay.
    const std::string key = "Rank" + group + "Item" + std::to_string(hospital);
    return std::all_of(rows.begin(), rows.end(),
                       [&](const UpgradeItemData& row)
                       {
                           const float rank = GameData::GetRankUpgrade(key + std::to_string(row.ID), 1, hospital);
                           // With three prices, rank 3 isn't enough yet and rank 4 is.
                           return row.LevelUnlock > lastLevel || static_cast<std::size_t>(rank) > row.Price.size();
                       });
}

// Reads the table itself: UpgradeData::LoadLocalCfg would make the hospital's values those of the running game.
bool IsFullyUpgraded(int hospital)
{
    const auto table = TableFiles::Load<UpgradeData>(UpgradeData::TABLE_NAME + std::to_string(hospital));
    return IsFullyUpgraded(table.Nurse, "Nurse", hospital) && IsFullyUpgraded(table.Doctor, "Doctor", hospital) &&
           IsFullyUpgraded(table.AutoDevice, "AutoDevice", hospital) &&
           IsFullyUpgraded(table.Device, "Device", hospital) && IsFullyUpgraded(table.Revenue, "Revenue", hospital) &&
           IsFullyUpgraded(table.Patience, "Patience", hospital);
}

std::string PathOf(const std::vector<std::string>& steps, std::size_t count)
{
    std::string path;
    for (std::size_t i = 0; i < count; ++i)
        path += (i == 0 ? "" : ">") + steps.at(i);
    return path;
}
}

bool PlayerChecks::CheckEnoughCoin(int coinPrice, int& coinInsufficient)
{
    return IsEnough(DataManager::GetWorldmapCoin(GameSetting::IDWorldMap), coinPrice, coinInsufficient);
}

bool PlayerChecks::CheckEnoughGem(int gemPrice, int& gemInsufficient)
{
    return IsEnough(DataManager::m_DataCurrency().CurrentGem(), gemPrice, gemInsufficient);
}

bool PlayerChecks::CheckEnoughBoost(BOOST_TYPE boostType)
{
    return DataManager::m_DataCurrency().GetBoost(boostType) > 0;
}

bool PlayerChecks::CheckUnlockFeature(int levelUnlock)
{
    return GameData::OnGetLevel() >= levelUnlock;
}

bool PlayerChecks::CheckFullUpgrade()
{
    // Loads the tables of one hospital after another and stops at the first that has something
    // left.
    for (int hospital = 1; hospital <= GameSetting::IDHospital(); ++hospital)
        if (!IsFullyUpgraded(hospital))
            return false;
    return true;
}

std::string PlayerChecks::AddStepAutoShowPopup(const std::vector<std::string>& listStep, const std::string& currentStep,
                                               int step)
{
    // A step outside 1 to the length of the list can make at() in PathOf throw.
    const auto before = static_cast<std::size_t>(step - 1);
    // With the list A, B, C, step 2 turns "A" into "A>B"; taken again it finds "A>B" instead of
    // "A" and gives an empty text. Step 1 fits whatever came before.
    const bool isNext = before == 0 || currentStep == PathOf(listStep, before);
    return isNext ? PathOf(listStep, before + 1) : std::string();
}

bool PlayerChecks::CheckStepAutoShowPopup(const std::vector<std::string>& listStep, const std::string& currentStep)
{
    return currentStep == PathOf(listStep, listStep.size());
}
