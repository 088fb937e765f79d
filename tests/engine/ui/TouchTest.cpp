/*
 * Plays touches through the input queue and checks which objects hear of them and what buttons and
 * lists make of them. Send puts raw events into the queue, Frame moves the clock on and runs the
 * world, and objects with an Ear write what reached them into one shared list. Reading that list
 * empties it, so a check sees what was heard since the last reading. Events wait for the next
 * Frame, so a test decides by its calls which of them fall together.
 */
#include "core/Clocks.h"
#include "core/Input.h"
#include "core/PointerEvent.h"
#include "core/World.h"
#include "draw/View.h"
#include "ui/Button.h"
#include "ui/Canvas.h"
#include "ui/CanvasGroup.h"
#include "ui/Image.h"
#include "ui/Mask.h"
#include "ui/ScrollView.h"
#include "ui/Selection.h"
#include "ui/TapArea.h"
#include "ui/TouchRouter.h"
#include "ui/Widgets.h"

#include <gmock/gmock.h>

namespace
{
using testing::ElementsAre;
using testing::IsEmpty;

std::vector<std::string> heard;

std::vector<std::string> Heard()
{
    return std::exchange(heard, {});
}

// Tells which touches reach its object.
class Ear final : public Component, public Selectable
{
public:
    void OnPress(const PointerEvent&) override { Say("press"); }
    void OnPointerUp(const PointerEvent&) override { Say("up"); }
    void OnRelease(const PointerEvent&) override { Say("release"); }
    void OnDeselect() override
    {
        if (Object()->Name() == "field")
            Say("deselect");
    }

private:
    void Say(const char* what) { heard.push_back(Object()->Name() + "." + what); }
};

// A canvas of 1920 x 1080 in a window of that size, above a scene that is seen from somewhere else.
class Touches : public testing::Test
{
protected:
    void SetUp() override
    {
        Clocks::SetByHand(0);
        RegisterWidgets();
        View::ScreenSize({1920, 1080});
        // The 5.4 units are half the height, or 540 pixels, so one unit is 100 pixels and the
        // middle of the window shows {10, 0}. A bed of 2 x 2 units is 200 pixels wide.
        View::SetCamera({10, 0}, 5.4f);
        canvas = GameObject::Create("canvas");
        canvas->Add<Canvas>();
    }
    void TearDown() override { World::Clear(); }

    static Ref<GameObject> Widget(const std::string& name, Ref<GameObject> parent, Vec2 offset, Vec2 size)
    {
        const auto widget = GameObject::Create(name, parent);
        widget->Size(size);
        widget->Offset(offset);
        widget->Add<Image>();
        return widget;
    }
    // Hides the other Heard() inside this class, so the tests have to write ::Heard() to read the
    // list.
    static Ref<GameObject> Heard(Ref<GameObject> object)
    {
        object->Add<Ear>();
        return object;
    }
    static Ref<GameObject> Bed(const std::string& name, Vec2 position)
    {
        const auto bed = GameObject::Create(name);
        bed->Position(position);
        bed->Add<TapArea>()->size = {2, 2};
        return Heard(bed);
    }

    // Places are pixels from the middle of the window.
    static void Send(InputKind kind, Vec2 at, int touch = 0)
    {
        Input::Push({.kind = kind, .touch = touch, .at = at + Vec2{960, 540}, .text = {}});
    }
    static void Frame()
    {
        Clocks::Step(0.02);
        World::Frame();
    }
    static std::vector<std::string> Tap(Vec2 at)
    {
        // Down and Up go into the same frame, so even the shortest touch has to give press, up and
        // release.
        Send(InputKind::Down, at);
        Send(InputKind::Up, at);
        Frame();
        return ::Heard();
    }

    Ref<GameObject> canvas;
};
}

