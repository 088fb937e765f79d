#pragma once

#include "core/Single.h"
#include "ui/Button.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// Stands for a few seconds where an advert would run.
class AdvertPanel final : public Single<AdvertPanel>
{
public:
    float seconds = 4;
    Ref<Button> btnClose;
    Ref<Label> txtContent, txtReward;
    Ref<ProgressBar> progressBar;

    void Begin(bool rewarded, std::function<void(bool watched)> closed); // which is called whatever happens
    void OnDestroy() override;

private:
    void Close(bool watchedAll);

    std::function<void(bool)> closed;
    bool watched = false;
};
FIELDS(AdvertPanel, seconds, btnClose, txtContent, txtReward, progressBar)
