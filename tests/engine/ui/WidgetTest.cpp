/*
 * Builds small widgets on a canvas of 1920 x 1080 and checks what they show, measure and report.
 * Input goes through a queue: Send counts places from the middle of the window, Tap runs a frame
 * as well, and text and keys wait in the order they were pushed until the next Frame. The clock is
 * moved by hand, 0.05 seconds with each Frame. The last test needs no world and measures the
 * shapes of partly filled squares by their area.
 */
#include "core/Clocks.h"
#include "core/Input.h"
#include "core/World.h"
#include "draw/View.h"
#include "text/Languages.h"
#include "ui/Canvas.h"
#include "ui/FillShape.h"
#include "ui/Label.h"
#include "ui/ListView.h"
#include "ui/ScrollView.h"
#include "ui/Slider.h"
#include "ui/TextInput.h"
#include "ui/Toggle.h"
#include "ui/Widgets.h"

namespace
{
class Widgets : public testing::Test
{
protected:
    void SetUp() override
    {
        Clocks::SetByHand(0);
        RegisterWidgets();
        View::ScreenSize({1920, 1080});
        canvas = Child("canvas", {}, {0, 0});
        canvas->Add<Canvas>();
    }
    void TearDown() override { World::Clear(); }

    static Ref<GameObject> Child(const std::string& name, Ref<GameObject> parent, Vec2 size)
    {
        const auto child = GameObject::Create(name, parent);
        child->Size(size);
        return child;
    }
    static void Frame()
    {
        Clocks::Step(0.05);
        World::Frame();
    }
    static void Send(InputKind kind, Vec2 at) // from the middle of the window
    {
        Input::Push({.kind = kind, .at = at + View::ScreenSize() / 2, .text = {}});
    }
    static void Tap(Vec2 at)
    {
        Send(InputKind::Down, at);
        Send(InputKind::Up, at);
        Frame();
    }

    Ref<GameObject> canvas;
};
}

TEST_F(Widgets, CanvasesFollowTheWindowAndFitIntoOthers)
{
    EXPECT_EQ(canvas->Size(), (Vec2{1920, 1080}));
    const auto narrow = Child("narrow", {}, {0, 0});
    narrow->Add<Canvas>()->widest = 2000;
    View::ScreenSize({2400, 1080});
    Frame();
    EXPECT_EQ(canvas->Size(), (Vec2{2400, 1080}));
    EXPECT_EQ(narrow->Size(), (Vec2{2000, 1080}));
    narrow->MoveTo(canvas);
    Frame();
    // Inside another canvas it fills that one, and its own limit of 2000 no longer counts. Nor
    // does a scale of its own: the result is 0.01, not 0.01 * 0.01.
    EXPECT_EQ(narrow->Size(), (Vec2{2400, 1080}));
    EXPECT_FLOAT_EQ(narrow->WorldScale().x, 0.01f);
}

TEST_F(Widgets, ALabelSpeaksThePlayersLanguageUnlessTheTextIsPlain)
{
    Languages::Add("English", {{"Play", "Start now"}, {"Wait", "In {[TIME]}, {[NAME]}"}});
    Languages::Add("French", {{"Play", "Commencer"}});
    Languages::Current("English");
    const auto label = Child("label", canvas, {300, 50})->Add<Label>();
    label->Term("Play");
    EXPECT_EQ(label->Text(), "Start now");
    // Kept to show that a new language also measures the text anew, not just replaces the words.
    const float before = label->PreferredSize(0).x;
    Languages::Current("French");
    EXPECT_EQ(label->Text(), "Commencer");
    EXPECT_NE(label->PreferredSize(0).x, before);
    label->Text("Play"); // a player may be called so
    EXPECT_EQ(label->Text(), "Play");
    Languages::Current("English");
    label->Term("Wait", {{"TIME", "05:00"}, {"NAME", "Mai"}});
    EXPECT_EQ(label->Text(), "In 05:00, Mai");
    // A copy has to take the parameters along with the term, or its text would have gaps.
    EXPECT_EQ(label->Object()->Copy(canvas)->Get<Label>()->Text(), "In 05:00, Mai");
}

TEST_F(Widgets, ALabelTakesItsColourFromItsStyleUntilItGetsItsOwn)
{
    const auto label = Child("label", canvas, {300, 50})->Add<Label>();
    label->Style("Title");
    EXPECT_EQ(label->Color(), (Color{1, 1, 1, 1}));
    label->Alpha(0.5f);
    EXPECT_EQ(label->Color(), (Color{1, 1, 1, 0.5f}));
    label->FontSize(66);
    const auto outline = label->Look().outline;
    label->FontSize(33);
    EXPECT_FLOAT_EQ(label->Look().outline, outline / 2);
    label->Style("Button");
    EXPECT_EQ(label->Look().size, 33) << "another style leaves the size";
}

