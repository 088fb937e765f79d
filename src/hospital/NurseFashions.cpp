#include "hospital/NurseFashions.h"

#include "hospital/GameData.h"

void NurseFashions::LoadIndexSkin()
{
    loadSkinMcFashion->LoadSkeletonMc();
    loadSkinMcFashion->trayIndex = GameData::GetNumTray();
    loadSkinMcFashion->UpdateCharacterSkin();
}
