/*
 * Hashes a text with one byte for each of its UTF-16 units and gives the MD5 as hexadecimal
 * digits.
 */
#include "foundation/Md5Utils.h"

#include "storage/Crypto.h"
#include "text/Utf.h"

std::string Md5Utils::CreateMD5Hash(std::string_view input)
{
    std::string bytes;
    while (!input.empty())
    {
        const char32_t letter = Utf::TakeFirst(input);
        const int units = letter > 0xFFFF ? 2 : 1; // of UTF-16
        bytes.append(static_cast<std::size_t>(units), letter < 128 ? static_cast<char>(letter) : '?');
    }
    return Crypto::Hex(Crypto::Md5(bytes));
}
