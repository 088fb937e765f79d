#pragma once

#include "ui/Image.h"

// One rank of the collection with its three stars.
class RankBadge final : public Component
{
public:
    std::vector<SpriteName> sprRank;
    Ref<Image> imgRank;
    std::vector<Ref<Image>> stars; // what fills

    void Show(int rank);
};
FIELDS(RankBadge, sprRank, imgRank, stars)
