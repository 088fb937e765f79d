/*
 * Hands packs to the download queues before the player needs them. For hospitals, the player's own
 * comes first, then those whose predecessor is half played. Outfits and decoration go through
 * queues of their own and don't depend on that order.
 */
#include "map/MapPacks.h"

#include "data/GameData.h"
#include "downloads/DownloadBundleFashion.h"
#include "downloads/DownloadBundleHospital.h"
#include "downloads/DownloadDecor.h"
#include "foundation/AbsentHospital.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableFashions.h"
#include "foundation/TableHospitals.h"
#include "map/HospitalWay.h"

namespace
{
// Half of the hospital before it is played.
bool IsNear(const HospitalItemData& before)
{
    // With UnlockLevel 41 and TotalLevel 25 this holds from level 53 on, as 25 / 2 is cut to 12.
    return GameData::OnGetLevel() >= before.UnlockLevel + before.TotalLevel / 2;
}
}

void MapPacks::CanDownNextHos()
{
    const auto queue = DownloadBundleHospital::Instance;
    const auto& hospitals = GameConfigManager::Instance->tableHospitals.At(GameSetting::IDWorldMap);
    const int home = AbsentHospital::own != 0 ? AbsentHospital::own : GameSetting::IDHospital();
    const HospitalItemData* const own = HospitalWay::FindRow(home);
    // While the player's own pack isn't current, no other hospital is queued.
    if (own && DownloadBundleHospital::IsInPack(*own) && !DownloadBundleHospital::IsCurrent(*own))
        return queue->Fetch(*own);
    // Begins with the second row, as the first has none before it to be half played.
    for (std::size_t i = 1; i < hospitals.size(); ++i)
    {
        const HospitalItemData& next = hospitals[i];
        if (!DownloadBundleHospital::IsInPack(next) || !IsNear(hospitals[i - 1]) || next.flagDownload.empty() ||
            next.ComingSoon != 0 || queue->dicNeedDown.Contains(next.ID) || DownloadBundleHospital::IsCurrent(next))
            continue;
        queue->Fetch(next);
        // Shipped packs don't end the loop, so several of them can be queued in one call.
        if (!PackQueue::IsShipped(next.Link1And)) // from the network one a visit
            return;
    }
}

void MapPacks::CanDownLoadFashion()
{
    const FashionData& outfits = GameConfigManager::Instance->tableFashions;
    if (!outfits.flagDownload.empty() && !DownloadBundleFashion::IsCurrent(outfits))
        DownloadBundleFashion::Instance->Fetch(outfits);
}

void MapPacks::CanDownDecorUI()
{
    if (DownloadDecor::Instance)
        DownloadDecor::Instance->FetchWhatIsMissing();
}
