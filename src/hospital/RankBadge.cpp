/*
 * Shows a rank, counted from 1, as its picture and the fill of its stars from OutfitGifts.
 */
#include "hospital/RankBadge.h"

#include "hospital/OutfitGifts.h"

void RankBadge::Show(int rank)
{
    imgRank->Sprite(sprRank.at(static_cast<std::size_t>(rank - 1)));
    const auto fills = OutfitGifts::Stars(rank);
    for (std::size_t star = 0; star < stars.size(); ++star)
        stars[star]->Fill(fills.at(star));
}
