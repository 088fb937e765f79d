/*
 * Finds a template in an event's pack, loading the pack again whenever its key or saved version
 * changes.
 */
#include "seasonal/EventPack.h"

#include "downloads/DownloadBundle.h"
#include "scene/Pack.h"
#include "scene/Templates.h"
#include "storage/Preferences.h"

Ref<GameObject> EventPack::Find(const std::string& file, const std::string& key, const std::string& name)
{
    const std::string wanted = key + " " + Preferences::GetString(key);
    // The new version is noted even if loading fails; the empty pack then makes the next call try
    // again.
    if (std::exchange(version, wanted) != wanted || !pack)
        pack = DownloadBundle::LoadBundle(file);
    const std::string found = pack ? pack->Find(ResourceKind::Template, name) : "";
    return found.empty() ? Ref<GameObject>() : Templates::Find(found);
}
