#include "startup/DownloadBundle.h"

#include "scene/Pack.h"
#include "seasonal/SeasonPassManager.h"
#include "storage/Files.h"

std::shared_ptr<Pack> DownloadBundle::LoadBundle(const std::string& bundlename)
{
    return Pack::Open(Files::Inside(Files::DataFolder(), bundlename));
}

SpriteName DownloadBundle::LoadFashionSprite(const std::string& name)
{
    return {assetBundleFashion ? assetBundleFashion->Find(ResourceKind::Sprite, name) : ""};
}

void DownloadBundle::OnCompleted(const DownLoadItem&)
{
    SeasonPassManager::ShowSeasonPass = true;
}

void DownloadBundle::OnFailed(bool)
{
    SeasonPassManager::ShowSeasonPass = true;
}
