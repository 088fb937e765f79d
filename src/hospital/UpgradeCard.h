#pragma once

#include "store/Purchase.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// How an upgrade looks on its screen: locked, for sale or at its best.
class UpgradeCard final : public Component
{
public:
    Ref<Image> imgItemIcon, imgPriceIcon;
    Ref<GameObject> imgRecommend, imgArrow; // the arrow stands between a present and a next number
    Ref<Label> txtHeader, txtUpgradeInfo1, txtUpgradeInfo2, txtPrice, txtLock, txtHighly;
    Ref<Button> btnUpgrade, btnInfo;
    Ref<GameObject> goUnlock, goLock, goFully, goUpgradeInfo;
    std::vector<Ref<Image>> imgRank;
    SpriteName rankReached, rankOpen;

    void ShowLocked(int level);
    void ShowForSale(const Purchase& next);
    void ShowFull();
    void ShowRanks(int rank, int most); // the first one is free and has no star
    void ShowEffect(const std::string& caption, const std::string& value, Label::Values numbers);
    void ShowBadge(bool active, bool best);

private:
    void Show(bool locked, bool full);
};
FIELDS(UpgradeCard, imgItemIcon, imgPriceIcon, imgRecommend, imgArrow, txtHeader, txtUpgradeInfo1, txtUpgradeInfo2,
       txtPrice, txtLock, txtHighly, btnUpgrade, btnInfo, goUnlock, goLock, goFully, goUpgradeInfo, imgRank,
       rankReached, rankOpen)
