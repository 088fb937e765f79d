/*
 * Turns a flat JSON text into the game's settings. Parse yields the texts by name; SetData then
 * walks kSwitches in table order and takes each value from those texts or, where absent, from the
 * table's default. std::visit picks the Put for the kind of target. A Put that can't read a number
 * returns false, which ends the walk with the earlier entries already set.
 */
#include "downloads/VersionInfo.h"

#include "core/Log.h"
#include "foundation/APIConstants.h"
#include "foundation/GameConstan.h"
#include "foundation/GameSetting.h"
#include "storage/Records.h"
#include "text/Numbers.h"

#include <variant>

namespace
{
struct Switch
{
    const char* key;
    // The pointer's type decides how the text is read: text targets take it whole, while int,
    // float and SavedInt must parse. A new kind of setting needs its pointer type here and a
    // matching Put.
    std::variant<std::string*, int*, float*, const SavedInt*, const SavedText*> target;
    const char* otherwise; // nullptr: stays as it is
};

// In the order in which they are set.
constexpr Switch kSwitches[] = {
    {"Version", &GameSetting::strVersion, "2.0.0"},
    {"ForceUpdate", &GameSetting::strForce, "NO"},
    {"State", &GameSetting::strState, "OFF"},
    {"ControlThanksfor", &GameSetting::ControlThanksfor, "0"},
    {"piggyRemote", &GameSetting::piggyRemote, "0"},
    {"Open_ASMR", &GameSetting::Open_ASMR, "0"},
    {"LevelUnlock_ASMR", &GameSetting::LevelUnlock_ASMR, "0"},
    {"Open_Avatar", &GameSetting::Open_Avatar, "0"},
    {"Open_Social", &GameSetting::Open_Social, "1"},
    {"LevelUnlock_Social", &GameSetting::LevelUnlock_Social, "26"},
    {"Open_SSP", &GameSetting::Open_SSP, "1"},
    {"LevelUnlock_SSP", &GameSetting::LevelUnlock_SSP, "18"},
    {"Open_IAP_EventRace", &GameSetting::Open_IAP_EventRace, "1"},
    {"db", &VersionInfo::strDBVersion, nullptr},
    {"mailsupport", &GameConstan::MailSupport, nullptr},
    {"DEFAULT_TIME_SCHEDULE", &APIConstants::DEFAULT_TIME_SCHEDULE, "5"},
    {"Time_Open_Welcomeback", &GameSetting::TimeWelcomeBack, "432000"},
    {"Open_IAP_StarterPack", &GameSetting::Open_IAP_StarterPack, "0"},
    {"Open_Ads_AutoShow_MySyster", &GameSetting::Open_Ads_AutoShow_MySyster, "0"},
    {"OPEN_EVENT_Endless", &GameSetting::OPEN_EVENT_Endless, "0"},
    {"Open_event_Racing", &GameSetting::Open_event_Racing, "0"},
    {"OPEN_EVENT_PHAMARCY", &GameSetting::OPEN_EVENT_PHAMARCY, "0"},
    {"TimeDelayShowHandAnim", &GameSetting::TimeDelayShowHandAnim, "5"},
    {"Open_Event_Happines", &GameSetting::Open_Event_Happines, "0"},
    {"LevelUnlock_Event_Happines", &GameSetting::LevelUnlock_Event_Happines, "1"},
    {"TimeLoop_AnimButton_Map", &GameSetting::TimeLoop_AnimButton_Map, "6"},
    {"Open_Holiday", &GameSetting::Open_Holiday, "0"},
    {"versionBuildCode", &GameSetting::versionBuildCode, "100001"},
};

bool Put(std::string* target, const std::string& text)
{
    *target = text;
    return true;
}

bool Put(const SavedText* target, const std::string& text)
{
    (*target)(text);
    return true;
}

bool Put(int* target, const std::string& text)
{
    // On text that is no number, value_or writes the old value back, so the target keeps it and
    // only the result tells of the failure.
    const auto number = Numbers::ParseInt(text);
    *target = number.value_or(*target);
    return number.has_value();
}

bool Put(const SavedInt* target, const std::string& text)
{
    const auto number = Numbers::ParseInt(text);
    if (number)
        (*target)(*number);
    return number.has_value();
}

bool Put(float* target, const std::string& text)
{
    const auto number = Numbers::ParseFloat(text);
    *target = number.value_or(*target);
    return number.has_value();
}
}

std::optional<VersionInfo::Texts> VersionInfo::Parse(const std::string& text)
{
    try
    {
        return FromText<Texts>(text, Reading::Lenient);
    }
    catch (const std::exception& error)
    {
        Log::Error("the version file: " + std::string(error.what()));
        // Not the same as an empty Texts, for which SetData would put all the defaults in place.
        return {};
    }
}

bool VersionInfo::SetData(const Texts& lstInfo)
{
    // Has to come before the loop: db has no default, so when the file lacks it, this version
    // saved per AppVersion is what remains. A db in the file overwrites it.
    strDBVersion = Preferences::GetString(std::string("VersionDB") + GameConstan::AppVersion);
    for (const Switch& entry : kSwitches)
    {
        const std::string* const value = lstInfo.Find(entry.key);
        // Concerns db and mailsupport, whose default is null; going on would build a std::string
        // from a null pointer.
        if (!value && !entry.otherwise)
            continue;
        const std::string text = value ? *value : entry.otherwise;
        if (std::visit([&](auto target) { return Put(target, text); }, entry.target))
            continue;
        Log::Error("the version file: " + std::string(entry.key) + " is no number: " + text);
        return false;
    }
    return true;
}
