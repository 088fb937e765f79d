/*
 * Compares version texts and reads decimal numbers in a way that doesn't depend on the device.
 * CompareString cuts both versions into whole numbers with VersionParts and compares these, while
 * ConvertStringToFloat throws on bad text instead of answering with a default.
 */
#include "foundation/GameConstan.h"

#include "core/Log.h"
#include "foundation/GameSetting.h"
#include "text/Numbers.h"

const std::vector<std::string> GameConstan::StepAutoShowSpecialOffer{"UIUpgrade", "BackMap"};
const std::vector<std::string> GameConstan::StepAutoShowDontGiveUp{"UIStore", "BackMap"};
const std::vector<std::string> GameConstan::StepAutoShowStarterPack{"UIEditProfile", "BackMap"};

namespace
{
// The parts of "1.2.3"; empty when one of them is no whole number.
std::vector<int> VersionParts(std::string_view version)
{
    std::vector<int> parts;
    // The end itself is still a valid begin, so "1.2." also yields its empty last part and ""
    // yields one empty part.
    for (std::size_t begin = 0; begin <= version.size();)
    {
        const std::size_t end = std::min(version.find('.', begin), version.size());
        const auto part = Numbers::ParseInt(version.substr(begin, end - begin));
        if (!part)
            return {};
        parts.push_back(*part);
        begin = end + 1;
    }
    return parts;
}
}

bool GameConstan::CompareString(std::string_view oldVersion, std::string_view newVersion)
{
    if (newVersion.empty())
        newVersion = GameSetting::strVersion;
    const auto oldParts = VersionParts(oldVersion), newParts = VersionParts(newVersion);
    if (oldParts.empty() || newParts.empty())
    {
        Log::Once(LogLevel::Warning, "versions that can't be compared: '" + std::string(oldVersion) + "' and '" +
                                         std::string(newVersion) + "'");
        return false;
    }
    // Compares number by number: "1.9" is older than "1.10", as 9 < 10. Equal versions give false,
    // and "1.2" is older than "1.2.0" because it is shorter.
    return oldParts < newParts;
}

float GameConstan::ConvertStringToFloat(std::string_view text)
{
    const auto number = Numbers::ParseFloat(text);
    if (!number)
        throw std::invalid_argument("no number: '" + std::string(text) + "'");
    return *number;
}
