#include "data/DeviceCipher.h"

#include "core/Log.h"
#include "storage/Crypto.h"
#include "storage/Files.h"

#include <fstream>

namespace
{
constexpr std::string_view kMark = "aes:";
constexpr std::size_t kKeySize = 32, kVectorSize = 16;

std::string NewKey(const std::filesystem::path& file)
{
    using std::filesystem::perms;
    const std::string key = Crypto::RandomBytes(kKeySize);
    std::ofstream stream(file, std::ios::binary);
    std::filesystem::permissions(file, perms::owner_read | perms::owner_write); // before there is a key in it
    stream << key << std::flush;
    if (!stream)
        throw std::filesystem::filesystem_error("cannot write", file, std::make_error_code(std::errc::io_error));
    return key;
}

const std::string& DeviceKey()
{
    static const std::string key = []
    {
        const auto file = Files::DataFolder() / "device.key";
        const auto stored = Files::Read(file);
        return stored && stored->size() == kKeySize ? *stored : NewKey(file);
    }();
    return key;
}
}

std::string DeviceCipher::Encrypt(std::string_view plain)
{
    if (plain.empty())
        return {};
    try
    {
        const std::string vector = Crypto::RandomBytes(kVectorSize);
        return std::string(kMark) + Crypto::ToBase64(vector + Crypto::Encrypt(plain, DeviceKey(), vector));
    }
    catch (const std::filesystem::filesystem_error& error) // without a key the secret isn't kept at all
    {
        Log::Error(std::string("no key for this device: ") + error.what());
        return {};
    }
}

std::string DeviceCipher::Decrypt(std::string_view cipher)
{
    if (!IsEncrypted(cipher))
        return {};
    const auto bytes = Crypto::FromBase64(cipher.substr(kMark.size()));
    if (!bytes || bytes->size() <= kVectorSize)
        return {};
    const std::string_view all = *bytes;
    return Crypto::Decrypt(all.substr(kVectorSize), DeviceKey(), all.substr(0, kVectorSize)).value_or("");
}

bool DeviceCipher::IsEncrypted(std::string_view text)
{
    return text.starts_with(kMark);
}
