/*
 * Decides when to ask for a rating, gives a present once and then puts the question. ChoosePanel
 * opens with either the present or the question, depending on the stored RewardRateFree. Every way
 * out of the present leads through TakePresent, which stores and pays it, lets the rewards fly and
 * has ShowQuestion follow when the second has landed. Yes is remembered only if the store could be
 * shown, and later closes the popup and turns to support if that is there.
 */
#include "settings/RateController.h"

#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "map/MapButtonController.h"
#include "popups/EffectController.h"
#include "server/TableRewardRate.h"
#include "services/AIHelpServiceManager.h"
#include "services/ByteBrewTracking.h"
#include "settings/WebPages.h"

using namespace DataKey::CommonKey;

namespace
{
DataCommon& Common()
{
    return DataManager::GetDataModel().common;
}

// Sends one step of the popup, named by state, together with the player's level, place and user
// ID.
void TrackingRate(const char* state)
{
    ByteBrewTracking::CustomEventTracking("TrackingRate", {{"State", state},
                                                           {"Level", std::to_string(GameData::OnGetLevel())},
                                                           {"Hospital", std::to_string(GameSetting::IDHospital())},
                                                           {"WorldMap", std::to_string(GameSetting::IDWorldMap)},
                                                           {"User_id", std::to_string(DataLoginUtils::SyncUserId())}});
}
}

std::string RateController::Time()
{
    return Common().GetString(RateTime, "");
}

void RateController::Time(const std::string& value)
{
    Common().SetString(RateTime, value);
}

void RateController::SaveData()
{
    GameSetting::streakWinRate(0);
}

// Not a mere question: a true result also uses up the occasion, so it should be called only when
// the popup will follow. It is false below the unlock level and after a stored yes to the rating.
bool RateController::CanAutoShowPopup()
{
    const GameConfigManager& config = *GameConfigManager::Instance;
    const int unlock = config.tableLevelUnlockFeature.Level_unlock_RateInMap;
    if (!GameUtils::CheckUnlockFeature(unlock) || Common().GetInt(Rate, 0) == 1)
        return false;
    // The first time needs no streak and is marked with "OK". After that the streak has to reach
    // the configured length: with 5, a streak of 4 is refused and one of 5 is accepted, and
    // SaveData then sets it back to 0.
    if (Time().empty())
        Time("OK");
    else if (GameSetting::streakWinRate() < config.tableGameConfig.StreakWinLevelRate)
        return false;
    SaveData();
    return true;
}

std::vector<GameRewardItem> RateController::Rewards()
{
    const TableRewardRate& table = GameConfigManager::Instance->tableRewardRate;
    auto rewards = RewardsOf(table.ListID, table.RewardID);
    // The popup has two places and reads entries 0 and 1. This makes sure that both exist: a
    // longer list is cut, and a shorter one is filled up with default items.
    rewards.resize(2);
    return rewards;
}

void RateController::OnFirstFrame()
{
    TrackingRate("OpenPopup");
    if (MapButtonController::Instance && MapButtonController::Instance->Object()->ActiveInTree())
        EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    txtRate1->Term("Rate_Star1");
    txtRate2->Term("Rate_Star2");
    ChoosePanel();
}

void RateController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnYes, &RateController::OnClickBtnYes);
    On(btnLater, &RateController::OnClickBtnLater);
    On(btnClaim, &RateController::TakePresent);
    On(btnClaimclose, &RateController::TakePresent);
}

// A present isn't passed by.
void RateController::OnClickBtnOutside()
{
    if (!objRate->Active())
        return TakePresent();
    PopWindowsBase::OnClickBtnOutside();
}

// With the question showing, false is returned and nothing is done here. Otherwise the key takes
// the present and true is returned, also in the pause before the question, when TakePresent has
// nothing left to do.
bool RateController::OnBackKey()
{
    if (objRate->Active())
        return false;
    TakePresent();
    return true;
}

// The present counts as open until RewardRateFree is 1. Exactly one of the two panels is active
// afterwards.
void RateController::ChoosePanel()
{
    isPresent = Common().GetInt(RewardRateFree, 0) != 1;
    objRate->Active(!isPresent);
    objRewardRate->Active(isPresent);
    if (isPresent)
        ShowPresent();
}

void RateController::ShowPresent()
{
    ShowTopbar({.showGem = true, .showCoin = true});
    const auto rewards = Rewards();
    txtReward1->Text(std::to_string(rewards[0].quantity));
    txtReward2->Text(std::to_string(rewards[1].quantity));
    IconReward1->Sprite(GameUtils::GetRewardIcon(rewards[0].type, REWARD_SIZE::LARGE));
    IconReward2->Sprite(GameUtils::GetRewardIcon(rewards[1].type, REWARD_SIZE::LARGE));
}

void RateController::TakePresent()
{
    // Reads and clears the flag in one step. Two buttons, a tap outside and the back key all lead
    // here, and only the first of them may pay.
    if (!std::exchange(isPresent, false))
        return;
    AudioManager::PlaySoundClickBtn();
    btnClaim->Interactable(false);
    // Stored before the rewards are paid, so the present isn't offered again the next time the
    // popup opens.
    Common().SetInt(RewardRateFree, 1);
    const auto rewards = Rewards();
    for (const GameRewardItem& reward : rewards)
        GameUtils::SaveGameRewardType(reward.type, reward.quantity, "Reward_Rate", TYPE_ECONOMY::EARN,
                                      "Reward_Rate_Free", false);
    // The rewards are already saved, so these flights are only for show. Only the second has
    // something to do on landing; if both had, the question would be started twice.
    Fly(rewards[0], txtReward1, {});
    Fly(rewards[1], txtReward2, Bound(this, [this] { StartRoutine(ShowQuestion()); }));
    objRewardRate->Active(false);
}

// Sends a reward from the label that shows its amount to the place EffectController gives for its
// type, and passes landed on to it.
void RateController::Fly(const GameRewardItem& reward, const Ref<Label>& from, std::function<void()> landed)
{
    const auto effects = EffectController::Instance;
    effects->CollectRewards(reward.type, from->Object()->Position(), effects->GetEndPosition(reward.type),
                            std::move(landed), true);
}

// Waits a second after the landing, then brings back the top bar and shows the question in the
// same popup. btnOutside may be missing, so it is checked before it is switched on.
Routine RateController::ShowQuestion()
{
    co_await Seconds{1};
    UpdateTopbar();
    objRate->Active(true); // its window pops up by itself
    if (btnOutside)
        btnOutside->Interactable(true);
    Show();
}

void RateController::OnClickBtnYes()
{
    AudioManager::PlaySoundClickBtn();
    TrackingRate("ClickBtnYes");
    // If the store can't be shown, the popup stays open and Rate isn't stored, so the player can
    // still be asked again.
    if (!WebPages::ShowStore())
        return;
    Common().SetInt(Rate, 1);
    OnHide(true);
}

void RateController::OnClickBtnLater()
{
    AudioManager::PlaySoundClickBtn();
    TrackingRate("ClickBtnLater");
    // Fetched before the popup is hidden; the message is sent only after that.
    const auto support = AIHelpServiceManager::Instance;
    OnHide(true);
    if (support)
        support->ShowCustomRateMessage();
}
