/*
 * Sets the tray count after loading the skeleton and before updating the skin.
 */
#include "hospital/NurseFashions.h"

#include "data/GameData.h"

void NurseFashions::LoadIndexSkin()
{
    loadSkinMcFashion->LoadSkeletonMc();
    loadSkinMcFashion->trayIndex = GameData::GetNumTray();
    loadSkinMcFashion->UpdateCharacterSkin();
}
