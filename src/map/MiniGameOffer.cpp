/*
 * Decides whether a mini-game comes before the player's level, and which row of the pin table it
 * plays. CheckUnlockMiniGame rules out endless levels and a lack of games, then asks OfferedLevel
 * for a planned level; only where none is planned does HelpsWithoutLives decide. The plan rests on
 * counters saved per hospital, while Pass closes the current level for both ways.
 */
#include "map/MiniGameOffer.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/SharedTables.h"
#include "foundation/TableGameConfig.h"
#include "map/TableGamePullPin.h"
#include "popups/UIController.h"
#include "storage/Preferences.h"

namespace
{
// Of the current hospital, in the common category.
std::string KeyOf(const char* name)
{
    return name + std::to_string(GameSetting::IDHospital());
}

int Saved(const char* name)
{
    return DataManager::GetDataModel().common.GetInt(KeyOf(name).c_str());
}

bool IsSwitchedOn(const ItemGamePullPin& row)
{
    // ModePin 0 follows one switch and every other value the second; only exactly 1 means on.
    const TableGameConfig& config = GameConfigManager::Instance->tableGameConfig;
    return (row.ModePin == 0 ? config.ShowASMR : config.ShowPullpin) == 1;
}

constexpr DataKey::Key kPassed = "MiniGamePassed"; // the last level whose game was won or skipped

bool IsOpen(int level)
{
    // Only the player's own level can be open. kPassed holds a single level, so each Pass
    // overwrites the one before.
    return level == GameData::OnGetLevel() && !Preferences::HasKey("SkipMiniLevel" + std::to_string(level)) &&
           DataManager::GetDataModel().common.GetInt(kPassed) != level;
}
}

void MiniGameOffer::Pass()
{
    const int level = GameData::OnGetLevel();
    Preferences::SetInt("SkipMiniLevel" + std::to_string(level), 1); // the first one's lessons ask for it
    DataManager::GetDataModel().common.SetInt(kPassed, level);
}

bool MiniGameOffer::CheckUnlockMiniGame()
{
    if (GameData::OnGetLevel() > GameSetting::TotalLevelHos(GameSetting::IDHospital()))
        return false; // endless levels come
    if (DataManager::m_DataCurrency().TotalLevelMiniGamePullPin() >
            GameConfigManager::Instance->tableGameConfig.MaxLevelMiniGame ||
        GameFor(GameData::OnGetLevel()) == 0)
        return false;
    // A level planned from the skips may lie ahead; then the check ends here and the lack of lives
    // isn't asked about.
    if (const int level = OfferedLevel(); level != 0)
    {
        if (!IsOpen(level))
            return false;
        DataManager::GetDataModel().common.SetInt(KeyOf("currentLevelShow").c_str(), level);
        return true;
    }
    return HelpsWithoutLives();
}

// The more often mini-games were skipped, the longer it takes until the next one.
int MiniGameOffer::OfferedLevel()
{
    const LevelUnlockMiniGame* const row = SharedTables::dictUnlockMiniGame.Find(GameSetting::IDHospital());
    if (!row)
        return 0;
    // With CountSkep {2, 4}, QuanlityLevel {5, 10} and LevelSkip 12, three skips give level 17 and
    // four or more give 22. Below two skips the fixed list decides.
    const int skips = Saved("countSkip");
    for (std::size_t i = 0; i < std::min(row->CountSkep.size(), row->QuanlityLevel.size()); ++i)
        if (skips >= row->CountSkep[i] && (i + 1 == row->CountSkep.size() || skips < row->CountSkep[i + 1]))
            return Saved("LevelSkip") + row->QuanlityLevel[i];
    const auto fixed = std::ranges::find_if(row->Level, IsOpen);
    return fixed == row->Level.end() ? 0 : *fixed;
}

bool MiniGameOffer::HelpsWithoutLives()
{
    const int level = GameData::OnGetLevel(), last = Saved("currentLevelShow");
    const int distance = GameConfigManager::Instance->tableGameConfig.LevelLoseShowMinigame;
    // With a distance of 3 and the last planned offer at level 10, only level 13 fits, not 14. A
    // last of 0 means that none was noted in this hospital.
    return DataManager::m_DataCurrency().CurrentHeart() == 0 && IsOpen(level) &&
           (last == 0 || level - distance == last);
}

int MiniGameOffer::GameFor(int level)
{
    const auto& rows = GameConfigManager::Instance->tableGamePullPin.datas;
    const auto find = [&rows](const auto& isWanted)
    {
        const auto row = std::ranges::find_if(rows, isWanted);
        return row == rows.end() ? 0 : row->Level;
    };
    // The level's own row may be of either kind, but the substitute is the first board of pins
    // without a mark of having been won.
    const int own = find([level](const auto& row) { return row.LevelUnlock == level && IsSwitchedOn(row); });
    return own != 0 ? own
                    : find(
                          [](const auto& row)
                          {
                              const std::string won = DataKey::CommonKey::LevelMiniGame + std::to_string(row.Level);
                              return row.ModePin == 1 && IsSwitchedOn(row) && DataManager::GetTutorial(won) == 0;
                          });
}
