/*
 * Offers a last help when a level is about to be lost. SetData fixes the kind of help and fills
 * the window; after that a booster in stock, gems or an advert each give the help and hide the
 * popup, while closing it ends the level as won or lost. While isClickAds is set, an advert is
 * under way and buying and closing are blocked. The points of the race in
 * EventRacingManager::score are at stake when the level is lost, so closing may first lead to a
 * warning.
 */
#include "levelflow/NeedMoreController.h"

#include "events/EventRacingManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/LevelKind.h"
#include "foundation/TYPE_POPUP.h"
#include "gameplay/GameController.h"
#include "gameplay/TableDontGiveUp.h"
#include "levelflow/EventRacingWarning.h"
#include "levelflow/HelpPanel.h"
#include "levelflow/ReviveNowController.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "services/ByteBrewTracking.h"
#include "services/MaxController.h"
#include "store/StoreSmallController.h"

void NeedMoreController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .blockClick = true});
}

void NeedMoreController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    // Both panels sell the same thing through one handler, as ShowWays shows just one of them.
    On(objBuy1->button, &NeedMoreController::OnClickBtnBuy);
    On(objBuy2->button, &NeedMoreController::OnClickBtnBuy);
    On(objWatchAds->button, &NeedMoreController::OnClickBtnWatchAds);
}

void NeedMoreController::SetData(DGU_TYPE type)
{
    // The type and the help come first, because the three steps at the end read them.
    dguType = type;
    help = LevelHelp(type);
    txtHeader->Term(type == DGU_TYPE::NMT   ? "Boost/NMT_header"
                    : type == DGU_TYPE::NMC ? "Boost/NMC_header"
                                            : "Boost/NSC2_header");
    ShowGap();
    ShowWays();
    OfferPack();
}

void NeedMoreController::ShowGap()
{
    // These kinds have no missing amount to name, so the score isn't asked for.
    if (dguType == DGU_TYPE::PATIENCE || dguType == DGU_TYPE::NSC)
        return txtContent->Term("Boost/Content3");
    // A goal of 40 with a score of 33 shows 7.
    const int missing = GameSetting::GoalLevel - GameController::Instance->Score();
    const int type = GameSetting::Type;
    txtContent->Term(type == GoalType::Coins    ? "Boost/Content2"
                     : type == GoalType::Smiles ? "Boost/Content5"
                                                : "Boost/Content4",
                     {{"0", std::to_string(missing)}});
}

void NeedMoreController::ShowWays()
{
    const DontGiveUpData& row = help.Row();
    const SpriteName& icon = dguType == DGU_TYPE::NMT ? sprNMT : dguType == DGU_TYPE::NMC ? sprNMC : sprNSC;
    const std::string effect = GameSetting::isMiniEndLess() ? "Boost/UINeedMore" : "Boost/" + row.EffectKey;
    // The text keys end in 1 for the advert and in 2 for buying; the mini game has a single key
    // without an ending.
    const bool hasNumber = !GameSetting::isMiniEndLess();
    for (const auto& panel : {objBuy1, objBuy2})
    {
        panel->ShowEffect(icon, hasNumber ? effect + "2" : effect, row.indexGem);
        panel->ShowPrice(row.PriceGem, help.Owned());
    }
    objWatchAds->ShowEffect(icon, hasNumber ? effect + "1" : effect, row.AdsIndex);
    // With an advert on offer the first buy panel stands beside it; otherwise the second stands
    // alone. Exactly one of the two is active, which Shown relies on.
    const bool advert = help.MayWatchAdvert();
    objWatchAds->Object()->Active(advert);
    objLine->Active(advert);
    objBuy1->Object()->Active(advert);
    objBuy2->Object()->Active(!advert);
}

// The window makes room for it.
void NeedMoreController::OfferPack()
{
    constexpr Vec2 kRoom{-231, 0};
    // Offered only to a player who has neither the booster nor enough gems.
    const bool offered = help.Owned() == 0 && help.MissingGems() > 0;
    if (offered)
        revive->SetUI(0, Ref<NeedMoreController>(this));
    // The window moves only when the offer appears or goes, so that repeated calls don't push it
    // further each time.
    if (offered == revive->Object()->Active())
        return;
    revive->Object()->Active(offered);
    // Moves by -231 when the offer appears and by +231 when it goes, which restores the old place.
    root->Offset(root->Offset() + (offered ? kRoom : Vec2{} - kRoom));
}

