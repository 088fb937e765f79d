/*
 * Follows heart doctors from the call at a bed to their way home, with two of them hired. Call
 * puts a patient into a bed and clicks his wish for a doctor, DoctorController sends one if one is
 * free, and ExitTimeLest sends him home again. Tests wait for isReady before they let a doctor
 * leave.
 */
#include "staff/StaffWard.h"

#include "data/GameData.h"

namespace
{
constexpr int kHeart = 3;

// Two heart doctors are hired, a woman and a man.
class Doctors : public StaffWard
{
protected:
    void SetUp() override
    {
        StaffWard::SetUp();
        // The number and the list of genders describe the same people and have to agree: 2 and two
        // entries.
        Room().Hired(kHeart) = 2;
        Room().Genders(kHeart) = {0, 1};
    }

    static DoctorController& Room() { return *DoctorController::Instance; }
    // This is the doctor made last, so another Call changes the answer. Keep the reference if an
    // earlier one is needed later.
    static Ref<DoctorMovement> Last() { return Room().doctor->Get<DoctorMovement>(); }
    static void Call(int bed)
    {
        const auto patient = Patient(bed, kHeart);
        patient->CusOrder_->ShowOrderDoctor();
        patient->CusOrder_->ClickOderDoctor();
    }
};
}

TEST_F(Doctors, ComeToTheBedAndGoHomeAgain)
{
    Call(4);
    ASSERT_TRUE(game.Until([] { return Last()->isReady; }));
    EXPECT_EQ(Bed(4)->_doctor, Last());
    // Beds count from 1 and this list from 0, so bed 4 has its place at index 3.
    EXPECT_EQ(Last()->Object()->Position(), Room().BOff.at(3)->Object()->Position());
    EXPECT_EQ(Room().Busy(kHeart), 1);
    Last()->ExitTimeLest();
    EXPECT_TRUE(Room().CheckHaveDoctorLeaving());
    ASSERT_TRUE(game.Until([] { return Room().Doctor.empty(); }));
    EXPECT_EQ(Room().Busy(kHeart), 0);
    // The woman went first and joins the end of the line when she is back: {0, 1} becomes {1, 0}.
    EXPECT_EQ(Room().Genders(kHeart), (std::vector{1, 0}));
}

TEST_F(Doctors, ComeOnlyWhileOneIsFree)
{
    EXPECT_EQ(Room().FaceOfNext(kHeart).name, Room().women.at(kHeart).name);
    Call(1);
    EXPECT_EQ(Room().FaceOfNext(kHeart).name, Room().SpritesDoctor.at(kHeart).name);
    Call(2);
    Call(3);
    EXPECT_EQ(Room().Doctor.size(), 2u);
    // The third call finds both doctors out, so the click doesn't count and the picture falls back
    // to the one at 0.
    EXPECT_FALSE(CusController::Instance->_cus->CusOrder_->isClickOderDoctor);
    EXPECT_EQ(CusController::Instance->_cus->CusOrder_->_imgDoctor->Sprite().name, Room().SpritesDoctor.at(0).name);
}

TEST_F(Doctors, TakeTheLampThatIsFree)
{
    Call(1);
    const auto first = Last();
    Call(2);
    EXPECT_EQ(Last()->ID_Doctor, 1);
    ASSERT_TRUE(game.Until([&] { return first->isReady; }));
    first->ExitTimeLest();
    ASSERT_TRUE(game.Until([] { return Room().Busy(kHeart) == 1; }));
    Call(3);
    // Number 0 became free when the first doctor got home, and it is given out again before a new
    // number.
    EXPECT_EQ(Last()->ID_Doctor, 0);
}

TEST_F(Doctors, FinishTheirWayHomeAfterTheLevel)
{
    Call(5);
    ASSERT_TRUE(game.Until([] { return Last()->isReady; }));
    Last()->ExitTimeLest();
    Room().LoadDoctorEndGame();
    GameSetting::isEndGame = true;
    EXPECT_TRUE(game.Until([] { return !Room().CheckHaveDoctorLeaving(); }));
}

TEST_F(Doctors, NeverWalkThroughAClosedDoor)
{
    Call(4);
    ASSERT_TRUE(game.Until([] { return Last()->isReady; }));
    // The door has to be shut first, or finding it open later would prove nothing.
    ASSERT_TRUE(game.Until([] { return Room().AniDoor->Current() == "close"; }));
    Last()->ExitTimeLest();
    const Vec2 door = Room().poDoor->Object()->Position();
    ASSERT_TRUE(game.Until([&] { return (Last()->Object()->Position() - door).Length() < 0.3f; }));
    EXPECT_EQ(Room().AniDoor->Current(), "open");
}
