#include "core/Callbacks.h"
#include "core/Log.h"
#include "core/Single.h"

#include "engine/core/Objects.h"

TEST_F(Objects, HooksRunParentsFirstAndInTheirOrder)
{
    const auto ward = Family();
    EXPECT_EQ(Told(), "ward.create bed.create ward.enable bed.enable");
    Frame();
    EXPECT_EQ(Told(), "ward.first bed.first ward.frame bed.frame");
    ward->Find("bed")->Active(false);
    Frame();
    ward->Find("bed")->Active(true);
    Frame();
    EXPECT_EQ(Told(), "bed.disable ward.frame bed.enable ward.frame bed.frame");
    ward->Destroy();
    ward->Destroy();
    EXPECT_EQ(Told(), "ward.disable bed.disable ward.destroy bed.destroy");
    EXPECT_FALSE(ward);
}

TEST_F(Objects, AnInactiveObjectIsCreatedAtItsFirstActivation)
{
    const auto lamp = GameObject::Create("lamp", {}, false);
    const auto witness = lamp->Add<Witness>();
    Frame();
    EXPECT_EQ(Told(), "");
    witness->Enabled(false);
    lamp->Active(true);
    EXPECT_EQ(Told(), "lamp.create");
    witness->Enabled(true);
    EXPECT_EQ(Told(), "lamp.enable");
}

TEST_F(Objects, ADestroyedObjectTestsEmptyAtOnceAndThrowsAfterTheFrame)
{
    std::vector<std::string> errors;
    Log::Listen([&](LogLevel, const std::string& text) { errors.push_back(text); });
    const auto bed = GameObject::Create("bed");
    const auto other = GameObject::Create("nurse")->Add<Puppet>();
    int frames = 0;
    other->onFrame = [&, bed]
    {
        ++frames;
        bed->Destroy();
        bed->Name("gone"); // its memory stands until the frame ends
    };
    Frame();
    EXPECT_TRUE(errors.empty());
    EXPECT_FALSE(bed);
    Frame();
    Frame();
    EXPECT_EQ(frames, 3);
    ASSERT_EQ(errors.size(), 1u);
    EXPECT_NE(errors[0].find("nurse"), std::string::npos) << errors[0];
    Log::Listen(nullptr);
}

TEST_F(Objects, HooksOfADyingTreeFindItWholeAndMayMoveAChildOut)
{
    auto tree = GameObject::MakeApart("popup");
    const auto popup = tree->Add<Puppet>();
    const auto row = tree->AddApart(GameObject::MakeApart("row")).Add<Puppet>();
    tree->AddApart(GameObject::MakeApart("nurse")).Add<Witness>();
    const auto window = GameObject::Enter(std::move(tree), {});
    const auto nurse = window->Find("nurse");
    bool foundPopup = false;
    row->onDisable = [&] { foundPopup = static_cast<bool>(row->Object()->GetAbove<Puppet>()) && popup; };
    popup->onDestroy = [&] { nurse->MoveTo({}); };
    Told();
    window->Destroy();
    Frame();
    EXPECT_TRUE(foundPopup);
    EXPECT_TRUE(nurse);
    EXPECT_TRUE(nurse->ActiveInTree());
    EXPECT_EQ(Told(), "nurse.disable nurse.enable nurse.first nurse.frame");
}

namespace
{
class Popup : public Single<Popup, Witness>
{
};
}

TEST_F(Objects, ASecondSingleEndsWithoutAHook)
{
    const auto first = GameObject::Create("first")->Add<Popup>();
    Told();
    const auto second = GameObject::Create("second");
    EXPECT_FALSE(second->Add<Popup>());
    EXPECT_FALSE(second);
    EXPECT_EQ(Told(), "");
    EXPECT_EQ(Popup::Instance, first);

    // Deep in a tree only its own object goes.
    auto tree = GameObject::MakeApart("map");
    GameObject& shelf = tree->AddApart(GameObject::MakeApart("shelf"));
    shelf.AddApart(GameObject::MakeApart("third")).Add<Popup>();
    shelf.AddApart(GameObject::MakeApart("jar")).Add<Witness>();
    const auto map = GameObject::Enter(std::move(tree), {});
    EXPECT_EQ(Told(), "jar.create jar.enable");
    EXPECT_EQ(map->Child(0)->ChildCount(), 1);
    EXPECT_EQ(Popup::Instance, first);
}

TEST_F(Objects, APopupReopenedInItsOwnHideHookIsTheInstance)
{
    const auto first = GameObject::Create("first");
    first->Add<Popup>();
    Ref<Popup> second;
    first->Add<Puppet>()->onDestroy = [&] { second = GameObject::Create("second")->Add<Popup>(); };
    first->Destroy();
    EXPECT_TRUE(second);
    EXPECT_EQ(Popup::Instance, second);
    Frame();
    EXPECT_TRUE(Popup::Instance);
    EXPECT_EQ(Popup::Instance, second);
}

namespace
{
// Completes itself while it is created, as widgets do.
class Builder : public Witness
{
public:
    void OnCreate() override
    {
        Object()->Add<Witness>();
        Object()->MoveTo({}, true);
        Enabled(false);
        Enabled(true);
        Witness::OnCreate();
    }
};
}

