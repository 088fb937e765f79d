/*
 * Enciphers text with AES and back. The password goes through SHA-256, KeyAndVector derives a key
 * and an initialization vector from the digest, and the result is carried as Base64. DecryptText
 * takes the steps backwards and throws at the first that fails.
 */
#include "foundation/EncryptUtils.h"

#include "storage/Crypto.h"
#include "text/Utf.h"

const std::string EncryptUtils::DEFAULT_ENCRYPTED_PASSWORD = TABLE_PASSWORD;

namespace
{
// Neither key nor vector is stored with the text; both directions derive them from these values.
// Changing one makes tables that were enciphered before unreadable.
constexpr std::string_view kSalt = "\x5A\x17\xC3\xE9\x90\x4B\x6D\xF2";
constexpr int kIterations = 1000;
constexpr int kKeyLength = 32, kVectorLength = 16;

std::string KeyAndVector(std::string_view password)
{
    // Makes 48 bytes at once: the callers take the first 32 as the key and the last 16 as the
    // vector.
    return Crypto::DeriveKey(password, kSalt, kIterations, kKeyLength + kVectorLength, Crypto::Digest::Sha1);
}
}

std::string EncryptUtils::EncryptText(std::string_view input, std::string_view password)
{
    return Crypto::ToBase64(AES_Encrypt(input, Crypto::Sha256(password)));
}

std::string EncryptUtils::DecryptText(std::string_view input, std::string_view password)
{
    const auto bytes = Crypto::FromBase64(input);
    if (!bytes)
        throw std::runtime_error("the text isn't enciphered");
    std::string text = AES_Decrypt(*bytes, Crypto::Sha256(password));
    // EncryptText doesn't test for UTF-8, so other bytes can be enciphered but not read back here.
    if (!Utf::IsValid(text))
        throw std::runtime_error("the deciphered text isn't UTF-8");
    return text;
}

std::string EncryptUtils::EncryptStringDefault(std::string_view data)
{
    return EncryptText(data, DEFAULT_ENCRYPTED_PASSWORD);
}

std::string EncryptUtils::DecryptStringDefault(std::string_view data)
{
    return DecryptText(data, DEFAULT_ENCRYPTED_PASSWORD);
}

std::string EncryptUtils::AES_Encrypt(std::string_view bytes, std::string_view password)
{
    const std::string secret = KeyAndVector(password);
    return Crypto::Encrypt(bytes, secret.substr(0, kKeyLength), secret.substr(kKeyLength));
}

std::string EncryptUtils::AES_Decrypt(std::string_view bytes, std::string_view password)
{
    const std::string secret = KeyAndVector(password);
    auto plain = Crypto::Decrypt(bytes, secret.substr(0, kKeyLength), secret.substr(kKeyLength));
    if (!plain)
        throw std::runtime_error("the text was enciphered with another password");
    return *std::move(plain);
}