TEST_F(Touches, TheInterfaceCoversTheScene)
{
    Bed("bed", {10, 0});
    const auto panel = Widget("panel", canvas, {0, 0}, {100, 100});
    const auto tapped = ElementsAre("bed.press", "bed.up", "bed.release");
    EXPECT_THAT(Tap({10, 10}), IsEmpty());
    // The panel ends 50 pixels from the middle and the bed 100, so 90 is on the bed alone.
    EXPECT_THAT(Tap({90, 10}), tapped);
    panel->Get<Image>()->takesTaps = false;
    EXPECT_THAT(Tap({10, 10}), tapped);
    panel->Get<Image>()->takesTaps = true;
    panel->Scale(0);
    // Scaled to nothing, the panel is a single point at this very place, and even there it must
    // not stop the touch.
    EXPECT_THAT(Tap({0, 0}), tapped);
    panel->Scale(1);
    panel->Add<CanvasGroup>()->takesTaps = false;
    EXPECT_THAT(Tap({10, 10}), tapped);
}

TEST_F(Touches, ATouchElsewhereClearsTheSelectionBeforeTheSceneHears)
{
    Bed("bed", {10, 0});
    Heard(Widget("field", canvas, {400, 0}, {100, 100}));
    Tap({400, 0});
    EXPECT_THAT(Tap({0, 0}), ElementsAre("field.deselect", "bed.press", "bed.up", "bed.release"));
}

TEST_F(Touches, TheOneDrawnLastIsTouched)
{
    const auto low = Heard(Widget("low", canvas, {0, 0}, {200, 200}));
    const auto high = Heard(Widget("high", canvas, {0, 0}, {200, 200}));
    // Both cover the same square, so only the order of the children decides, until high gets a
    // canvas of its own with a higher order.
    EXPECT_EQ(Tap({0, 0}).front(), "high.press");
    low->ToLast();
    EXPECT_EQ(Tap({0, 0}).front(), "low.press");
    const auto popup = high->Add<Canvas>();
    popup->Layer("Default");
    popup->Order(5);
    EXPECT_EQ(Tap({0, 0}).front(), "high.press");

    const auto back = Bed("back", {15, 0});
    Bed("front", {15.5f, 0});
    // One bed spans 400 to 600 and the other 450 to 650, so 550 lies on both. A depth of -1 then
    // brings the covered one forward.
    EXPECT_EQ(Tap({550, 0}).front(), "front.press");
    back->Depth(-1);
    EXPECT_EQ(Tap({550, 0}).front(), "back.press");
}

TEST_F(Touches, ACanvasOnAnObjectOfTheSceneMovesWithIt)
{
    const auto patient = GameObject::Create("patient");
    patient->Position({12, 1});
    const auto bubble = GameObject::Create("bubble", patient);
    bubble->Add<Canvas>();
    Heard(Widget("order", bubble, {100, 0}, {100, 100}));
    // The patient is {2, 1} units from the camera, which is {200, 100} in pixels, and the widget
    // is another 100 to the right.
    EXPECT_THAT(Tap({300, 100}), ElementsAre("order.press", "order.up", "order.release"));
    View::SetCamera({12, 1}, 10.8f); // further away, everything is half as large
    // The bubble is in the middle now and a unit is 50 pixels, so the widget reaches from 25 to 75
    // across.
    EXPECT_THAT(Tap({50, 20}), ElementsAre("order.press", "order.up", "order.release"));
    EXPECT_THAT(Tap({300, 100}), IsEmpty());
}

TEST_F(Touches, ReleaseComesOnlyOverThePressedObject)
{
    Heard(Widget("button", canvas, {0, 0}, {100, 100}));
    Heard(Widget("other", canvas, {100, 0}, {100, 100}));
    Send(InputKind::Down, {0, 0});
    Frame();
    // At 90 the finger is over the other one, which begins at 50. The button still learns that the
    // touch ended, but the other one hears nothing of a touch that it didn't begin.
    Send(InputKind::Up, {90, 0});
    Frame();
    EXPECT_THAT(::Heard(), ElementsAre("button.press", "button.up"));
    Send(InputKind::Down, {0, 0}, 1);
    Send(InputKind::Down, {100, 0}, 2);
    Send(InputKind::Up, {0, 0}, 1);
    Frame();
    EXPECT_THAT(::Heard(), ElementsAre("button.press", "other.press", "button.up", "button.release"));
    EXPECT_TRUE(TouchRouter::IsOverInterface(2));
}

