#pragma once

#include "draw/DrawList.h"
#include "draw/Drawable.h"

// Blurs the map behind popups. It lies on a canvas of its own, which the first of them puts right behind itself.
class MobileBlur final : public Drawable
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
    void Draw(DrawList& list) override
    {
        if (BlurAmount > 0)
            list.Blur();
    }
};
FIELDS(MobileBlur, BlurAmount)
