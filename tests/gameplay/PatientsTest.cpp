#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "gameplay/GameController.h"
#include "ui/RunningGame.h"

#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "foundation/GameSetting.h"

namespace
{
// Level 1 with its floor built; each test changes the row and starts it.
class Patients : public RunningGame
{
protected:
    void SetUp() override
    {
        TestGame::game.open("SceneGameplay");
        ASSERT_TRUE(game.Until([] { return static_cast<bool>(GameController::Instance); }));
        Play();
    }

    static CusController& Ward() { return *CusController::Instance; }
    static void Start() { GameController::Instance->PlayGame(); }
    static Ref<CusObject> First() { return Ward().ListCus.at(0); }
};
}

TEST_F(Patients, ComeInWavesThatAlternate)
{
    GameSetting::Cus = 100;
    GameSetting::Mode = 0;
    GameSetting::TimeInit = 20;
    Ward().ListCusWays = {3, 2};
    Ward().ListTimeInitWay = {5};
    Ward()._timeCreateCus = 2;
    Ward().Point_Cus = 100;
    Start();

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

TEST_F(Patients, WaitInBedForWhatTheyOrdered)
{
    Start();
    ASSERT_TRUE(game.Until([] { return !Ward().ListCus.empty() && First()->isInBar; }));
    EXPECT_TRUE(First()->CusOrder_->Object()->Active());
    First()->SetOnMouseDown();
    EXPECT_TRUE(First()->isSleep);
    First()->CusOrder_->OrderService(1);
    EXPECT_EQ(First()->Lst_IdOrder, std::vector{1});
}
