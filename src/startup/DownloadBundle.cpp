/*
 * Opens packs from the player's data folder and announces the season once its download has ended,
 * well or badly.
 */
#include "startup/DownloadBundle.h"

#include "foundation/EventManager.h"
#include "scene/Pack.h"
#include "seasonal/SeasonPassManager.h"
#include "storage/Files.h"

namespace
{
// Its button may have waited on the map.
void ShowSeason()
{
    SeasonPassManager::ShowSeasonPass = true;
    EventManager::RaiseOnCheckShowNotiEvent();
}
}

std::shared_ptr<Pack> DownloadBundle::LoadBundle(const std::string& bundlename)
{
    return Pack::Open(Files::Inside(Files::DataFolder(), bundlename));
}

SpriteName DownloadBundle::LoadFashionSprite(const std::string& name)
{
    // Without an open pack the name is simply empty, so callers needn't check for the pack first.
    return {assetBundleFashion ? assetBundleFashion->Find(ResourceKind::Sprite, name) : ""};
}

void DownloadBundle::OnCompleted(const DownLoadItem&)
{
    ShowSeason();
}

void DownloadBundle::OnFailed(bool)
{
    ShowSeason();
}
