#pragma once

#include "popups/LoadSkinMCFashion.h"

// Dresses the nurse of a level, and gives her the tray that she has earned.
class NurseFashions final : public Component
{
public:
    Ref<LoadSkinMCFashion> loadSkinMcFashion;

    void LoadIndexSkin();
};
FIELDS(NurseFashions, loadSkinMcFashion)
