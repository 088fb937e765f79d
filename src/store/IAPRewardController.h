#pragma once

#include "core/Single.h"
#include "foundation/GameRewardItem.h"
#include "popups/PopWindowsBase.h"
#include "popups/RewardEffectItemController.h"

// Shows what was bought or won, and flies it to the top bar. It gives nothing: whoever opens it has given the rewards
// without raising their events, so that each counter moves when its reward lands.
//
//     RewardGrants::SaveListGameRewardItem(rewards, "Gift", TYPE_ECONOMY::EARN, "Gift", false);
//     IAPRewardController::Open(rewards, [] { nextStep(); });
class IAPRewardController final : public Single<IAPRewardController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIIAPReward;

    Ref<GameObject> rootReward, rewardBox, goHeader;
    Ref<GameObject> goClaim; // around the button
    Ref<Button> btnClaim;
    TemplateName rewardItem;

    std::vector<Ref<RewardEffectItemController>> listRewardItem;

    static void Open(std::vector<GameRewardItem> rewards, std::function<void()> closed = {});
    // What a server's answer has brought: who plays a level by now sees it when he is back on the map.
    static void OpenOnMap(std::vector<GameRewardItem> rewards);
    // What came unasked. Several of them wait for the free map together.
    static void OpenWhenFree(const std::vector<GameRewardItem>& rewards);

    void OnCreate() override;
    void OnFirstFrame() override;
    void Init(std::string name, std::any arguments, std::function<void()> onShow,
              std::function<void()> onHide) override;
    void InitButtonEvents() override;
    void OnClickBtnOutside() override {}

    void SetReward(const std::vector<GameRewardItem>& lstReward, bool isShowTxt = false); // which keeps amounts hidden
    void SetRewardTypeAndQuantity(REWARD_TYPE type, int quantity) { SetReward({{type, quantity}}); }

    void OnClickBtnClaim();

private:
    void AddCell(const GameRewardItem& reward, float delay, bool hidesText);
    void MakeRoom(); // for more rewards than usual
    void FlyToTopbar(const Ref<RewardEffectItemController>& cell);
    void CloseSoon();

    bool isClaiming = false;
};
FIELDS(IAPRewardController, rootReward, rewardBox, goHeader, goClaim, btnClaim, rewardItem)
