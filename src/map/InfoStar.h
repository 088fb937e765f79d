#pragma once

#include "core/Component.h"
#include "foundation/NotBuilt.h"

// Tells which rewards the next stars of the decoration bring.
class InfoStar final : public Component
{
public:
    static inline Ref<InfoStar> Instance; // while it is seen

    void Hide() { NotBuilt("the star bubble"); }
};
