#pragma once

#include "levelflow/LevelWin.h"
#include "levelflow/WinItem.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/LineLayout.h"

class TopbarManager;
enum class REWARD_TYPE;

// The part of the popup of a won level that outlives its scene: on the map, what was won flies into the top bar.
class WinFlights : public PopWindowsBase
{
public:
    Ref<WinItem> card, key, coin, gem;
    Ref<RowLayout> rewardRow;
    Ref<Image> imgBlacks, imgBlack; // on the way to the map, and behind the flights
    TemplateName flyingKey, flyingCard;
    Ref<GameObject> btnPiggyBank; // away where no gems go into the bank
    Ref<Label> txtPiggyBank;

    void OnFrame() override;

protected:
    void ShowPiggyBank();
    Routine FlyRewards();

    LevelPay pay;

private:
    using ShowTotal = void (TopbarManager::*)(); // of what has landed

    void FlyCurrency(Ref<WinItem> item, REWARD_TYPE type, int amount, ShowTotal showTotal);
    void FlyOne(Ref<WinItem> item, const TemplateName& picture, Ref<GameObject> place, ShowTotal showTotal);
    std::function<void()> Landing(ShowTotal showTotal);
    void FillPiggyBank();
    void FlyScore();
    void End();

    int flying = 0; // rewards on their way
    bool onMap = false;
};
FIELDS(WinFlights, card, key, coin, gem, rewardRow, imgBlacks, imgBlack, flyingKey, flyingCard, btnPiggyBank,
       txtPiggyBank)
