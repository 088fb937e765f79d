#pragma once

#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Says what a player did for a badge, until it is tapped.
class BubbleInfoAchie final : public Component
{
public:
    Ref<Label> txtNameAchie, txtScore;

    void OnCreate() override;
    void SetUI(int achievement, int level);
};
FIELDS(BubbleInfoAchie, txtNameAchie, txtScore)

// The badge of an achievement that a player has reached.
class ItemAchieSocial final : public Component
{
public:
    Ref<Image> imgAchie;

    void SetUIAchie(int achievement, int level, const Ref<BubbleInfoAchie>& shared);
};
FIELDS(ItemAchieSocial, imgAchie)
