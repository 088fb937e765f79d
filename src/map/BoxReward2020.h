#pragma once

#include "core/Single.h"
#include "popups/PopupBase.h"
#include "ui/Image.h"

// The box for stars and for keys.
class BoxReward2020 final : public Single<BoxReward2020, PopupBase>
{
public:
    Ref<GameObject> stars;
    std::vector<Ref<Image>> imgStar;
    SpriteName sprStar, sprKeys; // a bright star; the picture for keys

    // Rank 0 is for keys, 1 to 3 for stars. What is in the box was given before.
    void SetData(int rank, const std::vector<int>& types, const std::vector<int>& quantities, bool isNewStar,
                 std::function<void()> callBack);

private:
    void ShowStars(int rank);
    void ShowKeys();
};
FIELDS(BoxReward2020, stars, imgStar, sprStar, sprKeys)
