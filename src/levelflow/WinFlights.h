#pragma once

#include "levelflow/LevelWin.h"
#include "levelflow/WinItem.h"
#include "ui/Image.h"
#include "ui/LineLayout.h"
#include "ui/PopWindowsBase.h"

// The part of the popup of a won level that outlives its scene: on the map, what was won flies into the top bar.
class WinFlights : public PopWindowsBase
{
public:
    Ref<WinItem> card, key, coin, gem;
    Ref<RowLayout> rewardRow;
    Ref<Image> imgBlack; // behind the flights
    TemplateName flyingKey, flyingCard;

protected:
    Routine FlyRewards();

    LevelPay pay;

private:
    void FlyGems();
    void FlyCoins();
    void FlyKeys();
    void FlyCard();
    void End();
};
FIELDS(WinFlights, card, key, coin, gem, rewardRow, imgBlack, flyingKey, flyingCard)
