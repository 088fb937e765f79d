#include "app/TestGame.h"

#include "core/Clocks.h"
#include "core/Random.h"
#include "core/World.h"
#include "ui/Button.h"
#include "ui/Canvas.h"
#include "ui/Image.h"
#include "ui/Mask.h"

#include <gmock/gmock.h>

namespace
{
int taps = 0;

Ref<GameObject> AddButton(const char* name, Ref<GameObject> parent, Vec2 at)
{
    const auto object = GameObject::Create(name, parent);
    object->Size({200, 80});
    object->Offset(at);
    object->Add<Image>();
    object->Add<Button>()->AddListener([] { ++taps; });
    return object;
}

void SetUpButtons()
{
    const auto screen = GameObject::Create("screen");
    screen->Add<Canvas>();
    AddButton("free", screen, {0, 0});
    AddButton("half", screen, {500, 0});
    AddButton("hidden", screen, {-500, 0});
    for (const Vec2 at : {Vec2{-500, 0}, Vec2{440, 0}}) // all of one, the left part of another
    {
        const auto cover = GameObject::Create("cover", screen);
        cover->Size({210, 90});
        cover->Offset(at);
        cover->Add<Image>();
    }
    const auto list = GameObject::Create("list", screen), view = GameObject::Create("view", list);
    list->Size({900, 100});
    list->Offset({0, 300});
    list->Add<Image>();
    view->Size({300, 100});
    view->Add<Mask>();
    AddButton("scrolledAway", view, {-300, 0});
}
}

TEST(TestGame, TapsOnlyWhatAPlayerCouldTouch)
{
    TestGame::game.setUp = SetUpButtons;
    TestGame game;
    game.Tap("free");
    game.Tap("screen/half");
    EXPECT_EQ(taps, 2);
    EXPECT_THROW(game.Tap("missing"), std::runtime_error);
    try
    {
        game.Tap("hidden");
        FAIL() << "it is covered";
    }
    catch (const std::runtime_error& error)
    {
        EXPECT_THAT(error.what(), testing::HasSubstr("is covered by screen/cover"));
    }
    EXPECT_FALSE(game.CanTap("scrolledAway"));
    EXPECT_EQ(taps, 2);
}
