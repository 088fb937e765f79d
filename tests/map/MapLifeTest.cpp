/*
 * Checks what moves on the map: visitors, cars, the bus, and the figures that rest out of sight.
 * Most tests build a single object by hand, give it a short path and compare its position at
 * chosen times; the others open real maps and look for what is under way there.
 */
#include "RunningMap.h"
#include "core/World.h"
#include "foundation/Hospitals.h"
#include "hospital/SelectOptionController.h"
#include "map/AnimCusMap.h"
#include "map/AnimDoctorMap.h"
#include "map/ItemPerformance.h"
#include "map/MapCars.h"
#include "map/MapPeople.h"
#include "map/SceneLoadingHandle.h"

namespace
{
using MapLife = RunningMap;
}

TEST_F(MapLife, AVisitorStaysWhereThereIsSomethingToDoAndGoesHome)
{
    // Created inactive, so the path and speed are complete before Active(true) sets it going.
    const auto object = GameObject::Create("visitor", {}, false);
    const auto visitor = object->Add<AnimCusMap>();
    visitor->_animation = object->Add<Figure>();
    visitor->ranDomSpeed = false;
    visitor->_speedCus = 1;
    visitor->Happy = visitor->WalkRight = "any";
    visitor->lstPosMove = {{1, 0}, {1, 0}, {2, 0}};
    visitor->ListAnimCus = {AnimationCusMap::WalkRight, AnimationCusMap::Happy, AnimationCusMap::WalkRight};
    // At speed 1 the visitor reaches x = 1 after 1 s and stays 2 s. The checks at 1.2 and 2.7 s
    // find him there, the one at 3.7 s on his way to x = 2, and at 4.7 s he is gone.
    visitor->DurationAnim = {0, 2, 0};
    object->Active(true);
    Play(1.2);
    EXPECT_EQ(object->LocalPosition(), Vec2(1, 0));
    Play(1.5);
    EXPECT_EQ(object->LocalPosition(), Vec2(1, 0));
    Play(1);
    EXPECT_GT(object->LocalPosition().x, 1);
    Play(1);
    EXPECT_FALSE(object);
}

TEST_F(MapLife, WhoComesOutOfTheDoorOrGoesInFades)
{
    const auto object = GameObject::Create("visitor", {}, false);
    const auto visitor = object->Add<AnimCusMap>();
    const auto figure = object->Add<Figure>();
    visitor->_animation = figure;
    visitor->ranDomSpeed = false;
    visitor->_speedCus = 0.5f;
    visitor->WalkRight = "any";
    visitor->lstPosMove = {{1, 0}};
    visitor->ListAnimCus = {AnimationCusMap::WalkRight};
    visitor->DurationAnim = {0};
    visitor->posStart = {-5, 0};
    // Instead of disappearing at the end of his path he is set back to posStart, which ends the
    // loop below.
    visitor->isDestroy = false;
    object->Active(true);
    EXPECT_EQ(figure->tint.a, 0);
    float before = 0;
    while (object->LocalPosition().x >= 0)
    {
        Play();
        // No frame may change the tint by more than 0.05, so he fades in and out without a jump.
        EXPECT_NEAR(figure->tint.a, before, 0.05f) << object->LocalPosition().x;
        before = figure->tint.a;
    }
    EXPECT_EQ(object->LocalPosition(), Vec2(-5, 0)); // far from the door
    Play(1);
    EXPECT_EQ(figure->tint.a, 1);
}

TEST_F(MapLife, ACarTurnsRoundWhereItStops)
{
    const auto object = GameObject::Create("car", {}, false);
    const auto car = object->Add<AnimCarMap>();
    // Each leg is about 1.005 long, so at speed 1 the car stands at the far end until about 2 s
    // and back at the start from about 3 to 4 s. At 5 s it is on its second round.
    car->lstPosMove = {{1, 0.1f}, {0, 0}};
    car->DurationAnim = {1, 1};
    car->_speedCus = 1;
    object->Active(true);
    Play(1.5);
    EXPECT_EQ(object->LocalPosition(), Vec2(1, 0.1f));
    Play(2.5);
    EXPECT_EQ(object->LocalPosition(), Vec2(0, 0));
    Play(1);
    EXPECT_GT(object->LocalPosition().x, 0);
}

TEST_F(MapLife, TheBusHidesNothingThatIsBeingBuilt)
{
    OpenMap();
    const auto bus = FindFirst<AnimCarMap>();
    Hospital().LookAt(1);
    ASSERT_TRUE(game.Until([] { return SelectOptionController::IsOpen(); }, 5));
    Play(1);
    // The bus becomes invisible while the choice is open, and Back brings it back.
    EXPECT_EQ(bus->picture->tint.a, 0);
    game.Back();
    Play(1);
    EXPECT_EQ(bus->picture->tint.a, 1);
}

TEST_F(MapLife, OnlySoManyComeOnOneVisit)
{
    const auto door = GameObject::Create("door", {}, false);
    const auto spawner = door->Add<SpawnCusAnim>();
    spawner->lstCus = {{"map/star"}};
    door->Active(true);
    Play(1);
    EXPECT_EQ(door->ChildCount(), 7);
}

TEST_F(MapLife, WhatTheCameraDoesNotSeeRests)
{
    OpenMap();
    const auto object = GameObject::Create("item", {}, false);
    const auto item = object->Add<ItemSpinePerformance>();
    item->_animation = object->Add<Figure>();
    object->Active(true);
    // The last position checks that a figure which was switched off wakes up again when it returns
    // to view.
    for (const auto& [x, seen] : {std::pair{0.f, true}, {40.f, false}, {5.f, true}})
    {
        object->Position({x, 0});
        Play(0.1);
        EXPECT_EQ(item->_animation->Enabled(), seen) << x;
    }
}

TEST_F(MapLife, OnEachMapADoctorAnAmbulanceAndSomebodyWhoPacesAreUnderWay)
{
    HireAll();
    for (int hospital = 1; hospital <= Hospitals::kLast; ++hospital)
    {
        SCOPED_TRACE(hospital);
        DataManager::GetDataWorldmap(1).HospitalUnlocked(hospital);
        SceneLoadingHandle::OpenMap(hospital);
        const std::string map = "MapHos" + std::to_string(hospital);
        ASSERT_TRUE(game.Until([&] { return Scenes::Current() == map && !MapController::IsLeft(); }, 30));
        const auto doctor = FindFirst<AnimDoctorMap>();
        const auto pacer = FindFirst<CusAIMap>();
        const auto ambulance = FindFirst<CarMoveInMap>();
        ASSERT_TRUE(doctor && pacer && ambulance);
        for (const Ref<GameObject>& one : {doctor->Object(), pacer->Object(), ambulance->Object()})
        {
            // Each gets up to 30 s to move, since it may be standing still at this moment.
            const Vec2 before = one->Position();
            EXPECT_TRUE(game.Until([&] { return one->Position() != before; }, 30)) << one->Name();
        }
    }
}
