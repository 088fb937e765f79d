/*
 * Connects the offers to the rest of the game: store, map, new day, new hospital, level shortcut,
 * showcase and notifications. Each PackOffer carries functions of its manager, so its state is
 * asked for when needed and not fixed here. A purchase comes back through setPurchased, which
 * saves it in the manager and then has OfferScreen check the buttons. RegisterOffers is the entry
 * point and runs the Add functions one after another.
 */
#include "offers/RegisterOffers.h"

#include "data/NewDay.h"
#include "foundation/GameSetting.h"
#include "foundation/TimeUtils.h"
#include "map/HospitalWay.h"
#include "offers/BlackFridayManager.h"
#include "offers/ButtonPiggyBank.h"
#include "offers/CyberMondayManager.h"
#include "offers/DontGiveUpManager.h"
#include "offers/EventRacingIAPController.h"
#include "offers/GreatDealsManager.h"
#include "offers/NeverGiveUpManager.h"
#include "offers/NewBeginningManager.h"
#include "offers/NoAdsManager.h"
#include "offers/OfferController.h"
#include "offers/OfferPack.h"
#include "offers/OfferRules.h"
#include "offers/OfferScreen.h"
#include "offers/OfferTime.h"
#include "offers/PickOneOfferManager.h"
#include "offers/PiggyBankController.h"
#include "offers/PiggyBankInfoController.h"
#include "offers/PiggyBankManager.h"
#include "offers/SpecialOfferManager.h"
#include "offers/StarterPackManager.h"
#include "offers/TablePiggyBank.h"
#include "popups/LevelShortcut.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"
#include "services/OnesignalManager.h"
#include "store/PackOffer.h"
#include "store/StoreBigItemController.h"
#include "store/TableStore.h"

