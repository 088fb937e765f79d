#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "gameplay/GameController.h"
#include "gameplay/ManagerHospital.h"
#include "popups/RunningGame.h"
#include "staff/NurseController.h"

namespace
{
class Floor : public RunningGame
{
protected:
    void SetUp() override
    {
        TestGame::game.open("SceneGameplay");
        ASSERT_TRUE(game.Until([] { return static_cast<bool>(NurseController::Instance); }));
    }
};
}

TEST_F(Floor, EveryDeviceIsReachedAtAPointThatTheNurseKnows)
{
    const auto nurse = NurseController::Instance;
    EXPECT_EQ(nurse->Nurse->Position(), nurse->List_Point.at(1)->Position());
    const auto devices = nurse->Object()->Parent()->GetBelow<DevicesController>();
    for (std::size_t slot = 1; slot < devices->Devices_All.size(); ++slot)
    {
        const auto device = devices->Devices_All[slot];
        ASSERT_TRUE(device) << slot;
        EXPECT_EQ(device->PointDevices, nurse->List_Point.at(static_cast<std::size_t>(device->Id_Devices) + 6)) << slot;
    }
}

TEST_F(Floor, IsBuiltAnewInPlaceOfTheOldOne)
{
    const auto old = GameController::Instance;
    ManagerHospital::Instance->InsHos();
    EXPECT_FALSE(old);
    EXPECT_TRUE(GameController::Instance);
    EXPECT_TRUE(NurseController::Instance->Nurse);
    game.Frames();
    EXPECT_EQ(World::FindAll<GameController>().size(), 1u);
}
