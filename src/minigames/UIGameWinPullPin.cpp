/*
 * Pays for a won mini-game and plays the popup that shows it. OnCreate settles whether this is a
 * replay, pays and records the win, all before anything is shown. OnEnable starts ShowParts, which
 * reveals the parts in turn and ends with the button that fits the variant. OnClaim runs once: a
 * replay quits directly, otherwise PayExtra adds the lucky bar's share, IEDelayClaim clears the
 * buttons and FlyRewards sends the rewards off before Quit. The field pay carries the amount
 * through all these steps.
 */
#include "minigames/UIGameWinPullPin.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGameConfig.h"
#include "map/MiniGameOffer.h"
#include "minigames/MoveLuckyMini.h"
#include "minigames/PullPinGameController.h"
#include "minigames/UIInfoMinigame.h"
#include "popups/EffectController.h"
#include "services/ByteBrewTracking.h"
#include "services/MyFirebaseTracking.h"

namespace
{
constexpr const char* kReason = "MiniGamePullPin";

bool IsSecondVariant()
{
    return GameConfigManager::Instance->tableGameConfig.ControlMiniGame_ABTest != 0;
}
}

void UIGameWinPullPin::OnCreate()
{
    PopWindowsBase::OnCreate();
    nurse->LoadIndexSkin(false, false, 0);
    // Must be read before LoadGameWin, which pays only if this isn't a replay. The lucky bar needs
    // a first win as well as the second variant.
    isReplay = GameSetting::isCompleted;
    isLucky = IsSecondVariant() && !isReplay;
    for (const auto& part : Groupobj)
        part->Active(false);
    LoadGameWin();
}

void UIGameWinPullPin::LoadGameWin()
{
    if (GameSetting::STATE_GAME == StateGame::MINIGAME)
    {
        // Worked out for replays too, though nothing is given for them.
        pay = MiniGamePay::OfLevel();
        if (PullPinGameController::Instance && !isReplay)
        {
            pay.Give(kReason);
            // The counter is read by calling it without an argument and written by calling it with
            // one. It moves on together with the level's own mark, which UpdateKeyMinigame and
            // HasKey look at.
            const auto& count = DataManager::m_DataCurrency().TotalLevelMiniGamePullPin;
            count(count() + 1);
            DataManager::SetTutorial(DataKey::CommonKey::LevelMiniGame + std::to_string(GameSetting::IDLevelMiniGame),
                                     1);
        }
        SetKeyWinMiniGame();
    }
    UIInfoMinigame::Report("WinMiniGame");
}

void UIGameWinPullPin::SetKeyWinMiniGame()
{
    MiniGameOffer::Pass();
}

// --- how it appears

void UIGameWinPullPin::OnEnable()
{
    PopWindowsBase::OnEnable();
    AudioManager::Sound_Win_MiniGame();
    StartRoutine(ShowParts());
}

void UIGameWinPullPin::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true}, false);
    ByteBrewTracking::TrackLevelMiniComplete();
}

// Rays come at once, the header after 0.25 seconds, the prizes after 0.5 and the button after 1.
// Closing is possible before the end, so later steps can't count on every part being visible.
Routine UIGameWinPullPin::ShowParts()
{
    constexpr double kHeaderComes = 0.25, kPrizesCome = 0.25, kButtonComes = 0.5;
    const std::string variant = IsSecondVariant() ? "1" : "0";
    Reveal(kRays);
    co_await RealSeconds{kHeaderComes};
    Reveal(kHeader);
    Groupobj.at(kHeader)->Get<ClipPlayer>()->Play("AniG2MinigameAbT" + variant);
    co_await RealSeconds{kPrizesCome};
    Reveal(kPrizes);
    Groupobj.at(kPrizes)->Get<ClipPlayer>()->Play("AniG1MinigameAbT" + variant);
    // Not awaited: the prizes appear 0.2 seconds later while this routine goes on waiting for the
    // button.
    StartRoutine(ShowPrizes());
    co_await RealSeconds{kButtonComes};
    if (isLucky)
        Reveal(kLuckyBar);
    Reveal(isLucky ? kClaimLucky : kClaim);
}

