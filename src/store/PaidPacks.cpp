#include "store/PaidPacks.h"

#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/SaveImport.h"
#include "data/StoredJson.h"
#include "store/PackSale.h"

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
