#pragma once

#include "foundation/EventDispatcher.h"
#include "ui/Button.h"

// A tap on it asks for the card that it belongs to.
class PreRecommendItem final : public Component
{
public:
    void OnEnable() override
    {
        Get<Button>()->RemoveListeners();
        Get<Button>()->AddListener(Bound(this, &PreRecommendItem::ClickButton));
    }

private:
    void ClickButton() { EventDispatcher::Instance.Dispatch(EventName::UpgradeFocusItem, Object()); }
};
FIELDS(PreRecommendItem)
