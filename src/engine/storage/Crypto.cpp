#include "storage/Crypto.h"

#include <openssl/evp.h>
#include <openssl/rand.h>
#include <stdexcept>

namespace
{
// The value of each Base64 letter, -1 for every other byte.
constexpr std::array<signed char, 256> kBase64Values = []
{
    constexpr std::string_view letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
    std::array<signed char, 256> values{};
    values.fill(-1);
    for (size_t i = 0; i < letters.size(); ++i)
        values[static_cast<unsigned char>(letters[i])] = static_cast<signed char>(i);
    return values;
}();

const unsigned char* Bytes(std::string_view text)
{
    return reinterpret_cast<const unsigned char*>(text.data());
}

unsigned char* Bytes(std::string& text)
{
    return reinterpret_cast<unsigned char*>(text.data());
}

void RequireCrypto(bool done, const char* what)
{
    if (!done)
        throw std::runtime_error(std::string("cannot ") + what);
}

std::string DigestOf(std::string_view bytes, const EVP_MD* digest)
{
    std::string result(static_cast<size_t>(EVP_MD_get_size(digest)), '\0');
    RequireCrypto(EVP_Digest(bytes.data(), bytes.size(), Bytes(result), nullptr, digest, nullptr), "make a digest");
    return result;
}

std::optional<std::string> Cipher(std::string_view input, std::string_view key, std::string_view vector, bool encrypt)
{
    if (key.size() != 32 || vector.size() != 16)
        throw std::invalid_argument("a cipher key needs 32 bytes, its start vector 16");
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                  &EVP_CIPHER_CTX_free);
    RequireCrypto(EVP_CipherInit_ex(context.get(), EVP_aes_256_cbc(), nullptr, Bytes(key), Bytes(vector), encrypt),
                  "start a cipher");
    std::string output(input.size() + 16, '\0');
    int written = 0, last = 0;
    if (!EVP_CipherUpdate(context.get(), Bytes(output), &written, Bytes(input), static_cast<int>(input.size())) ||
        !EVP_CipherFinal_ex(context.get(), Bytes(output) + written, &last))
        return {};
    output.resize(static_cast<size_t>(written + last));
    return output;
}
}

std::string Crypto::Sha256(std::string_view bytes)
{
    return DigestOf(bytes, EVP_sha256());
}

std::string Crypto::Md5(std::string_view bytes)
{
    return DigestOf(bytes, EVP_md5());
}

std::string Crypto::Hex(std::string_view bytes)
{
    std::string text;
    for (const char byte : bytes)
        for (const int shift : {4, 0})
            text += "0123456789abcdef"[static_cast<unsigned char>(byte) >> shift & 15];
    return text;
}

std::string Crypto::ToBase64(std::string_view bytes)
{
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0'); // the library ends it with a zero
    text.resize(static_cast<size_t>(EVP_EncodeBlock(Bytes(text), Bytes(bytes), static_cast<int>(bytes.size()))));
    return text;
}

std::optional<std::string> Crypto::FromBase64(std::string_view text)
{
    std::string bytes;
    bytes.reserve(text.size() / 4 * 3 + 3);
    unsigned gathered = 0;
    size_t letters = 0, padding = 0;
    for (const char letter : text)
    {
        if (std::string_view(" \t\r\n").find(letter) != std::string_view::npos)
            continue;
        const int value = kBase64Values[static_cast<unsigned char>(letter)];
        padding += letter == '=';
        if (padding > 0 ? letter != '=' : value < 0)
            return {};
        gathered = gathered << 6 | (padding > 0 ? 0 : static_cast<unsigned>(value));
        if (++letters % 4 > 0)
            continue;
        for (const int shift : {16, 8, 0})
            bytes += static_cast<char>(gathered >> shift & 255);
    }
    if (letters % 4 > 0 || padding > 2)
        return {};
    bytes.erase(bytes.size() - padding);
    return bytes;
}

std::string Crypto::DeriveKey(std::string_view password, std::string_view salt, int iterations, int length,
                              Digest digest)
{
    std::string key(static_cast<size_t>(length), '\0');
    RequireCrypto(PKCS5_PBKDF2_HMAC(password.data(), static_cast<int>(password.size()), Bytes(salt),
                                    static_cast<int>(salt.size()), iterations,
                                    digest == Digest::Sha1 ? EVP_sha1() : EVP_sha256(), length, Bytes(key)),
                  "derive a key");
    return key;
}

std::string Crypto::Encrypt(std::string_view plain, std::string_view key, std::string_view vector)
{
    return Cipher(plain, key, vector, true).value();
}

std::optional<std::string> Crypto::Decrypt(std::string_view cipher, std::string_view key, std::string_view vector)
{
    return Cipher(cipher, key, vector, false);
}

std::string Crypto::RandomBytes(int count)
{
    std::string bytes(static_cast<size_t>(count), '\0');
    RequireCrypto(RAND_bytes(Bytes(bytes), count) == 1, "get random bytes");
    return bytes;
}
