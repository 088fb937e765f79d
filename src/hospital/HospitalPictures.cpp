/*
 * Finds a picture for the current hospital, first among the shipped resources and then by its bare
 * name in the downloaded pack.
 */
#include "hospital/HospitalPictures.h"

#include "downloads/DownloadBundle.h"
#include "foundation/GameSetting.h"
#include "scene/Pack.h"
#include "scene/Resources.h"

namespace
{
std::string Hospital()
{
    return std::to_string(GameSetting::IDHospital());
}

SpriteName ShippedOrInPack(const std::string& shipped, const std::string& name)
{
    if (ResourceExists(ResourceKind::Sprite, shipped))
        return SpriteName(shipped);
    const auto& pack = DownloadBundle::assetBundleHos;
    // Without a pack the sprite name is empty, which callers can test for.
    return SpriteName(pack ? pack->Find(ResourceKind::Sprite, name) : "");
}
}

SpriteName HospitalPictures::Find(const std::string& folder, const std::string& name)
{
    return ShippedOrInPack("Res" + Hospital() + "/" + folder + name, name);
}

// In hospital 2, item 5 is looked up as "Decorate/UIOption/Hos2/5", then as "5" in the pack.
SpriteName HospitalPictures::Decoration(int item)
{
    const std::string id = std::to_string(item);
    return ShippedOrInPack("Decorate/UIOption/Hos" + Hospital() + "/" + id, id);
}
