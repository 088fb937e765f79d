#include "scene/ContentCheck.h"

#include "SunnyWard.h"
#include "app/Engine.h"

#include <gmock/gmock.h>

TEST(Content, EverythingThatIsShippedIsSound)
{
    const Game game = SunnyWard();
    SetUpEngine(game);
    EXPECT_THAT(CheckContent(), testing::IsEmpty());
    EXPECT_THAT(game.checkContent(), testing::IsEmpty());
}
