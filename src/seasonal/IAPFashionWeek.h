#pragma once

#include "core/Single.h"
#include "offers/OfferPack.h"
#include "popups/PopWindowsBase.h"

// Sells the packs of the Fashion Week, of which each opens the next. The last one is its outfit, and free.
class IAPFashionWeek final : public Single<IAPFashionWeek, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIFashionWeekIAP;

    std::vector<Ref<OfferPack>> packs; // that are sold
    std::vector<Ref<Button>> locks;    // on every pack
    std::vector<Ref<Button>> buttons;
    Ref<Label> txtFree;
    SpriteName sprClosed, sprOpen;

    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void UpdateUI() override;

    static void ComeBackForFree(int bought); // after its rewards

private:
    void SetButton(int pack);
    void OnClickShowText(int pack);
    void TakeFree();
};
FIELDS(IAPFashionWeek, packs, locks, buttons, txtFree, sprClosed, sprOpen)

// Sells emeralds.
class IAPFashionWeekEmerald final : public Single<IAPFashionWeekEmerald, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIFashionWeekIAPEmerald;

    std::vector<Ref<OfferPack>> packs;
    std::vector<Ref<Label>> txtQuantity;

    void OnFirstFrame() override;
    void UpdateUI() override;
};
FIELDS(IAPFashionWeekEmerald, packs, txtQuantity)
