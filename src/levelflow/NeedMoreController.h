#pragma once

#include "core/Single.h"
#include "levelflow/LevelHelp.h"
#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

class HelpPanel;
class ReviveNowController;

// Offers help for a level that is about to be lost. Closing it loses the level.
class NeedMoreController final : public Single<NeedMoreController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UINeedMore;

    Ref<Label> txtHeader, txtContent;
    Ref<HelpPanel> objWatchAds, objBuy1, objBuy2; // the second stands beside the advert, the third alone
    Ref<GameObject> objLine;                      // between the first two
    Ref<ReviveNowController> revive;              // for who can't pay
    SpriteName sprNMT, sprNMC, sprNSC;

    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void OnClickBtnOutside() override {}
    void OnClickBtnClose() override;

    void SetData(DGU_TYPE type);
    Ref<HelpPanel> Shown() const; // that takes a booster or gems
    int MoreSeconds() const;      // that it adds; 0 when time isn't what is missing
    void OnClickBtnBuy();
    void OnClickBtnWatchAds();
    void UseBoost();           // it is paid for
    void ClosePopupNeedMore(); // the player gives up
    static bool CountsAsWon(); // what he has by then

private:
    void ShowGap(); // how little is missing
    void ShowWays();
    void OfferPack();
    void OnAdvertClosed(bool watched);
    Routine TakeAdvert();
    bool WarnOfRace();

    DGU_TYPE dguType = DGU_TYPE::NMC;
    LevelHelp help;
    bool isClickAds = false;    // an advert runs
    bool isShowWarning = false; // about the points of the race
};
FIELDS(NeedMoreController, txtHeader, txtContent, objWatchAds, objBuy1, objBuy2, objLine, revive, sprNMT, sprNMC,
       sprNSC)
