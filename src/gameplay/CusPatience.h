#pragma once

#include "core/Routine.h"

#include <string>

class CusObject;

enum class CusMood
{
    Content,
    Impatient,
    Angry,
    None // the next frame finds out
};

// How long a patient still waits, how he feels about it, and what happens when his time is up.
class CusPatience
{
public:
    explicit CusPatience(CusObject& cus) : _cus(cus) {}

    void StartTimeWait();  // every frame
    void Refill();         // content again, with all his patience
    void Add(int percent); // of all; he may get more than that
    void ResetTimeUsingFreeze();
    CusMood Mood() const { return mood; }
    const std::string& MoodPose() const;

private:
    bool isShowOrderProcess() const; // his bubble shows his illness
    void UseBoostFreeze();
    void LosePatience();
    void ShowWeather();
    void SetTimeDevicesWater();
    void TimeOut();
    void GiveUp();
    void ShowAnger();
    void ShowMood();
    void SetMood(CusMood value);
    void Complain() const;

    CusObject& _cus;
    CusMood mood = CusMood::None;
    bool isXtime = false;     // a chair has doubled his patience
    bool isFreeze = false;    // he was counted as frozen
    bool isAnimBoost = false; // his pose shows it
};
