/*
 * Checks how the nurse works through the places she is sent to, what she carries and how she makes
 * beds. Send puts a device at the end of her queue, and she walks to it, works there and goes on
 * to the next until IsIdle holds. Tests stop her at a chosen moment by waiting for isMoving,
 * isNurseBusy or the length of the queue. The tray is a list with fixed places in which 0 stands
 * for an empty one.
 */
#include "staff/StaffWard.h"

#include "core/Clocks.h"
#include "staff/NurseShowClick.h"

namespace
{
class NurseInWard : public StaffWard
{
protected:
    // Joins the numbers shown on the marks in the order of the queue, so three waiting taps read
    // "123".
    static std::string Marks()
    {
        std::string texts;
        for (const auto& mark : Queue().L_ObjShowClick)
            texts += mark->Get<NurseShowClick>()->txtNurseClick->Text();
        return texts;
    }
};
}

TEST_F(NurseInWard, GoesWhereSheIsSentInTheOrderOfTheTaps)
{
    for (const auto slot : {DeviceSlot::TrashCan, DeviceSlot::TrashCan, DeviceSlot::Pills})
        Send(slot);
    EXPECT_EQ(Marks(), "123");
    // One of three stops is done. The two that remain are numbered anew from 1, and the second tap
    // on the same device still counts.
    ASSERT_TRUE(game.Until([] { return Queue()._l_End.size() == 2; }));
    EXPECT_EQ(Marks(), "12");
    EXPECT_EQ(Nurse().Object()->Position(), Device(DeviceSlot::TrashCan)->PointDevices->Position());
    ASSERT_TRUE(game.Until(IsIdle));
    EXPECT_EQ(Nurse().Object()->Position(), Device(DeviceSlot::Pills)->PointDevices->Position());
}

TEST_F(NurseInWard, WalksFasterForAnAdvert)
{
    const auto speed = []
    {
        // The speed is worked out in this call, so it has to run again after the setting has
        // changed.
        Nurse().UsingBoostRocket();
        return Nurse()._speedNurse;
    };
    const float usual = speed();
    GameSetting::MoreAdsNurseSpeed = 20;
    // The setting is a percentage: 20 makes the speed 1 + 20 / 100 = 1.2 times the usual one.
    EXPECT_FLOAT_EQ(speed(), usual * 1.2f);
}

TEST_F(NurseInWard, CalledOffOnHerWayEndsItFirst)
{
    for (const auto slot : {DeviceSlot::TrashCan, DeviceSlot::Pills, DeviceSlot::Water})
        Send(slot);
    Play(0.5);
    // She is between two places here, so the stop she is heading for stays and the two behind it
    // go.
    Queue().RemoveAllListPoint();
    EXPECT_EQ(Marks(), "1");
    ASSERT_TRUE(game.Until(IsIdle));
    EXPECT_EQ(Nurse().Object()->Position(), Device(DeviceSlot::TrashCan)->PointDevices->Position());
    Visit(DeviceSlot::Pills);
}

TEST_F(NurseInWard, CalledOffAtWorkStaysWhereSheIs)
{
    Send(DeviceSlot::TrashCan);
    Send(DeviceSlot::Pills);
    ASSERT_TRUE(game.Until([] { return Nurse().isNurseBusy; }));
    Queue().RemoveAllListPoint();
    // Long enough for her to walk to the pills if that stop were still in the queue.
    Play(5);
    EXPECT_TRUE(IsIdle());
    EXPECT_EQ(Nurse().Object()->Position(), Device(DeviceSlot::TrashCan)->PointDevices->Position());
}

TEST_F(NurseInWard, StandsStillDuringAPause)
{
    Send(DeviceSlot::TrashCan);
    Play(0.5);
    GameController::Instance->PauseGame();
    const Vec2 place = Nurse().Object()->Position();
    Play(1);
    EXPECT_EQ(Nurse().Object()->Position(), place);
    GameController::Instance->ResumeGame();
    EXPECT_TRUE(game.Until(IsIdle));
}

TEST_F(NurseInWard, IsDrawnAsHerWaySays)
{
    const auto at = [](int point) { return Queue().List_Point.at(static_cast<std::size_t>(point))->Position(); };
    const struct
    {
        // The drawing order depends on both ends of the way but not on its direction: 0 to 29 and
        // 29 to 0 both give 16.
        int from, to, order;
    } cases[] = {{0, 29, 16}, {29, 0, 16}, {0, 0, 4}, {22, 4, 3}, {7, 0, 10}, {27, 28, 13}};
    for (const auto& [from, to, order] : cases)
    {
        Queue().NurseSetLayer_->SetLayerMove(at(from), at(to));
        EXPECT_EQ(Nurse().anmin->order, order) << from << " to " << to;
    }
}

