#include "scene/ContentCheck.h"

#include "SunnyWard.h"
#include "app/Engine.h"

#include <gmock/gmock.h>

TEST(Content, EverythingThatIsShippedIsSound)
{
    SetUpEngine();
    SunnyWard().registerComponents();
    EXPECT_THAT(CheckContent(), testing::IsEmpty());
}
