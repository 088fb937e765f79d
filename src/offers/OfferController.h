#pragma once

#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

class OfferPack;

// The popup of any offer that sells packs. Its template says which one.
class OfferController final : public PopWindowsBase
{
public:
    std::string offer;                 // its name; see OfferScreen
    std::vector<Ref<OfferPack>> packs; // the places for them
    Ref<Label> txtTimeCountdown;

    void OnFirstFrame() override;
    void UpdateUI() override;

private:
    void ShowPacks();
    void PopIn();
    void CountDown();

    RoutineHandle countdown;
    bool wasRunning = false;
};
FIELDS(OfferController, offer, packs, txtTimeCountdown)
