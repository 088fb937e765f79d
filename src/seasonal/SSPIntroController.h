#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Presents a new season, once.
class SSPIntroController final : public Single<SSPIntroController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UISSPIntro;

    Ref<Button> btnPlay;

    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void OnClickBtnPlay();
};
FIELDS(SSPIntroController, btnPlay)
