#pragma once

#include <optional>
#include <string>
#include <string_view>

// Digests, ciphers and encodings over plain bytes.
namespace Crypto
{
enum class Digest
{
    Sha1,
    Sha256
};

std::string Sha256(std::string_view bytes); // 32 bytes
std::string Md5(std::string_view bytes);    // 16 bytes
std::string Hex(std::string_view bytes);    // in lower case

std::string ToBase64(std::string_view bytes);
// Empty when the text is no Base64; blanks and line breaks in it don't matter.
std::optional<std::string> FromBase64(std::string_view text);

// PBKDF2 with HMAC: as many bytes as asked for.
std::string DeriveKey(std::string_view password, std::string_view salt, int iterations, int length, Digest digest);

// AES-256 in CBC mode with PKCS#7 padding. The key has 32 bytes, the start vector 16.
std::string Encrypt(std::string_view plain, std::string_view key, std::string_view vector);
// Empty when the bytes weren't enciphered with this key.
std::optional<std::string> Decrypt(std::string_view cipher, std::string_view key, std::string_view vector);

// For keys and vectors, which nobody may foresee; the game's own chance comes from Random.
std::string RandomBytes(int count);
}
