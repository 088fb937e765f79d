/*
 * Takes the player's outfit first and lets a matching set overwrite it, so an unknown set ID
 * leaves the player's own clothes on. The figure is dressed once, at the very end.
 */
#include "popups/McFashions.h"

#include "foundation/ConnectDB.h"

void McFashions::LoadIndexSkin(bool isCheckSet, bool mask, int IDSet)
{
    LoadSkinMCFashion& outfit = *loadSkinMcFashion;
    outfit.LoadSkeletonMc();
    if (isCheckSet)
        for (const auto& [key, set] : ConnectDB::loadSetFashion)
            if (set.ID == IDSet)
            {
                outfit.headIndex = set.F_headIndex;
                outfit.bodyIndex = set.F_bodyIndex;
                outfit.shoesIndex = set.F_shoesIndex;
                outfit.accessoryIndex = set.F_accessoryIndex;
            }
    if (MaskFashions)
        MaskFashions->Active(mask);
    outfit.UpdateCharacterSkin();
}
