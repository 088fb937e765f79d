/*
 * Fills one cell of the login calendar from a day number and a state. Init is the entry: it copies
 * the day's rewards out of DailyBonusManager, has ShowReward draw them, then sets background,
 * offsets, buttons and animation from the state. The copied list stays in the item, and the info
 * button's bubble later shows that same list. So Init has to run before a tap can show anything
 * useful, and again whenever the day or the round changes.
 */
#include "retention/DailyBonusItemController.h"

#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameUtils.h"
#include "popups/UIController.h"
#include "retention/DailyBonusManager.h"
#include "retention/TableDailyBonus.h"

void DailyBonusItemController::OnEnable()
{
    btnInfoReward->AddListener(Bound(this, &DailyBonusItemController::OnClickBtnInfoReward));
}

void DailyBonusItemController::Init(int day, State state)
{
    id = day;
    lstReward = DailyBonusManager::Rewards(day);
    const bool today = state == State::Today, past = state == State::Past;
    const int days = static_cast<int>(GameConfigManager::Instance->tableDailyBonus.datas.size());
    // Marks the last cell of a page that has another page behind it. With 6 days shown and 30 in
    // the table, days 6, 12, 18 and 24 get the other text; day 30 doesn't, as nothing follows it.
    const bool goesOn = day % DailyBonusManager::kDaysShown == 0 && day < days;
    txtDay->Term(goesOn ? "DailyBonus/Day_on" : "DailyBonus/Day", {{"0", std::to_string(day)}});
    ShowReward();

    imgBg->Sprite(today ? sprBgToday : past ? sprBgClaimed : sprBgUnclaim);
    imgBg->ToPictureSize();
    goReward->Offset(today ? posGoReward2 : posGoReward1);
    txtReward->Object()->Offset(today ? posTxtReward2 : posTxtReward1);
    btnClaim->Object()->Active(today);
    // Only a later day with several rewards needs the bubble; a single reward is already visible
    // in the cell.
    btnInfoReward->Object()->Active(state == State::Later && lstReward.size() > 1);
    goCheck->Active(past);
    goBlur->Active(past);
    if (today)
        return animReward->Play();
    // An item that was today's before may have been stopped in the middle of its clip, so the
    // scale is put back by hand.
    animReward->Stop();
    imgReward->Object()->Scale(1);
}

void DailyBonusItemController::ShowReward()
{
    // Several rewards share one gift box without a quantity, a single one shows its own icon and
    // amount. An empty list falls back to a default GameRewardItem, so front() is never called on
    // it.
    const bool several = lstReward.size() > 1;
    const GameRewardItem reward = lstReward.empty() ? GameRewardItem() : lstReward.front();
    imgReward->Sprite(several ? sprGiftBox : GameUtils::GetRewardIcon(reward.type, REWARD_SIZE::LARGE));
    txtReward->Text(several ? "" : GameUtils::GetRewardQuantityFormat(reward.type, reward.quantity));
}

void DailyBonusItemController::OnClickBtnInfoReward()
{
    AudioManager::PlaySoundClickBtn();
    UIController::ShowBubbleReward({.direction = BR_DIRECTION_TYPE::BOTTOM,
                                    .parent = goReward,
                                    .posSpawn = goReward->Position() + Vec2{0, 0.7f},
                                    .rewards = lstReward,
                                    .opener = btnInfoReward});
}
