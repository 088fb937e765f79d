/*
 * Rescues a level that is about to be lost, in one of four ways chosen by type. The type picks the
 * table row, the booster, the advert flag and the use counter. Paying and giving are separate:
 * PayBooster or PayGems only takes the price, and Give then applies the help, while GiveForAdvert
 * does its own counting. Both ways of giving end in GoOn, which resumes the game and changes the
 * running level.
 */
#include "levelflow/LevelHelp.h"

#include "data/DataManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TYPE_ECONOMY.h"
#include "gameplay/CusController.h"
#include "gameplay/GameController.h"
#include "seasonal/DataHappinessTask.h"
#include "seasonal/DataSSPTask.h"
#include "services/ByteBrewTracking.h"
#include "services/MaxController.h"
#include "tutorial/TutorialManage.h"

namespace
{
DataCurrency& Currency()
{
    return DataManager::m_DataCurrency();
}

// More time and more patients are explained before an advert may pay for them.
bool IsTaught(DGU_TYPE type)
{
    return (type != DGU_TYPE::NMT || TutorialManage::HasTutorial("NeedMoreTime")) &&
           (type != DGU_TYPE::NMC || TutorialManage::HasTutorial("NeedMoreCus"));
}

// The fourth kind has no season task and passes through without a score.
void ScoreTask(DGU_TYPE type)
{
    auto& tasks = DataManager::GetDataModel().sspTask;
    if (type == DGU_TYPE::PATIENCE)
        tasks.AddQuestScore(SeasonTask::MorePatience, 1);
    else if (type == DGU_TYPE::NMT)
        tasks.AddQuestScore(SeasonTask::MoreTime, 1);
    else if (type == DGU_TYPE::NMC)
        tasks.AddQuestScore(SeasonTask::MorePatients, 1);
}
}

const DontGiveUpData& LevelHelp::Row() const
{
    const TableDontGiveUp& table = GameConfigManager::Instance->tableDontGiveUp;
    switch (type)
    {
    case DGU_TYPE::PATIENCE:
        return table.Patient;
    case DGU_TYPE::NMT:
        return table.NMT;
    case DGU_TYPE::NMC:
        return table.NMC;
    default:
        return table.NSC;
    }
}

BOOST_TYPE LevelHelp::Booster() const
{
    // PATIENCE has no branch of its own and shares the NSC booster with the last kind, although
    // Row gives the two different prices.
    return type == DGU_TYPE::NMT ? BOOST_TYPE::NMT : type == DGU_TYPE::NMC ? BOOST_TYPE::NMC : BOOST_TYPE::NSC;
}

int LevelHelp::Owned() const
{
    return Currency().GetBoost(Booster());
}

int LevelHelp::MissingGems() const
{
    // At a price of 30 with 12 gems, 18 are missing; with 50 gems the difference is negative and
    // becomes 0.
    return std::max(Row().PriceGem - Currency().CurrentGem(), 0);
}

bool& LevelHelp::WatchedAdvert() const
{
    // Returns a reference, so that MayWatchAdvert can read the flag and GiveForAdvert can set it
    // through the same choice.
    switch (type)
    {
    case DGU_TYPE::PATIENCE:
        return GameSetting::watchedAdsPatience;
    case DGU_TYPE::NMT:
        return GameSetting::watchedAdsNMT;
    case DGU_TYPE::NMC:
        return GameSetting::watchedAdsNMC;
    default:
        return GameSetting::watchedAdsNSC;
    }
}

bool LevelHelp::MayWatchAdvert() const
{
    // The daily limit depends on whether the player has ever bought something. With a limit of 3,
    // counts of 0 to 2 still pass.
    const int most = Currency().TotalPurchases() > 0 ? Row().NumAdsPurchaser : Row().NumAdsNonePurchaser;
    const int today = DataManager::GetDataModel().common.GetInt(DataKey::CommonKey::DGUAdsCount);
    // An advert is the last resort: a player who owns the booster or can afford the gems gets
    // none. Instance is tested before it is used, and that order must stay.
    return !WatchedAdvert() && IsTaught(type) && Owned() == 0 && today < most && MaxController::Instance &&
           MaxController::Instance->IsRewardedAdReady() && MissingGems() > 0;
}

