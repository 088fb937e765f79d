/*
 * Rewrites the JSON files of a folder tree in place, enciphered or plain, with the default table
 * password. Both directions share Change, which gets the cipher function as a pointer and leaves
 * out files that IsBase64Encoded finds in the wanted state already.
 */
#include "foundation/EncryptEditor.h"

#include "core/Log.h"
#include "foundation/EncryptUtils.h"
#include "storage/Crypto.h"
#include "storage/Files.h"

namespace
{
void Change(const std::filesystem::path& folder, bool enciphered, std::string (*change)(std::string_view),
            const std::string& done)
{
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
    {
        if (!entry.is_regular_file() || entry.path().extension() != ".json")
            continue;
        const std::string text = Files::Read(entry.path()).value();
        // An empty file would count as enciphered, so it has its own test. The second test keeps a
        // repeated run from enciphering a file twice.
        if (text.empty() || EncryptEditor::IsBase64Encoded(text) != enciphered)
            continue;
        Files::Write(entry.path(), change(text));
        Log::Info(done + entry.path().string());
    }
}
}

std::filesystem::path EncryptEditor::GetDataLocalFolderPath()
{
    return Files::ShippedFolder() / "Data";
}

void EncryptEditor::EncryptAllFilesInFolder(const std::filesystem::path& folder)
{
    Change(folder, false, &EncryptUtils::EncryptStringDefault, "enciphered ");
}

void EncryptEditor::DecryptAllFilesInFolder(const std::filesystem::path& folder)
{
    Change(folder, true, &EncryptUtils::DecryptStringDefault, "deciphered ");
}

bool EncryptEditor::IsBase64Encoded(std::string_view text)
{
    // Base64 comes in groups of four characters; spaces don't count towards them.
    const auto characters = text.size() - static_cast<std::size_t>(std::ranges::count(text, ' '));
    return characters % 4 == 0 && Crypto::FromBase64(text).has_value();
}
