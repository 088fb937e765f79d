/*
 * Takes things from shelves and small machines of hospital 1 and watches how the stock in Min
 * climbs back towards Max. Stock starts each test at level 12 with its machines unpacked;
 * NewMachines chooses its own level to see them packed or just reached.
 */
#include "audio/SoundSource.h"
#include "data/GameData.h"
#include "devices/DevicesDrugstores.h"
#include "devices/DevicesNeedlesPasteurize.h"
#include "devices/DevicesTools.h"
#include "devices/DevicesWard.h"
#include "devices/DevicesWater.h"
#include "foundation/AudioManager.h"
#include "foundation/EventManager.h"
#include "staff/NurseController.h"

namespace
{
class Stock : public DevicesWard
{
protected:
    // The slots are set before the drugstore loads, so that its shelves get room for two, the
    // number the tests count with.
    void SetUp() override
    {
        Open(12);
        GameData::SetSlot(2, 2); // of each medicine
        DevicesDrugstores::Instance->LoadLevelUp();
        LevelUp();
    }
    static Ref<TypeMedicine> Shelf(DeviceSlot slot) { return Find<TypeMedicine>(slot); }
    static void Take(DeviceSlot slot, int things)
    {
        while (things-- > 0)
            Shelf(slot)->StartMedicine();
    }
};
}

// He is already busy with the ointment when the others run low. Then the bottles, with none left,
// come before the pills, with one left, although the pills were taken first.
TEST_F(Stock, ThePharmacistFillsTheEmptiestShelfFirst)
{
    Take(DeviceSlot::Ointment, 1);
    Play();
    EXPECT_TRUE(Shelf(DeviceSlot::Ointment)->isCheckMedicine);
    Take(DeviceSlot::Pills, 1);
    Take(DeviceSlot::Bottles, 2);
    EXPECT_TRUE(game.Until([] { return Shelf(DeviceSlot::Ointment)->Min == 2; }, 10));
    Play();
    EXPECT_TRUE(Shelf(DeviceSlot::Bottles)->isCheckMedicine);
    EXPECT_TRUE(game.Until([] { return Shelf(DeviceSlot::Bottles)->Min == 2; }, 10));
    EXPECT_TRUE(game.Until([] { return Shelf(DeviceSlot::Pills)->Min == 2; }, 10));
    Play();
    EXPECT_EQ(DevicesDrugstores::Instance->_animation->Current(), "Lose");
}

// The pills have the smaller stock, 1 against 2, but are full. Going by the stock alone would keep
// him there while the ointment lacks one.
TEST_F(Stock, ThePharmacistNeverWaitsAtAFullShelf)
{
    const auto pills = Shelf(DeviceSlot::Pills), ointment = Shelf(DeviceSlot::Ointment);
    pills->Max = pills->Min = 1;
    ointment->Max = 3;
    ointment->Min = 2;
    EXPECT_TRUE(game.Until([&] { return ointment->Min == 3; }, 10));
}

TEST_F(Stock, NothingWorksWhileTheLevelStandsStill)
{
    Take(DeviceSlot::Pills, 1);
    GameSetting::isPauseGame = true;
    // Twice the time that is enough for the refill once the pause is over.
    Play(20);
    EXPECT_EQ(Shelf(DeviceSlot::Pills)->Min, 1);
    GameSetting::isPauseGame = false;
    Play(10);
    EXPECT_EQ(Shelf(DeviceSlot::Pills)->Min, 2);
}

// Two cups are taken at once, yet the second is filled only after the first: one is back after one
// _wordTime, both after two.
TEST_F(Stock, AWaterTapFillsOneCupAfterTheOther)
{
    const auto water = Find<DevicesWater>(DeviceSlot::Water);
    water->Max = water->Min = 2;
    water->StartWater();
    water->StartWater();
    Play(water->_wordTime + 0.1);
    EXPECT_EQ(water->Min, 1);
    Play(water->_wordTime + 0.1);
    EXPECT_EQ(water->Min, 2);
}

