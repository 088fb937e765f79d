/*
 * Checks a monthly event in which emeralds lift the player along a track of 15 presents, and the
 * packs sold beside it. The fixture forgets any saved event and lets CheckMonth set up that of
 * June. Tests then climb the track with a helper, move the clock into other months or feed in
 * server answers, and look at rank, claims and purchases. The later ones open the real popups,
 * click their buttons and count how often the closing callback runs.
 */
#include "data/DataFashion.h"
#include "foundation/GameRewards.h"
#include "map/MapButtonBase.h"
#include "offers/OfferPack.h"
#include "seasonal/APIGetFashionWeek.h"
#include "seasonal/DataFashionWeek.h"
#include "seasonal/FashionWeekController.h"
#include "seasonal/IAPFashionWeek.h"
#include "seasonal/MonthlyEvents.h"
#include "seasonal/TableFashionWeek.h"
#include "seasonal/TableFashionWeekReward.h"
#include "seasonal/WeekPacks.h"
#include "store/IAPRewardController.h"
#include "store/PackSale.h"
#include "store/RunningStore.h"

namespace
{
class WeekTest : public RunningStore
{
protected:
    static constexpr double kDay = 24 * 3600;

    WeekTest()
    {
        MapChain::Only({MapStep::CanAutoShowFashionWeek, MapStep::CanAutoShowFashionWeekIAP,
                        MapStep::CanAutoShowFashionWeekIAPEmerald});
        ConnectDB::LoadDataFashion();
        SetLevel(30);
        HaveBought();
        // Forgetting comes first, so that CheckMonth sets up the event from nothing rather than
        // keeping an earlier one.
        MonthlyEvents::Forget();
        MonthlyEvents::CheckMonth();
    }

    static DataFashionWeek& Week() { return DataManager::GetDataModel().fashionWeek; }
    // Climbs by adding just what the next rank still wants, and does nothing if the rank is
    // already reached. The rank must not lie beyond the end of the track: Wanted() is 0 there, so
    // the loop would never end.
    static void Reach(int rank)
    {
        while (Week().EmeraldRank() < rank)
            Week().SetcollectEmerald(Week().Wanted());
    }
    // Wraps the data in the envelope of a successful answer and parses it, which also applies it;
    // callers give only the inner JSON.
    static void Answer(const std::string& data)
    {
        APIGetFashionWeekResult result;
        result.Parse(R"({"status":"0","msg":"","data":)" + data + "}");
    }
    // Leaves the map open with no popup over it, so that a test can open its own and count that
    // one's callbacks.
    void ToQuietMap()
    {
        Week().AutoShowFashionweek(1);
        OpenMap();
        Play(3);
        Interface().ClearAllPopWindows();
        Play(0.5);
    }
};
}

TEST_F(WeekTest, EachMonthHasItsOwnAndBeginsAtZero)
{
    ASSERT_TRUE(DataFashionWeek::CanShowButton());
    EXPECT_EQ(Week().IDFashionWeek(), 6);
    EXPECT_EQ(DataFashionWeek::IDFashion(), 27);
    Reach(4);
    Week().SetDataClaim(1);

    Clocks::SetUtc(Clocks::Utc() + 28 * kDay); // 1 July
    EXPECT_FALSE(DataFashionWeek::CanShowButton());
    // The clock says July, but CheckMonth hasn't run yet. These ranks must not turn up in the new
    // event, which is expected to begin at 0.
    Reach(4);
    MonthlyEvents::CheckMonth();
    EXPECT_TRUE(DataFashionWeek::CanShowButton());
    EXPECT_EQ(Week().IDFashionWeek(), 7);
    EXPECT_EQ(Week().EmeraldRank(), 0);
    EXPECT_FALSE(Week().IsClaimed(1));
    EXPECT_EQ(DataFashionWeek::Track().back().Reward.at(0), 28);
}

