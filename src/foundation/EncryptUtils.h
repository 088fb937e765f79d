#pragma once

#include <string>
#include <string_view>

// The cipher of the configuration tables: AES-256 with a key made from a password, as Base64 text.
class EncryptUtils
{
public:
    // Set by the build, which enciphers its table files with it.
    static const std::string DEFAULT_ENCRYPTED_PASSWORD;

    static std::string EncryptText(std::string_view input, std::string_view password);
    // Throws std::runtime_error when the text wasn't enciphered with this password.
    static std::string DecryptText(std::string_view input, std::string_view password);

    static std::string EncryptStringDefault(std::string_view data);
    static std::string DecryptStringDefault(std::string_view data);

    // The same on bytes; the password is its SHA-256 digest.
    static std::string AES_Encrypt(std::string_view bytes, std::string_view password);
    static std::string AES_Decrypt(std::string_view bytes, std::string_view password);
};
