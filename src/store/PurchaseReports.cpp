#include "store/PurchaseReports.h"

#include "core/Log.h"
#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/ConnectDB.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "server/APIServerManager.h" // upwards: purchases on a test server aren't reported
#include "services/AppsflyerController.h"
#include "services/ByteBrewTracking.h"
#include "services/MyFirebaseTracking.h"
#include "storage/Preferences.h"
#include "storage/Records.h"
#include "text/Numbers.h"

#include <nlohmann/json.hpp>

namespace
{
constexpr const char* kCount = "totalCountBuyIAP";

std::string UserId()
{
    return std::to_string(DataLoginUtils::SyncUserId());
}

void SendReceipt(const ShopOrder& order, const ShopProduct& product)
{
    try
    {
        const Json receipt = ParseJson(order.receipt);
        const Json payload = ParseJson(receipt.at("Payload").get<std::string>());
        ByteBrewTracking::CustomEventTracking("InAppPurchase",
                                              {{"Store", "Google Play Store"},
                                               {"Currency", product.currency},
                                               {"Amount", std::to_string(product.price)},
                                               {"ItemID", product.id},
                                               {"Category", ""},
                                               {"Receipt", payload.at("json").get<std::string>()},
                                               {"Signature", payload.at("signature").get<std::string>()}});
    }
    catch (const std::exception& error)
    {
        Log::Info("the receipt of " + product.id + " isn't reported: " + error.what());
    }
}
}

int PurchaseReports::totalCountBuyIAP()
{
    return DataManager::GetDataModel().common.GetInt(kCount);
}

void PurchaseReports::totalCountBuyIAP(int count)
{
    DataManager::GetDataModel().common.SetInt(kCount, count);
}

void PurchaseReports::Bought(const ShopOrder& order, const ShopProduct& product)
{
    LogEvent(order, product);
    CheckFirstIAP();
    ByteBrewTracking::TrackBuyIAPForLevel();
    MyFirebaseTracking::TrackInAppPurchase("in_app_purchase", static_cast<int>(product.price), product.id);
}

void PurchaseReports::LogEvent(const ShopOrder& order, const ShopProduct& product)
{
    const float* const dollars = ConnectDB::dictPriceIAP.Find(product.id);
    const auto server = APIServerManager::Instance;
    if ((server && server->type_server != SERVER_TYPE::Live) || GameSetting::isUserTest ||
        DataLoginUtils::PlayerCountryCode() == "VN" || !dollars)
        return;
    ByteBrewTracking::CustomEventTracking("Custom_Purchase", {{"Price", Numbers::Text(*dollars)}});
    AppsflyerController::TrackInAppPurchase(*dollars, product.id);
    const std::string count = std::to_string(DataManager::m_DataCurrency().TotalBuyIAP());
    const std::string now = DateTimeUtils::ToStringFormatExact(DateTime::LocalNow());
    DataManager::GetDataModel().common.SetString("TimePayment" + count, now);
    ByteBrewTracking::CustomEventTracking("UserPayment", {{"Payment", count},
                                                          {"TimePayment", now},
                                                          {"Price", Numbers::Text(*dollars)},
                                                          {"productID", product.id},
                                                          {"Hospital", std::to_string(GameSetting::IDHospital())},
                                                          {"User_ID", UserId()}});
    SendReceipt(order, product);
    totalCountBuyIAP(totalCountBuyIAP() + 1);
    MyFirebaseTracking::SetIAPCount(totalCountBuyIAP());
}

void PurchaseReports::CheckFirstIAP()
{
    constexpr const char* kFirst = "first_iap";
    if (Preferences::HasKey(kFirst))
        return;
    DateTime start;
    if (DateTimeUtils::TryParseExactFormat(Preferences::GetString("session_start"), start))
    {
        constexpr double kDay = 24 * 60 * 60;
        const auto days = static_cast<float>((DateTime::LocalNow() - start) / kDay);
        ByteBrewTracking::CustomEventTracking(
            "TimeUserBuyIAP", {{"Day", Numbers::Text(days)}, {"Level", std::to_string(GameData::OnGetLevel())}});
    }
    Preferences::SetString(kFirst, "ok");
}

void PurchaseReports::Failed(const ShopProduct& product, const std::string& reason)
{
    MyFirebaseTracking::TrackEvent("Purchase_Fail", {{"product_id", product.id},
                                                     {"has_internet", GameUtils::CheckHasInternet() ? "true" : "false"},
                                                     {"reason", reason},
                                                     {"Price", std::to_string(product.price)}});
}
