/*
 * Prefers the shipped folder; when that is absent, the build's own is returned unchecked.
 */
#include "draw/BuiltFiles.h"

#include "storage/Files.h"

std::filesystem::path BuiltFolder(std::string_view name)
{
    const std::filesystem::path shipped = Files::ShippedFolder() / name;
    return std::filesystem::exists(shipped) ? shipped : std::filesystem::path(BUILT_ASSET_DIR) / name;
}
