/*
 * Checks small helpers for colours, labels, events and cached files on objects made in code.
 * Animations are driven by stepping the clock and running a frame. The event components are added
 * to an inactive object, filled in, and made active before an event is dispatched, the order a
 * template would give them.
 */
#include "core/Clocks.h"
#include "core/World.h"
#include "draw/Picture.h"
#include "draw/Texture.h"
#include "engine/TemporaryFolder.h"
#include "foundation/EventDataBinder.h"
#include "foundation/EventListener.h"
#include "foundation/IOUtils.h"
#include "foundation/TextStyle.h"
#include "foundation/UIUtils.h"
#include "storage/Crypto.h"

namespace
{
Ref<Label> MakeLabel()
{
    return GameObject::Create("label")->Add<Label>();
}

// A target for handlers that are called by name; OPERATIONS makes Count known as "Count", and
// calls shows how often it ran.
class Counter final : public Component
{
public:
    int calls = 0;
    void Count() { ++calls; }
};
FIELDS(Counter, calls)
OPERATIONS(Counter, Count)
}

TEST(UIUtils, ReadsSixDigitsOfAColour)
{
    // Only the first six digits count and alpha stays 1, so the trailing 96 and D change nothing.
    // Hex 33 is 51, and 51 / 255 is 0.2. Fewer than six digits give the default colour.
    EXPECT_EQ(UIUtils::HexToColor("00000096"), (Color{0, 0, 0, 1}));
    EXPECT_EQ(UIUtils::HexToColor("ff0033D"), (Color{1, 0, 0.2f, 1}));
    EXPECT_EQ(UIUtils::HexToColor("ff00"), Color());
}

TEST(UIUtils, CountsToTheLastCoin)
{
    Clocks::SetByHand(0);
    const auto label = MakeLabel();
    bool done = false;
    // The amount is too large for a float to hold exactly, so counting in floats would miss the
    // last coin. Nothing is written before the first frame.
    UIUtils::OnPlayCountAnimation(label, 0, 123456789, 1, "+", "!", [&] { done = true; });
    EXPECT_EQ(label->Text(), "");
    // Thirty steps of 0.05 make 1.5 seconds, enough for the count to end and call back.
    for (int i = 0; i < 30; ++i)
    {
        Clocks::Step(0.05);
        World::Frame();
    }
    EXPECT_EQ(label->Text(), "+123456789!");
    EXPECT_TRUE(done);
}

TEST(TextStyle, ChangesTheColoursButNotTheSize)
{
    const auto label = MakeLabel();
    const auto style = label->Object()->Add<TextStyle>();
    label->FontSize(80);
    style->ChangeStyleText("TextBlue");
    EXPECT_EQ(label->Look().size, 80);
    EXPECT_GT(label->Look().outline, 0);
    EXPECT_EQ(label->Look().outlineColor, UIUtils::HexToColor("0095C7"));

    style->ChangeStyleText("TextUpgradered");
    EXPECT_EQ(label->Color(), UIUtils::HexToColor("e03433"));
    // This style has no outline, so the one left by TextBlue must be cleared.
    EXPECT_EQ(label->Look().outline, 0);

    style->ChangeTextColor("", "", "000000");
    style->SetStyleText();
    EXPECT_EQ(label->Color(), UIUtils::HexToColor("e03433"));
    EXPECT_EQ(label->Look().shadowColor, UIUtils::HexToColor("000000"));
}

TEST(EventDataBinder, ShowsWhatAnEventCarries)
{
    const auto label = MakeLabel();
    // Created inactive so that the fields below are set before the binder starts to work.
    const auto object = GameObject::Create("binder", {}, false);
    const auto binder = object->Add<EventDataBinder>();
    binder->eventName = EventName::AnimSSP;
    binder->component = label;
    binder->field = "text";
    binder->formatter = "Rank {0}";
    object->Active(true);
    EventDispatcher::Instance.Dispatch(EventName::AnimSSP, 7);
    EXPECT_EQ(label->Text(), "Rank 7");

    // An inactive binder no longer takes events, so the 8 must not reach the label.
    object->Active(false);
    EventDispatcher::Instance.Dispatch(EventName::AnimSSP, 8);
    EXPECT_EQ(label->Text(), "Rank 7");
}

TEST(EventListener, CallsWhatTheTemplateNames)
{
    const auto counter = GameObject::Create("counter")->Add<Counter>();
    const auto object = GameObject::Create("listener", {}, false);
    const auto listener = object->Add<EventListener>();
    listener->eventName = EventName::ShowNavi;
    // The same call stands here twice on purpose: each entry is carried out, and duplicates are
    // not merged.
    listener->handler = {{counter, "Count"}, {counter, "Count"}};
    object->Active(true);
    EventDispatcher::Instance.Dispatch(EventName::ShowNavi);
    EXPECT_EQ(counter->calls, 2);
}

TEST(IOUtils, KeepsFilesAndMakesPicturesOfThem)
{
    const TemporaryFolder folder;
    const std::string onePixel = *Crypto::FromBase64("iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR4nGP4"
                                                     "z8DQAAAEgQGALFXOsAAAAABJRU5ErkJggg==");
    // The folder does not exist yet, so saving has to create it. A name that climbs out of the
    // folder is refused below.
    IOUtils::SaveCache(folder / "pictures", "photo", onePixel);
    EXPECT_EQ(IOUtils::LoadCache(folder / "pictures/photo"), onePixel);
    EXPECT_THROW(IOUtils::LoadCache(folder / "nothing"), std::runtime_error);
    EXPECT_THROW(IOUtils::SaveCache(folder / "pictures", "../photo", onePixel), std::invalid_argument);

    const SpriteName sprite = IOUtils::CreateSpriteFromBytes(onePixel);
    // An ASSERT, as the next line dereferences what Find returns.
    ASSERT_TRUE(Pictures::Find(sprite.name));
    EXPECT_EQ(Pictures::Find(sprite.name)->texture->Width(), 1);
    EXPECT_FALSE(IOUtils::CreateSpriteFromBytes("no picture"));
}
