#pragma once

#include "core/Single.h"
#include "startup/PackQueue.h"

class Pack;

// Fetches the packs of the season pass, and opens packs of every kind.
class DownloadBundle final : public Single<DownloadBundle, PackQueue>
{
public:
    static inline std::shared_ptr<Pack> assetBundleHos, assetBundleFashion; // of the map's hospital, and the outfits

    // A pack among the player's files; empty when it isn't there.
    static std::shared_ptr<Pack> LoadBundle(const std::string& bundlename);

    // One of the outfits' pictures; empty when their pack isn't open or doesn't have it.
    static SpriteName LoadFashionSprite(const std::string& name);

protected:
    // The season shows itself with its own look or, for want of it, with the shipped one.
    void OnCompleted(const DownLoadItem&) override;
    void OnFailed(bool) override;
};
FIELDS(DownloadBundle)
