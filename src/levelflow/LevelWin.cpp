/*
 * Settles a won level and reports it. Settle works out the pay by the kind of run, counts the
 * level, pays, moves the player on and then informs the other features; the pay it returns is what
 * the caller can show. Report and ReportEnd only send tracking events and belong after Settle,
 * since they read values that it has changed. The input is the shared state in GameSetting, which
 * must still be that of the level just won.
 */
#include "levelflow/LevelWin.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "data/StoredJson.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/LevelKind.h"
#include "foundation/TYPE_ECONOMY.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TimeUtils.h"
#include "gameplay/GameController.h"
#include "levelflow/EndLessLevels.h"
#include "levelflow/LevelReport.h"
#include "levelflow/WinFeeds.h"
#include "retention/WelcomeBackManager.h"
#include "server/TableAvatar.h"
#include "services/MyFirebaseTracking.h"
#include "services/OnesignalManager.h"
#include "tutorial/TutorialManage.h"

using LevelEnd = MyFirebaseTracking::LevelEnd;

namespace
{
// Looked up at each call, so it follows a change of IDWorldMap.
DataWorldmap& Map()
{
    return DataManager::GetDataWorldmap(GameSetting::IDWorldMap);
}

// For stored values that are read by a call without an argument and written by a call with one.
template <class Value>
void AddOne(const Value& value)
{
    value(value() + 1);
}

int EndlessCoins()
{
    // Whole division drops the rest: 250 coins with a divisor of 100 give 2. A divisor of zero
    // pays nothing instead of dividing by zero.
    const int divisor = GameConfigManager::Instance->tableGameConfig.Endlessconvertcoin;
    return divisor == 0 ? 0 : GameSetting::CoinCusFinish / divisor;
}

LevelPay OfMiniGame()
{
    // The steps add up: three stars bring both coin bonuses and the gems, two stars only the coin
    // bonuses.
    const int stars = GameSetting::isAddCoinGemMinigame;
    LevelPay pay;
    // The fraction is cut off, so 75 coins at a ratio of 0.5 give 37.
    pay.coins = static_cast<int>(GameSetting::E_Ratio * static_cast<float>(GameSetting::CoinCusFinish));
    if (stars >= 1)
        pay.coins += GameSetting::rewardCoinMinigameEndLess1;
    if (stars >= 2)
        pay.coins += GameSetting::rewardCoinMinigameEndLess2;
    if (stars >= 3)
        pay.gems = GameSetting::rewardGemMinigameEndLess;
    return pay;
}

// The text that Pay books with both the coins and the gems, so that income can be told apart by
// kind of run.
std::string Reason()
{
    const std::string hospital = std::to_string(GameSetting::IDHospital());
    switch (GameSetting::Run)
    {
    case RunKind::EndLess:
        return "Reward_EndLess_" + hospital;
    case RunKind::MiniEndLess:
        return "Reward_MinigameEndless_" + hospital;
    case RunKind::EmergencyRush:
        return "Reward_EventEmergencyRush";
    case RunKind::Normal:
        break;
    }
    return "Reward_Gamewin";
}
}

// In a normal run 120 coins from patients and a reward of 50 pay 170; an endless run converts the
// 120 first. The mini game has its own rule and pays no keys. A rush leaves the switch and gets an
// empty pay.
LevelPay LevelPay::OfThisLevel()
{
    switch (GameSetting::Run)
    {
    case RunKind::Normal:
        return {GameSetting::CoinCusFinish + GameSetting::rewardCoin, GameSetting::rewardGem,
                GameSetting::collectedKey};
    case RunKind::EndLess:
        return {EndlessCoins() + GameSetting::rewardCoin, GameSetting::rewardGem, GameSetting::collectedKey};
    case RunKind::MiniEndLess:
        return OfMiniGame();
    case RunKind::EmergencyRush: // its coins are the score
        break;
    }
    return {};
}

LevelPay LevelWin::Settle()
{
    WinFeeds::BeforeNextLevel();
    WelcomeBackManager::ScoreLevel(true);
    GameSetting::pointWcbTask2 = GameSetting::pointWcbTask3 = 0;
    LevelPay pay = LevelPay::OfThisLevel();
    // Scales the coins only and cuts off the fraction: 170 at a factor of 1.5 become 255. It comes
    // before Pay, so what is booked and what is returned agree.
    pay.coins = static_cast<int>(static_cast<float>(pay.coins) * WelcomeBackManager::Extra(WelcomeBackExtra::Coins));
    // Has to run before GoOn, which raises the map's level in a normal run: an old save derives
    // its total from that level and would count one too many.
    CountLevel();
    if (GameController::Instance) // otherwise no level was played
    {
        Pay(pay);
        WinFeeds::Level(pay);
        // Drawn last, so WinFeeds::Level still sees zero season points; they reach the caller
        // through the returned pay.
        pay.seasonPoints = WinFeeds::SeasonPoints();
    }
    GoOn(pay);
    DataManager::CheckResetNewDay();
    // Comes after GoOn, so avatars are compared with the level just reached, not the one just won.
    if (GameSetting::Run == RunKind::Normal)
        CheckUnlockNewAvatar();
    OnesignalManager::SendTag("User_Level", std::to_string(Map().Level()));
    TutorialManage::StopOnTutorials();
    ++GameSetting::streakWinMysteriousGift;
    AddOne(GameSetting::streakWinRate);
    // A win ends the streaks of losses, while the two streaks of wins above grow by one.
    GameSetting::streakLoseDontGiveUp1 = GameSetting::streakLoseNeverGiveUp = 0;
    WinFeeds::Events();
    return pay;
}

