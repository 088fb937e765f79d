#pragma once

// Reminders that the device shows while the game is closed. A window on a desk has none.
struct DeviceNotification
{
    static int GetLastLocalNotificationEnum() { return -1; } // the one that opened the game; -1: none did
    static void TrackLastLocalNotificationClick() {}
    static void CancelAll() {}
};
