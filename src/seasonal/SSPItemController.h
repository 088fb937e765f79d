#pragma once

#include "seasonal/TableSeasonPassReward.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

enum class SSP_TYPE
{
    FREE,
    GOLD
};
ENUM_NAMES(SSP_TYPE, FREE, GOLD)

// One present of the season's track.
class SSPItemController final : public Component
{
public:
    SSP_TYPE sspType = SSP_TYPE::FREE;
    Ref<Image> imgLock, imgReward;
    Ref<Button> btnClaim, btnShowBb; // the second one is the cell itself, and tells about what can't be claimed
    Ref<Label> txtReward;
    Ref<GameObject> goGroupWatch, goTextClaim; // on the claim button: again for an advert; for the first time
    Ref<GameObject> goTick, goBlur, goBgChest;
    Ref<GameObject> goGoods; // picture and quantity, which make room for the claim button
    SpriteName sprGiftBox, sprChestBox, sprBtnClaim1, sprBtnClaim2;

    void OnCreate() override;

    void Init(const SSPRewardData& row);
    void SetUI();

    void ShowLock();              // as before the gold pass was bought
    void CheckPlayAnimGoldPass(); // which opens it

private:
    enum class State
    {
        Ahead,
        Locked, // until the gold pass is bought
        Claimable,
        ForAdvert,
        Claimed
    };
    State Now() const;
    const std::vector<GameRewardItem>& Rewards() const;
    void ShowRewards();
    void MakeRoom(bool forButton);
    void OnClickBtnClaim();
    void BtnClickShowBB();
    void ClaimReward();
    void Report() const;
    void Present(const std::vector<GameRewardItem>& rewards);

    SSPRewardData data;
};
FIELDS(SSPItemController, sspType, imgLock, imgReward, btnClaim, btnShowBb, txtReward, goGroupWatch, goTextClaim,
       goTick, goBlur, goBgChest, goGoods, sprGiftBox, sprChestBox, sprBtnClaim1, sprBtnClaim2)
