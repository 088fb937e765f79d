#pragma once

#include <filesystem>
#include <string_view>

// Enciphers the table files of a folder for a build, and back.
class EncryptEditor
{
public:
    static std::filesystem::path GetDataLocalFolderPath();

    // Only files whose names end in ".json", those of inner folders too. Throws when one can't be read or written.
    static void EncryptAllFilesInFolder(const std::filesystem::path& folder);
    static void DecryptAllFilesInFolder(const std::filesystem::path& folder);

    // Whether a text counts as enciphered, an empty one included.
    static bool IsBase64Encoded(std::string_view text);
};
