/*
 * Holds the pack cards and the button for the outfit. The lock is a button too, so that a press on
 * it can be answered with the reason through refusal.
 */
#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "seasonal/SummerKickoffPackItem.h"

// The packs at the start of a season.
class SummerKickoffPackController final : public Single<SummerKickoffPackController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UISummerKickoffPack;

    std::vector<Ref<SummerKickoffPackItem>> packs;
    Ref<Button> btnFree, goLock;
    SpriteName sprBtnGreen, sprBtnGray;

    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void UpdateUI() override;

private:
    void OnClickBtnFree();

    Refusal refusal;
};
FIELDS(SummerKickoffPackController, packs, btnFree, goLock, sprBtnGreen, sprBtnGray)