TEST_F(Touches, AButtonInAListScrollsItInsteadOfClicking)
{
    const auto view = Widget("view", canvas, {0, 0}, {300, 300});
    view->Add<Mask>();
    const auto scroll = view->Add<ScrollView>();
    const auto content = GameObject::Create("content", view);
    content->Anchor({0.5f, 1});
    content->Pivot({0.5f, 1});
    content->Size({300, 900});
    const auto button = Widget("button", content, {0, 0}, {300, 900});
    int clicks = 0;
    button->Add<Button>()->AddListener([&] { ++clicks; });
    Frame();
    EXPECT_EQ(scroll->Position().y, 1);

    Tap({0, 0});
    EXPECT_EQ(clicks, 1);
    Tap({0, 160}); // outside the mask
    EXPECT_EQ(clicks, 1);

    Send(InputKind::Down, {0, 0});
    Send(InputKind::Move, {0, 10});
    Frame();
    EXPECT_EQ(scroll->Position().y, 1); // a trembling finger
    Send(InputKind::Move, {0, 130});
    Frame();
    // Content of 900 in a view of 300 leaves 600 to scroll. The pull counts from where the
    // trembling ended, so 130 - 10 = 120 pixels make 120 / 600 = 0.2.
    EXPECT_FLOAT_EQ(scroll->Position().y, 0.8f);
    Send(InputKind::Up, {0, 130});
    Frame();
    EXPECT_EQ(clicks, 1);
    EXPECT_LT(scroll->Position().y, 0.8f); // it glides on
    for (int i = 0; i < 200; ++i)
        Frame();
    const float rest = scroll->Position().y;
    Frame();
    EXPECT_EQ(scroll->Position().y, rest);
    Input::PushWheel({960, 540}, 100);
    Frame();
    EXPECT_EQ(scroll->Position().y, 1);
}

TEST_F(Touches, AListIsPulledBetweenItsRowsToo)
{
    const auto window = Widget("window", canvas, {0, 0}, {400, 400});
    int closed = 0;
    window->Add<Button>()->AddListener([&] { ++closed; });
    const auto view = GameObject::Create("view", window);
    // The view has no picture, so a tap between its rows goes to the window behind it, while a
    // pull must still find the list.
    view->Size({300, 300});
    view->Add<Mask>();
    const auto scroll = view->Add<ScrollView>();
    const auto content = GameObject::Create("content", view);
    content->Anchor({0.5f, 1});
    content->Pivot({0.5f, 1});
    content->Size({300, 900});
    const auto pull = [](Vec2 from)
    {
        Send(InputKind::Down, from);
        Send(InputKind::Move, from + Vec2{0, 60});
        Frame();
        Send(InputKind::Up, from + Vec2{0, 60});
        Frame();
    };
    Frame();
    Tap({0, 0}); // goes through it, as before
    EXPECT_EQ(closed, 1);
    pull({0, 0});
    EXPECT_LT(scroll->Position().y, 1);
    // The finger was let go over the window's button, but a touch that has pulled a list no longer
    // clicks.
    EXPECT_EQ(closed, 1);

    scroll->Position({0, 1});
    // 180 is still on the window, which reaches to 200, but the view ends at 150.
    pull({180, 0}); // beside it
    EXPECT_EQ(scroll->Position().y, 1);
    const auto cover = Widget("cover", canvas, {0, 0}, {400, 400});
    pull({0, 0});
    EXPECT_EQ(scroll->Position().y, 1);
    cover->Destroy();
    Input::PushWheel({960, 540}, -1);
    Frame();
    EXPECT_LT(scroll->Position().y, 1);

    closed = 0;
    content->Size({300, 200}); // hides nothing, so nothing moves
    Frame();
    pull({0, 0});
    EXPECT_EQ(closed, 1);
}

TEST_F(Touches, ATouchpadMovesListsSidewaysAndNothingElse)
{
    const auto view = Widget("view", canvas, {0, 0}, {300, 300});
    const auto scroll = view->Add<ScrollView>();
    scroll->horizontal = true;
    scroll->vertical = false;
    const auto content = GameObject::Create("content", view);
    content->Size({900, 300});
    scroll->Position({0, 0});
    // A Move without a Down tells where the pointer is and must not begin a touch.
    Send(InputKind::Move, {0, 0});
    Input::PushWheel({960, 540}, 0, 1);
    Frame();
    EXPECT_GT(scroll->Position().x, 0);
    EXPECT_TRUE(Input::Touches().empty()); // which would zoom the map
}

