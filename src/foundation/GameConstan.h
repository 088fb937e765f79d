#pragma once

#include "foundation/SavedValue.h"

#include <vector>

// Fixed values of the game that stand in no table, and the comparison of versions.
class GameConstan final
{
public:
    static constexpr int totalHos = 7;
    static constexpr int totalWorldMap = 2;
    static constexpr const char* NameGame = "Wardvale";
    static constexpr const char* AppVersion = "1.0.0";
    static constexpr const char* Link_App = "https://example.com/wardvale";
    static constexpr const char* Link_Policy = "https://example.com/wardvale/privacy";
    static constexpr const char* APP_BUNDLE_ID = "com.example.wardvale";
    static constexpr const char* dataName = "Database.zip";

    // Popups, and at the end the map, that a player has to pass before an offer shows itself. MapChain decides now.
    static const std::vector<std::string> StepAutoShowSpecialOffer;
    static const std::vector<std::string> StepAutoShowDontGiveUp;
    static const std::vector<std::string> StepAutoShowStarterPack;

    static constexpr SavedText MailSupport{"MailSupport", "support@example.com"};

    // Product ids in the store; those that are sold stand in the tables IAP_Type_1 to 3, and nobody reads these.
    static constexpr SavedText IAP_Pack01{"IAP_Pack01", "hospital.pack01"};
    static constexpr SavedText IAP_Pack02{"IAP_Pack02", "hospital.pack02"};
    static constexpr SavedText IAP_Pack03{"IAP_Pack03", "hospital.pack03"};
    static constexpr SavedText IAP_Pack04{"IAP_Pack04", "hospital.pack04"};
    static constexpr SavedText IAP_Gem01{"IAP_Gem01", "hospital.gem01"};
    static constexpr SavedText IAP_Gem02{"IAP_Gem02", "hospital.gem02"};
    static constexpr SavedText IAP_Gem03{"IAP_Gem03", "hospital.gem03"};
    static constexpr SavedText IAP_Gem04{"IAP_Gem04", "hospital.gem04"};
    static constexpr SavedText IAP_Gem05{"IAP_Gem05", "hospital.gem05"};
    static constexpr SavedText IAP_Gem06{"IAP_Gem06", "hospital.gem06"};
    static constexpr SavedText IAP_Gem07{"IAP_Gem07", "hospital.gem07"};
    static constexpr SavedText IAP_Daily01{"IAP_Daily01", "hospital.daily01"};
    static constexpr SavedText IAP_Daily02{"IAP_Daily02", "hospital.daily02"};
    static constexpr SavedText IAP_Daily03{"IAP_Daily03", "hospital.daily03"};
    static constexpr SavedText IAP_Daily04{"IAP_Daily04", "hospital.daily04"};
    static constexpr SavedText IAP_Daily05{"IAP_Daily05", "hospital.daily05"};
    static constexpr SavedText IAP_Zone01{"IAP_Zone01", "hospital.zone01"};
    static constexpr SavedText IAP_Zone02{"IAP_Zone02", "hospital.zone02"};
    static constexpr SavedText IAP_Zone03{"IAP_Zone03", "hospital.zone03"};
    static constexpr SavedText IAP_Zone04{"IAP_Zone04", "hospital.zone04"};
    static constexpr SavedText IAP_Flash01{"IAP_Flash01", "hospital.flash01"};
    static constexpr SavedText IAP_Flash02{"IAP_Flash02", "hospital.flash02"};
    static constexpr SavedText IAP_Flash03{"IAP_Flash03", "hospital.flash03"};
    static constexpr SavedText IAP_Flash04{"IAP_Flash04", "hospital.flash04"};
    static constexpr SavedText IAP_Flash05{"IAP_Flash05", "hospital.flash05"};
    static constexpr SavedText IAP_Flash06{"IAP_Flash06", "hospital.flash06"};
    static constexpr SavedText IAP_Flash07{"IAP_Flash07", "hospital.flash07"};
    static constexpr SavedText IAP_Flash08{"IAP_Flash08", "hospital.flash08"};
    static constexpr SavedText IAP_Flash09{"IAP_Flash09", "hospital.flash09"};
    static constexpr SavedText IAP_Piggy01{"IAP_Piggy01", "hospital.piggy01"};
    static constexpr SavedText IAP_Piggy02{"IAP_Piggy02", "hospital.piggy02"};
    static constexpr SavedText IAP_Piggy03{"IAP_Piggy03", "hospital.piggy03"};
    static constexpr SavedText IAP_Piggy04{"IAP_Piggy04", "hospital.piggy04"};
    static constexpr SavedText IAP_Piggy05{"IAP_Piggy05", "hospital.piggy05"};
    static constexpr SavedText IAP_Piggy06{"IAP_Piggy06", "hospital.piggy06"};
    static constexpr SavedText IAP_Starterpack{"IAP_Starterpack", "hospital.starterpack"};
    static constexpr SavedText IAP_Special{"IAP_Special", "hospital.special"};
    static constexpr SavedText IAP_Noads{"IAP_Noads", "hospital.noads"};
    static constexpr SavedText IAP_LimatedSale{"IAP_LimatedSale", "bundle01sale"};
    static constexpr SavedText IAP_Bundle1_Sale{"IAP_Bundle1_Sale", "bundle01sale"};

    // Whether the new version is newer; an empty one stands for the newest that the version file names.
    // A text that isn't dotted whole numbers is never newer.
    static bool CompareString(std::string_view oldVersion, std::string_view newVersion);

    // Reads "2.5" as two and a half whatever the device's own decimal sign. Throws when it is no number.
    static float ConvertStringToFloat(std::string_view text);
};
