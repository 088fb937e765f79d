#include "offers/RunningOffers.h"

#include "foundation/TableGameConfig.h"
#include "offers/BlackFridayManager.h"
#include "offers/CyberMondayManager.h"
#include "offers/DontGiveUpManager.h"
#include "offers/GreatDealsManager.h"
#include "offers/NeverGiveUpManager.h"
#include "offers/NewBeginningManager.h"
#include "offers/NoAdsManager.h"
#include "offers/PickOneOfferManager.h"
#include "offers/SpecialOfferManager.h"
#include "offers/StarterPackManager.h"
#include "offers/TableRewardDontGiveUp.h"
#include "services/AdvertPanel.h"
#include "services/MaxController.h"
#include "store/TableGreatDealsABTest.h"
#include "store/TableOfferHoliday.h"

namespace
{
namespace Keys = DataKey::IAPKey;

using Offers = RunningOffers;
}

TEST_F(Offers, FollowOneAnotherFromGreatDealsToNewBeginning)
{
    EXPECT_TRUE(Shows("GreatDeals"));
    EXPECT_FALSE(Shows("StartingPack"));
    GreatDealsManager::SaveData();
    EXPECT_FALSE(Shows("GreatDeals"));
    EXPECT_TRUE(ShowsItself("StartingPack"));
    EXPECT_FALSE(ShowsItself("StartingPack"));
    EXPECT_FALSE(Shows("NewBeginning"));

    Pass(StarterPackManager::data().Time + 1);
    EXPECT_FALSE(Shows("StartingPack"));
    EXPECT_TRUE(ShowsItself("NewBeginning"));
    EXPECT_FALSE(ShowsItself("NewBeginning"));
    NewBeginningManager::SaveData();
    EXPECT_FALSE(Shows("NewBeginning"));

    StarterPackManager::ResetData(); // a new hospital
    NewBeginningManager::ResetData();
    EXPECT_TRUE(Shows("StartingPack"));
    EXPECT_FALSE(Shows("NewBeginning"));
    StarterPackManager::SaveData();
    EXPECT_TRUE(Shows("NewBeginning"));
}

TEST_F(Offers, ThatBeganOnAWrongClockLastNoLonger)
{
    Pass(365 * kDay);
    DataManager::CheckResetNewDay();
    EXPECT_TRUE(Shows("GreatDeals"));
    EXPECT_TRUE(Shows("PickOne"));
    Pass(-365 * kDay);
    DataManager::CheckResetNewDay();
    EXPECT_TRUE(Shows("GreatDeals"));
    EXPECT_TRUE(Shows("PickOne"));
    EXPECT_LE(GreatDealsManager::GetTimeCountDown(), GreatDealsManager::data().Time);
    EXPECT_LE(PickOneOfferManager::GetTimeCountDown(), OfferRules::Config().TimeShowPickOne);
    Pass(GreatDealsManager::data().Time + 1);
    EXPECT_FALSE(Shows("GreatDeals"));
    Pass((OfferRules::Config().TimeReActive_BigSale + 1) * kDay);
    DataManager::CheckResetNewDay();
    EXPECT_TRUE(Shows("GreatDeals")) << "and comes back as always";
}

TEST_F(Offers, LastThoughTheClockBeginsIn1970)
{
    EXPECT_TRUE(Shows("GreatDeals"));
    const double now = Clocks::Utc();
    Clocks::SetUtc(0);
    DataManager::CheckResetNewDay();
    EXPECT_TRUE(Shows("GreatDeals"));
    Clocks::SetUtc(now + 60);
    EXPECT_GT(GreatDealsManager::GetTimeCountDown(), 0);
    EXPECT_TRUE(Shows("GreatDeals"));
}