namespace
{
namespace Keys = DataKey::IAPKey;

// An offer of the catalogue that the store may show, too.
template <class Manager>
PackOffer Timed(const char* name, const char* changeType)
{
    // Manager needs static SaveData, CanShowButton, data and GetTimeCountDown, or the template
    // does not compile. Name and changeType are given apart because one does not follow from the
    // other: StartingPack goes with StaterPack.
    return {.name = name,
            .changeType = changeType,
            .setPurchased =
                [](const StoreItemData&)
            {
                // Saving comes first, because the check of the buttons has to see the offer as
                // bought.
                Manager::SaveData();
                OfferScreen::CheckButtons();
            },
            .canShow = Manager::CanShowButton,
            .data = Manager::data,
            .secondsLeft = Manager::GetTimeCountDown};
}

void AddTimed()
{
    PackOffer::Add(Timed<StarterPackManager>("StartingPack", "StaterPack"));
    PackOffer::Add(Timed<SpecialOfferManager>("SpecialOffer", "SpecialOffer"));
    PackOffer::Add(Timed<NewBeginningManager>("NewBeginning", "NewBeginning"));
    PackOffer::Add(Timed<NeverGiveUpManager>("NeverGiveUp", "NeverGive"));
    PackOffer help = Timed<DontGiveUpManager>("DontGiveUp", "Buy_DontGive");
    help.detail = [](const StoreItemData&) { return "Buy_DontGive"; };
    PackOffer::Add(help);
    PackOffer monday = Timed<CyberMondayManager>("CyberMonday", "CyberMonday");
    monday.showsNoAds = [] { return CyberMondayManager::offer.ShowsNoAds(); };
    PackOffer::Add(monday);
    PackOffer deals = Timed<GreatDealsManager>("GreatDeals", "GreatDeal");
    // Replaces the data that Timed took from the manager, so the store gets the pack that ShopPack
    // chooses.
    deals.data = GreatDealsManager::ShopPack;
    // The bundle tells the packs of this offer apart: a bundle named x gives Buy_GreatDeals_x.
    deals.detail = [](const StoreItemData& pack) { return "Buy_GreatDeals_" + pack.Bundle; };
    PackOffer::Add(deals);
}

void AddWithSeveralPacks()
{
    // There is no single pack to name here, so data, canShow and secondsLeft keep the defaults of
    // PackOffer.
    PackOffer::Add({.name = "NoAds",
                    .changeType = "NoAds",
                    .setPurchased =
                        [](const StoreItemData& pack)
                    {
                        // The manager gets the pack itself, since it matters which of them was
                        // bought.
                        NoAdsManager::SaveData(pack);
                        OfferScreen::CheckButtons();
                    },
                    .detail = [](const StoreItemData& pack) { return "Buy_NoAds_" + pack.Bundle; },
                    .details = NoAdsManager::TakeCounts});
    PackOffer::Add({.name = "BlackFriday",
                    .changeType = "BlackFriday",
                    .setPurchased =
                        [](const StoreItemData&)
                    {
                        // Here the pack is ignored: whichever was bought, the offer as a whole is
                        // marked.
                        BlackFridayManager::SaveData();
                        OfferScreen::CheckButtons();
                    },
                    .showsNoAds = [] { return BlackFridayManager::offer.ShowsNoAds(); }});
    // Has no setPurchased of its own: the purchases of this offer are saved by the four numbered
    // entries of AddOutsideTheCatalogue.
    PackOffer::Add({.name = "PickOne",
                    .changeType = "PickOne",
                    .canShow = PickOneOfferManager::CanShowButton,
                    .data = PickOneOfferManager::data,
                    .secondsLeft = PickOneOfferManager::GetTimeCountDown});
}

void AddOutsideTheCatalogue()
{
    // Adds PickOneOffer1 to PickOneOffer4. The functions keep their own copy of pack, as they run
    // long after the loop has ended. Each find searches the whole list of Packs(), built anew at
    // the call.
    for (int pack = 1; pack <= PickOneOfferManager::kPacks; ++pack)
        PackOffer::Add({.name = PickOneOfferManager::Name(pack),
                        .changeType = PickOneOfferManager::Name(pack),
                        .setPurchased =
                            [pack](const StoreItemData&)
                        {
                            PickOneOfferManager::SaveData(pack);
                            OfferScreen::CheckButtons();
                        },
                        .detail = [pack](const StoreItemData&) { return PickOneOfferManager::Name(pack); },
                        .find = [](const std::string& product)
                        { return PackOffer::FindIn(PickOneOfferManager::Packs(), product); }});
    // The pack is built at each search, so its reward is the number of gems in the bank at that
    // moment.
    PackOffer::Add(
        {.name = "PiggyBank",
         .changeType = "PiggyBank",
         .setPurchased =
             [](const StoreItemData&)
         {
             PiggyBankManager::SaveData();
             OfferScreen::CheckButtons();
         },
         .find = [](const std::string& product) { return PackOffer::FindIn({PiggyBankManager::Pack()}, product); }});
}

void AddPiggyShortcut()
{
    const auto progress = []
    {
        const PiggyBankData& data = PiggyBankManager::data();
        // The goal moves on once Rank1 is reached. With ranks of 100 and 200, 40 gems show 40/100
        // and a part of 0.4, while 100 gems show 100/200 and 0.5, so the bar falls back there.
        const int gems = PiggyBankManager::Gem(), goal = gems < data.Rank1 ? data.Rank1 : data.Rank2;
        return LevelShortcut::Progress{std::to_string(gems) + "/" + std::to_string(goal),
                                       static_cast<float>(gems) / static_cast<float>(goal)};
    };
    // Uses the rule for a won level, which asks for one level more than the button on the map and
    // leaves the stored end as it is.
    LevelShortcut::Add(
        {.place = LevelShortcut::Place::PiggyBank,
         .icon = [] { return SpriteName("ui/piggy"); },
         .isShown = PiggyBankManager::CanShowButtonGamewin,
         .progress = progress,
         .secondsLeft = PiggyBankManager::GetTimeCountDown,
         .open = [](std::function<void()> closed)
         { OfferScreen::Find("PiggyBank").Open(TYPE_POPUP::CLICK_OPEN, "SelectLevel", std::move(closed)); }});
}

// Both offers forget their purchase state before the buttons are checked; the other way round the
// check would still see the old state.
void RenewForNewHospital()
{
    StarterPackManager::ResetData();
    NewBeginningManager::ResetData();
    OfferScreen::CheckButtons();
}

void ShowHoliday(const char* name, const HolidayOffer& holiday)
{
    // This is 86328 seconds, 72 short of a whole day.
    constexpr double kHours = 23.98 * 3600;
    GameSetting::Open_Holiday = 1;
    // Replaces the stored end of the holiday, and does so before the popup opens.
    OfferRules::Saved().SetString(holiday.endTime,
                                  TimeUtils::GetStableServerTime().AddSeconds(kHours).Text("MM/dd/yyyy HH:mm:ss"));
    OfferScreen::Find(name).Open(TYPE_POPUP::CLICK_OPEN, "Showcase");
}

// As they look while their time runs.
void AddShowcases()
{
    // The popup is the name in the showcase and the offer is the name for OfferScreen::Find.
    // Several popups can share one offer, as the three of Great Deals do.
    struct Example
    {
        const char *popup, *offer;
        DataKey::Key time;
        int group = 0; // of Great Deals
    };
    constexpr Example kExamples[] = {{"UIStarterPack", "StartingPack", Keys::StarterPackTime},
                                     {"UISpecialOffer", "SpecialOffer", Keys::SpecialOfferTime},
                                     {"UINewBeginning", "NewBeginning", Keys::NewBeginningTime},
                                     {"UINeverGiveUp", "NeverGiveUp", Keys::NeverGiveUpTime},
                                     {"UIDontGiveUp", "DontGiveUp", Keys::DontGiveUpTime},
                                     {"UIPickOneOffer", "PickOne", Keys::TimePickOne},
                                     {"UIGreatDeals", "GreatDeals", Keys::GreatDealsTime, 1},
                                     {"UIGreatDeals2", "GreatDeals", Keys::GreatDealsTime, 2},
                                     {"UIGreatDeals3", "GreatDeals", Keys::GreatDealsTime, 3}};
    // One second less than two hours, so a countdown begins at 1:59:59.
    constexpr double kTwoHours = 7199;
    // Each function holds a copy of its example, because it runs after the loop. What it sets goes
    // into the player's saved purchases and stays there after the popup is closed.
    for (const Example& example : kExamples)
        Showcase::Add(example.popup,
                      [example]
                      {
                          OfferTime(example.time).Start(kTwoHours);
                          // The group is stored before the popup opens. For the other offers it is
                          // 0 and the stored group is left alone.
                          if (example.group > 0)
                              OfferRules::Saved().SetInt(Keys::IDPackGreatDeal, example.group);
                          OfferScreen::Find(example.offer).Open(TYPE_POPUP::CLICK_OPEN, "Showcase");
                      });
    Showcase::Add("UIBlackFriday", [] { ShowHoliday("BlackFriday", BlackFridayManager::offer); });
    Showcase::Add("UICyberMonday", [] { ShowHoliday("CyberMonday", CyberMondayManager::offer); });
    Showcase::Add("UIPiggyBankForSale",
                  []
                  {
                      // More than Rank1, so that CanBuyPiggyBank says yes: with Rank1 at 100 the
                      // bank holds 128.
                      PiggyBankManager::Gem(PiggyBankManager::data().Rank1 + 28);
                      OfferTime(Keys::PiggyBankTime).Start(kTwoHours);
                      UIController::InitUIPiggyBank();
                  });
}
}

