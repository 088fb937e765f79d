/*
 * Writes templates as XML files, builds objects from them and checks fields, references, hooks,
 * error messages and rereading. The components here have a field of each kind that the reader must
 * fill, and they are registered by name before a template is read. Templates::Find gives the
 * template itself, while Create makes a separate object from it. Templates are kept once read, so
 * a test that changes a file calls Reload before it looks again.
 */
#include "scene/Templates.h"

#include "../TemporaryFolder.h"
#include "core/Clocks.h"
#include "core/Single.h"
#include "core/World.h"
#include "scene/Action.h"
#include "scene/Problems.h"
#include "scene/RegisterScene.h"
#include "storage/Files.h"

#include <gmock/gmock.h>

namespace
{
using testing::ElementsAre;
using testing::HasSubstr;

enum class Side
{
    Left,
    Right
};
ENUM_NAMES(Side, Left, Right)

class Title : public Component
{
public:
    std::string text;
    Color color;
    TemplateName row;
};
FIELDS(Title, text, color, row)

class Tap : public Component
{
public:
    Action onClick;
    std::vector<Action> more;
};
FIELDS(Tap, onClick, more)

struct Stop
{
    Ref<GameObject> place;
    float seconds = 0;
    std::vector<Vec2> way;
};
FIELDS(Stop, place, seconds, way)

std::string told;

// Only one can live at a time. The hooks write the text, which shows whether the fields were
// already filled when they ran.
class Popup : public Single<Popup>
{
public:
    std::string text;

    void OnCreate() override { told += text + ".create "; }
    void OnEnable() override { told += text + ".enable "; }
};
FIELDS(Popup, text)

class Echo : public Component
{
public:
    Ref<Popup> popup;

    // Uses both the instance and the reference at once, so the Popup must have been created and
    // the reference resolved before this hook runs.
    void OnCreate() override { told += "echo " + Popup::Instance->text + "." + popup->text + " "; }
};
FIELDS(Echo, popup)

class Route : public Component
{
public:
    std::vector<Stop> stops;
    std::vector<Ref<Title>> titles;
    std::map<std::string, int> prices;
    Side side = Side::Left;
    int closed = 0;

    void ClickClose() { ++closed; }
};
FIELDS(Route, stops, titles, prices, side)
OPERATIONS(Route, ClickClose)

class TemplateFiles : public testing::Test
{
protected:
    void SetUp() override
    {
        Clocks::SetByHand(0);
        Files::ShippedFolder(folder.path);
        RegisterScene();
        ComponentTypes::Add<Popup>("Popup");
        ComponentTypes::Add<Echo>("Echo");
        ComponentTypes::Add<Title>("Title");
        ComponentTypes::Add<Tap>("Tap");
        ComponentTypes::Add<Route>("Route");
        Write("ui/title", R"(<Object name="title" size="400 60"><Title text="?"/></Object>)");
    }
    void TearDown() override { World::Clear(); }

    void Write(const std::string& name, const std::string& text)
    {
        const auto file = folder / ("prefabs/" + name + ".xml");
        Files::Write(file, text);
        // Writes that follow each other quickly could get the same time. Stamps of 1, 2, 3 and so
        // on seconds make each version differ, so a changed file can be told by its time.
        std::filesystem::last_write_time(file, std::filesystem::file_time_type(std::chrono::seconds(++writes)));
    }

    // What is wrong with a template of this text.
    std::vector<std::string> Wrong(const std::string& text)
    {
        // The same file is written for each case, so Reload is needed to drop the previous text.
        // Find is enough, as the mistakes are reported on reading.
        Write("wrong", text);
        Templates::Reload();
        return Problems::Gather([] { Templates::Find("wrong"); });
    }

    TemporaryFolder folder;
    int writes = 0;
};
}

