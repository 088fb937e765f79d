#pragma once

#include "server/EmailData.h"
#include "ui/Button.h"
#include "ui/Label.h"
#include "ui/ScrollView.h"

// The letter that is open, and the button for the present in it.
class EmailDetail final : public Component
{
public:
    Ref<GameObject> bgmail, txtNoMail, objExPrice, objGroupgift;
    Ref<Label> txtExpireTime, txtContent;
    Ref<ScrollView> _scroll, _scrollReward;
    Ref<GameObject> Parent; // of the rewards
    TemplateName reward;
    Ref<Button> btnClaim;

    void OnCreate() override;

    void ShowMailDetail(const EmailData& mail);
    void ShowNoMail();

private:
    void ShowRewards(const std::vector<GameRewardItem>& rewards);
    void ClaimGift();

    EmailData email;
    bool isClaim = false; // one is under way
};
FIELDS(EmailDetail, bgmail, txtNoMail, objExPrice, objGroupgift, txtExpireTime, txtContent, _scroll, _scrollReward,
       Parent, reward, btnClaim)
