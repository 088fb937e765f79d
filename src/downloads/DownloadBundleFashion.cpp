#include "downloads/DownloadBundleFashion.h"

#include "core/World.h"
#include "downloads/DownloadBundle.h"
#include "foundation/ConnectDB.h"
#include "foundation/EventManager.h"
#include "foundation/TableFashions.h"
#include "popups/LoadSkinMCFashion.h" // upwards: nurses on the screen put on the new outfits
#include "scene/Pack.h"
#include "seasonal/DataFashionWeek.h" // upwards: the festival waits for its pack
#include "storage/Preferences.h"

namespace
{
constexpr const char *kVersion = "DownloadBundleFashion", *kPack = "fashion";
constexpr int kKey = 1; // there is only one such pack

std::string NameOf(const FashionData& outfits)
{
    return "hos" + std::to_string(outfits.ID); // 1 to 3, which no hospital's pack is called
}
}

bool DownloadBundleFashion::IsCurrent(const FashionData& outfits)
{
    return Preferences::GetString(kVersion) == outfits.flagDownload &&
           IsOfThisGame(outfits.Link1And, NameOf(outfits)) && DownloadBundle::LoadBundle(kPack);
}

void DownloadBundleFashion::Fetch(const FashionData& outfits)
{
    dicNeedDown[kKey] = {.ID = outfits.ID,
                         .Name = NameOf(outfits),
                         .IDBundle = outfits.flagDownload,
                         .PlayerPrefsKey = kVersion,
                         .Link1 = outfits.Link1And,
                         .Link2 = outfits.Link2And,
                         .Link3 = outfits.Link3And,
                         .timeOut = 300};
    if (!itemDownloading)
        CanAutoDownloadBundle();
}

void DownloadBundleFashion::OnCompleted(const DownLoadItem&)
{
    ConnectDB::LoadDataFashion();
    DownloadBundle::assetBundleFashion.reset();
    DownloadBundle::assetBundleFashion = DownloadBundle::LoadBundle(kPack);
    for (const auto& nurse : World::FindAll<LoadSkinMCFashion>())
        nurse->UpdateCharacterSkin();
    EventManager::RaiseDownloadFashion();
}

// The one before has to be fetched anew when its event comes round again.
void DownloadBundleFashionWeek::OnCompleted(const DownLoadItem& item)
{
    constexpr const char* kUnpacked = "FashionWeekUnpacked"; // the key of the pack that is there
    const std::string before = Preferences::GetString(kUnpacked);
    if (before != item.PlayerPrefsKey)
        Preferences::DeleteKey(before);
    Preferences::SetString(kUnpacked, item.PlayerPrefsKey);
    EventManager::RaiseOnCheckShowNotiEvent(); // its button has a new picture
}

void DownloadBundleFashionWeek::OnFailed(bool)
{
    DataFashionWeek::ShowFashinWeek = true;
    EventManager::RaiseOnCheckShowNotiEvent();
}
