/*
 * Shows one rank's progress towards its next gift. Focus reads the current counts and sets what is
 * visible, while Grow, called each frame, brings the size after it.
 */
#include "hospital/ItemFashionQuest.h"

#include "foundation/AudioManager.h"
#include "hospital/OutfitGifts.h"
#include "popups/UIController.h"

#include <cmath>

namespace
{
constexpr float kAside = 0.8f;
}

// Limits the next gift to this rank's own. If kOfRank were 5, rank 2 would cover 6 to 10: a next
// gift of 3 gives 6, 8 stays 8, and 12 gives 10.
int ItemFashionQuest::Gift() const
{
    const int first = (rank - 1) * OutfitGifts::kOfRank + 1;
    return std::clamp(OutfitGifts::Next(), first, first + OutfitGifts::kOfRank - 1);
}

void ItemFashionQuest::SetData(int shown)
{
    rank = shown;
    Object()->Scale(kAside);
    btnShowReward->RemoveListeners();
    btnShowReward->AddListener(
        [this]
        {
            AudioManager::PlaySoundClickBtn();
            UIController::ShowRewards(btnShowReward, OutfitGifts::Rewards(Gift()), 0.7f);
        });
    Focus(false);
}

void ItemFashionQuest::Focus(bool focused)
{
    ischeckOn = focused;
    badge->Show(rank);
    badge->imgRank->Color(focused ? inFocus : aside);
    const int need = OutfitGifts::Need(Gift());
    const bool isOpen = focused && OutfitGifts::Next() <= rank * OutfitGifts::kOfRank;
    objProgress->Active(isOpen);
    objReward->Active(isOpen);
    objClaim->Active(isOpen && OutfitGifts::Next() == Gift() && OutfitGifts::CanClaim());
    txtProgress->Text(std::to_string(OutfitGifts::Bought()) + "/" + std::to_string(need));
    progressBar->Value(OutfitGifts::Bought() >= need ? 1 : 0);
}

void ItemFashionQuest::Grow(float seconds)
{
    constexpr float kSpeed = 6.3f; // a tenth of the way in a sixtieth of a second
    const float wanted = ischeckOn ? 1 : kAside, now = Object()->Scale().x;
    // The exponential makes the growth independent of the frame rate: two short frames bring the
    // card as far as one of their total length.
    Object()->Scale(now + (wanted - now) * (1 - std::exp(-kSpeed * seconds)));
}
