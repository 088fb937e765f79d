#include "core/World.h"
#include "data/DataFashion.h"
#include "downloads/DownloadBundle.h"
#include "draw/BuiltFiles.h"
#include "foundation/EventManager.h"
#include "hospital/FashionController.h"
#include "hospital/FashionQuest.h"
#include "hospital/OutfitGifts.h"
#include "map/RunningMap.h"
#include "scene/Pack.h"
#include "seasonal/MonthlyEvents.h"
#include "store/IAPRewardController.h"

namespace
{
class WardrobeTest : public RunningMap
{
protected:
    using Look = Wardrobe::Look;
    static constexpr int kOutfits = 34;

    WardrobeTest()
    {
        ConnectDB::LoadDataFashion();
        ConnectDB::LoadFashionName();
        DownloadBundle::assetBundleFashion = Pack::Open(BuiltFolder("packs") / "fashion");
        SetLevel(40);
        GameSetting::LevelUnlock_SSP = 18;
        for (const TYPE_FASHION kind : Wardrobe::kKinds)
            Wardrobe::GiveFree(kind);
    }
    ~WardrobeTest() override { DownloadBundle::assetBundleFashion.reset(); }

    static DataFashion& Saved() { return DataManager::m_DataFashion(); }
    static void Gems(int count) { DataManager::m_DataCurrency().CurrentGem(count); }
    static Wardrobe::Part Part(TYPE_FASHION kind, int id)
    {
        const auto parts = Wardrobe::PartsOf(kind);
        return *std::ranges::find(parts, id, [](const Wardrobe::Part& part) { return part.row.ID; });
    }
    static Look LookOf(int id) { return Part(TYPE_FASHION::BODY, id).GetLook(); }
    Ref<FashionController> Open()
    {
        OpenMap();
        Play(3);
        Interface().ClearAllPopWindows();
        MapFeatures::ClickEditFashion();
        Play(1);
        return FashionController::Instance;
    }
};
}

// It is June of the tables' year: outfit 15 of the season, and 27 of the Fashion Week.
TEST_F(WardrobeTest, OutfitsOfEventsAreForSaleOnceTheirMonthIsOver)
{
    constexpr double kJune = 1780740000; // 6 June 2026
    Clocks::SetUtc(kJune);
    MonthlyEvents::Forget();
    MonthlyEvents::CheckMonth();
    EXPECT_EQ(LookOf(0), Look::Worn);
    EXPECT_EQ(LookOf(1), Look::Owned);
    EXPECT_EQ(LookOf(2), Look::ForGems);
    EXPECT_EQ(LookOf(14), Look::ForGems);
    EXPECT_EQ(LookOf(16), Look::ComingSoon);
    EXPECT_EQ(LookOf(26), Look::ForGems);
    EXPECT_EQ(LookOf(27), Look::FromEvent);
    EXPECT_GT(Part(TYPE_FASHION::BODY, 27).SecondsLeft(), 0);
    EXPECT_EQ(LookOf(28), Look::ComingSoon);
    for (int id = 2; id < kOutfits; ++id)
        EXPECT_GT(Part(TYPE_FASHION::BODY, id).row.Price, 0) << id;

    SetLevel(5); // no event yet: theirs isn't shown, unless it is the player's
    EXPECT_EQ(LookOf(27), Look::Hidden);
    Saved().AddFashion(27, 2);
    EXPECT_EQ(LookOf(27), Look::Owned);
}

TEST_F(WardrobeTest, OutfitsOfEventsStayForSaleInTheNextYear)
{
    constexpr double kJanuary = 1800007200; // 15 January 2027
    Clocks::SetUtc(kJanuary);
    MonthlyEvents::Forget();
    MonthlyEvents::CheckMonth();
    constexpr int kOfThisWeek = 22, kFirst = 10;
    for (int id = kFirst + 1; id < kOutfits; ++id)
        EXPECT_EQ(LookOf(id), id == kOfThisWeek ? Look::FromEvent : Look::ForGems) << id;
}

TEST_F(WardrobeTest, GemsBuyAPartOnceAndCountForTheCollection)
{
    const auto dress = Part(TYPE_FASHION::BODY, 3);
    EXPECT_FALSE(Wardrobe::Wear(dress));
    Gems(dress.row.Price);
    EXPECT_TRUE(Wardrobe::Buy(dress));
    EXPECT_FALSE(Wardrobe::Buy(dress));
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), 0);
    EXPECT_EQ(OutfitGifts::Bought(), 1);
    EXPECT_TRUE(Wardrobe::Wear(dress));
    EXPECT_EQ(Saved().currentBody(), 3);
}

TEST_F(WardrobeTest, EveryPartOfEveryOutfitCanBeWorn)
{
    const auto wardrobe = Open();
    ASSERT_TRUE(wardrobe);
    LoadSkinMCFashion& nurse = *wardrobe->McFashion->loadSkinMcFashion;
    for (const TYPE_FASHION kind : Wardrobe::kKinds)
    {
        wardrobe->ClickTab(kind);
        for (int id = 0; id < kOutfits; ++id)
        {
            Saved().AddFashion(id, static_cast<int>(kind));
            EXPECT_TRUE(Wardrobe::Wear(Part(kind, id)));
        }
    }
    for (int id = 0; id < kOutfits; ++id)
    {
        nurse.headIndex = nurse.bodyIndex = nurse.shoesIndex = nurse.accessoryIndex = id;
        nurse.UpdateCharacterSkin();
        const auto& skins = nurse.skeletonAnimation->skins;
        EXPECT_NE(std::ranges::find(skins, GameSetting::Body.at(static_cast<std::size_t>(id))), skins.end()) << id;
    }
}

