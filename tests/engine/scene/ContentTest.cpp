/*
 * Sets up the engine and expects the content check to find no problem.
 */
#include "scene/ContentCheck.h"

#include "app/Engine.h"

#include <gmock/gmock.h>

TEST(Content, EverythingThatIsShippedIsSound)
{
    SetUpEngine();
    EXPECT_THAT(CheckContent(), testing::IsEmpty());
}
