#pragma once

#include "ui/Button.h"
#include "ui/Label.h"

// Offers help for the next level in exchange for an advert, and shows it while it is chosen.
class UpgradeButtonAds final : public Component
{
public:
    int id = 0;       // of UpgradeAdverts
    std::string unit; // behind the number: "%", or "s" for seconds
    Ref<GameObject> grfree, grActive;
    Ref<Label> txtMore;
    Ref<Button> button;

    void OnEnable() override { button->AddListener(Bound(this, &UpgradeButtonAds::Watch)); }
    void OnDisable() override { button->RemoveListeners(); }

    void Show(); // as it stands with its advert; hidden where that isn't offered

private:
    void Watch();
    void GrButton(bool isFree);
};
FIELDS(UpgradeButtonAds, id, unit, grfree, grActive, txtMore, button)
