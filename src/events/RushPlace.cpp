#include "events/RushPlace.h"

#include "core/Callbacks.h"
#include "foundation/AudioManager.h"
#include "popups/UIController.h"

void RushPlace::OnCreate()
{
    btnbox->AddListener(Bound(this, [this] { ShowRewards(btnbox, board, EventEmergencyRushManager::Rank(board)()); }));
}

void RushPlace::Show(RushBoard shown)
{
    board = shown;
    const int rank = EventEmergencyRushManager::Rank(board)(), score = EventEmergencyRushManager::Score(board)();
    const bool hasMedal = rank >= 1 && rank <= static_cast<int>(sprRank.size());
    txtScore->Text(std::to_string(score));
    imgRank->Object()->Active(hasMedal);
    if (hasMedal)
        imgRank->Sprite(sprRank[static_cast<std::size_t>(rank - 1)]);
    txtRank->Object()->Active(rank > 0 && !hasMedal);
    txtRank->Text("#" + std::to_string(rank));
    btnbox->Object()->Active(rank > 0 && score > 0);
    if (rank > 0)
        btnbox->Get<Image>()->Sprite(sprChests.at(static_cast<std::size_t>(EventEmergencyRushManager::Bracket(rank))));
    claimed->Active(EventEmergencyRushManager::Claimed(board)() != 0);
}

void RushPlace::ShowRewards(const Ref<Button>& box, RushBoard board, int rank)
{
    AudioManager::PlaySoundClickBtn();
    UIController::ShowRewards(box, EventEmergencyRushManager::Rewards(board, rank));
}
