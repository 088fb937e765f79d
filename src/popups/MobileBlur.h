#pragma once

#include "core/Component.h"

// Blurs the map behind popups. No scene has one so far; whoever uses it asks first.
class MobileBlur final : public Component
{
public:
    static inline Ref<MobileBlur> instance;
    static inline int Count = 0; // popups that want the blur

    float BlurAmount = 0; // 1 is full

    static void Clear() // whoever wanted it is gone
    {
        Count = 0;
        if (instance)
            instance->BlurAmount = 0;
    }

    void OnEnable() override { instance = Ref<MobileBlur>(this); }
    void OnDisable() override { instance = {}; }
};
FIELDS(MobileBlur, BlurAmount)
