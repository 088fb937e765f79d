/*
 * Plans local reminders by adding them to a shared list, and reports which kind of reminder opened
 * the game. A delay in seconds is turned into a local time first, so both ways of planning end in
 * the same entry.
 */
#include "services/DeviceNotification.h"

#include "services/ByteBrewTracking.h"

void DeviceNotification::SendNotification(double seconds, const std::string& content, LocalNotificationEnum kind)
{
    SendNotificationCustomNew(DateTime::LocalNow().AddSeconds(seconds), content, kind);
}

void DeviceNotification::SendNotificationCustomNew(DateTime time, const std::string& content,
                                                   LocalNotificationEnum kind)
{
    planned.push_back({kind, content, time});
}

void DeviceNotification::TrackLastLocalNotificationClick()
{
    // UnKnown means that no reminder opened the game, and then nothing is sent.
    if (lastLocalNotificationEnum != LocalNotificationEnum::UnKnown)
        ByteBrewTracking::CustomEventTracking("Notification_Clicked",
                                              {{"notification_type", "Local"},
                                               {"notification_enum", EnumText(lastLocalNotificationEnum)},
                                               {"notification_id", ""}});
}
