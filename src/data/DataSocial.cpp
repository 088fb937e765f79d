#include "data/DataSocial.h"

#include "data/DeviceCipher.h"
#include "storage/Records.h"

namespace
{
constexpr std::string_view kToken = "fbToken";
}

std::string DataSocial::fbToken()
{
    return DeviceCipher::Decrypt(GetString(kToken, ""));
}

void DataSocial::fbToken(std::string_view token)
{
    SetString(kToken, DeviceCipher::Encrypt(token));
}

std::string DataSocial::StringValuesToJson()
{
    auto texts = FromText<Texts>(DataManagerBase::StringValuesToJson());
    if (std::string* const token = texts.Find(kToken))
        *token = DeviceCipher::Decrypt(*token);
    return ToText(texts);
}

void DataSocial::LoadAllDatas(std::string_view ints, std::string_view floats, std::string_view texts)
{
    DataManagerBase::LoadAllDatas(ints, floats, texts);
    const std::string token = GetString(kToken);
    if (!token.empty() && !DeviceCipher::IsEncrypted(token)) // as a save from the server has it
        fbToken(token);
}
