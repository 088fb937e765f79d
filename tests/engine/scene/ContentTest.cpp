#include "scene/ContentCheck.h"

#include "scene/RegisterScene.h"

#include <gmock/gmock.h>

TEST(Content, EverythingThatIsShippedIsSound)
{
    RegisterScene();
    EXPECT_THAT(CheckContent(), testing::IsEmpty());
}
