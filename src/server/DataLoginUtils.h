/*
 * One place to reach the stored login values, by key and, for the login type, with a default of
 * its own.
 */
#pragma once

#include "data/DataKey.h"
#include "foundation/SavedValue.h"
#include "server/LoginKeys.h"

// Who is logged in, and on which device.
class DataLoginUtils final
{
public:
    static constexpr SavedText SyncLastTime{DataKey::DataLoginKey::SyncLastTime};
    static constexpr SavedInt SyncLoginType{DataKey::DataLoginKey::SyncLoginType, -1}; // 0 device, 1 social network
    static constexpr SavedInt SyncUserId{DataKey::DataLoginKey::SyncUserId};           // 0 before the first login
    static constexpr SavedText PlayerCountryCode{"countryCode"};

    static std::string PlayerCountry()
    {
        const std::string country = Preferences::GetString("country");
        // The result is never empty, so callers need no check of their own.
        return country.empty() ? "United States" : country;
    }

    static std::string GetDeviceID() { return Preferences::GetString(DataKey::DataLoginKey::SyncDeviceId); }
};
