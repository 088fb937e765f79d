#pragma once

#include "core/Single.h"
#include "downloads/PackQueue.h"
#include "foundation/OpenPacks.h"

// Fetches the packs of the season pass, and opens packs of every kind.
class DownloadBundle final : public Single<DownloadBundle, PackQueue>, public OpenPacks
{
public:
    // A pack among the player's files; empty when it isn't there.
    static std::shared_ptr<Pack> LoadBundle(const std::string& bundlename);

protected:
    // The season shows itself with its own look or, for want of it, with the shipped one.
    void OnCompleted(const DownLoadItem&) override;
    void OnFailed(bool) override;
};
FIELDS(DownloadBundle)
