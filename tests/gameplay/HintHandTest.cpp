#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesCounterCheckup.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "gameplay/GameController.h"
#include "gameplay/RunningWard.h"
#include "staff/NurseController.h"

namespace
{
// Level 3 with one patient who has all the time in the world.
class HintHandTest : public RunningWard
{
protected:
    void SetUp() override
    {
        OpenWard(3);
        GameSetting::Check = 0;
        GameSetting::Cus = 2;
        GameController::Instance->PlayGame();
        CusController::TimeWait_Cus = 1000;
        ASSERT_TRUE(game.Until([] { return !Ward().ListCus.empty() && Ward().ListCus[0]->isInBar(); }));
        Ward()._timeCreateCus = 1e9f;
    }

    static bool Shown() { return Ward().objHand->Active(); }
    static bool PointsAt(Vec2 place) { return Shown() && (Ward().objHand->Position() - place).Length() < 1; }
    bool Comes() { return game.Until(Shown, 8); }
};
}

TEST_F(HintHandTest, ComesAfterAWhileAndGoesWithATouch)
{
    Play(GameSetting::TimeDelayShowHandAnim - 1);
    EXPECT_FALSE(Shown());
    Play(2);
    EXPECT_TRUE(PointsAt(Ward().ListCus[0]->Object()->Position() + Vec2{0, 1}));
    Play(3);
    EXPECT_FALSE(Shown()); // it doesn't insist

    ASSERT_TRUE(Comes());
    game.Tap("device12");
    Play();
    EXPECT_FALSE(Shown());
}

TEST_F(HintHandTest, LeadsThroughAWholeTreatment)
{
    const auto patient = Ward().ListCus[0];
    const auto& devices = *DevicesController::Instance;
    patient->LstOrder1 = {1};
    game.Tap(patient->Object()->Name());
    const auto bed = devices.Bed(patient->id_Bed);

    ASSERT_TRUE(Comes()); // to the doctor's picture over the bed
    EXPECT_TRUE(PointsAt(bed->Object()->Position() + Vec2{0, 3}));
    game.Tap(bed->Object()->Name());

    ASSERT_TRUE(game.Until([&] { return patient->isCheckOrder; }));
    ASSERT_TRUE(Comes());
    EXPECT_TRUE(PointsAt(devices.Find(DeviceSlot::Ointment)->PointShowRing->Position()));
    game.Tap("device1");

    ASSERT_TRUE(Comes());
    EXPECT_TRUE(PointsAt(bed->PointShowRing->Position()));
    game.Tap(bed->Object()->Name());

    ASSERT_TRUE(game.Until([&] { return bed->isBedClean; }, 20));
    ASSERT_TRUE(Comes());
    EXPECT_TRUE(PointsAt(bed->PointShowRing->Position()));
    GameController::Instance->CheckShowNotBed();
    Play();
    EXPECT_FALSE(Shown()) << "two hands at one bed";
}

TEST_F(HintHandTest, LeadsOutOfAFullTray)
{
    constexpr int kOintment = 1, kBottle = 3;
    const auto& devices = *DevicesController::Instance;
    const auto patient = Ward().ListCus[0];
    patient->LstOrder1 = {kOintment};
    game.Tap(patient->Object()->Name());
    const auto bed = devices.Bed(patient->id_Bed);
    game.Until([&] { return patient->CusOrder_->isOderDoctor; }, 5);
    game.Tap(bed->Object()->Name());
    ASSERT_TRUE(game.Until([&] { return patient->isCheckOrder; }));

    NurseController::Instance->nurseMovement->InsMedicine(kBottle); // nothing else fits
    ASSERT_TRUE(Comes());
    EXPECT_TRUE(PointsAt(devices.Find(DeviceSlot::TrashCan)->PointShowRing->Position()));

    const auto counter = devices.Find<DevicesCounterCheckup>(DeviceSlot::CheckupCounter);
    counter->_isCheckOrder = true; // somebody wants it there
    counter->Lst_IdOrder = {kBottle};
    Play();
    EXPECT_TRUE(PointsAt(counter->PointShowRing->Position()));

    counter->_isCheckOrder = false;
    GameSetting::Condition2 = 1; // the bin would lose the level
    Play();
    EXPECT_FALSE(Comes());
}
