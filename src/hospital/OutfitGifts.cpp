/*
 * Turns two saved values, the parts collected and the gift that comes next, into the rank, stars
 * and rewards of the collection. Next is the hinge: Rank, CanClaim, Claim and Progress ask it
 * which gift is meant, and Need and Rewards look that gift up in the reward table. Nothing is
 * cached, so a claim shows in the very next call.
 */
#include "hospital/OutfitGifts.h"

#include "data/DataFashion.h"
#include "data/DataManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/RewardGrants.h"

int OutfitGifts::Bought()
{
    return DataManager::m_DataFashion().countItemCollect();
}

int OutfitGifts::Next()
{
    // Runs from 1 to 16; 16 means that all fifteen are claimed.
    return std::clamp(DataManager::m_DataFashion().receivingGifts(), 1, kGifts + 1);
}

int OutfitGifts::Rank()
{
    // Gift 4 gives (4 - 1) / 3 + 1 = 2. After the last claim 16 counts as 15, which stays in rank
    // 5.
    return (std::min(Next(), kGifts) - 1) / kOfRank + 1;
}

int OutfitGifts::Need(int gift)
{
    const auto* const row = ConnectDB::DataRewardFashion.Find(gift);
    return row ? row->Piece : 0;
}

std::vector<GameRewardItem> OutfitGifts::Rewards(int gift)
{
    const auto* const row = ConnectDB::DataRewardFashion.Find(gift);
    return row ? RewardsOf(row->ListIDReward, row->ListReward) : std::vector<GameRewardItem>();
}

bool OutfitGifts::CanClaim()
{
    return ConnectDB::DataRewardFashion.Contains(Next()) && Bought() >= Need(Next());
}

std::vector<GameRewardItem> OutfitGifts::Claim()
{
    constexpr const char* kReason = "Reward_Fashion";
    if (!CanClaim())
        return {};
    // Read before SetRank, so that the list belongs to the gift that CanClaim has just checked.
    std::vector<GameRewardItem> rewards = Rewards(Next());
    DataManager::m_DataFashion().SetRank();
    RewardGrants::SaveListGameRewardItem(rewards, kReason, TYPE_ECONOMY::SPENT, kReason, false);
    return rewards;
}

// A beginning always shows.
float OutfitGifts::Progress()
{
    constexpr float kLeast = 0.3f;
    const int gift = Next(), from = gift == 1 ? 0 : Need(gift - 1);
    // Counted from the previous gift's need: with needs of 5 and 10, 6 parts are 1 of 5, and 0.2
    // is shown as 0.3.
    const int way = std::max(Need(gift) - from, 1), gone = Bought() - from;
    const float part = std::min(static_cast<float>(gone) / static_cast<float>(way), 1.f);
    return part <= 0 ? 0 : std::max(part, kLeast);
}

std::array<float, OutfitGifts::kOfRank> OutfitGifts::Stars(int rank)
{
    std::array<float, kOfRank> stars{};
    for (int star = 0; star < kOfRank; ++star)
    {
        const int gift = (rank - 1) * kOfRank + star + 1;
        stars.at(static_cast<std::size_t>(star)) = gift < Next() ? 1 : gift == Next() ? Progress() : 0;
    }
    return stars;
}
