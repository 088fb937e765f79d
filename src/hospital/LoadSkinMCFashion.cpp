/*
 * Both loading and updating the skin do nothing; CheckHaveFile returns false.
 */
#include "hospital/LoadSkinMCFashion.h"

void LoadSkinMCFashion::LoadSkeletonMc() {}

void LoadSkinMCFashion::UpdateCharacterSkin() {}

bool LoadSkinMCFashion::CheckHaveFile()
{
    return {};
}
