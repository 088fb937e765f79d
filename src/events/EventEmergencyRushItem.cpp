#include "events/EventEmergencyRushItem.h"

#include "core/Callbacks.h"
#include "events/RushPlace.h"

void EventEmergencyRushItem::OnCreate()
{
    btnChestRanking->AddListener(Bound(this, &EventEmergencyRushItem::OnClickBtnChestRanking));
}

void EventEmergencyRushItem::Init(RushBoard shown, int index)
{
    board = shown;
    rank = index + 1;
    const DataItemLeaderBoard& row = EventEmergencyRushManager::Board(board).at(static_cast<std::size_t>(index));
    person->Show(row, rank);
    txtScore->Text(std::to_string(row.score));
    btnChestRanking->Object()->Active(row.score > 0);
    btnChestRanking->Get<Image>()->Sprite(
        sprChests.at(static_cast<std::size_t>(EventEmergencyRushManager::Bracket(rank))));
    objCheck->Active(row.IsPlayer() && EventEmergencyRushManager::Claimed(board)() == 1);
}

void EventEmergencyRushItem::OnClickBtnChestRanking()
{
    RushPlace::ShowRewards(btnChestRanking, board, rank);
}
