#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// About the game, where accounts can't be deleted.
class InfoGame final : public Single<InfoGame, PopWindowsBase>
{
public:
    Ref<Button> btnPolicy;

    void InitButtonEvents() override;
};
FIELDS(InfoGame, btnPolicy)