void LevelWin::CountLevel()
{
    DataCurrency& currency = DataManager::m_DataCurrency();
    // A map at level 12 means 11 levels won; the step below then adds this one and makes it 12. A
    // new save at level 1 starts from 0.
    if (currency.TotalPoint() == 0) // a save from before this was counted
        currency.TotalLevelNormal(Map().Level() - 1);
    if (GameSetting::Run == RunKind::Normal)
        AddOne(currency.TotalLevelNormal);
    else if (GameSetting::IsEndLess())
        AddOne(currency.TotalLevelEndLess);
    // Derived from the two totals and written afresh each time, so it must follow their increase.
    currency.TotalPoint(currency.TotalLevelNormal() + currency.TotalLevelEndLess());
    AddOne(currency.TotalGameWinBlackFriday);
    AddOne(currency.TotalGameWinCyberMonday);
}

void LevelWin::Pay(const LevelPay& pay)
{
    const std::string reason = Reason();
    DataManager::AddWorldmapCoin(GameSetting::IDWorldMap, pay.coins, reason, reason, TYPE_ECONOMY::EARN, false);
    DataManager::m_DataCurrency().AddGem(pay.gems, TYPE_ECONOMY::EARN, reason, reason, false);
    Map().TotalKeys(Map().TotalKeys() + GameSetting::collectedKey);
}

void LevelWin::GoOn(const LevelPay& pay)
{
    // Used only by the mini game, to store a free play.
    TableEndLess& endless = DataManager::GetDataModel().tableEndLess;
    switch (GameSetting::Run)
    {
    case RunKind::Normal:
        AddOne(Map().TotalCard);
        AddOne(Map().Level);
        // Pay has already run, so the balances reported here include what this level earned.
        ByteBrewTracking::GemEconomy(GameSetting::Num_Levels, DataManager::m_DataCurrency().CurrentGem(),
                                     TYPE_ECONOMY::BALANCE, "");
        return ByteBrewTracking::CoinEconomy(GameSetting::Num_Levels, Map().CurrentCoin(), TYPE_ECONOMY::BALANCE, "");
    case RunKind::EndLess:
        return EndLessLevels::CountWin();
    case RunKind::MiniEndLess:
        ByteBrewTracking::TrackEventMinigameTimeUp({.GemEarn = std::to_string(pay.gems)});
        ByteBrewTracking::TrackEventMinigameTimeUp({.CoinEarn = std::to_string(pay.coins)});
        // Writes one more than NumFree under the key of the day's data model entry; NumFree itself
        // isn't changed here.
        if (GameSetting::isFreePlaysMini)
            endless.SetInt(GameSetting::keyData, GameSetting::NumFree + 1);
        return;
    case RunKind::EmergencyRush:
        // Report subtracts Event_TimePlayNew from this to get the time played, so Settle must have
        // run before it.
        GameSetting::Event_TimePlayOld = TimeUtils::GetStableServerTime();
    }
}

void LevelWin::CheckUnlockNewAvatar()
{
    const auto& avatars = GameConfigManager::Instance->tableAvatar.Avatar;
    const int level = Map().Level();
    // Needs an exact match and takes the first one: with avatars at levels 5 and 10, reaching 7
    // unlocks none.
    const auto found = std::ranges::find(avatars, level, [](const auto& avatar) { return avatar.UnlockLevel; });
    if (found == avatars.end())
        return;
    // The waiting IDs are kept as text in one setting, so the whole list is read, extended and
    // written back.
    auto waiting = StoredJson::Load<std::vector<int>>(GameSetting::unlockNewAvatar.key, GameSetting::unlockNewAvatar());
    waiting.push_back(found->ID);
    GameSetting::unlockNewAvatar(ToText(waiting));
}

void LevelWin::Report()
{
    // Levels with a goal of smiles report the smiles; the others report the coins from patients.
    const bool smiles = GameSetting::Type == GoalType::Smiles;
    ByteBrewTracking::TrackLevelComplete(
        LevelReport::Parameters(smiles ? GameSetting::totalSmile : GameSetting::CoinCusFinish));
    if (GameSetting::isMiniEndLess())
        ByteBrewTracking::TrackEventMinigameTimeUp({.win = "Completed_MinigameEndless"});
    else if (GameSetting::isEmergencyRush())
        ByteBrewTracking::TrackEventEmergencyRush(
            {.TimePlay = std::to_string(GameSetting::Event_TimePlayOld - GameSetting::Event_TimePlayNew)});
    CheckCompleteHos();
}

void LevelWin::CheckCompleteHos()
{
    const int hospital = GameSetting::IDHospital();
    // Tests for equality: in a hospital of 40 levels only number 40 of a normal run sends the
    // event.
    if (GameSetting::Run == RunKind::Normal && GameSetting::Num_Levels == GameSetting::TotalLevelHos(hospital))
        ByteBrewTracking::TrackCompeteHos(hospital);
}

void LevelWin::ReportEnd(int earned)
{
    // Settle has already raised the level of a normal run, so one is taken off to name the level
    // won: a map at 13 reports 12.
    const int level = Map().Level() - 1;
    switch (GameSetting::Run)
    {
    case RunKind::Normal:
        return MyFirebaseTracking::TrackLevelEnd(level, LevelEnd::Won, earned);
    case RunKind::EndLess:
        return MyFirebaseTracking::TrackLevelEnd(level, LevelEnd::WonEndless, earned);
    case RunKind::MiniEndLess:
        return MyFirebaseTracking::TrackLevelEndMinigame(GameSetting::IDMiniGame, LevelEnd::Won, earned);
    case RunKind::EmergencyRush:
        MyFirebaseTracking::TrackLevelEnd(level, LevelEnd::WonRush, earned);
    }
}
