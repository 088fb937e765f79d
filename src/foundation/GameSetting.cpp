/*
 * Answers questions about the running game: which hospital is current, how many levels there are,
 * what a product costs, how far off a season is and whether a finger is on the interface. The
 * state lies in static members, saved values, preferences and the data model, so the methods need
 * no object. What concerns hospitals depends on IDWorldMap, and IDHospital decides between the
 * sources of the current hospital. The level counts read GameConfigManager, which must exist and
 * have its hospitals loaded by then.
 */
#include "foundation/GameSetting.h"

#include "core/Input.h"
#include "core/Log.h"
#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "foundation/AbsentHospital.h"
#include "foundation/CheatQA.h"
#include "foundation/GameConfigManager.h"
#include "foundation/Hospitals.h"
#include "foundation/TableHospitals.h"
#include "foundation/TimeUtils.h"
#include "storage/Files.h"
#include "text/Numbers.h"
#include "ui/TouchFinder.h"

#include <charconv>

// Static members need their definition in one source file. All of these start empty except
// AB_Test.
std::string GameSettingRemote::DB_URL;
std::string GameSettingRemote::versionDB;
std::string GameSettingRemote::versionBuildCode;
std::string GameSettingRemote::AB_Test = "OFF";
std::string GameSettingRemote::strVersion;
std::string GameSettingRemote::strForce;
std::string GameSettingRemote::strState;
std::string GameSettingRemote::Url_DecorUI;
std::string GameSettingRemote::TimeStartUI;
std::string GameSettingRemote::TimeEndUI;
std::string GameSettingRemote::TimeStartWeather;
std::string GameSettingRemote::TimeEndWeather;
std::string GameSettingRemote::IAP_Currency;
// The transparent std::less<> lets getIAPPriceText search with a string_view without building a
// string first.
std::map<std::string, std::string, std::less<>> GameSettingRemote::localPriceDictionary;
std::map<std::string, double, std::less<>> GameSettingRemote::_priceDictionary;
std::map<int, GameSettingLevel::LoadInfoItem> GameSettingLevel::LoadInfoItem_;
std::map<int, GameSettingLevel::LoadInfoDoctor> GameSettingLevel::LoadInfoDoctor_;
std::map<int, GameSettingLevel::LoadInfoAdsUpgrade> GameSettingLevel::LoadInfoAdsUpgrade_;
std::vector<float> GameSettingLevel::Weather;
std::vector<int> GameSettingLevel::TypeCus;
std::vector<int> GameSettingLevel::List_ID_Order;
std::vector<int> GameSettingLevel::NumOrder;
std::vector<int> GameSettingLevel::CusOrder;
std::vector<float> GameSettingLevel::ListCusWays;
std::vector<float> GameSettingLevel::ListTimeInitWay;
std::vector<float> GameSettingLevel::ListCusSos;
std::vector<float> GameSettingLevel::Sos_time_init;
std::vector<float> GameSettingLevel::TimeWaterAutor;
std::vector<int> GameSettingLevel::DeviceID;
std::vector<int> GameSettingLevel::DeviceSlot;
std::vector<int> GameSettingLevel::RevenueID;
std::vector<int> GameSettingLevel::RevenueCoin;
std::vector<int> GameSettingLevel::PatienceID;
std::vector<int> GameSettingLevel::PatienceUnlockLevel;
std::vector<float> GameSettingLevel::DeviceSpeed;
std::vector<int> GameSettingRun::Lst_Sick;
std::vector<int> GameSettingRun::List_ID_OrderCheckUp;
std::vector<int> GameSettingRun::List_ID_OrderMedicineStore;
std::vector<int> GameSettingRun::Group1;
std::vector<int> GameSettingRun::Group2;
std::vector<int> GameSettingRun::Group3;
std::vector<int> GameSettingRun::Event_Goal;
std::vector<float> GameSettingRun::Event_TimeInit;
std::vector<float> GameSettingRun::Event_TimeWait;
std::vector<int> GameSettingMiniGame::RewardID;
std::vector<int> GameSettingMiniGame::RewardNum;
std::vector<float> GameSettingMiniGame::ListBonusReward;
std::string GameSettingMiniGame::keyData;
std::vector<float> GameSettingMiniGame::E_TimeFirstCus;
std::vector<float> GameSettingMiniGame::E_SpeedCus;
std::vector<float> GameSettingMiniGame::E_TimeWait;
std::vector<float> GameSettingMiniGame::E_TimeInit;
std::vector<float> GameSettingMiniGame::E_Weather;
std::vector<float> GameSettingMiniGame::E_ListCusWays0;
std::vector<float> GameSettingMiniGame::E_ListTimeInitWay0;
std::vector<float> GameSettingMiniGame::E_ListCusWays1;
std::vector<float> GameSettingMiniGame::E_ListTimeInitWay1;
std::vector<float> GameSettingMiniGame::E_ListCusWays2;
std::vector<float> GameSettingMiniGame::E_ListTimeInitWay2;
std::string GameSetting::CurrentSceneMap;
std::string GameSetting::sceneLoadingOld;
std::string GameSetting::CurrentStepAutoShowGreatDeals;
std::string GameSetting::CurrentStepAutoShowSpecialOffer;
std::string GameSetting::CurrentStepAutoShowDontGiveUp;
std::string GameSetting::CurrentStepAutoStarterPack;
std::vector<std::string> GameSetting::Accessory;
std::vector<std::string> GameSetting::Bangs;
std::vector<std::string> GameSetting::Body;
std::vector<std::string> GameSetting::Hair;
std::vector<std::string> GameSetting::Head;
std::vector<std::string> GameSetting::Leg;
std::vector<float> GameSetting::lstClan1;
std::vector<float> GameSetting::lstClan2;
std::vector<float> GameSetting::lstClan3;
std::vector<float> GameSetting::lstClan4;

