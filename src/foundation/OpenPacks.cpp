/*
 * Looks in the outfits' pack, and gives an empty name while none is open.
 */
#include "foundation/OpenPacks.h"

#include "scene/Pack.h"

SpriteName OpenPacks::LoadFashionSprite(const std::string& name)
{
    return {assetBundleFashion ? assetBundleFashion->Find(ResourceKind::Sprite, name) : ""};
}
