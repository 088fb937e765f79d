/*
 * Builds small trees of objects and compares the places and sizes that the layouts give them.
 * Positions count from the middle of the parent with y upwards, so a box of 300 by 200 reaches
 * from -150 to 150 and from -100 to 100. Most tests read results without playing a frame, so a
 * layout must be up to date whenever it is asked. Words stands in for text and counts its
 * measurings, by which the last test sees that nothing was laid out needlessly.
 */
#include "core/Clocks.h"
#include "core/World.h"
#include "ui/AspectFit.h"
#include "ui/ContentFit.h"
#include "ui/GridLayout.h"
#include "ui/LayoutItem.h"
#include "ui/LineLayout.h"
#include "ui/Widgets.h"

namespace
{
// A text stands for this: it is `letters` long, and wraps.
class Words : public Component, public Measured
{
public:
    float letters = 0;

    // A width of 0 or less sets no limit. Otherwise the lines are rounded up: 200 letters in a
    // width of 80 need 2.5, so 3 lines and a height of 30.
    Vec2 PreferredSize(float width) override
    {
        ++asked;
        if (width <= 0 || letters <= width)
            return {letters, 10};
        return {width, 10 * std::ceil(letters / width)};
    }
    // Counts for all objects and goes on over the tests, so it must be compared with an earlier
    // reading.
    static inline int asked = 0;
};

class Layouts : public testing::Test
{
protected:
    void SetUp() override
    {
        Clocks::SetByHand(0);
        RegisterWidgets();
        box = GameObject::Create("box");
        box->Size({300, 200});
    }
    void TearDown() override { World::Clear(); }

    static Ref<GameObject> Child(Ref<GameObject> parent, Vec2 size)
    {
        const auto child = GameObject::Create("child", parent);
        child->Size(size);
        return child;
    }
    static Ref<GameObject> Text(Ref<GameObject> parent, float letters)
    {
        // The tiny size shows later that the layout, and not the creation, set it.
        const auto child = Child(parent, {1, 1});
        child->Add<Words>()->letters = letters;
        return child;
    }

    Ref<GameObject> box;
};
}

TEST_F(Layouts, ARowPlacesActiveChildrenAndFollowsEveryChangeAtOnce)
{
    const auto row = box->Add<RowLayout>();
    row->spacing = 10;
    row->align = {0, 0.5f};
    const auto first = Child(box, {50, 20}), second = Child(box, {30, 20}), badge = Child(box, {5, 5});
    badge->Add<LayoutItem>()->ignored = true;
    // From the left edge: -150 + 25 = -125, and for the second -150 + 50 + 10 + 15 = -75. The
    // ignored badge stays in the middle.
    EXPECT_EQ(first->LocalPosition(), (Vec2{-125, 0}));
    EXPECT_EQ(second->LocalPosition(), (Vec2{-75, 0}));
    EXPECT_EQ(badge->LocalPosition(), (Vec2{0, 0}));
    first->Active(false);
    EXPECT_EQ(second->LocalPosition(), (Vec2{-135, 0}));
    first->Active(true);
    first->ToLast();
    // Now behind the second: -150 + 30 + 10 + 25 = -85.
    EXPECT_EQ(first->LocalPosition(), (Vec2{-85, 0}));
    second->Destroy();
    EXPECT_EQ(first->LocalPosition(), (Vec2{-125, 0}));
}

TEST_F(Layouts, RowsDestroyedAndMadeAnewInOneFrameLeaveOnlyTheNewOnes)
{
    const auto column = box->Add<ColumnLayout>();
    column->align = {0.5f, 1};
    for (int i = 0; i < 3; ++i)
        Child(box, {100, 40});
    World::Frame();
    // No frame is played after this, so the destroyed rows must stop counting at once; with them
    // the column would prefer a height of 160.
    box->DestroyChildren();
    const auto fresh = Child(box, {100, 40});
    EXPECT_EQ(fresh->LocalPosition(), (Vec2{0, 80}));
    EXPECT_EQ(column->PreferredSize(0), (Vec2{100, 40}));
}

