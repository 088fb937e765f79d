#pragma once

#include "core/Single.h"
#include "data/StorageData.h"
#include "server/ServerSave.h"

#include <functional>
#include <optional>

// Decides between the save on this device and the server's. Where one of them has everything, it does so by itself;
// where something would be lost, the player is asked. What he has paid for comes along in any case. It waits until the
// map is in front, so that no level is cut short; uploads rest until it is done. A save of the server that can't be
// read here, perhaps since a newer game wrote it, is never replaced unless the player says so.
class SaveChoice final : public Single<SaveChoice>
{
public:
    using Done = std::function<void()>; // once there is nothing to do but to ask the player

    bool IsChooseData() const { return chooses; }
    bool AskAgain(); // at once, where the player has put his answer off; false where he hasn't

    void DoChooseData(ServerSave save, Done done);      // after a login
    void TakeServer(ServerSave save, Done done);        // in any case
    void DoMultipleDeviceLogin(const ServerSave& save); // another device has written in between
    void Forget();                                      // the player it was about
    void WhenOnMap(std::function<void()> choose);

    static bool IsLocalFurther(const StorageData& local, const StorageData& server);

private:
    Routine Wait(std::function<void()> choose);
    void Choose(const ServerSave& save);
    void ShowChoice(const ServerSave& save);
    void PutOff(const ServerSave& save);
    Routine WatchPopup(ServerSave save, bool isWhole);
    void KeepLocal(const ServerSave& save);
    void Import(const ServerSave& save);
    static void Replace(const ServerSave& save);
    void End(const ServerSave& save);

    bool chooses = false;
    std::optional<ServerSave> putOff; // which the player will be asked about again
    RoutineHandle waiting;
};
