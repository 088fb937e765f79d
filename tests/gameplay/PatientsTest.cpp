#include "data/DataManager.h"
#include "data/HeartController.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "gameplay/CusManager.h"
#include "gameplay/CusOrder.h"
#include "gameplay/GameController.h"
#include "gameplay/RunningWard.h"
#include "gameplay/UIGameplay.h"
#include "popups/UIController.h"
#include "staff/NurseController.h"

#include <gmock/gmock.h>

namespace
{
// Level 3, in which waiting costs patience. Each test changes the row and starts it.
class Patients : public RunningWard
{
protected:
    void SetUp() override
    {
        OpenWard(3);
        GameSetting::Cus = 100;
        GameSetting::Check = 0;
    }

    static void Start() { GameController::Instance->PlayGame(); }
    static void Start(float patience)
    {
        Start();
        CusController::TimeWait_Cus = patience;
    }

    Ref<CusObject> Waiting(std::size_t index = 0)
    {
        EXPECT_TRUE(game.Until([index] { return Ward().ListCus.size() > index && Ward().ListCus[index]->isInBar(); }));
        return Ward().ListCus.at(index);
    }
};
}

TEST_F(Patients, ComeInWavesThatAlternate)
{
    GameSetting::TimeInit = 20;
    Ward().ListCusWays = {3, 2};
    Ward().ListTimeInitWay = {5};
    Ward()._timeCreateCus = 2;
    Start(1000);
    Ward().Point_Cus = 100;

    std::vector<int> times;
    for (int second = 1; second <= 60; ++second)
    {
        const int before = Ward().MaxCusInit;
        Play(1);
        if (Ward().MaxCusInit > before)
            times.push_back(second);
    }
    EXPECT_EQ(times, (std::vector{3, 8, 13, 33, 38, 58}));
}

TEST_F(Patients, MoveUpWhenAPlaceInFrontIsFree)
{
    Ward().ListCusWays = {10};
    Ward().ListTimeInitWay = {1};
    Start(1000);
    Waiting(3);
    EXPECT_EQ(Ward().MinCusInit, 4);
    const auto second = Ward().ListCus[1], last = Ward().ListCus[3];
    const int front = Ward().ListCus[0]->id_Point;

    Ward().ListCus[0]->SetOnMouseDown();
    EXPECT_EQ(second->id_Point, front);
    EXPECT_EQ(last->id_Point, front + 2);
    Play(4);
    EXPECT_EQ(second->Object()->Position(), Ward().NextPoint.at(static_cast<std::size_t>(front))->Object()->Position());
    EXPECT_EQ(Ward().MinCusInit, 4); // the next one took the place at the end
}

TEST_F(Patients, AreNotMovedUpInTheQueueThatTheyLeave)
{
    Ward().ListTimeInitWay = {1};
    Start(1000);
    const auto patient = Waiting();
    const auto nearest = Ward().NextPoint.front();
    nearest->Object()->Active(true); // somebody has just got up from the other chair
    patient->isNotSick = true;
    patient->SetOnMouseDown();
    ASSERT_TRUE(patient->isCheckup());
    EXPECT_NE(nearest->cus, patient);
}

TEST_F(Patients, PayLessTheLongerTheyWait)
{
    GameSetting::CoinBed = 5;
    Start(20);
    const auto patient = Waiting();
    struct Case
    {
        float left;
        int coins;
        const char* pose;
    };
    for (const auto& [left, coins, pose] :
         {Case{0.51f, 5, "Order2"}, Case{0.49f, 2, "Waiting2"}, Case{0.26f, 2, "Waiting2"}, Case{0.2f, 0, "Angry2"}})
    {
        patient->timeCus = left * patient->TimeWait_Cus;
        Play();
        EXPECT_EQ(patient->CoinBed, coins) << left;
        EXPECT_EQ(patient->_animation->Current(), pose) << left;
    }
    patient->patience.Add(100);
    Play();
    EXPECT_EQ(patient->CoinBed, 5);
    EXPECT_EQ(patient->_animation->Current(), "Order2");
}

