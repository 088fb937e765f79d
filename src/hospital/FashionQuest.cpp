/*
 * Fills a strip with one card per rank and keeps the card nearest the middle in focus. The cards
 * are built on the first frame in rank order, so a card's index is its rank less one. After that,
 * each frame finds the middle card, moves the focus if it has changed, and lets the cards grow or
 * shrink. Claiming gifts refreshes the cards and glides to the new rank if it changed.
 */
#include "hospital/FashionQuest.h"

#include "core/Clocks.h"
#include "foundation/AudioManager.h"
#include "hospital/FashionController.h"
#include "hospital/OutfitGifts.h"
#include "popups/ScrollViewFocusFunctions.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "store/IAPRewardController.h"

#include <cmath>

void FashionQuest::OnFirstFrame()
{
    Content->DestroyChildren();
    for (int rank = 1; rank <= OutfitGifts::kRanks; ++rank)
    {
        const auto card = Templates::Create(itemFashionQuest.name, Content)->Get<ItemFashionQuest>();
        card->SetData(rank);
        card->btnClaim->AddListener(Bound(this, &FashionQuest::OnClickBtnAddReward));
        lstItemFashionQuest.push_back(card);
    }
    // OnFrame acts only on a change and focused starts at 0, so the first card has to get its
    // focus here.
    lstItemFashionQuest.front()->Focus(true);
    SetPos(OutfitGifts::Rank());
}

void FashionQuest::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btninfo,
       []
       {
           AudioManager::PlaySoundClickBtn();
           UIController::InitUIinforFashion();
       });
}

void FashionQuest::OnFrame()
{
    const std::size_t middle = Middle();
    if (middle != focused)
    {
        lstItemFashionQuest.at(focused)->Focus(false);
        lstItemFashionQuest.at(middle)->Focus(true);
        focused = middle;
    }
    for (const auto& card : lstItemFashionQuest)
        card->Grow(Clocks::FrameTime());
}

std::size_t FashionQuest::Middle() const
{
    const float middle = scroll->Object()->Position().x;
    const auto nearest = std::ranges::min_element(lstItemFashionQuest, {},
                                                  [middle](const auto& card)
                                                  { return std::abs(card->Object()->Position().x - middle); });
    return static_cast<std::size_t>(nearest - lstItemFashionQuest.begin());
}

void FashionQuest::SetPos(int rank)
{
    constexpr float kSpeed = 2;
    const auto& card = lstItemFashionQuest.at(static_cast<std::size_t>(rank - 1));
    // An older glide would go on pulling the strip towards its own card.
    glide.Stop();
    glide = StartRoutine(ScrollViewFocusFunctions::FocusOnItemCoroutine(scroll, card->Object(), kSpeed));
}

void FashionQuest::OnClickBtnAddReward()
{
    AudioManager::PlaySoundClickBtn();
    if (IAPRewardController::Instance) // a second tap
        return;
    // Read before Claim, which can change the rank.
    const int before = OutfitGifts::Rank();
    const std::vector<GameRewardItem> rewards = OutfitGifts::Claim();
    if (rewards.empty())
        return;
    IAPRewardController::Open(rewards);
    // Focus reads the gift counts again, so calling it on each card brings progress and claim
    // buttons up to date.
    for (std::size_t card = 0; card < lstItemFashionQuest.size(); ++card)
        lstItemFashionQuest[card]->Focus(card == focused);
    if (OutfitGifts::Rank() != before)
        SetPos(OutfitGifts::Rank());
    if (FashionController::Instance)
        FashionController::Instance->LoadRankButton();
}
