#include "downloads/DownloadBundle.h"

#include "foundation/EventManager.h"
#include "scene/Pack.h"
#include "seasonal/SeasonPassManager.h" // upwards: the season waits for its pack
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

void DownloadBundle::OnCompleted(const DownLoadItem&)
{
    ShowSeason();
}

void DownloadBundle::OnFailed(bool)
{
    ShowSeason();
}
