#pragma once

#include "events/EventEmergencyRushManager.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Where the player stands in one of the rush's two lists, and the box for it.
class RushPlace final : public Component
{
public:
    Ref<Label> txtScore, txtRank;
    Ref<Image> imgRank;
    Ref<Button> btnbox;
    Ref<GameObject> claimed;
    std::vector<SpriteName> sprRank, sprChests; // medals; boxes by group of positions

    void OnCreate() override;

    void Show(RushBoard shown);

    static void ShowRewards(const Ref<Button>& box, RushBoard board, int rank);

private:
    RushBoard board = RushBoard::Best;
};
FIELDS(RushPlace, txtScore, txtRank, imgRank, btnbox, claimed, sprRank, sprChests)
