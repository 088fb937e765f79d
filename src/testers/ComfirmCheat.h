#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "popups/Refusal.h"
#include "ui/TextInput.h"

// Asks testers for their code. A wrong one changes nothing.
class ComfirmCheat final : public Single<ComfirmCheat, PopWindowsBase>
{
public:
    Ref<TextInput> txtLevel;
    Ref<Button> btnUnlock;

    void InitButtonEvents() override;

private:
    Refusal refusal;
};
FIELDS(ComfirmCheat, txtLevel, btnUnlock)
