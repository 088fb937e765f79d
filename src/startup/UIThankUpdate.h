#pragma once

#include "foundation/GameRewardItem.h"
#include "startup/ItemThankUpdate.h"
#include "ui/Button.h"
#include "ui/Label.h"
#include "ui/ScrollView.h"

class ItemReward;

// Thanks the player for updating the game: tells what is new and gives a present.
class UIThankUpdate final : public Component
{
public:
    static inline ItemThankUpdate item;
    static inline Ref<UIThankUpdate> Instance; // while it is shown

    Ref<Label> Content;
    Ref<ScrollView> scroll;
    Ref<Button> btnClaim;
    TemplateName itemReward;
    Ref<GameObject> parentBoost;

    std::vector<Ref<ItemReward>> lstReward; // by row
    std::function<void()> onHideCallBack;
    bool isClose = false;
    std::vector<GameRewardItem> RewardsAds; // given by the claim, as the table has them

    static bool CanAutoShow(); // this is the newest version, and its present wasn't taken

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnFirstFrame() override;

    void onClaim();

private:
    void ShowUIReward();
    void ProcessRewardADSMap();
    void CloseSoon();
    void Close();
};
FIELDS(UIThankUpdate, Content, scroll, btnClaim, itemReward, parentBoost)