TEST_F(Layouts, ABubbleGrowsWithItsTextAndPushesItsNeighbour)
{
    box->Add<ColumnLayout>()->align = {0, 1};
    const auto bubble = Child(box, {0, 0});
    bubble->Add<ColumnLayout>()->padding = {20, 5};
    const auto inner = bubble->Get<ColumnLayout>();
    inner->width = inner->height = ChildSize::Prefer;
    // A limit of 0 leaves the height free.
    bubble->Add<ContentFit>()->most = {120, 0};
    const auto text = Text(bubble, 60);
    const auto below = Child(box, {10, 10});
    // The text of 60 by 10 with 20 and 5 of padding on each side. The neighbour's middle is then
    // at 100 - 20 - 5 = 75.
    EXPECT_EQ(bubble->Size(), (Vec2{100, 20}));
    EXPECT_EQ(below->LocalPosition().y, 75);
    inner->width = ChildSize::Fill;
    text->Get<Words>()->letters = 200;
    // The field letters is plain and tells nobody of its change, so the layout has to be told.
    inner->MarkChanged();
    // The limit of 120 less 40 of padding leaves 80; three lines and the padding make 40.
    EXPECT_EQ(bubble->Size(), (Vec2{120, 40})); // 200 letters in lines of 80
    EXPECT_EQ(below->LocalPosition().y, 55);
}

TEST_F(Layouts, FillingChildrenShareTheRoom)
{
    const auto row = box->Add<RowLayout>();
    row->width = row->height = ChildSize::Fill;
    row->spacing = 20;
    row->padding = {10, 10};
    const auto icon = Child(box, {60, 60}), wide = Child(box, {1, 1}), narrow = Child(box, {1, 1});
    icon->Add<LayoutItem>()->share = 0;
    wide->Add<LayoutItem>()->share = 2;
    EXPECT_EQ(icon->Size(), (Vec2{60, 180}));
    // Of 300, the padding takes 20, the gaps 40 and the icon 60. The remaining 180 are shared 2 to
    // 1, as a child without a LayoutItem has a share of 1.
    EXPECT_EQ(wide->Size(), (Vec2{120, 180}));
    EXPECT_EQ(narrow->Size(), (Vec2{60, 180}));
    box->Size({360, 200});
    // The added 60 go to the shares alone: 240 split 2 to 1.
    EXPECT_EQ(wide->Size(), (Vec2{160, 180}));
}

TEST_F(Layouts, AGridBreaksWhereItIsFullAndCentresTheLastRow)
{
    const auto grid = box->Add<GridLayout>();
    grid->cell = {90, 50};
    grid->spacing = {10, 10};
    std::vector<Ref<GameObject>> cells;
    for (int i = 0; i < 4; ++i)
        cells.push_back(Child(box, {1, 1}));
    // Three cells and two gaps take 290 of 300, and a fourth wouldn't fit. The row is centred, so
    // it begins at -145 and its first middle is at -100.
    EXPECT_EQ(cells[0]->LocalPosition(), (Vec2{-100, 75}));
    EXPECT_EQ(cells[2]->LocalPosition(), (Vec2{100, 75}));
    EXPECT_EQ(cells[3]->LocalPosition(), (Vec2{0, 15}));
    EXPECT_EQ(cells[3]->Size(), (Vec2{90, 50}));
    EXPECT_EQ(grid->PreferredSize(300), (Vec2{290, 110}));
}

TEST_F(Layouts, APictureKeepsItsShapeWhateverItsParentDoes)
{
    const auto picture = Child(box, {1, 1});
    const auto fit = picture->Add<AspectFit>();
    fit->ratio = 2;
    // The ratio is width to height. The width decides here, in the next case the height, and Cover
    // takes the larger size, which may reach beyond the parent.
    EXPECT_EQ(picture->Size(), (Vec2{300, 150}));
    box->Size({1000, 200});
    EXPECT_EQ(picture->Size(), (Vec2{400, 200}));
    fit->mode = AspectMode::Cover;
    fit->MarkChanged();
    EXPECT_EQ(picture->Size(), (Vec2{1000, 500}));
}

TEST_F(Layouts, AFrameInWhichNothingChangedLaysOutNothing)
{
    const auto column = box->Add<ColumnLayout>();
    column->width = column->height = ChildSize::Prefer;
    Text(box, 40);
    const auto figure = GameObject::Create("figure");
    World::Frame();
    const int before = Words::asked;
    // The figure lies outside the box, so moving it must not make the text be measured again.
    figure->Position({3, 4});
    World::Frame();
    EXPECT_EQ(box->Child(0)->Size().y, 10);
    EXPECT_EQ(Words::asked, before);
}
