#pragma once

#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// The goal of an endless run: three times to hold out, a star for each. With every star the next patients come faster.
class HudRun final : public Component
{
public:
    Ref<Label> txtComplete;
    Ref<ProgressBar> progressBar;
    Ref<GameObject> mark; // of the other levels
    std::vector<Ref<Image>> stars;
    SpriteName starWon;

    void OnEnable() override;
    void Show(const std::string& time, float seconds);

private:
    void CheckStar(std::size_t star, float seconds);
    void LoadControllPlus(float seconds);

    std::vector<bool> won = std::vector<bool>(3);
    int step = -1; // of the rules for patients
};
FIELDS(HudRun, txtComplete, progressBar, mark, stars, starWon)
