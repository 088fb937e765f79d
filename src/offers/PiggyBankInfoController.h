#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

// Explains how the piggy bank fills.
class PiggyBankInfoController final : public Single<PiggyBankInfoController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIPiggyBankInfo;

    Ref<Label> txtContent, txtGem1, txtGem2, txtGem3; // the gain on each difficulty

    void OnCreate() override;
};
FIELDS(PiggyBankInfoController, txtContent, txtGem1, txtGem2, txtGem3)
