#pragma once

#include <string>
#include <string_view>

// Names for cached files, made from their addresses.
class Md5Utils
{
public:
    // 32 hexadecimal digits. Letters beyond ASCII count as "?".
    static std::string CreateMD5Hash(std::string_view input);
};
