#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

// Sells the season's gold pass.
class SSPGoldPassController final : public Single<SSPGoldPassController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UISSPGoldPass;

    Ref<Label> txtHeart, txtPrice1, txtPrice2, txtLevel, txtSale;
    Ref<GameObject> objSale, objTasks; // a line about new tasks
    Ref<Button> btnBuy1, btnBuy2;
    Ref<GameObject> groupBoost; // what is in the gold lane
    TemplateName itemBoos;
    std::vector<Ref<GameObject>> objReward; // the picture without and with an outfit

    void OnFirstFrame() override;
    void OnEnable() override;
    void OnDisable() override;
    void InitButtonEvents() override;
    void UpdateUI() override;

private:
    void CheckSale();
    void RefreshPriceButton();
    void ShowContents();
    void Buy(int pack);
};
FIELDS(SSPGoldPassController, txtHeart, txtPrice1, txtPrice2, txtLevel, txtSale, objSale, btnBuy1, btnBuy2, groupBoost,
       itemBoos, objReward, objTasks)
