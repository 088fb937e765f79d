#pragma once

#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

struct GameRewardItem;

// How far it is to the next present of the Fashion Week, and what that is.
class WeekProgress final : public Component
{
public:
    Ref<ProgressBar> bar;
    Ref<Image> fill; // or this
    Ref<Label> txtProgress;
    Ref<Image> imgReward;

    void OnEnable() override { Show(); }
    void Show();

    static std::string Text(); // "12/20" or, at the end, a term
    static float Part();
    // The part of an outfit among them, or a gift if there are several.
    static SpriteName PictureOf(const std::vector<GameRewardItem>& rewards);
};
FIELDS(WeekProgress, bar, fill, txtProgress, imgReward)