TEST_F(Offers, APackageWithoutAdvertsLeadsToTheSpecialOffer)
{
    GreatDealsManager::SaveData();
    EXPECT_FALSE(Shows("GreatDeals"));
    NoAdsManager::SaveData(NoAdsManager::Packs()[1]);
    EXPECT_TRUE(Shows("GreatDeals")); // those of another group
    EXPECT_EQ(GreatDealsManager::Packs().size(), 3U);
    EXPECT_FALSE(Shows("SpecialOffer"));
    GreatDealsManager::SaveData();
    EXPECT_TRUE(ShowsItself("SpecialOffer"));
    EXPECT_FALSE(ShowsItself("SpecialOffer"));
    EXPECT_FALSE(Shows("StartingPack")); // it waits

    const double runs = SpecialOfferManager::data().Time;
    const double pause = OfferRules::Config().TimeCoolDownPackSpecial;
    Pass(runs + 1);
    EXPECT_FALSE(Shows("SpecialOffer"));
    EXPECT_TRUE(Shows("StartingPack"));
    Pass(pause - 1);
    EXPECT_FALSE(Shows("SpecialOffer"));
    Pass(2);
    EXPECT_TRUE(Shows("SpecialOffer"));
    Pass(runs + 1);
    EXPECT_TRUE(Shows("SpecialOffer")); // it pauses only once
    SpecialOfferManager::SaveData();
    EXPECT_FALSE(Shows("SpecialOffer"));
}

TEST_F(Offers, GreatDealsAlwaysHaveAValidGroup)
{
    for (const auto& [stored, valid] : {std::pair{0, 2}, {-5, 2}, {99, 2}, {1, 1}, {3, 3}})
    {
        OfferRules::Saved().SetInt(Keys::IDPackGreatDeal, stored);
        EXPECT_EQ(&GreatDealsManager::Group(),
                  &GameConfigManager::Instance->tableGreatDealsABTest.datas[static_cast<std::size_t>(valid - 1)]);
        EXPECT_EQ(GreatDealsManager::GetSaleMax(), valid == 1 ? 35 : 40);
    }
}

TEST_F(Offers, GreatDealsComeBackAfterSomeDays)
{
    SetLevel(1);
    GreatDealsManager::ResetData();
    Pass(10 * kDay);
    SetLevel(kLevel);
    EXPECT_TRUE(Shows("GreatDeals")); // their time didn't run out before their level
    Pass(GreatDealsManager::data().Time + 1);
    EXPECT_FALSE(Shows("GreatDeals"));
    const double away = OfferRules::Config().TimeReActive_BigSale * kDay;
    Pass(away - 2 * kHour);
    GreatDealsManager::ResetData();
    EXPECT_FALSE(Shows("GreatDeals"));
    Pass(1.5 * kHour);
    GreatDealsManager::ResetData();
    EXPECT_TRUE(Shows("GreatDeals"));
}

TEST_F(Offers, GreatDealsShowThemselvesAfterALossAndAtSomeLevels)
{
    EXPECT_TRUE(GreatDealsManager::CanAutoShowPopup()); // the first time since the start
    EXPECT_FALSE(GreatDealsManager::CanAutoShowPopup());
    GameSetting::canShowGreatDeal = true;
    EXPECT_TRUE(GreatDealsManager::CanAutoShowPopup());
    EXPECT_FALSE(GreatDealsManager::CanAutoShowPopup());
    GameConfigManager::Instance->tableGameConfig.LevelShowBigSale = {10, 20, 30};
    for (const auto& [level, shows] :
         {std::pair{15, false}, {20, true}, {25, false}, {30, true}, {31, true}, {32, true}})
    {
        SetLevel(level);
        GameSetting::canAutoShowBigSale = true; // a level was won
        EXPECT_EQ(GreatDealsManager::CanAutoShowPopup(), shows) << level;
    }
}