TEST_F(NurseInWard, TakesOneThingForEachTapUntilHerTrayIsFull)
{
    Carry({0, 0});
    // With equal bounds the device has no range left to choose from, so what it gives is 3.
    Device(DeviceSlot::Bottles)->Min = 3;
    Device(DeviceSlot::Bottles)->Max = 3;
    for (int i = 0; i < 3; ++i)
        Send(DeviceSlot::Bottles);
    ASSERT_TRUE(game.Until(IsIdle));
    // Three taps meet two empty places, so the third adds nothing.
    EXPECT_EQ(Tray(), (std::vector{3, 3}));
}

TEST_F(NurseInWard, ThrowsAwayThingsButNoResults)
{
    Carry({101, 22});
    Visit(DeviceSlot::TrashCan);
    // Neither 101 nor 22 may be thrown away, so the visit doesn't count as one that emptied
    // anything.
    EXPECT_FALSE(GameSetting::CusTrash);
    Carry({4, 101, 8});
    Visit(DeviceSlot::TrashCan);
    EXPECT_TRUE(GameSetting::CusTrash);
    // The places of 4 and 8 become 0 and 101 stays in the middle, since the tray doesn't close up.
    EXPECT_EQ(Tray(), (std::vector{0, 101, 0}));
}

TEST_F(NurseInWard, BringsEachPatientWhatIsMissing)
{
    const auto patient = Patient(3, 2, {4, 3, 4});
    Carry({4, 1});
    Visit(BedSlot(3)); // nobody treats him yet
    EXPECT_EQ(Tray(), (std::vector{4, 1}));

    PutDoctor(3);
    Visit(BedSlot(3));
    EXPECT_EQ(Tray(), (std::vector{0, 1}));
    // He ordered 4 twice and she brought it once, so one 4 is still owed.
    EXPECT_EQ(patient->Lst_IdOrder, (std::vector{3, 4}));
    EXPECT_FALSE(patient->CusOrder_->_imgOrder->Object()->Active());

    Carry({4, 4});
    Visit(BedSlot(3));
    // Just one 4 was missing, so the second stays on the tray.
    EXPECT_EQ(Tray(), (std::vector{0, 4}));
    EXPECT_TRUE(patient->CusOrder_->_imgOrder2->Object()->Active());
    EXPECT_FALSE(patient->CusOrder_->_imgOrder3->Object()->Active());
}

TEST_F(NurseInWard, MakesABedInTwoSecondsWithoutCountingPauses)
{
    Bed(2)->isReady_Bed = false;
    Bed(2)->isUnlock = true;
    Send(BedSlot(2));
    ASSERT_TRUE(game.Until([] { return Bed(2)->iscleaning; }));
    Play(1);
    GameController::Instance->PauseGame();
    Play(3);
    EXPECT_TRUE(Bed(2)->iscleaning);
    GameController::Instance->ResumeGame();
    // Working time so far is 1 + 0.9 = 1.9 seconds. The three seconds of the pause don't count,
    // and the next 0.2 take it past two.
    Play(0.9);
    EXPECT_TRUE(Bed(2)->iscleaning);
    Play(0.2);
    EXPECT_FALSE(Bed(2)->iscleaning);
    EXPECT_EQ(Nurse().Object()->Position(), Bed(2)->PointDevices->Position());
}

TEST_F(NurseInWard, LeavesTheBedToTheMachine)
{
    Bed(2)->isReady_Bed = false;
    Send(BedSlot(2));
    ASSERT_TRUE(game.Until([] { return Bed(2)->iscleaning; }));
    Nurse().UsingBoostClearMachine();
    EXPECT_FALSE(Bed(2)->iscleaning);
    Play(0.5);
    EXPECT_TRUE(IsIdle());
    // Set by hand to catch a timer of hers that was left running, which would clear it within
    // these two seconds.
    Bed(2)->iscleaning = true;
    Play(2);
    EXPECT_TRUE(Bed(2)->iscleaning); // her own work doesn't end it again
}

TEST_F(NurseInWard, WalksOnWhereSheLooksAlready)
{
    Carry({0, 0});
    Device(DeviceSlot::Water)->Min = 1;
    Send(DeviceSlot::Water);
    ASSERT_TRUE(game.Until([] { return Nurse().isNurseBusy; }));
    Send(DeviceSlot::Forceps);
    ASSERT_TRUE(game.Until([] { return Nurse().isMoving; }));
    // Looks at each step of the first unit of her way. The walking animation must repeat from the
    // start, even if she faces the right way already and needs no turn.
    for (const Vec2 start = Nurse().Object()->Position(); (Nurse().Object()->Position() - start).Length() < 1; Play())
        EXPECT_TRUE(Nurse().anmin->loop);
}
