#pragma once

#include "gameplay/CusBubble.h"

// What a patient pays, into the score of the level and over his head.
class CusPayment : public CusBubble
{
public:
    bool _isCheckAddCoin = false; // has paid for the bed already

    void CountSmile() const; // of one who is still content
    Routine IEDelayShowObjCoinBed();
    void IEDelayShowObjCoinMedicalRobot();
    Routine IEDelayShowObjCoinCheckup();
    void ShowObjCoinFinishOrder();
    void ShowObjCoinMedicalRobot(bool isObjSick);

    virtual void ShowOrderDoctor() = 0; // the next thing that he needs

private:
    void PayBed();
    void ShowBedCoins();
    void PayBill(bool isObjSick);
    void ShowMoodIcon();
    void SendCoins(int coins) const; // to the counter on the screen
    static int Doubled(int coins);   // while Double Revenue is in use
};