TEST_F(Offers, DontGiveUpFollowsLosses)
{
    const struct
    {
        int sameLevel, otherLevels, shownBefore;
        bool shows;
    } cases[] = {{0, 0, 0, false}, {1, 0, 0, true}, {1, 0, 1, false}, {2, 0, 1, true},
                 {1, 3, 1, false}, {1, 4, 1, true}, {0, 4, 0, true}};
    for (const auto& [same, others, before, shows] : cases)
    {
        GameSetting::streakLoseDontGiveUp1 = same;
        GameSetting::streakLoseDontGiveUp2 = others;
        OfferRules::Saved().SetInt(Keys::DontGiveUpShowed, before);
        DontGiveUpManager::SaveData();
        EXPECT_FALSE(Shows("DontGiveUp"));
        EXPECT_EQ(DontGiveUpManager::CanAutoShowPopup(), shows) << same << others << before;
        EXPECT_EQ(Shows("DontGiveUp"), shows);
        EXPECT_EQ(GameSetting::streakLoseDontGiveUp1 == 0 && GameSetting::streakLoseDontGiveUp2 == 0,
                  shows || same + others == 0);
    }
    Pass(DontGiveUpManager::data().Time + 1);
    EXPECT_FALSE(Shows("DontGiveUp"));
}

TEST_F(Offers, DontGiveUpAddsWhatWouldHaveHelped)
{
    const std::vector<GameRewardItem> shared = Catalogue().DontGiveUp[0].Rewards;
    const auto& rows = GameConfigManager::Instance->tableRewardDontGiveUp.datas;
    for (const auto& [kind, row] : {std::pair{0, 0U}, {1, 0U}, {3, 2U}, {6, 5U}, {7, 0U}})
    {
        DontGiveUpManager::typeLose = kind;
        std::vector<GameRewardItem> expected = shared;
        expected.insert(expected.end(), rows[row].Rewards.begin(), rows[row].Rewards.end());
        EXPECT_EQ(DontGiveUpManager::data().Rewards, expected) << kind;
    }
    EXPECT_EQ(Catalogue().DontGiveUp[0].Rewards, shared);
}

TEST_F(Offers, NeverGiveUpEndsWithItsTimeOrWithLosses)
{
    EXPECT_TRUE(Shows("NeverGiveUp"));
    OfferRules::Saved().SetInt(Keys::DontGiveUpShowed, 1);
    EXPECT_FALSE(Shows("NeverGiveUp"));
    OfferRules::Saved().SetInt(Keys::DontGiveUpShowed, 0);
    Pass(NeverGiveUpManager::data().Time + 1);
    EXPECT_FALSE(Shows("NeverGiveUp"));
}

TEST_F(Offers, QuietIsOfferedToWhoeverSawAdverts)
{
    EXPECT_FALSE(Shows("NoAds"));
    MaxController::Instance->DoInit();
    Play(0.1);
    const struct
    {
        int type, adverts; // that were seen since
        bool shows;
    } visits[] = {{2, 1, false}, {2, 2, true},  {2, 6, false}, // once a run
                  {1, 0, true},  {1, 4, false}, {1, 1, true},  {0, 6, false}};
    TableGameConfig& config = GameConfigManager::Instance->tableGameConfig;
    config.FirstStepShowNoAds = 3;
    config.StepNextShowNoAds = 5;
    for (const auto& [type, adverts, shows] : visits)
    {
        config.TypeAutoShowNoAds = type;
        for (int seen = 0; seen < adverts; ++seen)
        {
            MaxController::Instance->ShowInterstitial("Gamewin");
            AdvertPanel::Instance->Object()->Destroy();
            Play(0.1);
        }
        EXPECT_EQ(NoAdsManager::CanAutoShowPopup(), shows) << type << " after " << adverts;
    }
    NoAdsManager::SaveData(NoAdsManager::Packs()[0]);
    EXPECT_FALSE(Shows("NoAds"));
    EXPECT_EQ(OfferRules::Saved().GetInt(Keys::NoAds), 1);
}

TEST_F(Offers, HolidaysComeAgainEachYearOnTheirWeekdays)
{
    GameSetting::Open_Holiday = 1;
    GameSetting::TotalBuyIAP(2.99f);
    const struct
    {
        int year, month, day;
        const char* offer;
    } cases[] = {{2027, 11, 26, "BlackFriday"}, {2027, 11, 29, "CyberMonday"}, {2028, 11, 24, "BlackFriday"},
                 {2028, 11, 27, "CyberMonday"}, {2029, 11, 23, "BlackFriday"}, {2034, 11, 24, "BlackFriday"}};
    for (const auto& [year, month, day, offer] : cases)
    {
        const double begins = DateTime(year, month, day) - DateTime(1970, 1, 1);
        Clocks::SetUtc(begins - 60);
        EXPECT_FALSE(Shows(offer)) << offer << " " << year;
        Clocks::SetUtc(begins + 60);
        EXPECT_TRUE(Shows(offer)) << offer << " " << year;
        BlackFridayManager::SaveData(); // one is bought, the other's payment comes outside its days
        CyberMondayManager::SaveData();
        EXPECT_FALSE(Shows(offer)) << offer << " " << year;
    }
}

