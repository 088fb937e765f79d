#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "retention/ItemWelcomeBackDay.h"

// The board with the three days for a player who has come back.
class WelcomeBackController final : public Single<WelcomeBackController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIWelcomeBack;

    Ref<Label> txtTimeclose;
    std::vector<Ref<ItemWelcomeBackDay>> lstTask; // day 1 to 3
    Ref<Button> btnInfor, btnCloseInfor;
    Ref<GameObject> objInfor;            // how it works
    std::vector<Ref<GameObject>> lstobj; // its steps, which pop up one after another

    void OnFirstFrame() override;
    void OnDisable() override;
    void InitButtonEvents() override;
    void UpdateUI() override;
    bool OnBackKey() override;

    void ClickInfor();

private:
    void OnCountdown();
    void CloseInfor();
    void ShowPopupAnimation(const Ref<GameObject>& object, float delayShow);

    std::vector<Tween> pops;
};
FIELDS(WelcomeBackController, txtTimeclose, lstTask, btnInfor, btnCloseInfor, objInfor, lstobj)
