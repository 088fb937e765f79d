#pragma once

#include "core/Tween.h"

// The answer to a tap that can't have its way now: what was tapped shakes its head, and may say why.
class Refusal
{
public:
    void Show(Ref<GameObject> tapped, const std::string& reason = {});

private:
    Tween shake;
};