TEST_F(Patients, LeaveOnFootWhenTheirPatienceHasRunOut)
{
    GameSetting::Cus = 1;
    Start(5);
    const auto patient = Waiting();
    Play(5.5);
    EXPECT_TRUE(patient->isLeave());
    EXPECT_EQ(Ward().MinCusInit, 0);
    EXPECT_FALSE(patient->CusOrder_->Object()->Active());
    EXPECT_TRUE(game.Until([] { return Ward().ListCus.empty(); }, 10));
    EXPECT_EQ(GameSetting::CusOutOrder, 1);
    EXPECT_FALSE(patient);
}

TEST_F(Patients, StandStillWhileTheLevelIsPaused)
{
    Start(1000);
    Play(2);
    const auto patient = Ward().ListCus.at(0);
    const Vec2 place = patient->Object()->Position();
    GameController::Instance->PauseGame();
    Play(5);
    EXPECT_EQ(patient->Object()->Position(), place);
    EXPECT_EQ(Ward().ListCus.size(), 1u);
    GameController::Instance->ResumeGame();
    Play(1);
    EXPECT_NE(patient->Object()->Position(), place);
}

TEST_F(Patients, NeedThingsAtTheirMomentsOfTheTreatment)
{
    Start(1000);
    const auto patient = Waiting();
    patient->TimeHospitalBed_Cus = 12;
    using Moments = std::array<float, 3>;
    const std::array<Moments, 4> moments{
        {Moments{0, 0, 0}, Moments{0.01f, 0, 0}, Moments{0.01f, 6, 0}, Moments{0.01f, 4, 8}}};
    for (std::size_t orders = 0; orders < moments.size(); ++orders)
    {
        patient->Cus_NumOrder = static_cast<int>(orders);
        patient->LoadOrder();
        EXPECT_EQ((Moments{patient->Bed_Order1, patient->Bed_Order2, patient->Bed_Order3}), moments.at(orders));
    }
}

TEST_F(Patients, ShowOnlyWhatIsStillToBeBrought)
{
    Start(1000);
    const auto patient = Waiting();
    patient->SetOnMouseDown();
    ASSERT_TRUE(patient->isSleep());
    patient->LstOrder1 = {1, 3, 5};
    patient->CusOrder_->OrderService(1);

    const auto bring = [&patient](int place)
    {
        patient->Lst_IdOrder.at(static_cast<std::size_t>(place)) = 0;
        patient->LoadNurseServe(place);
        patient->MedicineFinish(20);
        patient->Lst_IdOrder.erase(patient->Lst_IdOrder.begin() + place);
    };
    bring(0);
    bring(0);
    EXPECT_FALSE(patient->CusOrder_->_imgOrder2->Object()->Active());
    EXPECT_TRUE(patient->CusOrder_->_imgOrder3->Object()->Active());
    patient->isCheckOrder = true;
    bring(0);
    EXPECT_FALSE(patient->isCheckOrder);
    EXPECT_EQ(patient->CountCoinCus, 60);
    EXPECT_EQ(GameSetting::countServedOrder, 1);
}

TEST_F(Patients, TakeATapOnWhatTheyNeedForTheirBed)
{
    Start(1000);
    const auto patient = Waiting();
    patient->SetOnMouseDown();
    Play(1);
    patient->CusOrder_->ClickOderDoctor();
    patient->LstOrder1 = {1};
    ASSERT_TRUE(game.Until([&] { return patient->isCheckOrder; }));
    Play(0.5);
    game.Tap("bubble/order");
    const auto bed = DevicesController::Instance->Bed(patient->id_Bed);
    EXPECT_EQ(NurseController::Instance->_l_End, std::vector{bed->Id_Devices});
}

