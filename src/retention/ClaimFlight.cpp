/*
 * Plays the sound, sends the reward to the end position of its type and, on landing, raises the
 * currency events before it tells the caller.
 */
#include "retention/ClaimFlight.h"

#include "data/DataManagerEvent.h"
#include "foundation/AudioManager.h"
#include "popups/EffectController.h"

void ClaimFlight::Start(REWARD_TYPE type, Vec2 from, std::function<void()> landed)
{
    // Whatever isn't COIN gets the sound of gems.
    type == REWARD_TYPE::COIN ? AudioManager::PlaySoundCoinRiseUp() : AudioManager::PlaySoundGemRiseUp();
    const auto effects = EffectController::Instance;
    effects->CollectRewards(type, from, effects->GetEndPosition(type),
                            [type, landed = std::move(landed)]
                            {
                                DataManagerEvent::RaiseCurrencyEvents(type);
                                landed();
                            });
}
