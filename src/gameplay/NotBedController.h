#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Tells for a moment that no bed is free.
class NotBedController final : public Single<NotBedController, PopWindowsBase>
{
public:
    void OnFrame() override;

private:
    static constexpr float kSeconds = 2.5f;
    float _time = 0;
};
