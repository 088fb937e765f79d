#include "levelflow/WinFlights.h"

#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/UIGameplay.h"
#include "levelflow/GamePauseController.h"
#include "map/TopbarManager.h"
#include "ui/EffectController.h"

namespace
{
constexpr float kFlight = 0.35f;

TopbarManager& Topbar()
{
    return *TopbarManager::Instance;
}
}

Routine WinFlights::FlyRewards()
{
    if (UIGameplay::Instance)
        UIGameplay::Instance->Object()->Destroy();
    if (GamePauseController::Instance)
        GamePauseController::Instance->Destroy();
    const Until mapIsThere([] { return GameSetting::STATE_GAME == StateGame::MAP && Topbar().topbarMapController; });
    co_await mapIsThere;
    imgBlack->Object()->Active(true);
    rewardRow->Enabled(false); // nothing moves up where an item has gone
    co_await Seconds{0.3};
    if (pay.gems > 0)
    {
        FlyGems();
        if (pay.coins > 0)
            co_await Seconds{0.75};
    }
    if (pay.coins > 0)
        FlyCoins();
    if (pay.keys > 0)
    {
        co_await Seconds{1};
        FlyKeys();
    }
    if (GameSetting::Run == RunKind::Normal)
    {
        co_await Seconds{0.5};
        FlyCard();
        co_await Seconds{kFlight};
    }
    else
        co_await Seconds{1};
    End();
}

void WinFlights::FlyGems()
{
    gem->Close();
    EffectController::Instance->IncreaseCurrency(gem->Place(), REWARD_TYPE::GEM, pay.gems,
                                                 [] { Topbar().UpdateGemGameWin(); });
}

void WinFlights::FlyCoins()
{
    coin->Close();
    EffectController::Instance->IncreaseCurrency(coin->Place(), REWARD_TYPE::COIN, pay.coins,
                                                 [] { Topbar().UpdateCoinGameWin(); });
}

void WinFlights::FlyKeys()
{
    key->Close();
    const Vec2 place = Topbar().topbarMapController->transformKey->Position();
    EffectController::Instance->MoveObjectGameWin(flyingKey, key->Place(), place, 1, kFlight, 0,
                                                  []
                                                  {
                                                      AudioManager::PlaySoundCoinAppear();
                                                      Topbar().UpdateKeyGameWin();
                                                  });
}

void WinFlights::FlyCard()
{
    card->Close();
    const Vec2 place = Topbar().topbarMapController->transformCard->Position();
    EffectController::Instance->MoveObjectGameWin(flyingCard, card->Place(), place, 1, kFlight, 0,
                                                  []
                                                  {
                                                      AudioManager::PlaySoundCoinAppear();
                                                      Topbar().UpdateCardGameWin();
                                                  });
}

void WinFlights::End()
{
    constexpr float kFade = 0.2f;
    imgBlack->FadeTo(0, kFade).OnEnd(Bound(this,
                                           [this]
                                           {
                                               GameSetting::collectedKey = GameSetting::rewardGem = 0;
                                               GameSetting::Run = RunKind::Normal;
                                               Topbar().ResetDefault();
                                               Topbar().topbarMapController->OnSetLayerTopbar(0);
                                               OnHide(true);
                                           }));
}
