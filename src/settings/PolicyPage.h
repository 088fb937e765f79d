#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

// The privacy page that comes with the game. Without a server only its first paragraph is true.
class PolicyPage final : public Single<PolicyPage, PopWindowsBase>
{
public:
    Ref<Label> txtPage;
    Vec2 shortSize; // of the window, for one paragraph

    void UpdateUI() override;
};
FIELDS(PolicyPage, txtPage, shortSize)
