#include "store/PaidPacks.h"

#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/SaveImport.h"
#include "data/StoredJson.h"
#include "store/PackSale.h"
#include "store/SoldRewards.h"

#include <random>

namespace
{
constexpr DataKey::Key kPaid = "PaidPacks";

std::vector<PaidPack> Read(const std::string& text)
{
    return StoredJson::Load<std::vector<PaidPack>>(kPaid, text);
}

void Save(const std::vector<PaidPack>& packs)
{
    DataManager::GetDataModel().iap.SetString(kPaid, ToText(packs));
}
}

std::vector<PaidPack> PaidPacks::All()
{
    return Read(DataManager::GetDataModel().iap.GetString(kPaid));
}

void PaidPacks::Add(const std::string& product, const std::vector<GameRewardItem>& rewards)
{
    // Truly random, unlike the game's own chance: the player's other devices must not find the same.
    const int id = static_cast<int>(std::random_device()() / 2);
    std::vector<PaidPack> packs = All();
    packs.push_back({id, product, rewards});
    Save(packs);
}

std::vector<PaidPack> PaidPacks::Of(std::string_view save)
{
    const auto categories = SaveImport::Read(save);
    const std::string* const texts = categories ? categories->Find("IAP_s") : nullptr;
    const auto values = texts ? FromText<DataManagerBase::Texts>(*texts) : DataManagerBase::Texts();
    const std::string* const packs = values.Find(kPaid);
    return packs ? Read(*packs) : std::vector<PaidPack>();
}

void PaidPacks::TakeOver(const std::vector<PaidPack>& ofOthers)
{
    std::vector<PaidPack> all = All();
    const std::size_t own = all.size();
    for (const PaidPack& pack : ofOthers)
    {
        if (std::ranges::count(all, pack.id, &PaidPack::id) > 0)
            continue;
        all.push_back(pack);
        SoldRewards::Remember(pack.product, pack.rewards);
        if (PackSale::Knows(pack.product))
            PackSale::DeliverUnasked(pack.product);
    }
    if (all.size() > own)
        Save(all); // under the ids that they had
}
