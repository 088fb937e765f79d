#pragma once

#include "gameplay/CusWalk.h"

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

    bool isAcsionBlue = false, isAcsionYellow = false, isAcsionRed = false; // content, impatient, angry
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
    enum class Mood
    {
        Content,
        Impatient,
        Angry
    };

    void UseBoostFreeze();
    void LosePatience();
    void ShowWeather();
    void SetTimeDevicesWater();
    Routine IeDrink();
    void TimeOut();
    void GiveUp();
    void ShowAnger();
    void ShowMood();
    void SetMood(Mood mood);
    void Complain(Mood mood) const;
};
FIELDS(CusPatience, ID_Gender, storm)
