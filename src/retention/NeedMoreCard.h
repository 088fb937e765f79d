#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Tells that an item costs more cards than there are, and leads to the next level, which brings one.
class NeedMoreCard final : public Single<NeedMoreCard, PopWindowsBase>
{
public:
    Ref<Button> btnPlay;

    void OnFirstFrame() override;
    void InitButtonEvents() override;

    void onClickPlay();
};
FIELDS(NeedMoreCard, btnPlay)