std::string LevelHelp::Name() const
{
    return std::string(EnumText(Booster()));
}

void LevelHelp::PayBooster() const
{
    Currency().MinusBoost(Booster(), "Using_Gameplay", "PopupNeedMore", 1, true);
    // The last argument is the stock after the deduction above.
    ByteBrewTracking::TrackOneBoost("Boost_" + Name(), "NeedMore", TYPE_ECONOMY::SPENT, Name(), Owned());
}

void LevelHelp::PayGems() const
{
    Currency().MinusGem(Row().PriceGem, "BuyNeedMore", "BuyBoost_" + std::string(EnumText(type)), true);
    ByteBrewTracking::TrackEventEmergencyRush({.Gemspent = std::to_string(Row().PriceGem)});
}

void LevelHelp::Give() const
{
    if (type == DGU_TYPE::PATIENCE)
        GameSetting::hadCusOut = false; // as if nobody had left
    // Paid help takes its amount from indexGem, help for an advert from AdsIndex, so the two can
    // differ in size.
    GoOn(Row().indexGem);
    CountUse();
    for (int i = 0; i < 2; ++i) // help that is paid for counts as two boosters
        DataManager::GetDataModel().happiness.AddTaskScore(HappinessTask::BoosterUsed, 1);
}

void LevelHelp::GiveForAdvert() const
{
    auto& data = DataManager::GetDataModel();
    // Marks this kind as used up, and the next line adds to a day's count that all kinds share.
    // MayWatchAdvert reads both.
    WatchedAdvert() = true;
    data.common.SetInt(DataKey::CommonKey::DGUAdsCount, data.common.GetInt(DataKey::CommonKey::DGUAdsCount) + 1);
    GoOn(Row().AdsIndex);
    if (type == DGU_TYPE::NMC)
        CusController::watchAdsNMC = true;
    ByteBrewTracking::TrackBoostChange("Boost_" + std::string(EnumText(type)), "Watch_Ads_NeedMore",
                                       TYPE_ECONOMY::SPENT);
    ByteBrewTracking::TrackAdsRewardComplete({}, "Ads" + Name());
    data.happiness.AddTaskScore(HappinessTask::BoosterUsed, 1);
    data.happiness.AddTaskScore(HappinessTask::AdvertWatched, 1);
}

void LevelHelp::GoOn(int amount) const
{
    // Needs a live GameController and CusController, as neither is checked. The pause and the end
    // flag are lifted before the help itself is applied.
    GameController::Instance->ResumeGame();
    GameSetting::isEndGame = false;
    auto& patients = *CusController::Instance;
    patients._timeCus = 0;
    ScoreTask(type);
    if (type == DGU_TYPE::PATIENCE)
    {
        GameSetting::CusOut = false;
        // Leaves early, so the timer for creating patients is left alone for this kind.
        return patients.UseNMP(amount);
    }
    patients._timeCreateCus = 0; // the next one comes at once
    // The amount is added in the unit of its kind: 20 more seconds of TimePlay, or 3 more
    // patients, which turns 10 into 13. The last kind ignores it and just clears the broken trash
    // rule.
    if (type == DGU_TYPE::NMT)
        GameController::Instance->TimePlay += static_cast<float>(amount);
    else if (type == DGU_TYPE::NMC)
        GameSetting::Cus += amount;
    else
        GameSetting::CusTrash = false;
}

void LevelHelp::CountUse() const
{
    // The increment works on whichever counter the choice yields, which needs all four to be
    // variables of the same type.
    ++(type == DGU_TYPE::PATIENCE ? GameController::numUsingPatience
       : type == DGU_TYPE::NMT    ? GameController::numUsingNMT
       : type == DGU_TYPE::NMC    ? GameController::numUsingNMC
                                  : GameController::numUsingChance);
}
