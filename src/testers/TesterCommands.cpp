/*
 * Holds the table of windows and commands behind the testers' panel. CheatQA shows a window's rows
 * and calls the plain function pointer of the row that was clicked, so a command takes no
 * arguments and finds its target through the game's shared managers. Currency commands write to
 * the player's data at once, while those that end a level or a mini-game do nothing during a
 * tutorial or when there is nothing running to end.
 */
#include "testers/TesterCommands.h"

#include "data/Boosters.h"
#include "data/DataCurrency.h"
#include "data/DataFashion.h"
#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/HeartController.h"
#include "data/PurchaseKeys.h"
#include "foundation/CheatQA.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TYPE_ECONOMY.h"
#include "foundation/TableGameConfig.h"
#include "gameplay/GameController.h"
#include "minigames/MiniGameLevel.h"
#include "minigames/care/MiniGameManager.h"
#include "popups/UIController.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/SeasonPassManager.h"
#include "storage/Preferences.h"
#include "testers/PopupTour.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr const char *kReason = "CheatQA", *kTest = "QATest", *kReset = "ResetBoost";

DataCurrency& Purse()
{
    return DataManager::m_DataCurrency();
}

// Looked up anew on each call, so a command follows the world map that is current at the click.
DataWorldmap& Map()
{
    return DataManager::GetDataWorldmap(GameSetting::IDWorldMap);
}

void AddCoins()
{
    DataManager::AddWorldmapCoin(GameSetting::IDWorldMap, 1'000'000, kReason, "Add Coin", TYPE_ECONOMY::EARN, true);
}

void ResetCoins()
{
    // Sets the balance to 0 outright, where AddCoins adds to it.
    DataManager::SetWorldmapCoin(GameSetting::IDWorldMap, 0, kReason, "Add Coins", false);
}

void AddGems()
{
    Purse().AddGem(100'000, TYPE_ECONOMY::EARN, kReason, "Add Gems", true);
}

void ResetGems()
{
    Purse().SetGem(0, TYPE_ECONOMY::EARN, kReason, "Add Gems", false);
}

void AddHeart()
{
    HeartController::SetNumHeart(HeartController::GetMaxHeart()); // also where there were more
}

void AddOutfitPart()
{
    // Called without an argument the value is read, with one it is written; the stars below work
    // the same way.
    const auto& collected = DataManager::m_DataFashion().countItemCollect;
    collected(collected() + 1);
}

void AddStar()
{
    const auto& stars = DataManager::GetDataHospital(GameSetting::IDHospital()).TotalStars;
    stars(stars() + 1);
}

// Takes the ending as a pointer to a member, so winning and losing share the same two guards.
void EndLevel(void (GameController::*end)())
{
    if (!TutorialManage::isTutorial && GameController::Instance)
        ((*GameController::Instance).*end)();
}

void WinMiniGame()
{
    if (!TutorialManage::isTutorial && MiniGameManager::Instance)
        MiniGameManager::Instance->CheatForQA();
}

void WinEndlessRun()
{
    // Tested here as well as in EndLevel, because the run's settings must not change during a
    // tutorial.
    if (TutorialManage::isTutorial)
        return;
    GameSetting::isAddCoinGemMinigame = 3;
    // The kind of run has to be set before the level ends, so that the win is handled as one of an
    // endless mini-game.
    GameSetting::Run = RunKind::MiniEndLess;
    EndLevel(&GameController::CheatGamewin);
}

void ResetBoost()
{
    for (const Booster& booster : Boosters::All())
    {
        Purse().SetBoost(booster.type, kTest, kReset, 0, true);
        // Only boosters with an end time have an unlimited form to clear as well.
        if (booster.until)
            Purse().SetBoostInfi(booster.unlimited, kTest, kReset, 0, true);
    }
}

void AddSeasonPoints()
{
    DataManager::GetDataModel().seasonPass.AddScore(SeasonPassManager::ID(), 50, true);
}

// A template rather than a parameter, since a row can hold only a function without arguments; each
// type yields its own function.
template <REWARD_TYPE type>
void AddMinute()
{
    Purse().AddBoostInfi(type, kTest, kReset, TYPE_ECONOMY::EARN, 60, true);
}

template <int hospital>
void ForgetPack()
{
    // ForgetPack<4> deletes the key "DownloadBundleHos4".
    Preferences::DeleteKey("DownloadBundleHos" + std::to_string(hospital));
}

std::string Database()
{
    // The panel can be drawn before the configuration exists, and then the note says "Default".
    const auto config = GameConfigManager::Instance;
    return "DB\n" + (config ? config->tableGameConfig.TypeDatabase : "Default");
}
}

const std::array<TesterWindow, 7>& TesterWindows()
{
    using enum REWARD_TYPE;
    // Built on the first call and kept, so references to its rows stay valid. The lambdas capture
    // nothing, which is what lets them become function pointers. The order counts: windows open in
    // this order, and a command's place in its list is the row that shows it. An empty {} keeps a
    // place free, so in "Navigation" the second row is hidden and "Remove Ads" stays in the third.
    // The window with the Database note has five such empty rows.
    static const std::array<TesterWindow, 7> windows{{
        {"GameVar",
         {{{"Add Coins", AddCoins},
           {"Add Gems", AddGems},
           {"Add Heart", AddHeart},
           {"Reset Coins", ResetCoins},
           {"Reset Gems", ResetGems}}}},
        {"Map",
         {{{"Next UI", PopupTour::Next},
           {"Add Keys", [] { Map().TotalKeys(Map().TotalKeys() + 1); }},
           {"Add Card", [] { Map().TotalCard(Map().TotalCard() + 1); }},
           {"Add Star", AddStar},
           {"Close Cheat", [] { CheatQA::Instance->Close(); }}}}},
        {"Card",
         {{{"Unlock Level", ScreenOpeners::InitUnlockLevel},
           {"Gamewin", [] { EndLevel(&GameController::CheatGamewin); }},
           {"Gamelose", [] { EndLevel(&GameController::CheatGamelose); }},
           {"WinMinigame", WinMiniGame},
           {"Add FSQuest", AddOutfitPart}}}},
        {"Navigation",
         {{{"Reset USD", [] { Purse().SetUSD(0, true); }},
           {},
           {"Remove Ads", [] { DataManager::GetDataModel().iap.SetInt(DataKey::IAPKey::NoAds, 1); }},
           {"ResetBoost", ResetBoost},
           {"Add SSP Score", AddSeasonPoints}}}},
        {"key",
         {{{"Infi Speed", AddMinute<ROCKET_INFI>},
           {"Infi Double", AddMinute<DOUBLEREVENUE_INFI>},
           {"Infi Machine", AddMinute<SUPERMACHINE_INFI>},
           {"Infi Doctor", AddMinute<DOCTORSKILL_INFI>},
           {"Infi clean", AddMinute<CLEANMACHINE_INFI>}}}},
        {"key", {}, Database},
        {"key",
         {{{"Scenes", MiniGameLevel::Open},
           {"DownloadBundleHos4", ForgetPack<4>},
           {"DownloadBundleHos5", ForgetPack<5>},
           {"DownloadBundleHos6", ForgetPack<6>},
           {"GamewinMinigame", WinEndlessRun}}}},
    }};
    return windows;
}
