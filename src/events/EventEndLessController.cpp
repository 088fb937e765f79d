/*
 * Builds the path of reward steps from TableItemEndless and hands out the rewards of a step that
 * is taken. Take locks the step, grants its rewards and starts Renew, which plays the animations
 * and then builds the path anew through ShowPath. CheckOpenEvent stands apart: it stores the id of
 * the event that the server names.
 */
#include "events/EventEndLessController.h"

#include "events/APIEventEndless.h"
#include "events/TableItemEndless.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "popups/EffectController.h"
#include "server/APIServerManager.h"
#include "services/ByteBrewTracking.h"

void EventEndLessController::CheckOpenEvent()
{
    const auto answered = [](const APIGetDataEventEndless& result)
    {
        // With status 0 the id stored before stays as it is.
        if (result.event.status != 0)
            GameSetting::OPEN_EVENT_Endless = result.event.id;
    };
    APIServerManager::SendPostAPI<APIGetDataEventEndless>(APIEventEndless(), answered);
}

void EventEndLessController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true});
    item->Active(false);
    ShowPath();
}

void EventEndLessController::ShowPath()
{
    // The list is emptied before the old rows go, so it holds no destroyed steps while the new
    // ones are added.
    for (const auto& step : std::exchange(lstItem, {}))
        step->Object()->Destroy();
    for (const ItemEndlessData& step : TableItemEndless::Item)
    {
        const auto row = item->Copy(viewPort);
        // The template was switched off in OnFirstFrame, so its copy has to be switched on.
        row->Active(true);
        lstItem.push_back(row->Get<ItemEventEndless>());
        lstItem.back()->SetUIItem(step);
    }
    // The new rows were added behind it, so the end of the path has to move back to last place.
    objComingSoon->ToLast();
}

void EventEndLessController::ShowHint()
{
    constexpr double kStays = 3.5; // seconds
    AudioManager::PlaySoundClickBtn();
    // Without this, a hint closed after 1 second and reopened at 2 would vanish at 3.5, by the
    // timer of the first opening.
    Cancel("HideTut");
    objTut->Active(!objTut->Active());
    Later("HideTut", kStays, [this] { objTut->Active(false); });
}

void EventEndLessController::Take(const Ref<ItemEventEndless>& step)
{
    AudioManager::PlaySoundClickBtn();
    // Locked before anything is granted, since the row stays on screen for another second until
    // Renew replaces it.
    for (const auto& button : {step->btnClaim, step->btnInforReward})
        button->Interactable(false);
    for (const GameRewardItem& reward : step->Step().Rewards)
    {
        GameUtils::SaveGameRewardItem(reward, "EndlessTrain", TYPE_ECONOMY::EARN, "Reward_EndlessTrain", false);
        EffectController::Instance->CollectRewards(reward.type, step->imgBox->Object()->Position(),
                                                   EffectController::Instance->GetEndPosition(reward.type), {}, true);
    }
    ByteBrewTracking::TrackEventEndlessTrain({{"Type", "ClaimRewardTask" + std::to_string(step->Step().IDTask)}});
    StartRoutine(Renew(step));
}

// Takes the Ref by value, because a reference could dangle once the routine has paused.
Routine EventEndLessController::Renew(Ref<ItemEventEndless> taken)
{
    taken->Get<ClipPlayer>()->Play();
    co_await Seconds{1};
    animBg->Play();
    ShowPath();
}
