#pragma once

#include "core/GameObject.h"
#include "storage/Preferences.h"

// Tells the player while nothing that he does can be saved.
class SaveWarning final : public Component
{
public:
    Ref<GameObject> sign;

    void OnFrame() override { sign->Active(Preferences::Failing()); }
};
FIELDS(SaveWarning, sign)