TEST_F(Patients, TakeATapForTheCounterWhereTheyAreExamined)
{
    Start(1000);
    const auto patient = Waiting();
    patient->isNotSick = true;
    patient->SetOnMouseDown();
    ASSERT_TRUE(patient->isCheckup());
    Play(1);
    game.Tap(*patient->Object());
    const auto counter = DevicesController::Instance->Find(DeviceSlot::CheckupCounter);
    EXPECT_EQ(NurseController::Instance->_l_End, std::vector{counter->Id_Devices});
}

TEST_F(Patients, AreServedFromTheBoostersButton)
{
    Start(1000);
    const auto patient = Waiting();
    patient->SetOnMouseDown();
    patient->LstOrder1 = {1, 3};
    patient->isCheckOrder = true;
    patient->CusOrder_->OrderService(1);

    const Vec2 button{6, -4};
    patient->UseBoostRobotService(button);
    const auto thing = UIController::Instance->uiCanvas->Object()->Children().back();
    EXPECT_LT((thing->Position() - button).Length(), 0.5f);
    Play(0.6);
    EXPECT_FALSE(thing);
    EXPECT_TRUE(patient->Lst_IdOrder.empty());
    EXPECT_FALSE(patient->isCheckOrder);
}

TEST_F(Patients, PayTheirBillWhenTheyAreWell)
{
    GameSetting::Cus = 2;
    GameSetting::CoinCusFinishBed = 10;
    Start(1000);
    for (const int cured : {1, 2})
    {
        GameSetting::isUsingDoubleRevenue = cured == 2;
        const auto patient = Waiting();
        patient->SetOnMouseDown();
        patient->CountCoinCus = 20;
        const int paid = GameSetting::CoinCusFinish;
        patient->StartRoutine(patient->CusFinishOrder());
        EXPECT_EQ(GameSetting::CoinCusFinish, paid + (cured == 2 ? 60 : 30));
        EXPECT_EQ(GameSetting::CusFinishOrder, cured);
        EXPECT_THAT(Ward().lstSavedPatient, testing::Contains(patient->idPatient)); // for the album
        Play(2.1);
        EXPECT_FALSE(patient);
    }
    EXPECT_TRUE(Ward().ListCus.empty());
}

TEST_F(Patients, HaveThePatienceThatAnAdvertAdds)
{
    Start(20);
    const float usual = Waiting(0)->TimeWait_Cus;
    GameSetting::MoreAdsCusPatience = 7;
    EXPECT_FLOAT_EQ(Waiting(1)->TimeWait_Cus, usual + 7);
}

TEST_F(Patients, CountAsGoneWhenTheyCannotCome)
{
    GameSetting::Cus = 1;
    Ward()._cusInit.clear();
    Start();
    EXPECT_TRUE(game.Until([] { return GameSetting::CusOutOrder == 1; }, 10));
    EXPECT_TRUE(Ward().ListCus.empty());
    EXPECT_EQ(Ward().MinCusInit, 0);
}

TEST_F(Patients, PayForThingsWhatTheirMakerEarns)
{
    for (const auto& [slot, coins] : {std::pair{DeviceSlot::Ointment, 20}, std::pair{DeviceSlot::RecordDesk, 7}})
        DevicesController::Instance->Find(slot)->Revenue = coins;
    for (const auto& [order, coins] :
         {std::pair{1, 20}, std::pair{72, 7}, std::pair{76, 0}, std::pair{16, 0}, std::pair{250, 0}})
        EXPECT_EQ(CusManager::Revenue(order), coins) << order;
}

TEST_F(Patients, TheLevelTakesALifeOnlyForThoseWhoStayAwayWhileItRuns)
{
    const auto lives = [] { return HeartController::GetCurrentHeart(); };
    const int before = 8; // as a gold pass has left them
    DataManager::m_DataCurrency().CurrentHeart(before);
    const auto costOfAPause = [&]
    {
        World::Pause(true);
        const int paid = before - lives();
        World::Pause(false);
        EXPECT_EQ(lives(), before);
        return paid;
    };
    EXPECT_EQ(costOfAPause(), 0); // the popup before it is open
    Start();
    EXPECT_EQ(costOfAPause(), 1);
    GameController::Instance->CheatGamewin();
    EXPECT_EQ(costOfAPause(), 0);
}

