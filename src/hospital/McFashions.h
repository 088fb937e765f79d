#pragma once

#include "core/Component.h"
#include "foundation/NotBuilt.h"

// The nurse as popups show her, in her outfit.
class McFashions final : public Component
{
public:
    // The player's outfit or, with isCheckSet, the set IDSet.
    void LoadIndexSkin(bool, bool, int) { NotBuilt("the nurse in popups"); }
    void Order(int) {}
    void PlayLooped(const std::string&) {}
};
