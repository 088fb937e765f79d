#pragma once

#include "core/Fields.h"
#include "text/DateTime.h"

enum class LocalNotificationEnum
{
    UnKnown = -1,
    Heart_Refill_Full,
    Heart_Infinite,
    Push_Daily_Active,
    Piggy_Bank,
    Event_Endless,
    Event_Phamacy,
    Event_Racing,
    Event_SPP
};
ENUM_NAMES(LocalNotificationEnum, UnKnown, Heart_Refill_Full, Heart_Infinite, Push_Daily_Active, Piggy_Bank,
           Event_Endless, Event_Phamacy, Event_Racing, Event_SPP)

// Reminders that a device shows while the game is in the background. A window on a desk shows none: they are planned
// in a list, which a platform that has them would hand on.
class DeviceNotification
{
public:
    struct Notice
    {
        LocalNotificationEnum kind;
        std::string text;
        DateTime time; // local
    };
    static inline std::vector<Notice> planned;
    static inline LocalNotificationEnum lastLocalNotificationEnum = LocalNotificationEnum::UnKnown; // opened the game

    static void SendNotification(double seconds, const std::string& content, LocalNotificationEnum kind);
    static void SendNotificationCustomNew(DateTime time, const std::string& content, LocalNotificationEnum kind);
    static void CancelAll() { planned.clear(); }

    static LocalNotificationEnum GetLastLocalNotificationEnum() { return lastLocalNotificationEnum; }
    static void TrackLastLocalNotificationClick();
};
