#pragma once

#include <string>
#include <string_view>

// Keeps secrets unreadable in the preferences. The key never leaves this device: it stands in a file that only the
// player's own account may read, apart from the preferences and from every save.
class DeviceCipher
{
public:
    static std::string Encrypt(std::string_view plain);  // an empty text stays empty
    static std::string Decrypt(std::string_view cipher); // empty when it comes from another device
    static bool IsEncrypted(std::string_view text);
};