Routine UIGameWinPullPin::ShowPrizes()
{
    constexpr double kFirst = 0.2;
    ShowAmounts(pay);
    smile->Active(isReplay);
    if (isReplay)
        btnClaim->Get<Label>()->Term("Continue");
    for (const auto& item : Items)
        item->Active(false);
    co_await RealSeconds{kFirst};
    for (const auto& item : Items)
    {
        // On a replay the items stay hidden and the smile stands in for them.
        item->Active(!isReplay);
        co_await EndOfFrame{};
    }
}

void UIGameWinPullPin::ShowAmounts(const MiniGamePay& shown)
{
    txtCoin->Text(std::to_string(shown.coins));
    txtGem->Text(std::to_string(shown.gems));
}

// --- Claim

void UIGameWinPullPin::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnClaim, &UIGameWinPullPin::OnClaim);
    On(btnClaim2, &UIGameWinPullPin::OnClaim);
}

void UIGameWinPullPin::OnClaim()
{
    // Both buttons and the close action lead here. Without this latch a second press would pay the
    // lucky share again.
    if (std::exchange(isClaimed, true))
        return;
    AudioManager::PlaySoundClickBtn();
    // Reports the base coins, since the lucky share is added further down.
    MyFirebaseTracking::TrackLevelEndMinigame(GameSetting::IDMiniGame, MyFirebaseTracking::LevelEnd::Won, pay.coins);
    if (isReplay)
        return Quit();
    PayExtra();
    if (ByteBrewTracking::step == 11)
        ByteBrewTracking::TrackUserOpenToCompleteLevel1(12);
    StartRoutine(IEDelayClaim());
}

// What the lucky bar adds to what is already paid.
void UIGameWinPullPin::PayExtra()
{
    // The bar is hidden without the second variant, and also when the player closes before
    // ShowParts has reached it. Then the base pay stands.
    if (!Groupobj.at(kLuckyBar)->Active())
        return;
    needle->Stop();
    const MiniGamePay all = needle->Multiplied(pay);
    // Only the difference is given, as the base is already paid. With a base of 50 coins and 2
    // gems and a bar result of 150 and 2, the player gets 100 coins and no gems more. The maximum
    // keeps either difference from going below zero.
    const MiniGamePay won{std::max(all.coins, pay.coins), std::max(all.gems, pay.gems)};
    ShowAmounts(won);
    MiniGamePay{won.coins - pay.coins, won.gems - pay.gems}.Give(kReason);
    // FlyRewards reads this field, so it has to hold the full sum by then.
    pay = won;
}

Routine UIGameWinPullPin::IEDelayClaim()
{
    constexpr double kGone = 0.5;
    for (const auto& button : {btnClaim, btnClaim2})
    {
        button->Interactable(false);
        button->Get<ClipPlayer>()->Play("AniClose");
    }
    txtContent->Play("fadeOut");
    co_await Seconds{kGone};
    // The lucky variant waits a second in all before its bar goes, the plain one half of that.
    if (isLucky)
        co_await Seconds{kGone};
    Groupobj.at(kLuckyBar)->Active(false);
    FlyRewards();
    ByteBrewTracking::TrackLevelMiniComplete();
    UIInfoMinigame::Report("ClaimMiniGame");
}

void UIGameWinPullPin::FlyRewards()
{
    constexpr double kLanded = 1;
    const auto fly = [](const Ref<Image>& from, REWARD_TYPE type, int value)
    {
        // A zero amount sends nothing off. The money itself is already given; the callback just
        // raises the events of that currency.
        if (value > 0)
            EffectController::Instance->IncreaseCurrency(from->Object()->Position(), type, value,
                                                         [type] { DataManagerEvent::RaiseCurrencyEvents(type); });
    };
    fly(imggem, REWARD_TYPE::GEM, pay.gems);
    fly(imgCoin, REWARD_TYPE::COIN, pay.coins);
    for (const auto& item : Items)
        item->Active(false);
    // Leaves two seconds for the flight before the popup and the game close.
    Later("Quit", kLanded + 1, [this] { Quit(); });
}

void UIGameWinPullPin::Quit()
{
    if (PullPinGameController::Instance)
        PullPinGameController::Instance->QuitGameplay();
    HideOnceCovered(false);
}
