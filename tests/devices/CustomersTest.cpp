#include "devices/DevicesMedicineStore.h"
#include "devices/LaterWard.h"
#include "gameplay/CusManager.h"
#include "gameplay/CusMedicineStore.h"

namespace
{
// What patients get and pay at the machines of later hospitals.
using Customers = LaterWard;
}

TEST_F(Customers, OfThePharmacyPayForTheirOwnMedicineOnly)
{
    constexpr int kPills = 1;
    Open(3, 160);
    const auto store = DevicesMedicineStore::Instance;
    store->_isCheckStart = true;
    for (const char* const customer : {"first", "second"})
    {
        ASSERT_TRUE(game.Until([&] { return store->_isCusOrder; }, 60));
        store->Lst_IdOrder = {kPills};
        const int before = GameSetting::CoinCusFinish;
        store->LoadNurseServe(kPills);
        EXPECT_EQ(GameSetting::CoinCusFinish - before, CusManager::Revenue(kPills) + GameSetting::CoinCusFinishBed)
            << customer;
    }
}

TEST_F(Customers, OfThePharmacyAreDifferentPeople)
{
    Open(3, 160);
    const auto store = DevicesMedicineStore::Instance;
    store->_isCheckStart = true;
    store->_timeCreateCus = 0;
    game.Until([&] { return store->_ListCus.size() == 4; }, 10);
    std::set<std::string> looks;
    for (const auto& customer : store->_ListCus)
        looks.insert(customer->Get<CusObject>()->_animation->skins.at(0));
    EXPECT_GE(looks.size(), 3u);
}

TEST_F(Customers, PayTheRobotThatExaminedThemOnce)
{
    Open(6, 340);
    const auto patient = Patient(1, 1);
    patient->CountCoinCus = 50;
    patient->FinishRobotCheckup({}, true);
    EXPECT_EQ(GameSetting::CoinCusFinish, 50);
    patient->StartRoutine(patient->CusFinishOrder());
    EXPECT_EQ(GameSetting::CoinCusFinish, 50 + GameSetting::CoinCusFinishBed);
}

TEST_F(Customers, WaitLongerWithADrink)
{
    Open(4, 220);
    ASSERT_GT(GameSetting::TimeMachineWaterAuto, 1);
    CusController::Instance->InsCus(false);
    const auto patient = CusController::Instance->_cus;
    ASSERT_TRUE(game.Until([&] { return patient->Waits(); }, 20));
    patient->timeWaterVending = 0;
    const float before = patient->timeCus;
    Play();
    EXPECT_NEAR(patient->timeCus, before + GameSetting::TimeMachineWaterAuto, 0.1);
}