namespace
{
// Called without an argument such a value is read, with one it is written.
constexpr SavedInt kHospital{"CurrentHosp"};
constexpr SavedInt kNurseSkin{"SkinMC", 1};

constexpr int kHospitalInstead = 3; // where a saved hospital that has no map leads

// "1.7.1" as 171; empty when it is no version.
std::optional<int> VersionNumber(std::string text)
{
    // The text is taken by value because the dots are removed from it in place.
    std::erase(text, '.');
    return Numbers::ParseInt(text);
}

// Seconds from now until the date, negative once it has passed. It is also -1 when IDRemote isn't
// 1 or the date can't be read, so -1 alone doesn't prove that a date is over.
int SecondsToSeason(std::string_view date)
{
    const auto time = DateTime::Parse(date, "MM/dd/yyyy HH:mm:ss");
    if (GameSetting::IDRemote != 1 || !time)
        return -1;
    // IsInstanced has to be asked first, since Instance is used right after it. While testing, the
    // device's clock counts, so a season can be tried out by changing the time there.
    const bool testing = CheatQA::IsInstanced() && CheatQA::Instance->isDebugAndroid;
    const double seconds = *time - (testing ? DateTime::LocalNow() : TimeUtils::GetStableServerTime());
    using Limits = std::numeric_limits<int>;
    // Converting a double outside the range of int is undefined, so a date too far away is held at
    // the limit. Fractions of a second are cut off.
    return static_cast<int>(std::clamp<double>(seconds, Limits::min(), Limits::max()));
}
}

// The first source that applies wins: the endless mode, then the substitute for an absent
// hospital, then the saved choice, then the number of unlocked hospitals. The last two are held
// against Hospitals::kLast.
int GameSetting::IDHospital()
{
    if (IsEndLess())
        return INTEndLess;
    // The substitute is returned without touching the saved choice, which counts again as soon as
    // own is 0.
    if (AbsentHospital::own != 0)
        return AbsentHospital::instead;
    const int chosen = kHospital();
    // 0 or less means that nothing was chosen yet; the unlocked count then serves as the number of
    // the newest hospital.
    const int hospital = chosen > 0 ? chosen : DataManager::GetDataWorldmap(IDWorldMap).HospitalUnlocked();
    if (hospital <= Hospitals::kLast)
        return hospital;
    // Reading can write here: the replacement is saved, so later reads find a valid choice.
    kHospital(kHospitalInstead);
    return kHospitalInstead;
}

void GameSetting::IDHospital(int hospital)
{
    // Without this reset the getter would go on returning the substitute and the new choice would
    // have no effect.
    AbsentHospital::own = 0;
    // Set along with the saved value so that the getter gives the same hospital in endless mode
    // too. The number isn't checked here; outside that mode the getter replaces one beyond kLast.
    INTEndLess = hospital;
    kHospital(hospital);
}

int GameSetting::idMC()
{
    return kNurseSkin();
}

void GameSetting::idMC(int skin)
{
    // Skin 5 is kept, while 6 and above become 1, which is also the default.
    kNurseSkin(skin < 6 ? skin : 1);
}

int GameSetting::CountAdsReward()
{
    return DataManager::GetDataModel().common.GetInt("CountAdsReward");
}

void GameSetting::CountAdsReward(int count)
{
    // The key has to match the one in the getter above.
    DataManager::GetDataModel().common.SetInt("CountAdsReward", count);
}

float GameSetting::TotalBuyIAP()
{
    return DataManager::GetDataModel().iap.TotalBuyIAP();
}

