#include "data/DataManagerBase.h"
#include "data/DataSyncUtils.h"
#include "storage/Preferences.h"

TEST(DataManagerBase, OnlyAReadWithADefaultStoresIt)
{
    DataManagerBase module("shelf");
    EXPECT_EQ(module.GetInt("books"), 0);
    EXPECT_FALSE(DataSyncUtils::IsNeedSync());

    EXPECT_EQ(module.GetInt("books", 5), 5);
    EXPECT_EQ(Preferences::GetString("shelf_i"), R"({"books":5})");
    EXPECT_EQ(*DataSyncUtils::dictDataSync.At("shelf_i").ch.Find("books"), "5");
}

TEST(DataManagerBase, KeepsNumbersAndTextsOfOneKeyApartUntilItIsDeleted)
{
    DataManagerBase module("shelf");
    module.SetInt("top", 3);
    module.SetString("top", "blue \"vase\"");
    module.SetFloat("width", 0.1f);
    EXPECT_EQ(module.GetString("top"), "blue \"vase\"");
    EXPECT_EQ(Preferences::GetString("shelf_f"), R"({"width":0.1})");

    module.Delete("top");
    EXPECT_FALSE(module.HasKey("top"));
    EXPECT_TRUE(module.HasKey("width"));
    for (const auto* const category : {"shelf_i", "shelf_s"})
    {
        EXPECT_EQ(Preferences::GetString(category), "{}");
        EXPECT_EQ(DataSyncUtils::dictDataSync.At(category).del, std::vector<std::string>{"top"});
    }
}

TEST(DataManagerBase, ATextThatCannotBeReadIsKeptBeforeItIsReplaced)
{
    Preferences::SetString("shelf_i", R"({"books":7,"cups")");
    DataManagerBase module("shelf");
    EXPECT_EQ(module.GetInt("books"), 0);

    module.SetInt("cups", 1);
    EXPECT_EQ(Preferences::GetString("shelf_i"), R"({"cups":1})");
    EXPECT_EQ(Preferences::GetString("shelf_i_unreadable"), R"({"books":7,"cups")");
}