TEST_F(WeekTest, WhatIsWonAndPaidForOutlivesAWrongClock)
{
    Reach(4);
    Week().SetDataClaim(1);
    PackSale::DeliverUnasked(WeekPacks::Outfits().at(0).Bundle);
    // Each turn goes from 3 June to another month, to 24 May, 13 July or 8 July of the next year,
    // gains a rank there and comes back. June must still have rank 4, its claim and its pack,
    // untouched by the rank gained elsewhere.
    for (const int days : {-10, 40, 400})
    {
        SCOPED_TRACE(days);
        Clocks::SetUtc(Clocks::Utc() + days * kDay);
        MonthlyEvents::CheckMonth();
        EXPECT_EQ(Week().EmeraldRank(), 0);
        EXPECT_EQ(Week().SetFashionweekIAP(), 0);
        Reach(1);
        Clocks::SetUtc(Clocks::Utc() - days * kDay);
        MonthlyEvents::CheckMonth();
        EXPECT_EQ(Week().EmeraldRank(), 4);
        EXPECT_TRUE(Week().IsClaimed(1));
        EXPECT_TRUE(WeekPacks::IsOpen(2));
    }
    // The key is built while June is still the current event, as ID() changes with the months
    // below. Twelve steps of 31 days touch every month once and end on 10 June of the next year,
    // by which time the old entry must have been cleared away.
    const std::string june = "EmeraldRank_" + std::to_string(Week().ID());
    for (int month = 0; month < 12; ++month)
    {
        Clocks::SetUtc(Clocks::Utc() + 31 * kDay);
        MonthlyEvents::CheckMonth();
    }
    EXPECT_FALSE(Week().HasKey(june)) << "a year later";
}

TEST_F(WeekTest, EveryMonthsTrackHoldsItsWholeOutfit)
{
    for (int month = 1; month <= 12; ++month)
    {
        Answer(R"({"id":9,"id_fsw":)" + std::to_string(month) +
               R"(,"time_from":"2024/06/01 00:00:00","time_to":"2024/06/30 00:00:00"})");
        ASSERT_EQ(DataFashionWeek::Track().size(), 15u);
        // The table is indexed by the month itself, without taking off one, so its entry 0 is not
        // used here.
        const int outfit =
            GameConfigManager::Instance->tableFashionWeek.datas.at(static_cast<std::size_t>(month)).IDFashion;
        // For a part of an outfit, quantity holds the outfit's ID and not a number of pieces. The
        // range test relies on the kinds of parts standing together in the enumeration, from HEAD
        // to ACCESSORY.
        int parts = 0;
        for (const FashionWeekData& row : DataFashionWeek::Track())
            for (const GameRewardItem& reward : row.Rewards)
                parts += reward.type >= REWARD_TYPE::HEAD && reward.type <= REWARD_TYPE::ACCESSORY &&
                         reward.quantity == outfit;
        EXPECT_EQ(parts, 4) << month;
        EXPECT_EQ(WeekPacks::FreeOutfit().size(), 5u);
        EXPECT_EQ(WeekPacks::FreeOutfit().at(0).quantity, outfit);
    }
}

TEST_F(WeekTest, WhatTheServerSaysIsChecked)
{
    const int id = Week().ID();
    // None of these six may replace the event: no object, a negative track without times, a start
    // that is still to come, unreadable times, an answer that differs from a good one by its
    // version, and an unknown track.
    Answer("[]");
    Answer(R"({"id":5,"id_fsw":-1})");
    Answer(R"({"id":5,"id_fsw":3,"time_from":"2024/06/04 00:00:00","time_to":"2024/06/09 00:00:00"})"); // tomorrow
    Answer(R"({"id":5,"id_fsw":3,"time_from":"soon","time_to":""})");
    Answer(
        R"({"id":5,"id_fsw":3,"version":"0.0.1","time_from":"2024/06/01 00:00:00","time_to":"2024/06/09 00:00:00"})");
    Answer(
        R"({"id":5,"id_fsw":99,"time_from":"2024/06/01 00:00:00","time_to":"2024/06/09 00:00:00"})"); // no such track
    EXPECT_EQ(Week().ID(), id);
    Answer(R"({"id":5,"id_fsw":3,"time_from":"2024/06/01 00:00:00","time_to":"2024/06/09 00:00:00"})");
    EXPECT_EQ(Week().ID(), 5);
    Reach(2);
    // The ID is the same, so the rank of 2 is kept and only the end moves. With the old end on 9
    // June fewer than ten days would be left; with the 20th there are more.
    Answer(R"({"id":5,"id_fsw":3,"time_from":"2024/06/01 00:00:00","time_to":"2024/06/20 00:00:00"})");
    EXPECT_EQ(Week().EmeraldRank(), 2) << "the same event, only longer";
    EXPECT_GT(DataFashionWeek::GetTimeCountDown(), 10 * kDay);
}

