#include "events/EventBoard.h"

#include "data/DataLoginUtils.h"

bool DataItemLeaderBoard::IsPlayer() const
{
    return user_id != 0 && user_id == DataLoginUtils::SyncUserId();
}

void EventBoard::Sort(Rows& rows)
{
    std::ranges::stable_sort(rows, std::greater(), &DataItemLeaderBoard::score);
}

int EventBoard::Rank(const Rows& rows)
{
    const auto own = std::ranges::find_if(rows, &DataItemLeaderBoard::IsPlayer);
    return own == rows.end() ? 0 : static_cast<int>(own - rows.begin()) + 1;
}

void EventBoard::SetOwnScore(Rows& rows, int score)
{
    const auto own = std::ranges::find_if(rows, &DataItemLeaderBoard::IsPlayer);
    if (own != rows.end())
        own->score = score;
    Sort(rows);
}
