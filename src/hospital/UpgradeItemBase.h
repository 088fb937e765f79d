#pragma once

#include "foundation/EventDispatcher.h"
#include "hospital/Upgrade.h"
#include "hospital/UpgradeCard.h"

// One upgrade on its screen: what the next rank brings, and the button that buys it.
class UpgradeItemBase : public Component
{
public:
    Upgrade upgrade;

    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;

    void OnSetItemData(const Upgrade& shown);
    void OnSetUI();

    void OnClickBtnUpgrade();
    void UpgradeItem();                      // buys the next rank, or offers what is missing
    void OnUpgradeSuccessful(int coinSpent); // gives it
    void OnClickBtnInfo();

    void ShowRecommend(bool active, bool highly, bool showHand);

protected:
    virtual void ShowLook(); // at its present rank
    virtual void ShowEffect() = 0;
    void ShowNumbers(const std::vector<int>& values); // that of this rank, and that of the next
    void ShowGain(const std::string& caption, const std::string& value, int gain);

    // What else changes with a new rank.
    virtual void AfterUpgrade() {}

    Ref<UpgradeCard> Card() const { return Get<UpgradeCard>(); }

private:
    void CompleteUpgrade();
    void OnDeviceUpgraded(EventName, const EventData& data);

    Upgrade pictured;        // whose picture it has: a device's, where the upgrade is about one
    Ref<GameObject> objHand; // points at the button of the best choice
    float time = 0;
};
FIELDS(UpgradeItemBase)
