/*
 * Looks again and again for gems that the player hasn't seen yet and counts the label up to the
 * new sum. GemCurrent is the sum last shown: SetTextGem holds on to it, and PlayCountGemAnimation
 * moves it on.
 */
#include "offers/ButtonPiggyBank.h"

#include "foundation/I18nExtension.h"
#include "map/MapButtonController.h"
#include "offers/PiggyBankManager.h"
#include "popups/UIController.h"

std::string ButtonPiggyBank::OfAll(int gems)
{
    return std::to_string(gems) + "/" + std::to_string(PiggyBankManager::data().Rank2);
}

void ButtonPiggyBank::OnEnable()
{
    txtAddGem->Object()->Active(false);
    Repeat("Check", 1, 1, [this] { Check(); });
}

// What a level added is counted once the player sees the map.
void ButtonPiggyBank::Check()
{
    if (!Running() || !UIController::Instance->IsNoActivePopup())
        return;
    if (!PiggyBankManager::CanShowButton())
        return MapButtonController::CheckButton(PiggyBankManager::kButton);
    if (PiggyBankManager::HasUnseenGems())
        PlayCountGemAnimation(PiggyBankManager::GemCurrent);
}

void ButtonPiggyBank::PlayAnimation()
{
    SetTextGem();
    imgPiggyBankNoti->Active(PiggyBankManager::CanBuyPiggyBank());
}

void ButtonPiggyBank::SetTextGem()
{
    const int seen = PiggyBankManager::GemCurrent;
    // The seen sum stays on the label so that counting can begin there; below 1 there is none, and
    // the real sum is shown.
    if (PiggyBankManager::IsFull())
        txtGem->Term("Full");
    else
        txtGem->Text(OfAll(seen >= 1 ? seen : PiggyBankManager::Gem()));
}

void ButtonPiggyBank::PlayCountGemAnimation(int currentGem)
{
    constexpr float kSeconds = 0.5f;
    const int gems = PiggyBankManager::Gem();
    // With 64 seen and 80 in the pig, this shows +16.
    txtAddGem->Text("+" + std::to_string(gems - currentGem));
    txtAddGem->Object()->Active(true);
    Later("HideGain", 1, [this] { txtAddGem->Object()->Active(false); });
    // Set before the count ends, so a call in between doesn't add the same gain again.
    PiggyBankManager::GemCurrent = gems;
    count.Kill();
    count = TweenNumber(Ref<Entity>(this), static_cast<float>(currentGem), static_cast<float>(gems), kSeconds,
                        [this](float value) { txtGem->Text(OfAll(static_cast<int>(value))); });
    // The count writes plain numbers; this puts "Full" and the notice in place.
    count.OnEnd([this] { PlayAnimation(); });
}