TEST_F(Objects, NothingIsEnabledBeforeItsWholeTreeIsCreated)
{
    const auto site = GameObject::Create("site");
    auto tree = GameObject::MakeApart("house");
    tree->Add<Builder>();
    tree->AddApart(GameObject::MakeApart("door")).Add<Witness>();
    GameObject::Enter(std::move(tree), site);
    EXPECT_EQ(Told(), "house.create house.enable " // the added one, within the call that adds it
                      "house.create door.create house.enable door.enable");
}

TEST_F(Objects, AHookMayDestroyWhatIsAboveIt)
{
    const auto ward = Family();
    const auto bed = ward->Find("bed");
    const auto puppet = bed->Add<Puppet>();
    puppet->onDisable = [&] { ward->Destroy(); };
    puppet->onDestroy = [&] { bed->Destroy(); };
    Told();
    bed->Destroy();
    EXPECT_EQ(Told(), "bed.disable ward.disable ward.destroy bed.destroy");
    EXPECT_FALSE(ward);
    EXPECT_FALSE(bed);
    Frame();
}

TEST_F(Objects, WhatAHookMovesIntoADyingTreeEndsWithIt)
{
    const auto ward = Family();
    const auto nurse = GameObject::Create("nurse");
    nurse->Add<Witness>();
    ward->Find("bed")->Add<Puppet>()->onDestroy = [&] { nurse->MoveTo(ward); };
    Told();
    ward->Destroy();
    EXPECT_EQ(Told(), "ward.disable bed.disable ward.destroy bed.destroy nurse.disable nurse.destroy");
    EXPECT_FALSE(nurse);
}

TEST_F(Objects, ADestroyedTreeStaysWhereItIs)
{
    const auto ward = Family();
    const auto bed = ward->Find("bed");
    const auto other = GameObject::Create("other");
    ward->Destroy();
    for (const auto& gone : {ward, bed})
    {
        gone->MoveTo(other);
        gone->ToFirst();
        gone->ToLast();
        gone->Active(false);
        gone->Active(true);
    }
    EXPECT_EQ(other->ChildCount(), 0);
    Frame();
    EXPECT_EQ(World::Roots().size(), 1u);
}

namespace
{
class Row : public Component
{
public:
    std::string text;
    Ref<Component> neighbour;
    std::vector<Ref<GameObject>> cells;
    int touched = 0;

    void OnCreate() override { said.push_back(text); }
};
FIELDS(Row, text, neighbour, cells)
}

TEST_F(Objects, ACopyHoldsTheListedFieldsAndPointsIntoItself)
{
    const auto model = GameObject::Create("row");
    const auto cell = GameObject::Create("cell", model);
    const auto outside = GameObject::Create("outside");
    const auto row = model->Add<Row>();
    row->text = "Happy patients";
    row->neighbour = cell->Add<Witness>();
    row->cells = {cell, outside};
    row->touched = 3;
    Told();
    const auto copy = model->Copy()->Get<Row>();
    EXPECT_EQ(Told(), "Happy patients cell.create cell.enable");
    EXPECT_EQ(copy->neighbour, copy->Object()->Find("cell")->Get<Witness>());
    EXPECT_EQ(copy->cells[0], copy->Object()->Find("cell"));
    EXPECT_EQ(copy->cells[1], outside);
    EXPECT_EQ(copy->touched, 0);
}

TEST_F(Objects, PlacesFollowTheirParentsTurnScaleAndSize)
{
    const auto canvas = GameObject::Create("canvas");
    canvas->Scale(0.01f);
    canvas->Size({1920, 1080});
    const auto close = GameObject::Create("close", canvas);
    close->Anchor({1, 1});
    close->Offset({-60, -40});
    EXPECT_FLOAT_EQ(close->Position().x, 9.0f);
    EXPECT_FLOAT_EQ(close->Position().y, 5.0f);
    canvas->Size({2400, 1080});
    EXPECT_FLOAT_EQ(close->Position().x, 11.4f);
    const auto world = GameObject::Create("world");
    world->Rotation(90);
    close->MoveTo(world, true);
    EXPECT_NEAR(close->Position().x, 11.4f, 1e-5);
    EXPECT_NEAR(close->WorldScale().x, 0.01f, 1e-6);
}

TEST_F(Objects, BoundCallsAndHandlersAreSilentOnceTheirObjectIsGone)
{
    const auto puppet = GameObject::Create("puppet")->Add<Puppet>();
    puppet->onFrame = [] { said.push_back("called"); };
    const auto free = [] { said.push_back("free"); };
    auto bound = Bound(&*puppet, &Puppet::OnFrame);
    const Handler<> handler(&*puppet, &Puppet::OnFrame), same(&*puppet, &Puppet::OnFrame),
        other(&*puppet, &Puppet::OnCreate);
    EXPECT_TRUE(handler == same);
    EXPECT_FALSE(handler == other);
    bound();
    handler();
    puppet->Object()->Destroy();
    bound();
    handler();
    free();
    EXPECT_EQ(Told(), "called called free");
}
