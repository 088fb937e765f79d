#pragma once

#include "core/Component.h"

// Blocks the screen with a turning sign while an answer is under way.
class LoadSocial final : public Component
{
public:
    static inline Ref<LoadSocial> Instance; // the one that is shown

    bool once = false; // is destroyed instead of hidden, since whoever shows it makes a new one each time

    void OnEnable() override { Instance = Ref<LoadSocial>(this); }
    void OnDisable() override;

    // Lets it go after that many real seconds, in place of what was asked before.
    void SefDestroyLoad(float timewait);

private:
    Routine Leave(float seconds);

    RoutineHandle leaving;
};
FIELDS(LoadSocial, once)
