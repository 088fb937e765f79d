#include "store/PaidPacks.h"

#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/SaveImport.h"
#include "data/StoredJson.h"
#include "foundation/SavedValue.h"
#include "seasonal/SeasonPassManager.h" // upwards: an older version's save only says that its gold pass is there
#include "store/PackSale.h"

namespace
{
constexpr DataKey::Key kPaid = "PaidPacks";
// Orders of this device, each between spaces.
constexpr SavedText kTaken{"Device_TakenPacks"};   // by an account, from a guest's game
constexpr SavedText kDelivered{"DeliveredOrders"}; // as older versions noted them

bool IsIn(const SavedText& orders, const std::string& order)
{
    return orders().find(" " + order + " ") != std::string::npos;
}

// Older versions listed nothing, but what lasts is known.
std::vector<PaidPack> Read(DataIAP& purchases)
{
    auto packs = StoredJson::Load<std::vector<PaidPack>>(kPaid, purchases.GetString(kPaid), Reading::Lenient);
    const auto isQuiet = [](const PaidPack& pack) { return QuantityOf(REWARD_TYPE::NO_ADS, pack.rewards) > 0; };
    if (purchases.GetInt(DataKey::IAPKey::NoAds) == 1 && std::ranges::none_of(packs, isQuiet))
        packs.push_back({DataKey::IAPKey::NoAds, "hospital.noads01", {{REWARD_TYPE::NO_ADS, 1}}});
    const std::string goldPass = std::to_string(SeasonPassManager::ID()) + DataKey::IAPKey::GoldPassPurchased;
    const auto isGoldPass = [](const PaidPack& pack) { return pack.product.starts_with("hospital.goldpass"); };
    if (purchases.GetInt(goldPass) == 1 && std::ranges::none_of(packs, isGoldPass))
        packs.push_back({goldPass, "hospital.goldpass01", {}});
    return packs;
}

void Save(const std::vector<PaidPack>& packs)
{
    DataManager::GetDataModel().iap.SetString(kPaid, ToText(packs));
}
}

std::vector<PaidPack> PaidPacks::All()
{
    return Read(DataManager::GetDataModel().iap);
}

void PaidPacks::Add(PaidPack pack)
{
    std::vector<PaidPack> packs = All();
    packs.push_back(std::move(pack));
    Save(packs);
}

bool PaidPacks::Has(const std::string& order)
{
    return IsIn(kDelivered, order) || std::ranges::count(All(), order, &PaidPack::id) > 0;
}

std::vector<PaidPack> PaidPacks::TakeFromGuest()
{
    std::vector<PaidPack> packs = All();
    std::erase_if(packs, [](const PaidPack& pack) { return IsIn(kTaken, pack.id); });
    for (const PaidPack& pack : packs)
        kTaken(kTaken() + " " + pack.id + " ");
    return packs;
}

std::vector<PaidPack> PaidPacks::Of(std::string_view save)
{
    const auto categories = SaveImport::Read(save);
    if (!categories)
        return {};
    DataIAP purchases;
    const auto saved = [&](const std::string& category)
    {
        const std::string* const values = categories->Find(category);
        return values ? *values : "{}";
    };
    purchases.LoadAllDatas(saved(purchases.GetIntStorageKey()), saved(purchases.GetFloatStorageKey()),
                           saved(purchases.GetStringStorageKey()));
    return Read(purchases);
}

void PaidPacks::TakeOver(const std::vector<PaidPack>& ofOthers)
{
    std::vector<PaidPack> packs = All();
    const std::size_t own = packs.size();
    for (PaidPack pack : ofOthers)
    {
        pack.isOpen = true;
        if (std::ranges::count(packs, pack.id, &PaidPack::id) == 0)
            packs.push_back(std::move(pack));
    }
    if (packs.size() > own)
        Save(packs);
}

void PaidPacks::DeliverOpen()
{
    std::vector<PaidPack> packs = All();
    for (PaidPack& pack : packs)
    {
        if (!pack.isOpen || !PackSale::CanArrive(pack.product))
            continue;
        pack.isOpen = false;
        Save(packs);
        PackSale::DeliverUnasked(pack.product, pack.rewards);
    }
}
