#pragma once

#include "core/Single.h"
#include "scene/ClipPlayer.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// Tells for a moment how much of the hospital is decorated.
class ProgressDecoController final : public Single<ProgressDecoController>
{
public:
    Ref<Image> imgicon;
    Ref<Label> txtProgress;
    Ref<ProgressBar> progressBar;
    Ref<ClipPlayer> animation;

    void OnFirstFrame() override;

private:
    Routine ShowProgress();
};
FIELDS(ProgressDecoController, imgicon, txtProgress, progressBar, animation)