TEST_F(Touches, AWindowThatCameOverAPressedButtonKeepsItFromActing)
{
    Heard(Widget("button", canvas, {0, 0}, {100, 100}));
    Send(InputKind::Down, {0, 0});
    Frame();
    const auto popup = Widget("popup", canvas, {0, 0}, {400, 400}); // its picture takes no taps itself
    popup->Add<Canvas>()->Layer("Default");
    popup->Get<Canvas>()->Order(5);
    // By now the popup lies between the finger and the button, so the button hears the end of the
    // touch but gets no release.
    Send(InputKind::Up, {0, 0});
    Frame();
    EXPECT_THAT(::Heard(), ElementsAre("button.press", "button.up"));
}

TEST_F(Touches, WhoHidesTheWindowLetsGoOfEverything)
{
    Heard(Widget("button", canvas, {0, 0}, {100, 100}));
    Send(InputKind::Down, {0, 0});
    Frame();
    // Still in the queue when the touches are cancelled. It is pressed all the same and then ends
    // like the first one, with up but without release, so nothing would be clicked.
    Send(InputKind::Down, {10, 0}, 1);
    Input::CancelTouches();
    Frame();
    EXPECT_THAT(::Heard(), ElementsAre("button.press", "button.press", "button.up", "button.up"));
    Frame();
    EXPECT_THAT(Input::Touches(), IsEmpty());
    Send(InputKind::Up, {0, 0}); // told late
    Frame();
    EXPECT_THAT(::Heard(), IsEmpty());
}

namespace
{
class Box final : public Component
{
public:
    int claimed = 0;
    void ClickClaim() { ++claimed; }
};
FIELDS(Box, claimed)
OPERATIONS(Box, ClickClaim)
}

TEST_F(Touches, RemovingListenersLeavesThoseOfTheTemplate)
{
    const auto object = Widget("claim", canvas, {0, 0}, {100, 100});
    const auto box = object->Add<Box>();
    const auto button = object->Add<Button>();
    button->onClick = {{box, "ClickClaim"}};
    int calls = 0;
    button->AddListener([&] { ++calls; });
    // Takes the listeners away while they are being called. The first tap has reached the counter
    // by then, and the second finds only the call named in onClick: 2 claims, 1 call.
    button->AddListener([&, button] { button->RemoveListeners(); });
    Tap({0, 0});
    Tap({0, 0});
    EXPECT_EQ(box->claimed, 2);
    EXPECT_EQ(calls, 1);
    button->Interactable(false);
    Tap({0, 0});
    EXPECT_EQ(box->claimed, 2);
    button->Interactable(true);
    canvas->Add<CanvasGroup>()->interactable = false;
    Tap({0, 0});
    EXPECT_EQ(box->claimed, 2);
}

TEST_F(Touches, APressedButtonGivesWayAndIsItselfAgain)
{
    const auto object = Widget("claim", canvas, {0, 0}, {100, 100});
    object->Scale(0.5f);
    object->Add<Button>();
    Send(InputKind::Down, {0, 0});
    for (int i = 0; i < 10; ++i)
        Frame();
    // A pressed button shrinks in proportion to its own scale: 0.5 * 0.94 = 0.47.
    EXPECT_FLOAT_EQ(object->Scale().x, 0.47f);
    object->Active(false);
    EXPECT_EQ(object->Scale().x, 0.5f);
}

// It shrinks away from the finger, which then lies on the card.
TEST_F(Touches, TheRimOfAButtonOnACardCounts)
{
    const auto card = Heard(Widget("card", canvas, {0, 0}, {400, 400}));
    const auto object = Widget("buy", card, {0, 0}, {100, 100});
    int clicks = 0;
    object->Add<Button>()->AddListener([&] { ++clicks; });
    // The button reaches to 50 and, shrunk to 0.94, only to 47. At 49 the finger ends on the card,
    // whose Ear makes it a target of its own, yet the click has to count.
    Send(InputKind::Down, {49, 0});
    for (int i = 0; i < 10; ++i)
        Frame();
    Send(InputKind::Up, {49, 0});
    Frame();
    EXPECT_EQ(clicks, 1);
}