// Only this kind of help adds time; the others give 0.
int NeedMoreController::MoreSeconds() const
{
    return dguType == DGU_TYPE::NMT ? help.Row().indexGem : 0;
}

Ref<HelpPanel> NeedMoreController::Shown() const
{
    return objBuy1->Object()->Active() ? objBuy1 : objBuy2;
}

void NeedMoreController::OnClickBtnBuy()
{
    AudioManager::PlaySoundClickBtn();
    if (isClickAds)
        return;
    // Stock goes before gems, so a player who owns the booster doesn't pay the price.
    if (help.Owned() > 0)
    {
        UseBoost();
        return help.PayBooster();
    }
    // At a price of 50 with 30 gems the small store opens for the missing 20. This popup isn't
    // hidden, so the player can try again.
    if (const int missing = help.MissingGems(); missing > 0)
    {
        const auto fill = [missing](Ref<StoreSmallController> store) { store->SetData(missing); };
        UIController::InitUIStoreSmall(fill);
        return ByteBrewTracking::TrackIAPPopupShow("STORE_FULL", TYPE_POPUP::CLICK_OPEN, "Click_NeedMore");
    }
    help.PayGems();
    UseBoost();
}

void NeedMoreController::UseBoost()
{
    help.Give();
    OnHide(true);
}

void NeedMoreController::OnClickBtnWatchAds()
{
    AudioManager::PlaySoundClickBtn();
    // Checked before the lock is set; otherwise a tap without a connection would leave the popup
    // blocked.
    if (!GameUtils::CheckHasInternet())
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    // Sets the lock and reads its old value in one step, so a second tap doesn't ask for another
    // advert.
    if (std::exchange(isClickAds, true))
        return;
    const auto closed = Bound(this, [this](bool watched) { OnAdvertClosed(watched); });
    MaxController::Instance->ShowRewardedAd(closed, "Ads_" + help.Row().Name,
                                            "Ads" + std::string(EnumText(help.Booster())));
}

// After a watched advert the lock stays until TakeAdvert releases it; after one broken off it
// opens at once for another try.
void NeedMoreController::OnAdvertClosed(bool watched)
{
    if (watched)
        StartRoutine(TakeAdvert());
    else
        isClickAds = false;
}

Routine NeedMoreController::TakeAdvert()
{
    // The help is given only at the end of the frame in which the advert reported back.
    co_await EndOfFrame{};
    isClickAds = false;
    help.GiveForAdvert();
    OnHide(true);
}

// A run ends some time; who has a star by then has won.
bool NeedMoreController::CountsAsWon()
{
    return GameSetting::isEmergencyRush() || (GameSetting::isMiniEndLess() && GameSetting::isAddCoinGemMinigame != 0);
}

// The points of the race that were won in this level are lost with it; the popup that says so may lead back here.
bool NeedMoreController::WarnOfRace()
{
    // The warning comes at most once for each popup, so a second attempt to close goes through.
    // Without points, or when the level counts as won, nothing would be lost.
    if (CountsAsWon() || isShowWarning || EventRacingManager::score < 1 || !EventRacingManager::CanPlayEvent())
        return false;
    isShowWarning = true;
    const auto fill = [](Ref<EventRacingWarning> warning) { warning->typeWarning = EventRacingWarning::Kind::NoHelp; };
    UIController::InitUIWarningEventRacing(fill);
    return true;
}

void NeedMoreController::OnClickBtnClose()
{
    // When the warning opens, the level stays undecided until the player closes this popup again.
    if (isClickAds || WarnOfRace())
        return;
    AudioManager::PlaySoundClickClose();
    GameSetting::isEndGame = true;
    const bool wins = CountsAsWon();
    const auto level = GameController::Instance;
    // Kept aside because ClosePopupNeedMore clears the score: a win with 5 points puts the 5 back,
    // a loss leaves 0.
    const int racePoints = wins ? EventRacingManager::score : 0;
    ClosePopupNeedMore();
    EventRacingManager::score = racePoints;
    if (level)
        wins ? level->InitGameWin() : level->InitGameLose();
}

// Gives up the points of the race but doesn't decide the level; OnClickBtnClose does that
// afterwards.
void NeedMoreController::ClosePopupNeedMore()
{
    EventRacingManager::score = 0;
    OnHide(true);
}
