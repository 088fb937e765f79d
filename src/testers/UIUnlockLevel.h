#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "popups/Refusal.h"
#include "ui/TextInput.h"

// Takes testers to a level, with the progress that belongs to it.
class UIUnlockLevel final : public Single<UIUnlockLevel, PopWindowsBase>
{
public:
    Ref<TextInput> txtLevel;
    Ref<Button> btnUnlock;

    void InitButtonEvents() override;
    void UnlockLevel();

private:
    static void HireDoctors();
    static void BuildDecoration(int level);
    static void OpenHospitals(int level);
    static void SetDataUnlock(int hospital);

    Refusal refusal;
};
FIELDS(UIUnlockLevel, txtLevel, btnUnlock)
