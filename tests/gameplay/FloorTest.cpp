/*
 * Checks the hospital floor in the running gameplay scene: where the nurse stands at devices, how
 * a floor is replaced and whether it fits a narrow screen. The fixture opens the scene and waits
 * for the nurse, and tests that need another floor call InsHos on the ManagerHospital.
 */
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "downloads/DownloadBundleHospital.h"
#include "draw/Camera.h"
#include "draw/View.h"
#include "foundation/GameSetting.h"
#include "foundation/Hospitals.h"
#include "gameplay/GameController.h"
#include "gameplay/ManagerHospital.h"
#include "popups/RunningGame.h"
#include "staff/NurseController.h"
#include "ui/TapArea.h"

namespace
{
class Floor : public RunningGame
{
protected:
    void SetUp() override
    {
        TestGame::game.open("SceneGameplay");
        // The nurse appears only some frames after the scene is opened. If she never does, the
        // failed ASSERT keeps the test body from running.
        ASSERT_TRUE(game.Until([] { return static_cast<bool>(NurseController::Instance); }));
    }
};
}

TEST_F(Floor, EveryDeviceIsReachedAtAPointThatTheNurseKnows)
{
    const auto nurse = NurseController::Instance;
    EXPECT_EQ(nurse->Nurse->Position(), nurse->List_Point.at(1)->Position());
    const auto devices = nurse->Object()->Parent()->GetBelow<DevicesController>();
    // Slots are checked from 1, and an empty one is allowed.
    for (std::size_t slot = 1; slot < devices->Devices_All.size(); ++slot)
    {
        const auto device = devices->Devices_All[slot];
        if (!device)
            continue;
        const auto& stand = device->PointDevices;
        EXPECT_TRUE(stand && stand == devices->ListPointDevices.at(slot)) << "slot " << slot;
        // A stand is either a point of its own or the waypoint at Id_Devices + 6, so a device with
        // id 2 may use List_Point[8] but no other.
        const bool isOwnPlace = std::ranges::count(nurse->List_Point, stand) == 0;
        EXPECT_TRUE(isOwnPlace || stand == nurse->List_Point.at(static_cast<std::size_t>(device->Id_Devices) + 6))
            << "slot " << slot << " stands at another device's waypoint";
    }
}

TEST_F(Floor, IsBuiltAnewInPlaceOfTheOldOne)
{
    const auto old = GameController::Instance;
    ManagerHospital::Instance->InsHos();
    // The old reference must turn false at once, before any frame has run, and the new floor must
    // already be there.
    EXPECT_FALSE(old);
    EXPECT_TRUE(GameController::Instance);
    EXPECT_TRUE(NurseController::Instance->Nurse);
    game.Frames();
    EXPECT_EQ(World::FindAll<GameController>().size(), 1u);
}

TEST_F(Floor, IsWholeOnNearlySquareScreens)
{
    View::ScreenSize({1024, 768});
    for (int hospital = 1; hospital <= Hospitals::kLast; ++hospital)
    {
        // The hospital and its bundle are chosen first, as InsHos builds the floor from them.
        GameSetting::IDHospital(hospital);
        DownloadBundleHospital::UseBuilt(hospital);
        ManagerHospital::Instance->InsHos();
        game.Frames();
        // Half the visible width: on this 4:3 screen a camera size of 6 shows 8 units to each side
        // of the middle.
        const float seen = Camera::Main()->Size() * View::Aspect();
        for (const auto& device : World::FindAll<Devices>())
            if (const auto area = device->Get<TapArea>())
            {
                // The tap area's offset and size are scaled with the floor. At scale 0.5, a device
                // at x 4 with offset 1 and width 2 has its middle at 4.5 and its outer edge at 5.
                const float scale = GameController::Instance->Object()->Scale().x;
                const float middle = device->Object()->Position().x + scale * area->offset.x;
                EXPECT_LT(std::abs(middle) + scale * area->size.x / 2, seen)
                    << device->Object()->Name() << " of hospital " << hospital;
            }
    }
    // Hospital and screen size outlive the test, so they are set back for those that follow.
    GameSetting::IDHospital(1);
    View::ScreenSize({1920, 1080});
}
