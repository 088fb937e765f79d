/*
 * Answers the requests to show or update the map's offer buttons, arrows and notices by passing
 * one fixed text to NotBuilt. No call takes a value, gives one back or keeps any state here, so
 * their order doesn't matter to this class. They aren't static, so a caller needs an object.
 */
#pragma once

#include "foundation/NotBuilt.h"

// The map's buttons for offers and events: each is there while its offer or event runs. None runs yet.
class MapOffers
{
public:
    void CheckShowBtnDailyReward() { Missing(); }
    void CheckShowBtnPiggyBank() { Missing(); }
    void CheckShowBtnGreatDeals() { Missing(); }
    void CheckShowBtnNoAds() { Missing(); }
    void CheckShowBtnSpecialOffer() { Missing(); }
    void CheckShowBtnStarterPack() { Missing(); }
    void CheckShowBtnNewBeginning() { Missing(); }
    void CheckShowBtnDontGiveUp() { Missing(); }
    void CheckShowBlackFriday() { Missing(); }
    void CheckShowCyberMonday() { Missing(); }
    void CheckShowBtnFashionWeekIAP() { Missing(); }
    void CheckShowBtnPickOneOffer() { Missing(); }
    void CheckShowBtnHappiness() { Missing(); }
    void CheckShowBtnSeasonPass() { Missing(); }
    void CheckShowBtnEventRacing() { Missing(); }
    void SetActiveBtnEventPharmacy() { Missing(); }
    void SetActiveBtnEventEndless() { Missing(); }
    void CheckShowBtnFashionWeek() { Missing(); }
    void CheckShowBtnEmergencyRush() { Missing(); }
    void CheckShowButtonFPE() { Missing(); } // the bonus for a first purchase

    // The arrows end in the same report as the offers, although its text speaks only of offers and
    // events.
    void CheckShowBtnArrowRight() { Missing(); }
    void CheckShowBtnArrowLeft() { Missing(); }

    void CheckShowHappinessNoti() { Missing(); }
    void CheckShowNotiSSp() { Missing(); }
    void CheckShowNotiFashionWeek() { Missing(); }
    void CheckEventEmergencyRushNoti() { Missing(); }

private:
    // One text serves all callers, so it tells the group and not which button was asked for.
    static void Missing() { NotBuilt("the map's buttons for offers and events"); }
};
