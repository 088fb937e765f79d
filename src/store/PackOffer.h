#pragma once

#include "services/Analytics.h"
#include "store/TableStore.h"

#include <optional>

// A kind of pack that only its feature knows all about: an offer that comes and goes, the piggy bank, a season's pass.
// The feature's folder adds it in its Register function. The store then shows it while it is open, and whoever sells
// it, its record is kept, also when the purchase comes through only after the game was started again.
//
//     PackOffer::Add({.name = "StartingPack",
//                     .changeType = "StaterPack",
//                     .setPurchased = [](const StoreItemData&) { StarterPackManager::SaveData(); },
//                     .canShow = StarterPackManager::CanShowButton,
//                     .data = StarterPackManager::data,
//                     .secondsLeft = StarterPackManager::GetTimeCountDown});
struct PackOffer
{
    std::string name;                                                 // of its rows
    std::string changeType;                                           // the reason in the reports
    std::function<void(const StoreItemData& pack)> setPurchased = {}; // its record; the rewards are given by then

    // What the rewards' report names besides the reason; without it "Buy_" and the reason.
    std::function<std::string(const StoreItemData& pack)> detail = {};
    std::function<bool()> showsNoAds = {}; // what was bought is shown behind the picture for no adverts

    // For those that the store shows, too.
    std::function<bool()> canShow = {};
    std::function<StoreItemData()> data = {};
    std::function<int()> secondsLeft = {};

    // False while nothing would come of it, such as between two seasons: its order stays open until there is something.
    std::function<bool()> canArrive = {};
    // For one that holds no rewards: what tells a player who no longer waits for it that he has it.
    std::function<void()> show = {};

    // What else is reported when it was bought.
    std::function<Analytics::Parameters()> details = {};

    // For packs that aren't in the catalogue: the one of that product, if it is one of these.
    std::function<std::optional<StoreItemData>(const std::string& product)> find = {};

    static std::optional<StoreItemData> FindIn(const std::vector<StoreItemData>& packs, const std::string& product);

    // A second one of the same name takes the place of the first.
    static void Add(PackOffer offer);
    static const PackOffer* Find(std::string_view name); // nullptr where there is none
    static const std::vector<PackOffer>& All();

    // The one of that name, while it is open.
    static const PackOffer* Open(std::string_view name);
};
