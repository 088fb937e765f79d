#pragma once

#include "popups/PopWindowsBase.h"

// Explains the pharmacy's event; its steps come in one after another. Closed to players: there is only this notice.
class InforEventPhamarcy final : public PopWindowsBase
{
public:
    std::vector<Ref<GameObject>> lstobj; // the steps

    void UpdateUI() override;
};
FIELDS(InforEventPhamarcy, lstobj)
