#include "scene/ContentCheck.h"

#include "scene/RegisterScene.h"
#include "ui/Widgets.h"

#include <gmock/gmock.h>

TEST(Content, EverythingThatIsShippedIsSound)
{
    RegisterScene();
    RegisterWidgets();
    EXPECT_THAT(CheckContent(), testing::IsEmpty());
}