TEST_F(Widgets, ALongListMakesOnlyTheRowsInView)
{
    const auto view = Child("list", canvas, {400, 500});
    view->Add<ScrollView>();
    const auto content = Child("content", view, {400, 500});
    content->Anchor({0.5f, 1});
    content->Pivot({0.5f, 1});
    const auto model = Child("row", content, {400, 100});
    model->Active(false);
    const auto list = view->Add<ListView>();
    int made = 0;
    // Called by the list when it needs a row. Heights are set only here, 100 and 60 in turn, so
    // the list can't know the height of a row that it hasn't asked for yet.
    const auto fill = [&](int index)
    {
        ++made;
        const auto row = list->Take();
        row->Tag(std::to_string(index));
        row->Size({400, index % 2 == 0 ? 100.0f : 60.0f});
        return row;
    };
    list->Show(1000, fill);
    // Seven rows cover the 500 of the view, 4 * 100 + 3 * 60 = 580, and the hidden model is a
    // child, too.
    EXPECT_LT(content->ChildCount(), 10);
    EXPECT_EQ(list->Row(1)->Tag(), "1");
    EXPECT_FLOAT_EQ(list->Row(0)->LocalPosition().y - list->Row(1)->LocalPosition().y, 80);
    const int before = made;
    Frame();
    EXPECT_EQ(made, before);

    list->GoTo(999);
    ASSERT_TRUE(list->Row(999));
    const auto last = list->Row(999);
    // World units times 100 are pixels. The last row is an odd one and 60 high, so at the lower
    // edge of -250 its middle is at -220.
    EXPECT_NEAR((last->Position().y - view->Position().y) * 100, -250 + 30, 0.1);
    EXPECT_FALSE(list->Row(0));
    EXPECT_LT(content->ChildCount(), 20);

    list->GoTo(500);
    // With enough rows below it, the row goes to the upper edge instead: 250 less half of its 100.
    EXPECT_NEAR((list->Row(500)->Position().y - view->Position().y) * 100, 250 - 50, 0.1);
    list->Count(3);
    EXPECT_FALSE(list->Row(500));
    // The three rows that are left are 260 high together and don't fill the view, so the list has
    // to return to its top.
    EXPECT_NEAR((list->Row(0)->Position().y - view->Position().y) * 100, 250 - 50, 0.1);
}

TEST_F(Widgets, WritingKeepsToItsLimitAndEndsWithATapElsewhere)
{
    const auto object = Child("field", canvas, {300, 80});
    object->Add<Image>();
    const auto field = object->Add<TextInput>();
    field->label = Child("written", object, {300, 80})->Add<Label>();
    field->limit = 4;
    std::vector<std::string> heard;
    field->WhenEnded([&](const std::string& text) { heard.push_back(text); });
    const auto type = [](const char* text) { Input::Push({.kind = InputKind::Text, .text = text}); };
    const auto press = [](Key key) { Input::Push({.kind = InputKind::Key, .key = key, .text = {}}); };
    type("lost"); // nobody writes yet
    Tap({0, 0});
    // The line break is dropped and doesn't end the writing. The limit counts UTF-16 units: these
    // two letters and the two units of the face make 4.
    type("Đà\n");
    type("😀x"); // two units and one too many
    // Left steps over the whole face, both units at once, so Erase takes the à before it and the o
    // fits into the freed unit.
    press(Key::Left);
    press(Key::Erase);
    type("o");
    Frame();
    EXPECT_EQ(field->Text(), "Đo😀");
    EXPECT_EQ(field->label->Text(), "Đo😀");
    EXPECT_TRUE(Input::WantsText());
    Tap({500, 0});
    EXPECT_FALSE(Input::WantsText());
    EXPECT_EQ(heard, std::vector<std::string>{"Đo😀"});
}

TEST_F(Widgets, LettersThatAKeyboardStillComposesAreSeenAndCount)
{
    const auto object = Child("field", canvas, {300, 80});
    object->Add<Image>();
    const auto field = object->Add<TextInput>();
    // Returns the text right after one message of the keyboard, so letters that aren't settled yet
    // have to be in it.
    const auto write = [&](InputKind kind, const char* text)
    {
        Input::Push({.kind = kind, .text = text});
        Frame();
        return field->Text();
    };
    Tap({0, 0});
    EXPECT_EQ(write(InputKind::Composed, "ㅅ"), "ㅅ");
    // New composed letters replace the unsettled ones. Text settles them without writing them
    // twice, and an empty composition takes back only what isn't settled.
    EXPECT_EQ(write(InputKind::Composed, "삭"), "삭");
    EXPECT_EQ(write(InputKind::Text, "삭"), "삭");
    EXPECT_EQ(write(InputKind::Composed, "ㅈ"), "삭ㅈ");
    EXPECT_EQ(write(InputKind::Composed, ""), "삭");
    EXPECT_EQ(write(InputKind::Composed, "제"), "삭제");
    Tap({500, 0}); // nobody presses Enter after a last letter
    EXPECT_EQ(field->Text(), "삭제");
}

