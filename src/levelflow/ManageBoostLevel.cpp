/*
 * Lets the player switch boosters on through a row of cards, one for each slot. The state that
 * lasts, selected and unlimited, lives in the shared LevelBooster objects, while chosen only
 * remembers what was tapped in this panel and may be taken back. Load draws one card from that
 * state, so each change of it is followed by a Load. Choosing doesn't use up a booster;
 * CheckMinusBoost does that, and a routine ends unlimited time when it has run out.
 */
#include "levelflow/ManageBoostLevel.h"

#include "foundation/AudioManager.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nExtension.h"
#include "foundation/MonoExtensions.h"
#include "foundation/SharedTables.h"
#include "foundation/StoredTime.h"
#include "gameplay/UIGameplay.h"
#include "levelflow/SellectLevel.h"
#include "popups/UIController.h"
#include "store/BuyBoostController.h"
#include "store/StoreController.h"

void ManageBoostLevel::OnEnable()
{
    // The first panel enabled stays the instance; OnDisable clears it only if it is this one, so a
    // second panel can't remove the first.
    if (!Instance)
        Instance = Ref<ManageBoostLevel>(this);
    // Forgets the taps of an earlier showing but leaves the boosters themselves selected.
    chosen = {};
    for (int slot = 0; slot < LevelBooster::kCount; ++slot)
        cards.at(slot)->button->AddListener(Bound(this, [this, slot] { Click(slot); }));
    LoadInfoBoot();
    MonoExtensions::InvokeRepeatingSafe(
        Ref<Component>(this), [this] { CountDown(); }, RealSeconds{1}, RealSeconds{1});
}

void ManageBoostLevel::OnDisable()
{
    // OnEnable adds listeners at each showing, so without this a panel shown twice would handle
    // each tap twice.
    for (const auto& card : cards)
        card->button->RemoveListeners();
    if (Instance == Ref<ManageBoostLevel>(this))
        Instance = {};
}

void ManageBoostLevel::LoadInfoBoot()
{
    for (int slot = 0; slot < LevelBooster::kCount; ++slot)
        Load(slot);
    CountDown();
}

void ManageBoostLevel::Load(int slot)
{
    const LevelBooster& booster = LevelBooster::At(slot);
    // Running unlimited time goes before the lock: the booster is open and switched on even below
    // its unlock level.
    if (booster.UnlimitedSeconds() > 0)
    {
        booster.unlimited = booster.selected = true;
        chosen.at(slot) = false; // it costs nothing, and closing the popup doesn't take it away
        cards.at(slot)->ShowUnlimited();
    }
    else if (!booster.IsUnlocked())
        cards.at(slot)->ShowLocked(booster.Row().LevelUnlock);
    else
        cards.at(slot)->ShowOwned(booster.Owned(), booster.selected);
}

void ManageBoostLevel::Click(int slot)
{
    const LevelBooster& booster = LevelBooster::At(slot);
    // The lock is checked here and not in Tap, so the public methods that call Tap directly rely
    // on the booster being open.
    if (booster.unlimited || booster.IsUnlocked())
        Tap(slot);
    else
        ShowUnlockLevel(slot);
}

void ManageBoostLevel::Tap(int slot)
{
    AudioManager::PlaySoundClickBtn();
    const LevelBooster& booster = LevelBooster::At(slot);
    // Such a booster is selected, but not by a tap here, so there is nothing to take back and the
    // tap is refused.
    const bool works = booster.selected && !chosen.at(slot); // in the level that is paused, or for free
    if (works)
        return refusal.Show(cards.at(slot)->Object());
    // With some in stock a tap turns the choice on or off; with none it leads to buying.
    if (booster.Owned() > 0)
        Choose(slot, !booster.selected);
    else
        Buy(booster);
}

void ManageBoostLevel::Choose(int slot, bool value)
{
    // Both are set together: selected makes the booster count, and chosen allows a second tap or
    // Drop to undo it.
    chosen.at(slot) = LevelBooster::At(slot).selected = value;
    Load(slot);
}

// Passes over boosters that were selected elsewhere or run on unlimited time, because chosen is
// false for them.
void ManageBoostLevel::Drop()
{
    for (int slot = 0; slot < LevelBooster::kCount; ++slot)
        if (HasChosen(slot))
            Choose(slot, false);
}

void ManageBoostLevel::Buy(const LevelBooster& booster)
{
    const auto reload = Bound(this, &ManageBoostLevel::LoadInfoBoot);
    // An existing level popup means that the level hasn't begun; this decides both the way to buy
    // and the location that is reported.
    const bool beforeLevel = static_cast<bool>(SellectLevel::Instance);
    int missing = 0;
    // Too few gems before a level lead straight to the booster tab of the store; in a paused level
    // the buying popup opens regardless. Both receive reload, so that the cards can show the new
    // stock.
    const bool fromStore = beforeLevel && !GameUtils::CheckEnoughGem(booster.Row().Price, missing);
    if (fromStore)
    {
        const auto fill = [](Ref<StoreController> store)
        {
            store->locationShow = "Click_BuyBoost";
            store->typeShow = TYPE_POPUP::CLICK_OPEN;
            store->scrolling = true;
            store->OpenTabBoost();
        };
        return UIController::InitUIStore(fill, {}, {}, reload);
    }
    const auto fill = [beforeLevel, type = booster.type](Ref<BuyBoostController> popup)
    {
        popup->SetUIAndData(type);
        popup->location = beforeLevel ? "Sellect_Level" : "GamePause";
    };
    UIController::InitUIBuyBoost(fill, reload);
}

void ManageBoostLevel::ShowUnlockLevel(int slot)
{
    AudioManager::PlaySoundClickBtn();
    const auto button = cards.at(slot)->button;
    const std::string level = std::to_string(LevelBooster::At(slot).Row().LevelUnlock);
    // Placed one unit above the tapped button, with its unlock level filled into the text.
    UIController::ShowBubbleReward({.parent = UIController::Instance->Object(), // the cards' row would put it in line
                                    .posSpawn = button->Object()->Position() + Vec2{0, 1},
                                    .text = I18nExtension::GetTextI18n("Unlock_boost", {{"0", level}}),
                                    .size = {384, 160},
                                    .opener = button});
}

void ManageBoostLevel::CountDown()
{
    for (int slot = 0; slot < LevelBooster::kCount; ++slot)
    {
        const LevelBooster& booster = LevelBooster::At(slot);
        if (!booster.unlimited)
            continue;
        // When the time runs out during a level, nothing changes here and the card keeps the last
        // time shown.
        const int left = booster.UnlimitedSeconds();
        if (left > 0)
            cards.at(slot)->ShowTime(GameUtils::GetTimeStringUIMap(left));
        else if (!UIGameplay::Instance) // which ends it for the whole level
            EndUnlimited(slot);
    }
}

void ManageBoostLevel::EndUnlimited(int slot)
{
    const LevelBooster& booster = LevelBooster::At(slot);
    // Cleared before Load, which then draws the card as owned or locked and without a selection.
    booster.unlimited = booster.selected = false;
    Load(slot);
}

void ManageBoostLevel::CheckMinusBoost()
{
    // Unlimited boosters are selected too but take nothing from the stock, hence the second
    // condition.
    for (int slot = 0; slot < LevelBooster::kCount; ++slot)
        if (const LevelBooster& booster = LevelBooster::At(slot); booster.selected && !booster.unlimited)
            booster.Spend("Using_LevelScreen", "PopupLevelScreen", "LevelScreen");
}