TEST_F(Offers, HolidaysOpenBetweenTheirDates)
{
    auto& row = GameConfigManager::Instance->tableOfferHoliday.datas[0];
    const std::string before = "06/02/2024 00:00:00", after = "06/04/2024 00:00:00";
    const struct
    {
        int isOn;
        std::string start, end;
        bool open;
    } cases[] = {{1, before, after, true},   {0, before, after, false}, {1, after, after, false},
                 {1, before, before, false}, {1, "soon", after, true},  {1, before, "", false}};
    for (const auto& [isOn, start, end, open] : cases)
    {
        GameSetting::Open_Holiday = isOn;
        row.Time_Start = start;
        row.Time_End = end;
        EXPECT_EQ(Shows("BlackFriday"), open) << isOn << start << end;
    }
    row.Time_End = after;
    EXPECT_TRUE(ShowsItself("BlackFriday"));
    EXPECT_FALSE(ShowsItself("BlackFriday"));
    DataManager::m_DataCurrency().TotalGameWinBlackFriday(static_cast<float>(row.WinShow));
    EXPECT_TRUE(ShowsItself("BlackFriday"));
    EXPECT_FALSE(ShowsItself("BlackFriday"));

    BlackFridayManager::SaveData(); // somebody's first purchase ever
    EXPECT_TRUE(Shows("BlackFriday"));
    GameSetting::TotalBuyIAP(2.99f);
    BlackFridayManager::SaveData();
    EXPECT_FALSE(Shows("BlackFriday"));
}

TEST_F(Offers, TellTheHighestSaleOfTheirPacksOnTheButton)
{
    for (const char* const name : {"GreatDeals", "StartingPack", "NewBeginning", "SpecialOffer", "PickOne"})
    {
        const OfferScreen& offer = OfferScreen::Find(name);
        const int highest = std::ranges::max(offer.packs(), {}, &StoreItemData::Sale).Sale;
        EXPECT_EQ(offer.sale(), std::to_string(highest)) << name;
    }
}

TEST_F(Offers, PickOnePausesAfterAPurchase)
{
    EXPECT_TRUE(ShowsItself("PickOne"));
    EXPECT_FALSE(ShowsItself("PickOne"));
    PickOneOfferManager::SaveData(2);
    EXPECT_FALSE(Shows("PickOne"));
    Pass(static_cast<double>(OfferRules::Config().TimeShowPickOneAgain) - 59);
    EXPECT_TRUE(Shows("PickOne"));
    Pass(static_cast<double>(OfferRules::Config().TimeShowPickOne));
    EXPECT_FALSE(Shows("PickOne"));
}

TEST_F(Offers, ADamagedDateHidesThem)
{
    OfferRules::Saved().SetInt(Keys::GreatDealsPurchased_2, 1);
    OfferRules::Saved().SetInt(Keys::GreatDealsPurchased_3, 1);
    for (const auto& [key, name] : {std::pair{Keys::StarterPackTime, "StartingPack"},
                                    {Keys::SpecialOfferTime, "SpecialOffer"},
                                    {Keys::NewBeginningTime, "NewBeginning"},
                                    {Keys::NeverGiveUpTime, "NeverGiveUp"},
                                    {Keys::DontGiveUpTime, "DontGiveUp"},
                                    {Keys::GreatDealsTime, "GreatDeals"},
                                    {Keys::TimePickOne, "PickOne"}})
    {
        OfferRules::Saved().SetString(key, "yesterday");
        EXPECT_FALSE(Shows(name)) << name;
        EXPECT_EQ(OfferScreen::Find(name).secondsLeft(), -1);
    }
}
