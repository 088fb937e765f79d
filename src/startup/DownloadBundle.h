#pragma once

#include "core/Fields.h"
#include "foundation/NotBuilt.h"

// The content packs that are downloaded while the game runs.
class DownloadBundle
{
public:
    // Empty when the pack or the picture isn't there.
    static SpriteName LoadSprite(const std::string&, const std::string&)
    {
        NotBuilt("content packs");
        return {};
    }
};
