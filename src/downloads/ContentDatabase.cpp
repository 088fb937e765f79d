#include "downloads/ContentDatabase.h"

#include "downloads/VersionInfo.h"
#include "foundation/GameConstan.h"
#include "foundation/GameSetting.h"
#include "services/ByteBrewTracking.h"
#include "storage/Archive.h"
#include "storage/Files.h"

namespace
{
constexpr const char* kAppVersion = "VersionApp"; // for which the tables were unpacked

std::string ForThisVersion(const char* key)
{
    return std::string(key) + GameConstan::AppVersion;
}

std::string RemoteKey()
{
    return "VersionDBRemote" + ByteBrewTracking::CurrentVersion;
}
}

bool ContentDatabase::IsOutdated()
{
    const std::string version = ForThisVersion("VersionDB");
    if (Preferences::GetString(kAppVersion) != GameConstan::AppVersion || !Preferences::HasKey(version))
        return true;
    if (VersionInfo::strDBVersion != Preferences::GetString(version))
        return true;
    return !GameSetting::versionDB.empty() && GameSetting::versionDB != Preferences::GetString(RemoteKey());
}

bool ContentDatabase::Unpack()
{
    const Archive::Limits limits{.entries = 2000, .bytes = 50'000'000, .only = kFolder}; // all tables have 1 MB
    if (!Archive::Unpack(Files::DataFolder() / GameConstan::dataName, Files::DataFolder(), limits))
        return false;
    Preferences::SetString(kAppVersion, GameConstan::AppVersion);
    Preferences::SetString(ForThisVersion("VersionDB"), VersionInfo::strDBVersion);
    if (!GameSetting::versionDB.empty())
        Preferences::SetString(RemoteKey(), GameSetting::versionDB);
    Preferences::SetString(ForThisVersion("dataName"), GameConstan::dataName);
    return true;
}
