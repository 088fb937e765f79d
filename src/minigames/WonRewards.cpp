/*
 * Show keeps the amounts and starts Reveal, which turns on the stages and then the labels. Claim
 * locks the closing buttons and starts Fly, which sends off each amount that is not zero. Arrivals
 * meet in Landed, which runs the caller's callback once. isClaimed ties the two routines together:
 * it blocks a second claim and stops a Reveal that is still running from showing the labels again.
 */
#include "minigames/WonRewards.h"

#include "core/Callbacks.h"
#include "data/DataManagerEvent.h"
#include "foundation/AudioManager.h"
#include "popups/EffectController.h"

void WonRewards::Show(int coins, int gems)
{
    coin = coins;
    gem = gems;
    txtCoin->Text("+" + std::to_string(coin));
    txtGem->Text("+" + std::to_string(gem));
    AudioManager::PlaySoundGemRiseUp();
    for (const auto& stage : Groupobj)
        stage->Active(false);
    txtCoin->Object()->Active(false);
    txtGem->Object()->Active(false);
    StartRoutine(Reveal());
}

// Four stages take 4 x 0.25 seconds, and the labels follow 0.35 later. An amount of 0 never gets
// its label.
Routine WonRewards::Reveal()
{
    for (const auto& stage : Groupobj)
    {
        stage->Active(true);
        co_await RealSeconds{0.25};
    }
    co_await Seconds{0.35};
    if (isClaimed)
        co_return;
    txtCoin->Object()->Active(coin != 0);
    txtGem->Object()->Active(gem != 0);
}

void WonRewards::Claim(std::function<void()> call)
{
    // Reads and sets the flag in one go, so a second call returns before it can replace the
    // callback.
    if (std::exchange(isClaimed, true))
        return;
    end = std::move(call);
    AudioManager::PlaySoundClickBtn();
    for (const auto& player : closing)
    {
        if (const auto button = player->Get<Button>())
            button->Interactable(false);
        player->Play("AniClose");
    }
    StartRoutine(Fly());
}

Routine WonRewards::Fly()
{
    co_await Seconds{0.5};
    FlyOne(REWARD_TYPE::COIN, txtCoin, coin);
    FlyOne(REWARD_TYPE::GEM, txtGem, gem);
    // With nothing to fly there is no arrival to call Landed, and the callback would never run.
    if (coin == 0 && gem == 0)
        Landed();
}

void WonRewards::FlyOne(REWARD_TYPE type, const Ref<Label>& from, int amount)
{
    // The start is read before the label is hidden. The label goes even for an amount of 0.
    const Vec2 start = from->Object()->Position();
    from->Object()->Active(false);
    if (amount == 0)
        return;
    EffectController::Instance->IncreaseCurrency(start, type, amount,
                                                 Bound(this,
                                                       [this, type]
                                                       {
                                                           DataManagerEvent::RaiseCurrencyEvents(type);
                                                           Landed();
                                                       }));
}

// With coins and gems both flying this runs twice. The second arrival finds "End" pending and does
// nothing; if it comes after that second is over, it schedules only the empty function left by the
// exchange.
void WonRewards::Landed()
{
    if (!IsPending("End"))
        Later("End", 1, std::exchange(end, [] {}));
}
