#pragma once

#include "foundation/SingletonPersistent.h"
#include "services/DeviceNotification.h"
#include "text/DateTime.h"

#include <map>

// Reminds players who aren't in the game: plans notices when it goes to the background, and drops them when it is back.
class OnesignalManager final : public SingletonPersistent<OnesignalManager>
{
public:
    static inline std::map<std::string, std::string, std::less<>> tags; // what the player is like

    static void SendTag(std::string_view tag, std::string_view value)
    {
        tags.insert_or_assign(std::string(tag), value);
    }
    static void CheckUserIAP();

    // An hour before something ends. From a folder's Register function:
    //
    //     OnesignalManager::RemindBeforeEnd(LocalNotificationEnum::Event_Racing, EventRacingManager::SecondsLeft);
    static void RemindBeforeEnd(LocalNotificationEnum kind, int (*secondsLeft)());

    void OnFirstFrame() override;
    void OnPause(bool paused) override;

private:
    void CountPlayTime();
    static void PlanLives();
    static void PlanDays();
    static void PlanEnds();

    DateTime since; // what was played before is counted
};
