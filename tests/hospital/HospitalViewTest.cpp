#include "../map/RunningMap.h"
#include "core/Random.h"
#include "draw/View.h"
#include "hospital/SelectOptionController.h"
#include "tutorial/TutorialManage.h"

namespace
{
class HospitalView : public RunningMap
{
protected:
    void Finger(InputKind kind, Vec2 at, int touch = 0)
    {
        Input::Push({.kind = kind, .touch = touch, .at = at});
        Play();
    }
    void Drag(Vec2 from, Vec2 to)
    {
        Finger(InputKind::Down, from);
        Finger(InputKind::Move, to);
        Finger(InputKind::Up, to);
    }
    static Vec2 Place() { return Hospital().Object()->Position(); }

    // By how many units the picture ends within the window.
    static float Void()
    {
        const Vec2 low = View::ScreenToWorld({}) - Place(), high = View::ScreenToWorld(View::ScreenSize()) - Place();
        const Vec2 beyondLow = Eye().groundMin - low, beyondHigh = high - Eye().groundMax;
        return std::max({beyondLow.x, beyondLow.y, beyondHigh.x, beyondHigh.y});
    }

    static constexpr Vec2 kMiddle{960, 540};
};
}

TEST_F(HospitalView, AFingerTakesTheHospitalAlong)
{
    OpenMap();
    const Vec2 grasped = View::ScreenToWorld(kMiddle) - Place();
    Drag(kMiddle, {700, 600});
    const Vec2 now = View::ScreenToWorld({700, 600}) - Place();
    EXPECT_NEAR(now.x, grasped.x, 1e-4f);
    EXPECT_NEAR(now.y, grasped.y, 1e-4f);
}

TEST_F(HospitalView, ItStaysWhileSomethingElseGoesOn)
{
    OpenMap();
    const auto stays = [this](const char* why)
    {
        Drag(kMiddle, {700, 540});
        EXPECT_EQ(Place(), Vec2()) << why;
    };
    TutorialManage::isTutorial = true;
    stays("a tutorial");
    TutorialManage::isTutorial = false;

    const auto choice = GameObject::Create("choice")->Add<SelectOptionController>();
    stays("an item is about to be bought");
    choice->Object()->Destroy();
    Play();

    Finger(InputKind::Down, {1700, 100}); // on Play
    Finger(InputKind::Move, {1200, 700});
    Finger(InputKind::Move, {900, 700});
    Finger(InputKind::Up, {900, 700});
    EXPECT_EQ(Place(), Vec2()) << "the finger came from a button";
}

TEST_F(HospitalView, TwoFingersZoomAndTheOneThatIsLeftGoesOnFromWhereItIs)
{
    OpenMap();
    Finger(InputKind::Down, {800, 540});
    Finger(InputKind::Down, {1100, 540}, 1);
    Finger(InputKind::Move, {1300, 540}, 1);
    EXPECT_NEAR(Eye()._camera->Size(), 4.6f - 200 * 0.007f, 1e-4f);
    EXPECT_EQ(Place(), Vec2());
    Finger(InputKind::Up, {1300, 540}, 1);
    Play();
    EXPECT_EQ(Place(), Vec2());
    Finger(InputKind::Move, {900, 540});
    EXPECT_GT(Place().x, 0.1f);
    EXPECT_LT(Place().x, 1);
}

TEST_F(HospitalView, ThePictureNeverEndsInView)
{
    for (const Vec2 window : {Vec2{1920, 1080}, {1280, 1024}, {2400, 1080}, {3440, 1440}})
    {
        View::ScreenSize(window);
        OpenMap();
        const auto check = [&](int frames)
        {
            for (int i = 0; i < frames; ++i)
            {
                Play();
                ASSERT_LE(Void(), 1e-3f) << window.x << " x " << window.y;
            }
        };
        for (int round = 0; round < 40; ++round)
        {
            const Vec2 way{Random::Float(-0.4f, 0.4f), Random::Float(-0.4f, 0.4f)};
            Drag(window / 2, window / 2 + way * window);
            Input::PushWheel(window / 2, Random::Float(-30, 30));
            check(2);
        }
        const Vec2 places[] = {{-13.08f, -5.08f}, {0, -5.11f}, {12.5f, -1.54f}, {10.17f, 2.62f}};
        for (const Vec2 item : places)
        {
            Eye().ZoomInCam(Place() + item);
            check(70);
            Eye().ZoomOutCam();
            check(40);
        }
    }
}

TEST_F(HospitalView, AfterAZoomOutTheBoundsFollowTheCamera)
{
    OpenMap();
    Eye().ZoomOutCam(); // it is out
    Play(1);
    EXPECT_EQ(Eye().Object()->Position(), Vec2());

    bool there = false;
    Eye().ZoomInCam({8, 0}, [&] { there = true; });
    Play(1.1);
    EXPECT_TRUE(there);
    EXPECT_EQ(Eye()._camera->Size(), 2.5f);
    EXPECT_EQ(Eye().Object()->Position(), Vec2(8, 0.75f));
    Eye().ZoomOutCam();
    Play(0.6);
    EXPECT_EQ(Eye()._camera->Size(), 4.6f);
    EXPECT_EQ(Hospital().maxX, Hospital().maxXDefault + 8);
    EXPECT_EQ(Hospital().minY, Hospital().minYDefault + 0.75f);
}

TEST_F(HospitalView, WhatIsBoughtStandsThereInTheOrderOfTheTable)
{
    for (const int item : {5, 1, 2})
        Buy(item);
    OpenMap();
    ASSERT_EQ(Hospital().lstItemDeco.size(), 3U);
    EXPECT_EQ(Hospital().lstItemDeco[2]->Name(), "aquarium");
    EXPECT_EQ(Hospital().lstItemDeco[0]->LocalPosition(), Vec2(0, -3.66f));
    EXPECT_TRUE(World::Find("hospital/items/fountain/visitors")); // whom the first item brings
}

TEST_F(HospitalView, EveryItemOfTheTableHasItsPicture)
{
    for (const auto& [id, item] : ConnectDB::dictDecorate)
        Buy(item.ID);
    OpenMap();
    ASSERT_EQ(Hospital().lstItemDeco.size(), ConnectDB::dictDecorate.Count());
    std::size_t place = 0;
    for (const auto& [id, item] : ConnectDB::dictDecorate)
        EXPECT_EQ(Hospital().lstItemDeco[place++]->Name(), item.Name);
}
