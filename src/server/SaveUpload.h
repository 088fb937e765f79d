#pragma once

#include "core/Single.h"

#include <functional>

struct APIPushDataResult;

// Uploads the save every few seconds if it has changed. One upload is under way at a time; what changes meanwhile goes
// with the next. It rests during a login and while a save is being chosen.
class SaveUpload final : public Single<SaveUpload>
{
public:
    int pushDataRetryTimes = 0; // failures in a row

    void DoSyncAfterSeconds(); // from now on
    void StopSyncAfterSeconds();
    void DoSyncData(); // if there is something to upload

    // Uploads everything, whatever else is under way, and tells whether the server has taken it.
    void PushNow(std::function<void(bool isSafe)> done);

private:
    void SendAPIPushData();
    bool End(int number); // false for an upload that nobody waits for any more
    void OnAnswer(const APIPushDataResult& result);
    void OnFailure(int code);
    void DoRetryPushData();
    Routine Push(std::function<void(bool)> done);

    int upload = 0;   // its number
    std::string sent; // how far that save was
    bool isPushing = false, isAccepted = false;
};
