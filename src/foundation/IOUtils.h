#pragma once

#include "core/Fields.h"

#include <filesystem>

struct ImagePixels;

// Files that the game keeps so that it needn't fetch them again.
class IOUtils
{
public:
    static void SaveCache(const std::filesystem::path& folderPath, std::string_view fileName, std::string_view bytes);
    // Throws std::runtime_error when there is no such file.
    static std::string LoadCache(const std::filesystem::path& savePath);

    // A picture from the content of a PNG or JPEG file, perhaps cut to a shape; empty when it is none.
    static SpriteName CreateSpriteFromBytes(std::string_view bytes, ImagePixels (*cut)(const ImagePixels&) = nullptr);
};
