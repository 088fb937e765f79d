#pragma once

#include "core/Fields.h"

class Pack;

// The downloaded packs in which pictures and templates are found now.
struct OpenPacks
{
    static inline std::shared_ptr<Pack> assetBundleHos, assetBundleFashion; // of the map's hospital, and the outfits

    // One of the outfits' pictures; empty when their pack isn't open or doesn't have it.
    static SpriteName LoadFashionSprite(const std::string& name);
};