// With room for three cups, one missing cup doesn't start the machine, even after ten seconds. The
// second one does, and then both are filled in a row.
TEST_F(Stock, TwoTapsLetTheThirdCupWait)
{
    GameData::SetRankUpgrade("RankDeviceItem14", 3);
    GameData::SetSlot(4, 3);
    const auto water = Find<DevicesWater>(DeviceSlot::Water);
    water->LoadInfo();
    water->StartWater();
    const auto runs = AudioManager::Instance->Object()->Find("Sound_water_machine_working");
    EXPECT_FALSE(runs && runs->Get<SoundSource>()->Playing());
    Play(10);
    EXPECT_EQ(water->Min, 2);
    water->StartWater();
    Play(2 * water->_wordTime + 0.1);
    EXPECT_EQ(water->Min, 3);
}

TEST_F(Stock, SuperMachineLeavesNoWaiting)
{
    GameSetting::isUsingSuperMachine = true;
    // The machines hear of the flag through this event, so the flag has to be set before it is
    // raised, here and when it is switched off.
    EventManager::RaiseOnUsingBoostSuperMachineEvent();
    const auto sterilizer = Find<DevicesNeedlesPasteurize>(DeviceSlot::Sterilizer);
    sterilizer->StartNeedlesPasteurize();
    Take(DeviceSlot::Pills, 1);
    game.Frames(1);
    EXPECT_EQ(sterilizer->Min, 1);
    EXPECT_TRUE(game.Until([] { return Shelf(DeviceSlot::Pills)->Min == 2; }, 1.5));

    GameSetting::isUsingSuperMachine = false;
    EventManager::RaiseOnUsingBoostSuperMachineEvent();
    sterilizer->TakeNeedlesPasteuriz();
    sterilizer->StartNeedlesPasteurize();
    // Looks just before and just after the full working time, to show that the normal speed is
    // back.
    Play(sterilizer->_wordTime - 0.1);
    EXPECT_EQ(sterilizer->Min, 0);
    Play(0.2);
    EXPECT_EQ(sterilizer->Min, 1);
}

TEST_F(Stock, AToolIsThereAgainInTheNextFrame)
{
    const auto tools = Find<DevicesTools>(DeviceSlot::Syringes);
    tools->StartTools();
    EXPECT_EQ(tools->Min, 0);
    game.Frames(1);
    EXPECT_EQ(tools->Min, 1);
}

// Neither the tap during the pause nor the one on a busy machine leaves a mark. The two taps after
// that leave one each.
TEST_F(Stock, OnlyATapInARunningLevelCallsTheNurse)
{
    const auto tools = Find<DevicesTools>(DeviceSlot::Syringes);
    const auto marks = [] { return NurseController::Instance->L_ObjShowClick.size(); };
    GameSetting::isPauseGame = true;
    game.Tap("device4");
    GameSetting::isPauseGame = false;
    tools->isStart = true;
    game.Tap("device4");
    EXPECT_EQ(marks(), 0u);
    tools->isStart = false;
    game.Tap("device4");
    game.Tap("device4");
    EXPECT_EQ(marks(), 2u);
    EXPECT_TRUE(tools->objShowClick);
}

class NewMachines : public DevicesWard
{
};

// The table keeps the mark that the syringes were unpacked, so loading the level-up again doesn't
// pack them once more. The forceps are not reached at level 6 and stay locked.
TEST_F(NewMachines, AreUnpackedOnce)
{
    Open(6);
    const auto syringes = Find<DevicesTools>(DeviceSlot::Syringes);
    const auto isPacked = [&syringes] { return syringes->_aniUnlock->Object()->Active(); };
    EXPECT_TRUE(isPacked());
    LevelUp();
    EXPECT_FALSE(isPacked());
    EXPECT_TRUE(syringes->isUnlock);
    EXPECT_EQ(DataManager::GetDataModel().tableDevices.GetInt("LV_Unlock16"), 1);
    syringes->LoadLevelUp();
    EXPECT_FALSE(isPacked());
    EXPECT_FALSE(Find<DevicesTools>(DeviceSlot::Forceps)->isUnlock);
}

// Each machine adds its order to its group, and the check-up list joins the groups: {1, 3} and {5}
// become {1, 3, 5}.
TEST_F(NewMachines, EnterTheirOrdersOnceTheyAreReached)
{
    Open(3); // ointment, bottles, water
    game.Frames(2);
    EXPECT_EQ(GameSetting::Group1, (std::vector{1, 3}));
    EXPECT_TRUE(GameSetting::Group2.empty());
    EXPECT_EQ(GameSetting::Group3, std::vector{5});
    EXPECT_EQ(GameSetting::List_ID_OrderCheckUp, (std::vector{1, 3, 5}));
}