TEST_F(Widgets, ComposedLettersStandOnceWhateverTheKeyboardDoesWithThem)
{
    std::vector<Ref<TextInput>> fields;
    for (int i = 0; i < 2; ++i)
    {
        const auto object = Child("field", canvas, {100, 80});
        // The fields span -50 to 50 and 150 to 250, so a tap at -49 stays in the first one but
        // puts the caret before its letter.
        object->Offset({static_cast<float>(i) * 200, 0});
        object->Add<Image>();
        fields.push_back(object->Add<TextInput>());
        fields.back()->label = Child("written", object, {100, 80})->Add<Label>();
    }
    const auto compose = [](const char* text) { Input::Push({.kind = InputKind::Composed, .text = text}); };
    const auto hand = [](const char* text) { Input::Push({.kind = InputKind::Text, .text = text}); };
    // In the first round the keyboard hands the letter over after the tap, in the second it just
    // clears it. Both must end alike, because the tap itself has settled the letter in the field
    // where it was written.
    for (const bool handsOver : {true, false}) // when somebody taps elsewhere
    {
        for (const auto& field : fields)
            field->Text("");
        Tap({0, 0});
        compose("팀");
        for (const auto& [x, letter, next] :
             {std::tuple(-49.0f, "팀", "이"), {200.0f, "이", "름"}}) // in the same field, then in the next
        {
            Tap({x, 0});
            compose("");
            if (handsOver)
                hand(letter);
            compose(next);
        }
        Frame();
        EXPECT_EQ(fields[0]->Text(), "이팀");
        EXPECT_EQ(fields[1]->Text(), "름");
    }

    Tap({0, 0});
    fields[0]->Text("");
    compose("한");
    Input::Push({.kind = InputKind::Key, .key = Key::Letter}); // some let it through before what was composed
    // The key has settled the 한, so the mark goes behind it. The 한 that is handed over afterwards
    // is the same one and must not stand twice.
    hand("!");
    compose("");
    hand("한");
    Frame();
    EXPECT_EQ(fields[0]->Text(), "한!");
}

TEST_F(Widgets, OneToggleOfAGroupIsOn)
{
    const auto group = canvas->Add<ToggleGroup>();
    std::vector<Ref<Toggle>> tabs;
    std::string changes;
    for (int i = 0; i < 3; ++i)
    {
        const auto object = Child("tab", canvas, {100, 100});
        object->Offset({static_cast<float>(i) * 200, 0});
        object->Add<Image>();
        tabs.push_back(object->Add<Toggle>());
        tabs.back()->group = group;
        tabs.back()->AddListener([&changes, i](bool on) { changes += (on ? "+" : "-") + std::to_string(i); });
    }
    // Show tells no listener, so there is no "+0" in the changes below.
    tabs[0]->Show(true);
    Tap({200, 0});
    EXPECT_TRUE(!tabs[0]->On() && tabs[1]->On());
    // The old one goes off before the new one comes on, so a listener doesn't meet two that are
    // on.
    EXPECT_EQ(changes, "-0+1");
    Tap({200, 0});
    EXPECT_TRUE(tabs[1]->On());
}

TEST_F(Widgets, ASliderFollowsTheFingerAndStaysWithinItsEnds)
{
    const auto object = Child("slider", canvas, {200, 50});
    object->Add<Image>();
    const auto slider = object->Add<Slider>();
    slider->filling = Child("filling", object, {0, 0});
    slider->shortest = 30;
    Send(InputKind::Down, {-50, 0});
    Frame();
    EXPECT_FLOAT_EQ(slider->Value(), 0.25f);
    EXPECT_FLOAT_EQ(slider->filling->Size().x, 50);
    Send(InputKind::Move, {-90, 300});
    Frame();
    // At -90 the value gives 200 * 0.05 = 10, which is less than the shortest. That the finger is
    // 300 above the slider doesn't matter once it has pressed it.
    EXPECT_FLOAT_EQ(slider->filling->Size().x, 30); // its round ends stay whole
    Send(InputKind::Move, {900, 0});
    Send(InputKind::Up, {900, 0});
    Frame();
    EXPECT_FLOAT_EQ(slider->Value(), 1);
}

TEST(FillShapes, CoverTheirPartOfTheSquare)
{
    // The sum of the cross products is twice the area, with a sign that depends on the direction
    // of the corners, hence the abs. The whole square has an area of 1, so the area must equal the
    // fill.
    const auto area = [](const FillShape& shape)
    {
        float twice = 0;
        for (std::size_t i = 0; i < shape.count; ++i)
        {
            const Vec2 a = shape.corners[i], b = shape.corners[(i + 1) % shape.count];
            twice += a.x * b.y - b.x * a.y;
        }
        return std::abs(twice) / 2;
    };
    for (const auto way :
         {FillWay::Right, FillWay::Left, FillWay::Up, FillWay::Down, FillWay::Clockwise, FillWay::CounterClockwise})
        for (const float fill : {0.125f, 0.25f, 0.5f, 0.875f, 1.0f})
            EXPECT_NEAR(area(FillShape::Of(way, fill)), fill, 1e-4) << static_cast<int>(way) << " " << fill;
    // A quarter in the other direction would have the same area, so a corner has to tell which way
    // it goes.
    const FillShape quarter = FillShape::Of(FillWay::Clockwise, 0.25f);
    EXPECT_NEAR(quarter.corners[quarter.count - 1].x, 1, 1e-5); // from the top to the right
}
