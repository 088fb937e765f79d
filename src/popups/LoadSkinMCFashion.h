#pragma once

#include "figure/Figure.h"
#include "foundation/FASHION.h"

// Puts the nurse's outfit together out of skins.
class LoadSkinMCFashion final : public Component
{
public:
    FASHION type_Fashion{};
    Ref<Figure> skeletonAnimation;
    std::string baseSkin = "Skin/Full";
    std::vector<std::string> tray; // by number of places

    // Items of the wardrobe. Hair changes head and bangs, too.
    int headIndex = 0, bodyIndex = 0, shoesIndex = 0, accessoryIndex = 0, trayIndex = 0;

    void LoadSkeletonMc();      // takes what the player wears
    void UpdateCharacterSkin(); // the plain outfit where a part is missing

    static bool CheckHaveFile(); // the outfits that are downloaded

private:
    bool Wear(int head, int body, int shoes, int accessory);
};
FIELDS(LoadSkinMCFashion, type_Fashion, skeletonAnimation, baseSkin, tray)
