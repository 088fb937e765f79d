#pragma once

#include "core/Single.h"
#include "downloads/PackQueue.h"

class Pack;
struct HospitalItemData;

// Fetches the packs of the later hospitals. Each has three links, and is asked for again once all of them failed.
class DownloadBundleHospital final : public Single<DownloadBundleHospital, PackQueue>
{
public:
    static bool IsInPack(const HospitalItemData& hospital);

    // Empty while the hospital's pack was never fetched, is gone or damaged. Until the next version from the network is
    // here the one before serves, or else the one that came with the game.
    static std::shared_ptr<Pack> Open(const HospitalItemData& hospital);
    static bool IsCurrent(const HospitalItemData& hospital); // it can be opened, and is what the tables name

    // For developers, who may begin anywhere: opens the hospital's pack as the build made it.
    static void UseBuilt(int hospital);

    void Fetch(const HospitalItemData& hospital); // unless it is already to be fetched

protected:
    void OnCompleted(const DownLoadItem& item) override;
    void OnFailed(bool online) override;
    int Attempts() const override { return 3; }
};
FIELDS(DownloadBundleHospital)
