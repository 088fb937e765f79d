/*
 * Demands that the shipped content passes its checks, and that the checks notice a fault. For the
 * latter, a test plants one fault in a temporary folder, has it taken for the shipped one, and
 * expects exactly one line about it.
 */
#include "app/ContentCheck.h"

#include "Wardvale.h"
#include "app/Engine.h"
#include "engine/TemporaryFolder.h"
#include "foundation/TableCheck.h"
#include "scene/ContentFiles.h"
#include "storage/Files.h"

#include <gmock/gmock.h>

TEST(Content, EverythingThatIsShippedIsSound)
{
    const Game game = Wardvale();
    SetUpEngine(game);
    const auto packs = OpenBuiltPacks(game);
    // A pack that wasn't opened would go unchecked, and the lines below could still pass.
    EXPECT_EQ(packs.size(), game.packs.size());
    EXPECT_THAT(CheckContent(packs), testing::IsEmpty());
    EXPECT_THAT(game.checkContent(), testing::IsEmpty());
}

TEST(Content, ARowThatStandsThereTwiceIsTold)
{
    SetUpEngine(Wardvale());
    const TemporaryFolder folder;
    Files::ShippedFolder(folder.path);
    // Many readers of JSON keep just one of two equal keys, so a price would vanish without a
    // word.
    Files::Write(folder / "Data/IAPPrice.json", R"({"pig": 1, "gems": 2, "pig": 3})");
    EXPECT_THAT(CheckTables(), testing::ElementsAre("Data/IAPPrice holds \"pig\" twice"));
}

TEST(Content, AFigureWhoseDrawingIsNotPackedIsTold)
{
    SetUpEngine(Wardvale());
    const TemporaryFolder folder;
    Files::ShippedFolder(folder.path);
    Files::Write(folder / "figures/devices.xml", "<Figure><Part name='body'/></Figure>");
    Files::Write(folder / "prefabs/mixer.xml",
                 "<Object name='mixer'><Figure figure='devices' skins='devices/chair devices/mixer'/></Object>");
    // Looks through the folder again, now that the files are written.
    FolderFiles::Shipped().Search();
    EXPECT_THAT(CheckContent(),
                testing::ElementsAre("prefabs/mixer.xml: mixer: art/atlases.xml packs no drawing devices/mixer"));
}
