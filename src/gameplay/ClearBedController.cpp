/*
 * Runs the notice window of a level: it shows the one picture that fits
 * GameSetting::NotificationGamePlay and closes by itself after a set time. For a bed to make, it
 * also moves its picture to that bed. While it does so isShowClear is set in GameController, and
 * closing takes it back.
 */
#include "gameplay/ClearBedController.h"

#include "core/Clocks.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGameConfig.h"
#include "gameplay/GameController.h"
#include "staff/NurseController.h"

namespace
{
constexpr int kBedToMake = 2; // notice
}

void ClearBedController::OnFirstFrame()
{
    _wordTime = GameConfigManager::Instance->tableGameConfig.TimeDestroyHandClear;
    // The place in the list is the number of the notice; places may be empty.
    for (std::size_t i = 0; i < objNotification.size(); ++i)
        if (objNotification[i])
            objNotification[i]->Active(static_cast<int>(i) == GameSetting::NotificationGamePlay);
    if (GameSetting::NotificationGamePlay == kBedToMake)
        ShowHand(GameController::Instance->iDBedClearBed);
    if (NurseController::Instance->nurseMovement->MayThrow())
        txtTray->Term("Level/TrayFullBin");
}

void ClearBedController::OnFrame()
{
    _time += Clocks::FrameTime();
    // The time runs out through the same way as the button, so the flags are cleared in both
    // cases.
    if (_time >= _wordTime)
        OnClickBtnClose();
}

void ClearBedController::OnClickBtnClose()
{
    // The controller may be gone by the time the window closes.
    if (const auto driver = GameController::Instance)
        driver->isCheck = driver->isShowClear = false;
    PopWindowsBase::OnClickBtnClose();
}

void ClearBedController::ShowHand(int ID)
{
    GameController::Instance->isShowClear = true;
    // The ring's point on the bed gives the place. Here the picture must exist, as it is used
    // without a look whether it is empty.
    objNotification.at(kBedToMake)->Position(DevicesController::Instance->Bed(ID)->PointShowRing->Position());
}