TEST_F(WardrobeTest, ATapTriesOnAndTheButtonsWearAndBuy)
{
    Gems(500);
    const auto wardrobe = Open();
    ASSERT_TRUE(wardrobe);
    game.Tap("tabBody");
    Play(0.2);
    const auto item = wardrobe->Item(TYPE_FASHION::BODY, 2), free = wardrobe->Item(TYPE_FASHION::BODY, 1);
    ASSERT_TRUE(item && free);
    item->btnSelItem->Click();
    EXPECT_EQ(wardrobe->McFashion->loadSkinMcFashion->bodyIndex, 2);
    EXPECT_EQ(Saved().currentBody(), 0) << "only tried on";

    free->btnPuton->Click();
    EXPECT_EQ(Saved().currentBody(), 1);
    const auto nurses = World::FindAll<McFashions>();
    EXPECT_GT(nurses.size(), 1U);
    for (const auto& nurse : nurses)
        EXPECT_EQ(nurse->loadSkinMcFashion->bodyIndex, 1) << nurse->Object()->Path();
    EXPECT_TRUE(free->btnChosen->Active());
    EXPECT_TRUE(wardrobe->Item(TYPE_FASHION::BODY, 0)->btnPuton->Object()->Active());

    Play(1);
    item->btnBuy->Click();
    EXPECT_TRUE(wardrobe->objBuyDone->Active());
    game.Back();
    EXPECT_TRUE(wardrobe->objBuyDone->Active()) << "it has only just come";
    Play(1);
    game.Back();
    Play(1);
    ASSERT_TRUE(wardrobe);
    EXPECT_FALSE(wardrobe->objBuyDone->Active());
    game.Back();
    Play(1);
    EXPECT_FALSE(wardrobe);
}

TEST_F(WardrobeTest, ShowsNewOutfitsAtOnceWhileItIsOpen)
{
    Gems(500);
    const auto wardrobe = Open();
    ASSERT_TRUE(wardrobe);
    game.Tap("tabBody");
    Play(0.2);
    wardrobe->Item(TYPE_FASHION::BODY, 2)->btnSelItem->Click();
    const auto old = wardrobe->Item(TYPE_FASHION::BODY, 2);
    ConnectDB::dictFashionBody = {};
    ConnectDB::LoadDataFashion();
    ConnectDB::dictFashionBody[2].Price = 7;
    EventManager::RaiseDownloadFashion();
    Play(1);
    const auto fresh = wardrobe->Item(TYPE_FASHION::BODY, 2);
    EXPECT_FALSE(old);
    EXPECT_TRUE(fresh->objLineSelect->Active()) << "she still tries it on";
    game.Tap(*fresh->btnBuy->Object());
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), 493);
}

TEST_F(WardrobeTest, AllFifteenGiftsCanBeClaimedOneAfterTheOther)
{
    EXPECT_FALSE(OutfitGifts::CanClaim());
    Saved().countItemCollect(OutfitGifts::Need(1));
    EXPECT_EQ(OutfitGifts::Stars(1), (std::array<float, 3>{1, 0, 0}));
    EXPECT_FALSE(OutfitGifts::Claim().empty());
    EXPECT_TRUE(OutfitGifts::Claim().empty());
    EXPECT_EQ(OutfitGifts::Stars(1), (std::array<float, 3>{1, 0, 0}));

    int alwaysForSale = 0; // the others may all be won
    for (const TYPE_FASHION kind : Wardrobe::kKinds)
        for (int id = 0; id < kOutfits; ++id)
            alwaysForSale += Part(kind, id).row.Price > 0 && Part(kind, id).row.Year == 0;
    Saved().countItemCollect(alwaysForSale);
    for (int gift = 2; gift <= OutfitGifts::kGifts; ++gift)
        EXPECT_EQ(OutfitGifts::Claim(), OutfitGifts::Rewards(gift)) << gift;
    EXPECT_TRUE(OutfitGifts::Claim().empty());
    EXPECT_EQ(OutfitGifts::Rank(), OutfitGifts::kRanks);
    EXPECT_EQ(OutfitGifts::Stars(OutfitGifts::kRanks), (std::array<float, 3>{1, 1, 1}));
}

TEST_F(WardrobeTest, OnlyTheCardWithTheNextGiftHasItsButton)
{
    Saved().countItemCollect(OutfitGifts::Need(3));
    const auto wardrobe = Open();
    ASSERT_TRUE(wardrobe);
    EXPECT_TRUE(wardrobe->noti->Active());
    game.Tap("quests");
    Play(1.5);
    const auto quest = FashionQuest::Instance;
    ASSERT_TRUE(quest);
    const auto claims = [&]
    {
        return std::ranges::count_if(quest->lstItemFashionQuest,
                                     [](const auto& card) { return card->objClaim->Active(); });
    };
    for (int gift = 1; gift <= 3; ++gift)
    {
        EXPECT_EQ(claims(), 1);
        quest->lstItemFashionQuest[0]->btnClaim->Click();
        quest->lstItemFashionQuest[0]->btnClaim->Click(); // in a hurry
        Play(1);
        EXPECT_EQ(OutfitGifts::Next(), gift + 1);
        IAPRewardController::Instance->OnHide(true);
        Play(1);
    }
    EXPECT_EQ(claims(), 0);
    EXPECT_FALSE(wardrobe->noti->Active());
}
