/*
 * Keeps the pack of outfits up to date: IsCurrent tells whether the wanted version is there, Fetch
 * asks for it, and OnCompleted puts it to use.
 */
#include "startup/DownloadBundleFashion.h"

#include "foundation/ConnectDB.h"
#include "foundation/EventManager.h"
#include "hospital/McFashions.h"
#include "hospital/TableFashions.h"
#include "popups/UIController.h"
#include "scene/Pack.h"
#include "startup/DownloadBundle.h"
#include "storage/Preferences.h"

namespace
{
constexpr const char *kVersion = "DownloadBundleFashion", *kPack = "fashion";
constexpr int kKey = 1; // there is only one such pack
}

bool DownloadBundleFashion::IsCurrent(const FashionData& outfits)
{
    // The saved version alone isn't enough, since the file may be gone; the pack must also open.
    return Preferences::GetString(kVersion) == outfits.flagDownload && DownloadBundle::LoadBundle(kPack);
}

void DownloadBundleFashion::Fetch(const FashionData& outfits)
{
    // The fixed key makes a newer request replace the one before.
    dicNeedDown[kKey] = {.ID = outfits.ID,
                         .Name = "hos" + std::to_string(outfits.ID),
                         .IDBundle = outfits.flagDownload,
                         .PlayerPrefsKey = kVersion,
                         .Link1 = outfits.Link1And,
                         .Link2 = outfits.Link2And,
                         .Link3 = outfits.Link3And,
                         .timeOut = 300};
    // During a download the entry just stays in the list.
    if (!itemDownloading)
        CanAutoDownloadBundle();
}

void DownloadBundleFashion::OnCompleted(const DownLoadItem&)
{
    ConnectDB::LoadDataFashion();
    // Lets go of the old pack before the new one is opened under the same name.
    DownloadBundle::assetBundleFashion.reset();
    DownloadBundle::assetBundleFashion = DownloadBundle::LoadBundle(kPack);
    if (UIController::Instance && UIController::Instance->McFashions_)
        UIController::Instance->McFashions_->LoadIndexSkin(false, false, 0);
    // Comes last, so listeners find the new pack in place.
    EventManager::RaiseDownloadFashion();
}
