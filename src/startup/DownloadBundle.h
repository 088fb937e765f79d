#pragma once

#include "core/Fields.h"
#include "foundation/NotBuilt.h"

#include <memory>

class Pack;

// The content packs that are downloaded while the game runs.
class DownloadBundle
{
public:
    static inline std::shared_ptr<Pack> assetBundleHos, assetBundleFashion; // of the map's hospital, and the outfits

    // A pack among the player's files; empty when it isn't there.
    static std::shared_ptr<Pack> LoadBundle(const std::string& bundlename);

    // Empty when the pack or the picture isn't there.
    static SpriteName LoadSprite(const std::string&, const std::string&)
    {
        NotBuilt("content packs");
        return {};
    }
};
