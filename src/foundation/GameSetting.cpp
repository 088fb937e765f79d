#include "foundation/GameSetting.h"

#include "core/Log.h"
#include "data/DataManager.h"

#include <charconv>

namespace
{
constexpr SavedInt kHospital{"CurrentHosp"};
constexpr SavedInt kNurseSkin{"SkinMC", 1};

constexpr int kLastHospital = 6;
constexpr int kHospitalInstead = 3; // where a saved hospital that has no map leads

// "1.7.1" as 171; empty when it is no version.
std::optional<int> VersionNumber(std::string text)
{
    std::erase(text, '.');
    int number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size())
        return {};
    return number;
}
}

int GameSetting::IDHospital()
{
    if (IsEndLess)
        return INTEndLess;
    if (!Preferences::HasKey(kHospital.key))
        return DataManager::GetInstance()->GetDataWorldmap(IDWorldMap).HospitalUnlocked();
    if (kHospital() > kLastHospital)
        kHospital(kHospitalInstead);
    return kHospital();
}

void GameSetting::IDHospital(int hospital)
{
    kHospital(hospital);
}

int GameSetting::idMC()
{
    return kNurseSkin();
}

void GameSetting::idMC(int skin)
{
    kNurseSkin(skin < 6 ? skin : 1);
}

int GameSetting::CountAdsReward()
{
    return DataManager::GetDataModel().common.GetInt("CountAdsReward");
}

void GameSetting::CountAdsReward(int count)
{
    DataManager::GetDataModel().common.SetInt("CountAdsReward", count);
}

float GameSetting::TotalBuyIAP()
{
    return DataManager::GetDataModel().iap.TotalBuyIAP();
}

void GameSetting::TotalBuyIAP(float dollars)
{
    DataManager::GetDataModel().iap.TotalBuyIAP(dollars);
    DataManagerEvent::RaiseOnTypeUserChange();
}

std::string GameSetting::GetExactFormat(double number)
{
    std::array<char, 32> text{};
    return {text.data(), std::to_chars(text.data(), text.data() + text.size(), number).ptr};
}

std::string GameSetting::getIAPPriceText(std::string_view productId)
{
    const auto price = localPriceDictionary.find(productId);
    return price == localPriceDictionary.end() ? std::string() : price->second;
}

bool GameSetting::CheckUserUpdate()
{
    const auto start = VersionNumber(Preferences::GetString("StartVersion"));
    const auto current = VersionNumber(Preferences::GetString("CurrentVersion"));
    return start && current && *start < 171 && *current > 170;
}

void GameSetting::GetCurrentSceneMap()
{
    CurrentSceneMap = "MapHos" + std::to_string(IDHospital());
    Log::Info("map of hospital " + std::to_string(IDHospital()));
}

void GameSetting::SaveOneSignalUserID(std::string_view id)
{
    Preferences::SetString("onesignal_user_id", id);
}

void GameSetting::SaveOneSignalUserToken(std::string_view token)
{
    Preferences::SetString("onesignal_token", token);
}
