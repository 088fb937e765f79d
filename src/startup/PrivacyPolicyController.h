#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Asks the player to agree before the game first talks to its server, and then starts the game.
class PrivacyPolicyController final : public Single<PrivacyPolicyController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UISetting;

    Ref<Button> btnAgree, btnPolicy;

    static bool MustAsk(); // there is a server, and the player hasn't agreed

    void InitButtonEvents() override;
    void OnShow() override;
    void OnClickBtnOutside() override {} // only agreeing closes it
    bool OnBackKey() override { return true; }

private:
    void OnClickBtnAgree();
};
FIELDS(PrivacyPolicyController, btnAgree, btnPolicy)
