/*
 * Follows a patient through the check-up counter and the hospital bed by playing exact amounts of
 * time and comparing the clocks timeBed and _time. Treatment prepares bed, counter and patient but
 * connects them only when a test calls LieDown or SitDown, so orders and shares of time can be set
 * before.
 */
#include "core/Clocks.h"
#include "data/GameData.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesCounterCheckup.h"
#include "devices/DevicesWard.h"
#include "foundation/GameConfigManager.h"
#include "foundation/SharedTables.h"
#include "foundation/TableGameConfig.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "scene/Templates.h"
#include "staff/DoctorMovement.h"

namespace
{
constexpr int kDoctorSkill = 11;

class Treatment : public DevicesWard
{
protected:
    void SetUp() override
    {
        Open(12);
        LevelUp();
        bed = DevicesController::Instance->Bed(1);
        counter = Find<DevicesCounterCheckup>(DeviceSlot::CheckupCounter);
        patient = Templates::Create("ward/patient-woman", CusController::Instance->Object())->Get<CusObject>();
        patient->Enabled(false); // he doesn't lose his patience
        patient->id_Sick = 2;
        patient->id_Bed = 1;
        patient->TimeHospitalBed_Cus = 10;
    }
    // The doctor is a bare object that is switched off: the bed only needs to have one, and he
    // must not walk away by himself.
    void LieDown(bool withDoctor = true)
    {
        bed->StartDevicesBed(patient);
        if (!withDoctor)
            return;
        bed->_doctor = GameObject::Create("doctor")->Add<DoctorMovement>();
        bed->_doctor->Enabled(false);
    }
    void SitDown()
    {
        counter->_cus = patient;
        GameSetting::timeStartCheckup = DateTime::LocalNow();
        counter->StartDoctorCheckup();
    }

    Ref<DevicesBed> bed;
    Ref<DevicesCounterCheckup> counter;
    Ref<CusObject> patient;
};
}

// Without a doctor three seconds count nothing, with him they count three. The skill with effect 2
// then makes one second count double, which gives 5.
TEST_F(Treatment, RunsOnlyWithADoctor)
{
    LieDown(false);
    Play(3);
    EXPECT_EQ(patient->timeBed, 0);
    LieDown();
    Play(3);
    EXPECT_NEAR(patient->timeBed, 3, 0.05f);
    GameSetting::isUsingDoctorSkill = true;
    SharedTables::dictBooster[kDoctorSkill].Effect = 2;
    Play(1);
    EXPECT_NEAR(patient->timeBed, 5, 0.05f);
}

// The order falls due at second 2, so only 2 of the first 5 seconds count. Once it is done the
// clock goes on from there, and 5 more make 7.
TEST_F(Treatment, WaitsForWhatThePatientNeeds)
{
    patient->Bed_Order1 = 2;
    patient->LstOrder1 = {1};
    LieDown();
    Play(5);
    EXPECT_NEAR(patient->timeBed, 2, 0.05f);
    EXPECT_EQ(patient->Lst_IdOrder, std::vector{1});
    patient->isOrderDone_1 = true;
    patient->isCheckOrder = false;
    Play(5);
    EXPECT_NEAR(patient->timeBed, 7, 0.1f);
}

TEST_F(Treatment, LeavesABedThatHasToBeMade)
{
    LieDown();
    Play(10.1);
    EXPECT_FALSE(bed->isStart_Bed);
    EXPECT_FALSE(bed->isReady_Bed);
    EXPECT_TRUE(bed->isBedClean);
    EXPECT_EQ(bed->quilt->sprite, "devices/bed-used-sky");
    EXPECT_EQ(GameSetting::countCleanBed, 0);

    bed->AniReload();
    bed->CleanBlanket();
    bed->CleanBlanket(); // a clean one counts no more
    EXPECT_TRUE(bed->isReady_Bed);
    EXPECT_EQ(bed->quilt->sprite, "devices/bed-sky/front");
    EXPECT_EQ(GameSetting::countCleanBed, 1);
}

TEST_F(Treatment, TheBedMakerLeavesNothingToDo)
{
    GameData::SetDeviceAuto(1, 1);
    bed->LoadInfo();
    LieDown();
    Play(10.1);
    EXPECT_TRUE(bed->isReady_Bed);
}

// Of 10 seconds the doctor's part takes 0.5 and the assistant's 0.4. He examines until 5, she
// works from 6 to 10, and the second between belongs to neither; the three moments lie on either
// side of these limits.
TEST_F(Treatment, TheCounterSharesItsTimeBetweenDoctorAndAssistant)
{
    auto& shares = GameConfigManager::Instance->tableGameConfig;
    shares.Time_doctor_percent = 0.5f;
    shares.Time_nurse_percent = 0.4f;
    GameData::SetSpeed(3, 10);
    GameSetting::List_ID_OrderCheckUp.clear();
    patient->isNotSick = false; // so that he needs nothing
    SitDown();
    const struct
    {
        double until;
        const char *doctor, *assistant;
    } cases[] = {{4.9, "kham", "idleRight"}, {5.5, "work_front", "idleRight"}, {6.5, "work_front", "work"}};
    double now = 0;
    for (const auto& [until, doctor, assistant] : cases)
    {
        // The cases hold times since the start, so only the difference to the last one is played.
        Play(until - now);
        now = until;
        EXPECT_EQ(counter->_animation->Current(), doctor) << until;
        EXPECT_EQ(counter->_animationYT->Current(), assistant) << until;
    }
    EXPECT_FALSE(counter->_isFinish);
    Play(3.6);
    EXPECT_TRUE(counter->_isFinish);
}

// A served order becomes 0 in its place and isn't removed. With {0, 5} the clock still stands; it
// starts with {0, 0}.
TEST_F(Treatment, ACheckUpWaitsForAllOrders)
{
    patient->Lst_OrderCheck = {1, 5};
    patient->isNotSick = false;
    SitDown();
    Play(20);
    EXPECT_EQ(counter->_time, 0);
    counter->Lst_IdOrder[0] = 0;
    counter->ServeFinishOrder();
    Play(20);
    EXPECT_EQ(counter->_time, 0);
    counter->Lst_IdOrder[1] = 0;
    counter->ServeFinishOrder();
    Play(1);
    EXPECT_NEAR(counter->_time, 1, 0.05f);
}

class NewBeds : public DevicesWard
{
};

// Level 1 brings bed 3, but bed 4 needs the fourth slot, and its cover is gone only after the
// unlocking has played.
TEST_F(NewBeds, AreUnlockedByTheirUpgrade)
{
    Open(1);
    const auto beds = DevicesController::Instance;
    EXPECT_FALSE(beds->Bed(3)->isReady_Bed);
    LevelUp();
    EXPECT_TRUE(beds->Bed(3)->isReady_Bed);
    EXPECT_FALSE(beds->Bed(4)->isReady_Bed);
    GameData::SetSlot(1, 4);
    beds->Bed(4)->LoadLevelUp();
    Play(2);
    EXPECT_TRUE(beds->Bed(4)->isReady_Bed);
    EXPECT_FALSE(beds->Bed(4)->GrUnlock->Active());
}
