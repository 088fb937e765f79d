/*
 * Dresses the figure by adding skins over a base skin. The item numbers come from the player's
 * saved outfit or are set from outside, and they show only once UpdateCharacterSkin has run.
 */
#include "popups/LoadSkinMCFashion.h"

#include "data/DataFashion.h"
#include "data/DataManager.h"
#include "downloads/DownloadBundle.h"
#include "foundation/GameSetting.h"

namespace
{
constexpr int kBuiltIn = 3; // items of each kind that come with the game
}

bool LoadSkinMCFashion::CheckHaveFile()
{
    auto& pack = DownloadBundle::assetBundleFashion;
    if (!pack && GameSetting::CheckHaveFile("fashion")) // before the first map
        pack = DownloadBundle::LoadBundle("fashion");
    return static_cast<bool>(pack);
}

void LoadSkinMCFashion::LoadSkeletonMc()
{
    const DataFashion& worn = DataManager::m_DataFashion();
    headIndex = worn.currentHead();
    bodyIndex = worn.currentBody();
    shoesIndex = worn.currentShoes();
    accessoryIndex = worn.currentAccessory();
}

void LoadSkinMCFashion::UpdateCharacterSkin()
{
    const bool complete = CheckHaveFile();
    // Without the downloaded pack only items 0 to 2 can be worn: item 5 becomes 0, while item 2
    // stays.
    const auto there = [complete](int item) { return complete || item < kBuiltIn ? item : 0; };
    // Wear may give up halfway, with some skins already on. The second call starts over from the
    // base skin with the first item of each kind.
    if (!Wear(there(headIndex), there(bodyIndex), there(shoesIndex), there(accessoryIndex)))
        Wear(0, 0, 0, 0);
    if (type_Fashion == FASHION::GAMEPLAY)
        skeletonAnimation->AddSkin(tray.at(static_cast<std::size_t>(trayIndex)));
}

bool LoadSkinMCFashion::Wear(int head, int body, int shoes, int accessory)
{
    skeletonAnimation->Skin(baseSkin);
    for (const auto& [names, item] : {std::pair{&GameSetting::Head, head},
                                      {&GameSetting::Bangs, head},
                                      {&GameSetting::Hair, head},
                                      {&GameSetting::Body, body},
                                      {&GameSetting::Leg, shoes},
                                      {&GameSetting::Accessory, accessory}})
    {
        // A negative item turns into a huge index here, so the one comparison below catches both
        // ends.
        const auto index = static_cast<std::size_t>(item);
        if (index >= names->size() || !skeletonAnimation->AddSkin((*names)[index]))
            return false;
    }
    return true;
}
