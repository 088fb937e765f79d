#pragma once

#include "core/Single.h"
#include "data/BOOST_TYPE.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Sells one booster, right where it is missing.
class BuyBoostController final : public Single<BuyBoostController, PopWindowsBase>
{
public:
    Ref<Image> imgBoost;
    Ref<Label> txtGem, txtContent, txtHeader;
    Ref<Button> btnBuy, btnStore;

    std::string location; // for the reports

    void OnFirstFrame() override;
    void InitButtonEvents() override;

    void SetUIAndData(BOOST_TYPE type);
    void OnClickBtnBuy();
    void OnClickBtnStore();

private:
    void Report(int owned, int price) const;
    void UseAtOnce() const; // those that are used in a running level

    BOOST_TYPE boostType = BOOST_TYPE::Freeze;
};
FIELDS(BuyBoostController, imgBoost, txtGem, txtContent, txtHeader, btnBuy, btnStore)