TEST_F(WeekTest, EmeraldsClimbTheTrackAndStopAtItsEnd)
{
    const auto& track = DataFashionWeek::Track();
    Week().SetExcPass1level();
    EXPECT_EQ(Week().GetcollectEmerald(), DataFashionWeek::Month().ExcPass1level);
    // SetcollectEmerald adds to what is there. The price of the first two ranks is paid out of the
    // sum, and the emeralds from the level before remain as the rest.
    Week().SetcollectEmerald(track[0].Point + track[1].Point);
    EXPECT_EQ(Week().EmeraldRank(), 2);
    EXPECT_EQ(Week().GetcollectEmerald(), DataFashionWeek::Month().ExcPass1level);
    // Far more than the track costs; it must stop at the last rank, where nothing more is wanted.
    Week().SetcollectEmerald(1'000'000);
    EXPECT_TRUE(Week().IsComplete());
    EXPECT_EQ(Week().Wanted(), 0);

    Clocks::SetUtc(Clocks::Utc() + 40 * kDay);
    // Read after the clock has moved, so that only the effect of SetExcFreeze is compared.
    const int before = Week().GetcollectEmerald();
    Week().SetExcFreeze();
    EXPECT_EQ(Week().GetcollectEmerald(), before) << "it is over";
}

TEST_F(WeekTest, FifteenPresentsMakeTheWholeOutfitAndEachIsGivenOnce)
{
    ToQuietMap();
    Week().IntroFashionweek(1);
    Week().SetFashionweekIAP(WeekPacks::kFree); // so that nothing is offered in between
    Reach(15);
    // The player already owns one part of June's outfit, so the present with that part must not
    // bring anything extra for the duplicate.
    DataManager::m_DataFashion().AddFashion(27, 1); // since last year: pays no more than what lies beside it
    MapButtonController::CheckButton("btnFashionWeek");
    EXPECT_TRUE(MapButtonController::FindButton("btnFashionWeek")->goNoti->Active());
    UIController::InitUIFashionWeek();

    Play(1);
    ASSERT_TRUE(FashionWeekController::Instance);
    // The popup is looked up anew in each round, as it has to be back after the reward was closed.
    // Each card must also be within reach by itself, although 15 don't fit on the screen at once.
    for (int level = 1; level <= 15; ++level)
    {
        ASSERT_TRUE(FashionWeekController::Instance) << level;
        const auto card = FashionWeekController::Instance->content->Child(level - 1)->Get<ItemFashionWeek>();
        EXPECT_TRUE(game.CanTap(*card->Object())) << level << " waits out of sight";
        const int gems = Gems();
        card->btnClaim->Click();
        // The second click comes before anything could be redrawn. If it paid too, the difference
        // in gems would be twice the row's quantity.
        card->btnClaim->Click(); // in a hurry
        const auto& rewards = DataFashionWeek::Track().at(static_cast<std::size_t>(level - 1)).Rewards;
        const auto reward = std::ranges::find(rewards, REWARD_TYPE::GEM, &GameRewardItem::type);
        EXPECT_EQ(Gems() - gems, reward == rewards.end() ? 0 : reward->quantity);
        // A row without gems must not start with a reward that is a particular item, since a
        // player who owns it would go away empty-handed.
        EXPECT_FALSE(reward == rewards.end() && GameRewards::HoldsAnId(rewards.at(0).type))
            << level << " gives nothing to who has that part already";
        Play(1);
        IAPRewardController::Instance->OnHide(true);
        Play(1);
    }
    EXPECT_FALSE(Week().CanClaimReward());
    for (int kind = 1; kind <= 4; ++kind)
        EXPECT_EQ(DataManager::m_DataFashion().GetFashionData(27, kind).Unlock, 1) << kind;
}

