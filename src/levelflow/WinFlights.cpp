/*
 * Carries the rewards of a won level from the popup to the top bar after the scene has changed to
 * the map. FlyRewards waits for the map and for a clear view, then starts the flights one after
 * another. Each flight raises the count in flying and lowers it on landing, and the popup ends
 * when that is back at 0. A touch on the map takes the short way through OnFrame, and both ways
 * finish in End.
 */
#include "levelflow/WinFlights.h"

#include "core/Input.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/UIGameplay.h"
#include "levelflow/GamePauseController.h"
#include "map/MapButtonController.h"
#include "map/MapController.h"
#include "offers/ButtonPiggyBank.h"
#include "offers/PiggyBankManager.h"
#include "popups/EffectController.h"
#include "popups/LoadingController.h"
#include "popups/TopbarManager.h"
#include "services/AdvertPanel.h"

namespace
{
constexpr float kFlight = 0.35f, kFade = 0.2f;

TopbarManager& Topbar()
{
    return *TopbarManager::Instance;
}
}

// What the level added is still on its way: the pig shows what was in it before.
void WinFlights::ShowPiggyBank()
{
    // A full bank is shown even when this level added no gems to it.
    btnPiggyBank->Active((PiggyBankManager::HasUnseenGems() || PiggyBankManager::IsFull()) &&
                         PiggyBankManager::CanShowButtonGamewin());
    txtPiggyBank->Text(ButtonPiggyBank::OfAll(PiggyBankManager::GemCurrent));
}

void WinFlights::FillPiggyBank()
{
    const auto button = MapButtonController::FindButton(PiggyBankManager::kButton);
    // Without unseen gems, or without a button on the map to aim at, nothing takes off and the
    // count of flights stays as it is.
    if (!btnPiggyBank->Active() || !PiggyBankManager::HasUnseenGems() || !button)
        return;
    const Vec2 from = btnPiggyBank->Position();
    btnPiggyBank->Active(false);
    ++flying;
    const auto landed = [this, pig = button->Object()->GetBelow<ButtonPiggyBank>()]
    {
        --flying;
        // The flight has to be counted as landed even if the button carries no pig, or the popup
        // would wait for it without end.
        if (pig && PiggyBankManager::HasUnseenGems())
            pig->PlayCountGemAnimation(PiggyBankManager::GemCurrent);
    };
    EffectController::Instance->CollectRewards(REWARD_TYPE::GEM, from, button->Object()->Position(),
                                               Bound(this, landed));
}

// Everything is paid already: who touches the map needn't wait for what flies.
void WinFlights::OnFrame()
{
    // Touches count only from the moment the map is there, and not while an advert lies above it.
    if (!onMap || AdvertPanel::Instance || !Input::TouchBegan())
        return;
    // The routine is stopped before the flights are ended, so that it can't go on to its own call
    // of End. The top bar is then brought up to date in one go, since the landings no longer do it
    // step by step.
    StopAll();
    EffectController::Instance->EndFlights();
    Topbar().topbarMapController->UpdateFullTopbar();
    End();
}

// The coins of a rush aren't paid out: they are its score.
void WinFlights::FlyScore()
{
    const auto button = MapButtonController::FindButton("btnEventEmergencyRush");
    coin->Close();
    if (!button)
        return;
    // This is counted only after the button was found: a flight that never starts would keep
    // FlyRewards waiting.
    ++flying;
    EffectController::Instance->CollectRewards(REWARD_TYPE::COIN, coin->Place(), button->Object()->Position(),
                                               Bound(this, [this] { --flying; }));
}

Routine WinFlights::FlyRewards()
{
    if (UIGameplay::Instance)
        UIGameplay::Instance->Object()->Destroy();
    if (GamePauseController::Instance)
        GamePauseController::Instance->Destroy();
    // The state is tested first, so the top bar is asked for its map part only once the game is on
    // the map.
    const Until mapIsThere([] { return GameSetting::STATE_GAME == StateGame::MAP && Topbar().topbarMapController; });
    co_await mapIsThere;
    onMap = true;
    const RunKind won = std::exchange(GameSetting::Run, RunKind::Normal); // the player may go on meanwhile
    imgBlacks->Object()->Active(false);
    imgBlack->Object()->Active(true);
    imgBlack->takesTaps = MapController::MustShowFirst();
    rewardRow->Enabled(false); // nothing moves up where an item has gone
    // Flights under the loading screen or an advert would be over before the player could see
    // them.
    const Until uncovered([] { return !LoadingController::isShow() && !AdvertPanel::Instance; });
    co_await uncovered;
    if (pay.gems > 0)
    {
        FlyCurrency(gem, REWARD_TYPE::GEM, pay.gems, &TopbarManager::UpdateGemGameWin);
        // The pause keeps gems and coins apart and is left out when only one of them was won. With
        // all four rewards, gems start at 0 s, coins at 0.75 s, the key at 1.75 s and the card at
        // 2.25 s.
        if (pay.coins > 0)
            co_await Seconds{0.75};
    }
    if (pay.coins > 0)
        FlyCurrency(coin, REWARD_TYPE::COIN, pay.coins, &TopbarManager::UpdateCoinGameWin);
    if (won == RunKind::EmergencyRush)
        FlyScore();
    if (pay.keys > 0)
    {
        co_await Seconds{1};
        FlyOne(key, flyingKey, Topbar().topbarMapController->transformKey, &TopbarManager::UpdateKeyGameWin);
    }
    if (won == RunKind::Normal)
    {
        co_await Seconds{0.5};
        FlyOne(card, flyingCard, Topbar().topbarMapController->transformCard, &TopbarManager::UpdateCardGameWin);
    }
    FillPiggyBank();
    const Until allLanded([this] { return flying == 0; });
    co_await allLanded;
    imgBlack->FadeTo(0, kFade);
    // FadeTo only starts the fade; End has to wait as long as it lasts, or the popup would vanish
    // in the middle of it.
    co_await Seconds{kFade};
    End();
}

std::function<void()> WinFlights::Landing(ShowTotal showTotal)
{
    // The flight is counted when the callback is made, not when it runs. Make one for each flight
    // that really starts, and let it run once.
    ++flying;
    return Bound(this,
                 [this, showTotal]
                 {
                     --flying;
                     (Topbar().*showTotal)();
                 });
}

void WinFlights::FlyCurrency(Ref<WinItem> item, REWARD_TYPE type, int amount, ShowTotal showTotal)
{
    item->Close();
    // Close has only begun to shrink the item, so Place still gives the spot where its icon
    // stands.
    EffectController::Instance->IncreaseCurrency(item->Place(), type, amount, Landing(showTotal));
}

void WinFlights::FlyOne(Ref<WinItem> item, const TemplateName& picture, Ref<GameObject> place, ShowTotal showTotal)
{
    item->Close();
    EffectController::Instance->MoveObjectGameWin(picture, item->Place(), place->Position(), 1, kFlight, 0,
                                                  [landed = Landing(showTotal)]() mutable
                                                  {
                                                      AudioManager::PlaySoundCoinAppear();
                                                      landed();
                                                  });
}

void WinFlights::End()
{
    // The counters start the next level from 0. WinFeeds reads collectedKey for achievements and
    // quests, so it must have run before this.
    GameSetting::collectedKey = GameSetting::rewardGem = 0;
    Topbar().ResetDefault();
    Topbar().topbarMapController->OnSetLayerTopbar(0);
    OnHide(true);
}
