/*
 * Puts up a numbered notice by storing its number in GameSetting and then opening the notification
 * window. Each request ends in ShowNotice, and isCheck holds back further ones while a notice is
 * up. These methods set isCheck but do not clear it.
 */
#include "gameplay/LevelNotices.h"

#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "foundation/GameSetting.h"
#include "popups/UIController.h"

namespace
{
constexpr int kBedsWithoutEmergencies = 6;
}

void LevelNotices::ShowNotice(int number)
{
    if (isCheck)
        return;
    isCheck = true;
    GameSetting::NotificationGamePlay = number;
    UIController::InitUINotificationGamePlay();
}

void LevelNotices::CheckShowNotBed()
{
    constexpr int kCleanIt = 2, kAllTaken = 5;
    // ShowNotice tests this too, but here it also keeps iDBedClearBed from moving to another bed
    // while a notice is up.
    if (isCheck)
        return;
    const auto& beds = DevicesController::Instance->Devices_Bed;
    const auto dirty =
        std::find_if(beds.begin(), beds.end(),
                     [](const Ref<DevicesBed>& bed)
                     { return bed && bed->isUnlock && !bed->isReady_Bed && bed->isBedClean && !bed->iscleaning; });
    if (dirty != beds.end())
    {
        iDBedClearBed = static_cast<int>(dirty - beds.begin());
        return ShowNotice(kCleanIt);
    }
    // One unlocked bed without a patient is enough to stay silent.
    for (int number = 1; number <= kBedsWithoutEmergencies; ++number)
        if (const auto bed = DevicesController::Instance->Bed(number); bed && bed->isUnlock && !bed->_cus)
            return;
    ShowNotice(kAllTaken);
}

void LevelNotices::NotTray()
{
    ShowNotice(3);
}

void LevelNotices::Unfinished()
{
    ShowNotice(4);
}