TEST_F(WeekTest, PacksOpenOneAnotherAndTheOutfitIsFree)
{
    ToQuietMap();
    Reach(3);
    int closed = 0;
    UIController::InitUIFashionWeekIAP({}, {}, {}, [&] { ++closed; });
    Play(1);
    for (int pack = 1; pack <= WeekPacks::kSold; ++pack)
    {
        const auto popup = IAPFashionWeek::Instance;
        ASSERT_TRUE(popup);
        EXPECT_TRUE(WeekPacks::IsOpen(pack));
        // Buying one pack is what opens the next, so the one after must still be shut before the
        // click.
        EXPECT_FALSE(WeekPacks::IsOpen(pack + 1));
        popup->buttons[static_cast<std::size_t>(pack - 1)]->Click();
        Play(1);
        ASSERT_TRUE(IAPRewardController::Instance);
        IAPRewardController::Instance->OnHide(true);
        Play(1);
        // The first purchase closes the popup for good and runs the callback, so the test opens it
        // again. After the later ones it comes back by itself, which is why the count is still 1
        // after the loop.
        if (pack == 1)
        {
            EXPECT_EQ(closed, 1);
            UIController::InitUIFashionWeekIAP({}, {}, {}, [&] { ++closed; });
            Play(1);
        }
    }
    ASSERT_TRUE(IAPFashionWeek::Instance) << "comes back for the free outfit";
    EXPECT_EQ(closed, 1);
    const auto free = IAPFashionWeek::Instance->buttons.back();
    free->Click();
    // The click has already taken the free outfit, so asking for it directly gives nothing.
    EXPECT_TRUE(WeekPacks::TakeFree().empty());
    Play(1);
    IAPRewardController::Instance->OnHide(true);
    Play(1);
    EXPECT_EQ(closed, 2);
    EXPECT_EQ(DataManager::m_DataFashion().GetFashionData(27, 2).Unlock, 1);
}

TEST_F(WeekTest, EmeraldsThatWereBoughtCountAtOnce)
{
    ToQuietMap();
    Reach(5);
    // With all five ranks claimed the map button has nothing to announce. Its mark can come back
    // only through the emeralds bought below.
    for (int level = 1; level <= 5; ++level)
        Week().SetDataClaim(level);
    MapButtonController::CheckButton("btnFashionWeek");
    // Finds the button on every call, so it shows the state after the purchase rather than one
    // remembered from before.
    const auto calls = [] { return MapButtonController::FindButton("btnFashionWeek")->goNoti->Active(); };
    EXPECT_FALSE(calls());
    int closed = 0;
    UIController::InitUIFashionWeekIAPEmerald({}, {}, {}, [&] { ++closed; });
    Play(1);
    IAPFashionWeekEmerald::Instance->packs.back()->btnBuy->Click();
    Play(1);
    EXPECT_GT(Week().EmeraldRank(), 5);
    const auto sold = WeekPacks::Emeralds();
    EXPECT_GT(WeekPacks::EmeraldsOf(sold[1]), WeekPacks::EmeraldsOf(sold[0])); // as it costs more
    EXPECT_FALSE(IAPFashionWeekEmerald::Instance);
    EXPECT_EQ(closed, 1);
    EXPECT_TRUE(calls());
}

TEST_F(WeekTest, ThePopupClosesWithTheEvent)
{
    ToQuietMap();
    int closed = 0;
    UIController::InitUIFashionWeek({}, {}, {}, [&] { ++closed; });
    Play(1);
    // Takes the clock past the end of June's event while the popup is open; it has to notice by
    // itself and still run its callback, once.
    Clocks::SetUtc(Clocks::Utc() + 40 * kDay);
    Play(2);
    EXPECT_FALSE(FashionWeekController::Instance);
    EXPECT_EQ(closed, 1);
}
