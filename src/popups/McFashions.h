#pragma once

#include "core/GameObject.h"
#include "popups/LoadSkinMCFashion.h"

// The nurse as popups show her: in the player's outfit, unless they show one of their own.
class McFashions final : public Component
{
public:
    Ref<GameObject> MaskFashions; // behind her
    Ref<LoadSkinMCFashion> loadSkinMcFashion;
    int set = -1; // the outfit in its place

    void OnEnable() override { LoadIndexSkin(set >= 0, false, set); }

    // The player's outfit or, with isCheckSet, the set IDSet.
    void LoadIndexSkin(bool isCheckSet, bool mask, int IDSet);
    void Order(int value) { loadSkinMcFashion->skeletonAnimation->order = value; }
    void PlayLooped(const std::string& animation) { loadSkinMcFashion->skeletonAnimation->Play(animation); }
};
FIELDS(McFashions, MaskFashions, loadSkinMcFashion, set)
