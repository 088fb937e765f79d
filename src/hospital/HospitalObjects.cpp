/*
 * Creates a hospital's own object from the shipped templates up to the last built-in map, and from
 * the downloaded pack after that.
 */
#include "hospital/HospitalObjects.h"

#include "downloads/DownloadBundle.h"
#include "downloads/SceneName.h"
#include "foundation/GameSetting.h"
#include "scene/Pack.h"
#include "scene/Templates.h"

Ref<GameObject> HospitalObjects::Create(const std::string& nameInPack, const std::string& shipped,
                                        Ref<GameObject> parent)
{
    if (GameSetting::IDHospital() <= SceneName::kLastBuiltInMap)
        return Templates::Create(shipped, parent);
    const auto& pack = DownloadBundle::assetBundleHos;
    // Without a pack the name stays empty, and so does the returned reference.
    const std::string name = pack ? pack->Find(ResourceKind::Template, nameInPack) : "";
    return name.empty() ? Ref<GameObject>() : Templates::Create(name, parent);
}