void GameSetting::TotalBuyIAP(float dollars)
{
    DataManager::GetDataModel().iap.TotalBuyIAP(dollars);
    // Raised after the total is stored, so listeners that ask for it get the new amount.
    DataManagerEvent::RaiseOnTypeUserChange();
}

int GameSetting::TotalLevelHos(int hospital)
{
    // 0 stands for no hospital; without this line the index below would be -1, which becomes a
    // huge unsigned number and makes at() throw. A hospital beyond the table throws as well.
    if (hospital == 0)
        return 0;
    return GameConfigManager::Instance->tableHospitals.At(IDWorldMap)
        .at(static_cast<std::size_t>(hospital - 1))
        .LastLevel();
}

// Adds up all levels of the unlocked hospitals, whether they have been played or not. With 10, 20
// and 30 levels and two hospitals unlocked it gives 30; with none unlocked it gives 0.
int GameSetting::TotalLevelComplete()
{
    const int unlocked = DataManager::GetDataWorldmap(IDWorldMap).HospitalUnlocked();
    const auto& hospitals = GameConfigManager::Instance->tableHospitals.At(IDWorldMap);
    int total = 0;
    for (int hospital = 1; hospital <= unlocked; ++hospital)
        total += hospitals.at(static_cast<std::size_t>(hospital - 1)).TotalLevel;
    Log::Info("levels of the unlocked hospitals: " + std::to_string(total));
    return total;
}

std::optional<DateTime> GameSetting::TryParseExactFormat(std::string_view text)
{
    return DateTime::Parse(text);
}

std::string GameSetting::ConvertTimeToString(DateTime time)
{
    return time.Text();
}

std::string GameSetting::GetExactFormat(double number)
{
    // to_chars writes the shortest text that reads back as the same number, with a point in any
    // locale: 0.1 as "0.1", 2.0 as "2". No double needs more than 24 characters this way, so the
    // buffer can't run out. It adds no closing zero, hence the end pointer.
    std::array<char, 32> text{};
    return {text.data(), std::to_chars(text.data(), text.data() + text.size(), number).ptr};
}

std::string GameSetting::getIAPPriceText(std::string_view productId)
{
    const auto price = localPriceDictionary.find(productId);
    // Empty for a product without a known price; find is used because operator[] would add an
    // entry.
    return price == localPriceDictionary.end() ? std::string() : price->second;
}

bool GameSetting::CheckUserUpdate()
{
    const auto start = VersionNumber(Preferences::GetString("StartVersion"));
    const auto current = VersionNumber(Preferences::GetString("CurrentVersion"));
    // True for a player who started before 1.7.1 and now has it or a later one: 169 and 171 pass,
    // 171 and 172 don't. If either text is no version, the answer is false.
    return start && current && *start < 171 && *current > 170;
}

void GameSetting::GetCurrentSceneMap()
{
    // Hospital 3 gives "MapHos3".
    CurrentSceneMap = "MapHos" + std::to_string(IDHospital());
    Log::Info("map of hospital " + std::to_string(IDHospital()));
}

bool GameSetting::CheckHaveFile(std::string_view name)
{
    // A folder of that name doesn't count, and a missing file is simply false. Other errors of the
    // file system are thrown.
    return std::filesystem::is_regular_file(Files::Inside(Files::DataFolder(), name));
}

void GameSetting::SaveOneSignalUserID(std::string_view id)
{
    Preferences::SetString("onesignal_user_id", id);
}

void GameSetting::SaveOneSignalUserToken(std::string_view token)
{
    Preferences::SetString("onesignal_token", token);
}

int GameSetting::GetTimeStartRemoteUi()
{
    return SecondsToSeason(TimeStartUI);
}

int GameSetting::GetTimeCountDownRemoteUi()
{
    // Read together with the start: a season that began an hour ago and ends in two gives -3600
    // there and 7200 here.
    return SecondsToSeason(TimeEndUI);
}

int GameSetting::GetTimeStartRemoteWeather()
{
    return SecondsToSeason(TimeStartWeather);
}

int GameSetting::GetTimeCountDownRemoteWeather()
{
    return SecondsToSeason(TimeEndWeather);
}

bool GameSetting::IsPointerOverGameObject()
{
    const auto isOver = [](Vec2 at)
    {
        const Touched touched = TouchFinder::Find(at);
        // ListAt is asked only when no interface element was hit, and it builds on what Find
        // returned.
        return touched.ofInterface || TouchFinder::ListAt(at, touched);
    };
    // The pointer is tested first, then each touch until one hits, so a second finger on a button
    // is enough. The projection &Touch::at hands isOver the position.
    return isOver(Input::Pointer()) || std::ranges::any_of(Input::Touches(), isOver, &Touch::at);
}
