#include "data/DataFashion.h"
#include "data/DataManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"

namespace
{
constexpr int kHead = 1, kBody = 2, kShoes = 3, kAccessory = 4;

// Parts 1 to 9 of every type belong to the collection 2.
class Fashion : public testing::Test
{
protected:
    Fashion()
    {
        for (auto* const table : {&ConnectDB::dictFashionHair, &ConnectDB::dictFashionBody,
                                  &ConnectDB::dictFashionShoer, &ConnectDB::dictFashionAccessory})
            for (int id = 1; id <= 9; ++id)
                (*table)[id].Clan = 2;
    }

    int Group(int id, int type) { return fashion.GetFashionData(id, type).Group; }
    int Sets() { return fashion.GetInt("fashion_SetFashion2"); }

    DataFashion& fashion = DataManager::m_DataFashion();
};
}

TEST_F(Fashion, HeadBodyAndShoesOfOneCollectionMakeASet)
{
    fashion.AddFashion(3, kHead);
    fashion.AddFashion(1, kAccessory);
    fashion.AddFashion(7, kShoes);
    EXPECT_EQ(Sets(), 0);

    fashion.AddFashion(5, kBody);
    EXPECT_EQ(Sets(), 1);
    EXPECT_EQ(Group(3, kHead), 2);
    EXPECT_EQ(Group(5, kBody), 2);
    EXPECT_EQ(Group(7, kShoes), 2);
    EXPECT_EQ(Group(1, kAccessory), 0);

    fashion.AddFashion(4, kHead); // the body belongs to the first set
    fashion.AddFashion(8, kShoes);
    EXPECT_EQ(Sets(), 1);
}

TEST_F(Fashion, EveryFifthSetRaisesTheBonusWhileThereIsOne)
{
    GameSetting::lstClan2 = {0, 0.5f};
    for (int set = 1; set <= 10; ++set)
        fashion.SetFullFashion(2);
    EXPECT_EQ(fashion.GetFloat("fashion_PlusFashion2"), 0.5f);
}

TEST_F(Fashion, APartThatTheTablesDontKnowIsNotGiven)
{
    fashion.AddFashion(99, kHead);
    fashion.AddFashion(1, 7);
    EXPECT_TRUE(fashion.GetListFashionData(kHead).empty());
    EXPECT_TRUE(fashion.GetListFashionData(7).empty());
}

TEST_F(Fashion, GiftsRaiseTheRankUpToFive)
{
    const int ranks[] = {1, 1, 2, 2, 2, 3, 3, 3, 4, 4, 4, 5, 5, 5}; // after the 2nd, 3rd … 15th gift
    for (const int rank : ranks)
    {
        fashion.SetRank();
        EXPECT_EQ(fashion.CurrentRank(), rank) << fashion.receivingGifts();
    }
}
