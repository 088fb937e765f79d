#pragma once

#include "popups/PopWindowsBase.h"

// Explains the pharmacy's days; its steps come in one after another. There is no more to them than this notice.
class InforEventPhamarcy final : public PopWindowsBase
{
public:
    std::vector<Ref<GameObject>> lstobj; // the steps

    void UpdateUI() override;
};
FIELDS(InforEventPhamarcy, lstobj)