// The showcases and the shortcut look up their OfferScreen when they are opened, so they can be
// added before OfferScreen::Register runs.
void RegisterOffers()
{
    RegisterOffersTables();
    ComponentTypes::Add<ButtonPiggyBank>("ButtonPiggyBank");
    ComponentTypes::Add<EventRacingIAPController>("EventRacingIAPController");
    ComponentTypes::Add<OfferController>("OfferController");
    ComponentTypes::Add<OfferPack>("OfferPack");
    ComponentTypes::Add<PiggyBankController>("PiggyBankController");
    ComponentTypes::Add<PiggyBankInfoController>("PiggyBankInfoController");
    // These three run with a new day; the offers for a new hospital are renewed by the function
    // below instead.
    NewDay::Add(GreatDealsManager::ResetData);
    NewDay::Add(SpecialOfferManager::ResetData);
    NewDay::Add(PiggyBankManager::ResetData);
    HospitalWay::WhenOpened(RenewForNewHospital);
    AddTimed();
    AddWithSeveralPacks();
    AddOutsideTheCatalogue();
    AddPiggyShortcut();
    AddShowcases();
    OfferScreen::Register();
    // CanShowButton is asked first because it also corrects the end, so the seconds read after it
    // are up to date. A hidden offer gives -1.
    OnesignalManager::RemindBeforeEnd(
        LocalNotificationEnum::Piggy_Bank,
        [] { return PiggyBankManager::CanShowButton() ? PiggyBankManager::GetTimeCountDown() : -1; });
}