TEST_F(TemplateFiles, BuildTheirObjectsWithAllKindsOfFields)
{
    // The references point to objects further down in the file, and `titles` names objects
    // although it holds their Title components. Repeated `stops` elements add to the list in
    // order, and the empty one still counts.
    Write("UI/UIRoute", R"(<Object name="UIRoute" anchor="stretch" margin="10 20 30 40">
        <Route side="Right" titles="#first #second">
            <stops place="#second" seconds="1.5" way="1 2  3 4"/>
            <prices key="gem" value="5"/>
            <stops/>
        </Route>
        <Use template="ui/title" name="first" text="One" anchor="top-right" offset="-5 0"/>
        <Object name="second" active="false"><Title text="Two" color="#ff000080" row="ui/title"/></Object>
    </Object>)");
    const auto canvas = GameObject::Create("canvas");
    canvas->Size({1000, 500});
    Ref<GameObject> made;
    EXPECT_THAT(Problems::Gather([&] { made = Templates::Create("Prefabs/UI/UIRoute", canvas); }), ElementsAre());
    const auto route = made->Get<Route>();
    EXPECT_EQ(route->side, Side::Right);
    ASSERT_EQ(route->titles.size(), 2u);
    EXPECT_EQ(route->titles[0]->text, "One");
    EXPECT_EQ(route->titles[1], made->Find("second")->Get<Title>());
    // The last two digits are the alpha: hexadecimal 80 is 128 of 255.
    EXPECT_FLOAT_EQ(route->titles[1]->color.a, 128 / 255.0f);
    ASSERT_EQ(route->stops.size(), 2u);
    EXPECT_EQ(route->stops[0].place, made->Find("second"));
    // The numbers are taken in pairs, and the double space between them does not matter.
    EXPECT_EQ(route->stops[0].way[1], (Vec2{3, 4}));
    EXPECT_EQ(route->prices.at("gem"), 5);
    // The margins are left, top, right and bottom: 1000 - 10 - 30 = 960 and 500 - 20 - 40 = 440.
    // The edges lie at -490 and 470 across and at -210 and 230 upwards, so the centre is at (-10,
    // 10).
    EXPECT_EQ(made->Size(), (Vec2{960, 440}));
    EXPECT_EQ(made->Position(), (Vec2{-10, 10}));
    // The parent's centre plus half its size is its top right corner, (470, 230), and the offset
    // moves that to (465, 230). The object's own size does not enter.
    EXPECT_EQ(made->Find("first")->Position(), (Vec2{-10 + 480 - 5, 10 + 220}));
    EXPECT_EQ(made->Find("first")->Size(), (Vec2{400, 60}));
}

TEST_F(TemplateFiles, NestedOnesAreReachedFromOutside)
{
    Write("ui/dialog",
          R"(<Object><Route/><Object name="window"><Use template="ui/title" name="close"/></Object></Object>)");
    // `#dialog/close` and `close.text` leave out the window in between, so a nested object is
    // found by name at any depth below the dialog. What stands inside Use is added to the dialog's
    // own object.
    Write("UIShop", R"(<Object>
        <Tap onClick="#dialog.ClickClose" more="#dialog.ClickClose #dialog.ClickClose"/>
        <Route titles="#dialog/close"/>
        <Use template="ui/dialog" name="dialog" close.text="Shut" close.offset="3 4" window.active="false">
            <Title text="added"/>
        </Use>
    </Object>)");
    Ref<GameObject> made;
    EXPECT_THAT(Problems::Gather([&] { made = Templates::Create("UIShop"); }), ElementsAre());
    const auto dialog = made->Find("dialog");
    EXPECT_EQ(made->Get<Route>()->titles.at(0)->text, "Shut");
    EXPECT_EQ(made->Get<Route>()->titles.at(0)->Object(), dialog->Find("window/close"));
    EXPECT_EQ(dialog->Find("window/close")->Offset(), (Vec2{3, 4}));
    EXPECT_FALSE(dialog->Find("window")->Active());
    EXPECT_EQ(dialog->Get<Title>()->text, "added");
    made->Get<Tap>()->onClick();
    for (const auto& action : made->Get<Tap>()->more)
        action();
    // One call of onClick and two from the list.
    EXPECT_EQ(dialog->Get<Route>()->closed, 3);
    // The actions must reach the copy that was made: had they kept pointing into the template, the
    // count would be found here.
    EXPECT_EQ(Templates::Find("UIShop")->Find("dialog")->Get<Route>()->closed, 0);
}

