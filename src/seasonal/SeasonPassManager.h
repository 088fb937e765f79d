#pragma once

#include "seasonal/EventPack.h"
#include "seasonal/TableSeasonPass.h"

// The rules of the season pass. A season is known by the id that the calendar of events gave it.
class SeasonPassManager
{
public:
    static inline bool ShowSeasonPass = false; // this run of the game knows which season it is
    static inline bool canAutoShow = false;    // a level of it was reached
    static inline bool canPlayAnim = false;    // points were won
    static inline int IDFashion = 0;           // the outfit that can be won

    static const SeasonPassData& data();

    static int ID();
    static int IDSeasonPass();           // which look it has; that of 1 is shipped
    static int IDBundle();               // of its pack; 0: it has none
    static std::string Time();           // when it ends
    static struct ModelSSPData Record(); // how far the player is in it

    // From now on the season is this one. What the player has in another one stays there.
    static void Begin(const struct SeasonPassConfig& season);
    static void CheckEnd();  // of the season that is known: what was reached or paid for there comes by itself
    static void UseTables(); // of the season that runs, or else of the month
    static int Look();       // 1 to 12: whose pictures and name it has
    static std::string NameTerm() { return "Season/Name" + std::to_string(Look()); }

    static bool CanTakePurchase(); // it is on: what was paid for a season is for this one
    static bool CanShowButton();   // it is on, and has presented itself
    static bool CanShowIntro();    // it is on, and still has to
    static bool CanAutoShowPopup() { return canAutoShow && CanShowButton(); }
    static bool CanShowDailyTask();
    static std::optional<int> FirstToClaim(); // the place in the track of the first present that waits for no advert
    static bool CanClaimReward() { return FirstToClaim().has_value(); }
    static int GetTimeCountDown(); // -1: there is no season; below that it is over
    static bool HasGoldPass() { return HasGoldPass(ID()); }
    static bool HasGoldPass(int season);
    static void BuyGoldPass();
    static void ResetData(); // a new day

    static int LevelsLeft();  // that can still be reached
    static bool IsComplete(); // there are none
    static int NextLevel();   // as the player counts them; the last one stays

    // How far it is to the next level: "12/20" of the points, or the term that says that there is none.
    struct Progress
    {
        std::string text;
        float part = 1;
    };
    static Progress GetProgress();

    static bool DownDoneSSP();
    // A template of the season's pack; empty when it isn't there.
    static Ref<GameObject> LoadObject(const std::string& name);

private:
    static bool IsRunning();
    static bool UseTables(int number);
    static void GiveWhatWaits();

    static inline EventPack pack;
};
