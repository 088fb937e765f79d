#pragma once

#include "gameplay/CusWalk.h"

enum class CusMood
{
    Content,
    Impatient,
    Angry,
    None // the next frame finds out
};

// How long a patient still waits, how he feels about it, and what he pays for it.
class CusPatience : public CusWalk
{
public:
    // Set by the template
    int ID_Gender = 0;     // whose voice he has: 1 old man, 2 boy, 3 man, 4 woman, 5 girl, 6 old woman
    Ref<GameObject> storm; // over his head when he leaves for good

    float TimeWait_Cus = 0, timeCus = 0; // seconds of patience, and those left
    float _fillAmount = 0;               // the part that is left
    bool isXtime = false;                // a chair has doubled it

    CusMood mood = CusMood::None;
    bool isFreeze = false, isAnimBoost = false;
    float timeWaterVending = 0; // seconds until he is thirsty

    int CoinBed = 0, SmileBedvCheck = 0; // paid when he gets a bed; less when he is in a bad mood

    void StartTimeWait(); // every frame
    void SetSick();
    void ResetTimeUsingFreeze();
    void ResetMood();              // content again, with all his patience
    void AddPatience(int percent); // of all; he may get more than that
    const std::string& MoodPose() const;

protected:
    void LeavePlace(CusStage next); // in the queue or at the check-up; it is free again

private:
    bool isShowOrderProcess() const; // his bubble shows his illness
    void UseBoostFreeze();
    void LosePatience();
    void ShowWeather();
    void SetTimeDevicesWater();
    Routine IeDrink();
    void TimeOut();
    void GiveUp();
    void ShowAnger();
    void ShowMood();
    void SetMood(CusMood value);
    void Complain() const;
};
FIELDS(CusPatience, ID_Gender, storm)
