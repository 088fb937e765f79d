#pragma once

#include "core/Single.h"
#include "popups/ItemReward.h"
#include "popups/PopWindowsBase.h"
#include "scene/ClipPlayer.h"

// Greets a player who was away for long, with a present that he has from the moment at which it opens.
class WelcombackNew final : public Single<WelcombackNew, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIWelcomebackNew;

    TemplateName itemReward;
    Ref<GameObject> groupReward;
    Ref<Button> btnClaim;
    Ref<ClipPlayer> claimGoes, headerGoes;
    std::vector<Ref<GameObject>> Groupobj; // come one after another

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnFirstFrame() override;
    void InitButtonEvents() override;

    void OnClaim();

private:
    void LoadReward();
    Routine DelayAnim();
    Routine IEDelayClaim();
    void Collect();

    std::vector<Ref<ItemReward>> items;
};
FIELDS(WelcombackNew, itemReward, groupReward, btnClaim, claimGoes, headerGoes, Groupobj)
