#pragma once

#include "core/Single.h"
#include "foundation/GameRewardItem.h"
#include "popups/PopWindowsBase.h"

// Invites the player to connect an account, and thanks him for the first time.
class LoginFBController final : public Single<LoginFBController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UILoginFB;

    Ref<Button> btnLater, btnLogin;
    Ref<GameObject> parentReward;
    TemplateName itemReward;

    // Whether it shows itself on the map: from its level on, then again after so many won ones.
    static bool CanAutoShow();

    void OnCreate() override;
    void InitButtonEvents() override;

    // The answers of the login.
    void RewardFB();
    void CloseWhenLoginDone() { OnHide(true); }

private:
    static std::vector<GameRewardItem> Rewards();
    void OnClickBtnLogin();
};
FIELDS(LoginFBController, btnLater, btnLogin, parentReward, itemReward)
