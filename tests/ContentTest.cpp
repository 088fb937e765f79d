#include "scene/ContentCheck.h"

#include "Wardvale.h"
#include "app/Engine.h"
#include "engine/TemporaryFolder.h"
#include "foundation/TableCheck.h"
#include "storage/Files.h"

#include <gmock/gmock.h>

TEST(Content, EverythingThatIsShippedIsSound)
{
    const Game game = Wardvale();
    SetUpEngine(game);
    const auto packs = OpenBuiltPacks(game);
    EXPECT_EQ(packs.size(), game.packs.size());
    EXPECT_THAT(CheckContent(packs), testing::IsEmpty());
    EXPECT_THAT(game.checkContent(), testing::IsEmpty());
}

TEST(Content, ARowThatStandsThereTwiceIsTold)
{
    SetUpEngine(Wardvale());
    const TemporaryFolder folder;
    Files::ShippedFolder(folder.path);
    Files::Write(folder / "Data/IAPPrice.json", R"({"pig": 1, "gems": 2, "pig": 3})");
    EXPECT_THAT(CheckTables(), testing::ElementsAre("Data/IAPPrice holds \"pig\" twice"));
}
