#include "data/DataSyncUtils.h"

TEST(DataSyncUtils, RemembersOnlyTheLastThatHappenedToAKey)
{
    DataSyncUtils::AddChangedKey("shelf_i", "books", "5");
    DataSyncUtils::AddDeletedKey("shelf_i", "books");
    DataSyncUtils::AddDeletedKey("shelf_i", "books");
    const auto& change = DataSyncUtils::dictDataSync.At("shelf_i");
    EXPECT_TRUE(change.ch.Empty());
    EXPECT_EQ(change.del, std::vector<std::string>{"books"});

    DataSyncUtils::AddChangedKey("shelf_i", "books", "6");
    EXPECT_EQ(*change.ch.Find("books"), "6");
    EXPECT_TRUE(change.del.empty());

    DataSyncUtils::ClearSyncDatas();
    EXPECT_FALSE(DataSyncUtils::IsNeedSync());
}

TEST(DataSyncUtils, NeverHearsOfTheDevicesOwnKeys)
{
    DataSyncUtils::AddChangedKey("common_s", "country", "\"Peru\"");
    DataSyncUtils::AddChangedKey("daily_task_i", "any", "1");
    for (const char* const version : {"SeasonPassDownload13", "DownloadBundleFashion", "FashionWeekDownLoad4",
                                      "Download_DecorUI1", "VersionDB1.0.0"})
        DataSyncUtils::AddDeletedKey("common_s", version);
    EXPECT_FALSE(DataSyncUtils::IsNeedSync());
}
