/*
 * Keeps fetched bytes as files and turns image bytes into named pictures. Reading a missing file
 * throws, while bytes that are no image give an empty name.
 */
#include "foundation/IOUtils.h"

#include "draw/ImagePixels.h"
#include "draw/Picture.h"
#include "storage/Crypto.h"
#include "storage/Files.h"

void IOUtils::SaveCache(const std::filesystem::path& folderPath, std::string_view fileName, std::string_view bytes)
{
    Files::Write(Files::Inside(folderPath, fileName), bytes);
}

std::string IOUtils::LoadCache(const std::filesystem::path& savePath)
{
    auto bytes = Files::Read(savePath);
    if (!bytes)
        throw std::runtime_error("there is no file " + savePath.string());
    return std::move(*bytes);
}

SpriteName IOUtils::CreateSpriteFromBytes(std::string_view bytes, ImagePixels (*cut)(const ImagePixels&))
{
    auto image = ImagePixels::Read(bytes);
    if (!image)
        return {};
    // The name comes from the content, so loading the same bytes again gives the same name instead
    // of a new one.
    SpriteName sprite = "loaded/" + Crypto::Hex(Crypto::Md5(bytes));
    Pictures::Add(sprite.name, cut ? cut(*image) : std::move(*image));
    return sprite;
}
