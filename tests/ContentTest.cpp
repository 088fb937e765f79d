#include "scene/ContentCheck.h"

#include "Wardvale.h"
#include "app/Engine.h"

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
