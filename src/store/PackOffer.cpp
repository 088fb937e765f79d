#include "store/PackOffer.h"

namespace
{
std::vector<PackOffer> offers;
}

void PackOffer::Add(PackOffer offer)
{
    const auto same = std::ranges::find(offers, offer.name, &PackOffer::name);
    if (same == offers.end())
        offers.push_back(std::move(offer));
    else
        *same = std::move(offer);
}

const std::vector<PackOffer>& PackOffer::All()
{
    return offers;
}

const PackOffer* PackOffer::Find(std::string_view name)
{
    const auto found = std::ranges::find(offers, name, &PackOffer::name);
    return found == offers.end() ? nullptr : &*found;
}

const PackOffer* PackOffer::Open(std::string_view name)
{
    const PackOffer* const offer = Find(name);
    return offer && offer->canShow && offer->canShow() ? offer : nullptr;
}

std::optional<StoreItemData> PackOffer::FindIn(const std::vector<StoreItemData>& packs, const std::string& product)
{
    const auto found = std::ranges::find(packs, product, &StoreItemData::Bundle);
    return found == packs.end() ? std::nullopt : std::optional(*found);
}
