#pragma once

#include "core/Single.h"
#include "scene/ClipPlayer.h"
#include "ui/Label.h"

// Tells which rewards the next stars of the decoration bring.
class InfoStar final : public Single<InfoStar>
{
public:
    Ref<Label> txtContent1, txtHeader, txtBottom;
    TemplateName itemReward;
    Ref<GameObject> parent; // of the rewards
    Ref<ClipPlayer> animation;

    void SetData(int hospital, int rank);

    void Close(); // folds up
    void Hide() { Object()->Destroy(); }
};
FIELDS(InfoStar, txtContent1, txtHeader, txtBottom, itemReward, parent, animation)
