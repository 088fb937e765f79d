#pragma once

#include "core/Single.h"
#include "data/StorageData.h"
#include "server/ServerSave.h"

#include <functional>

// Decides between the save on this device and the server's, by their progress or by asking the player. It waits until
// the map is in front, so that no level is cut short; uploads rest until it is done.
class SaveChoice final : public Single<SaveChoice>
{
public:
    using Done =
        std::function<void(bool isWhole)>; // false: the server's save couldn't be read, and nothing was changed

    bool IsChooseData() const { return chooses; }

    void DoChooseData(ServerSave save, Done done);      // the one that is further
    void TakeServer(ServerSave save, Done done);        // in any case
    void DoMultipleDeviceLogin(const ServerSave& save); // the player's choice
    void Forget();                                      // the player it was about

    static bool IsLocalFurther(const StorageData& local, const StorageData& server);

private:
    void WhenOnMap(std::function<void()> choose);
    Routine Wait(std::function<void()> choose);
    void ShowChoice(const ServerSave& save);
    Routine WatchPopup();
    void KeepLocal();
    bool Import(const ServerSave& save);
    void End();

    bool chooses = false;
    RoutineHandle waiting;
};
