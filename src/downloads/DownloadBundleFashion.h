#pragma once

#include "core/Single.h"
#include "downloads/PackQueue.h"

struct FashionData;

// Fetches the pack of the nurse's outfits.
class DownloadBundleFashion final : public Single<DownloadBundleFashion, PackQueue>
{
public:
    static bool IsCurrent(const FashionData& outfits);
    void Fetch(const FashionData& outfits);

protected:
    std::string PackFile(const DownLoadItem&) const override { return "fashion"; }
    void OnCompleted(const DownLoadItem& item) override;
};
FIELDS(DownloadBundleFashion)

// Fetches the pack of the current Fashion Week, which takes the place of the one before.
class DownloadBundleFashionWeek final : public Single<DownloadBundleFashionWeek, PackQueue>
{
public:
    static constexpr const char* kPack = "fashionweek";

protected:
    std::string PackFile(const DownLoadItem&) const override { return kPack; }
    void OnCompleted(const DownLoadItem& item) override;
    void OnFailed(bool) override; // the festival shows itself with the shipped look
};
FIELDS(DownloadBundleFashionWeek)
