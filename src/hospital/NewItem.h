#pragma once

#include "core/Component.h"
#include "foundation/NotBuilt.h"

struct ItemDecorCfg;

// Presents a new piece of decoration.
class NewItem final : public Component
{
public:
    void ShowInfo(const ItemDecorCfg&, const std::function<void()>& nextStep)
    {
        NotBuilt("new decoration");
        nextStep();
    }
};