TEST_F(TemplateFiles, HooksRunInsideTheCallThatCreatesOrLaterActivates)
{
    Write("popup", "<Object name='p'><Object><Echo popup='#p'/></Object><Popup text='shop'/></Object>");
    Write("sleeping", "<Object name='p' active='false'><Popup text='?'/></Object>");
    const auto popup = Templates::Create("popup");
    // The Popup stands after the child in the file and yet is created before the child's Echo.
    // Enabling starts when all have been created.
    EXPECT_EQ(std::exchange(told, {}), "shop.create echo shop.shop shop.enable ");
    EXPECT_FALSE(Templates::Create("popup")); // one is open
    popup->Destroy();
    const auto sleeping = Templates::Create("sleeping");
    // This also shows that the refused second popup ran no hook.
    EXPECT_EQ(told, "");
    // The hooks have not run yet, so a field set between building and activating is what OnCreate
    // sees.
    sleeping->Get<Popup>()->text = "late";
    sleeping->Active(true);
    EXPECT_EQ(told, "late.create late.enable ");
}

TEST_F(TemplateFiles, MistakesAreNamedWithFileAndLine)
{
    const struct
    {
        const char *text, *problem;
    } cases[] = {
        {"<Object>\n<Titel/></Object>", "prefabs/wrong.xml:2: there is no component <Titel>"},
        {"<Object>\n\n<Title\n txt='a'/></Object>", "prefabs/wrong.xml:4: txt=\"a\": <Title> has no such field"},
        {"<Object colour='red'/>", ":1: colour=\"red\": an object has no such attribute"},
        {"<Object><Title text='a' text='b'/></Object>", "is set twice"},
        {"<Object><Title color='red'/></Object>", "a colour like"},
        {"<Object><Title row='ui/none'/></Object>", "there is no template ui/none"},
        {"<Object><Route titles='#none'/></Object>", "there is no object none"},
        {"<Object name='a'><Route titles='#a'/></Object>", "#a has no component of that type"},
        {"<Object><Route titles='#a'/><Object name='a'/><Object name='a'/></Object>", "more than one object"},
        {"<Object><Route side='Up'/></Object>", "one of these expected: Left Right"},
        {"<Object name='a'><Route/><Tap onClick='#a.ClickOpen'/></Object>", "lists the operation ClickOpen"},
        {"<Object size='1 b'/>", "a number expected"},
        {"<Object>\n<Use template='ui/none'/></Object>", ":2: template=\"ui/none\": there is no such template"},
        {"<Object><Use template='wrong'/></Object>", "the template uses itself"},
        {"<Object><Use template='ui/title' txt='a'/></Object>", "title has no such field"},
        {"<Object>hello</Object>", "text has no place here"},
        {"<Object>\n<Title>\n</Object>", ":3: "},
    };
    for (const auto& [text, problem] : cases)
        EXPECT_THAT(Wrong(text), ElementsAre(HasSubstr(problem))) << text;
}

TEST_F(TemplateFiles, AMissingOneIsEmptyAndAChangedOneIsReadAnew)
{
    // A name that leads out of the folder gives an empty result, just like one without a file.
    EXPECT_FALSE(Templates::Create("../popups/title"));
    EXPECT_FALSE(Templates::Create("ui/late"));
    Write("both", R"(<Object><Use template="ui/title" name="a"/></Object>)");
    Templates::Reload();
    const auto before = Templates::Find("both");
    const auto title = Templates::Find("ui/title");
    Templates::Reload();
    // Nothing was written in between, so the template is the same object and not an equal new one.
    EXPECT_EQ(Templates::Find("both"), before);
    // Only the inner template changes. The outer one, whose own file is untouched, must still show
    // the new text.
    Write("ui/title", R"(<Object><Title text="new"/></Object>)");
    Templates::Reload();
    EXPECT_FALSE(title);
    EXPECT_EQ(Templates::Create("both")->Find("a")->Get<Title>()->text, "new");
}

TEST_F(TemplateFiles, AreReadOnceHoweverManyObjectsAreMade)
{
    Write("row", "<Object><Use template='ui/title' name='title'/></Object>");
    Templates::Find("row");
    // With the files gone, what follows can only come from memory, and that includes the nested
    // title.
    std::filesystem::remove_all(folder / "prefabs");
    for (int i = 0; i < 3; ++i)
        EXPECT_EQ(Templates::Create("row")->Find("title")->Get<Title>()->text, "?");
}
