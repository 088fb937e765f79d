#include "scene/ContentCheck.h"

#include "Wardvale.h"
#include "app/Engine.h"

#include <gmock/gmock.h>

TEST(Content, EverythingThatIsShippedIsSound)
{
    const Game game = Wardvale();
    SetUpEngine(game);
    EXPECT_THAT(CheckContent(), testing::IsEmpty());
    EXPECT_THAT(game.checkContent(), testing::IsEmpty());
}