TEST_F(Patients, NobodyGetsALifeBackThatHeDidNotHave)
{
    Start();
    HeartController::SetNumHeart(0);
    World::Pause(true);
    World::Pause(false);
    EXPECT_EQ(HeartController::GetCurrentHeart(), 0);
}

TEST_F(Patients, LeaveAngryUnderACloudWhenTheirPatienceHasRunOut)
{
    Start(20);
    const auto patient = Waiting();
    patient->timeCus = 0.01f;
    Play(0.5);
    ASSERT_TRUE(patient->isLeave());
    EXPECT_EQ(patient->_animation->Current(1), "angry");
    EXPECT_TRUE(patient->storm->ActiveInTree());
}

TEST_F(Patients, AreCoveredAndPayOnceTheyHaveLanded)
{
    Start(1000);
    const auto patient = Waiting();
    patient->isNotSick = false;
    patient->SetOnMouseDown();
    ASSERT_TRUE(patient->isSleep()); // by the rules he lies there at once
    EXPECT_TRUE(patient->Hops());
    EXPECT_FALSE(patient->CusOrder_->isOderDoctor);
    Play(0.2);
    EXPECT_FALSE(patient->CusOrder_->ObjOrder.at(4)->Active());
    Play(0.4);
    EXPECT_TRUE(patient->CusOrder_->isOderDoctor);
    EXPECT_TRUE(patient->CusOrder_->ObjOrder.at(4)->Active());
}

TEST_F(Patients, AreCountedAsTheyPayAlsoWhileTheirPatienceIsFrozen)
{
    Start(1000);
    const auto patient = Waiting();
    patient->isNotSick = false;
    GameSetting::isUsingFreeze = GameSetting::isUsingDoubleRevenue = true;
    GameSetting::TimeBoostFreeze = 1000;
    patient->SetOnMouseDown();
    Play(4);
    ASSERT_GT(GameSetting::CoinCusFinish, 0);
    EXPECT_EQ(UIGameplay::Instance->txtCoin->Text(), std::to_string(GameSetting::CoinCusFinish));
}

TEST_F(Patients, AHopEndsWhenTheRulesMoveHimOn)
{
    Start(1000);
    const auto patient = Waiting();
    GameSetting::isUsingSuperMachine = true;
    patient->isNotSick = true;
    patient->SetOnMouseDown();
    patient->Lst_OrderCheck.clear();
    patient->FinishCheckup();
    EXPECT_EQ(patient->_animation->Object()->Position(), patient->Object()->Position());
    Play(0.5);
    EXPECT_EQ(patient->_animation->Object()->Position(), patient->Object()->Position());
    EXPECT_EQ(patient->_animation->Current(), patient->patience.MoodPose());
}

TEST_F(Patients, OfATutorialStayWhereTheyArePut)
{
    Start();
    Ward().InitCusTutorials(false, 0, {}, false);
    const auto patient = Ward()._cus;
    const Vec2 place = patient->Object()->Position();
    for (int i = 0; i < 30; ++i)
    {
        Play(0.1);
        EXPECT_LT((patient->Object()->Position() - place).Length(), 0.1f);
    }
}

// A beginner may look round as long as he likes.
TEST_F(Patients, LosePatienceFromTheThirdLevelOn)
{
    for (const int level : {1, 2, 3})
    {
        DataManager::GetDataWorldmap(1).Level(level);
        if (level == 1)
            Start(20);
        const auto patient = Waiting();
        const float before = patient->timeCus;
        Play(1);
        EXPECT_EQ(patient->timeCus < before, level == 3) << level;
    }
}
