#pragma once

#include "effects/ScrollItem.h"
#include "ui/ScrollView.h"

// Sits on a list that scrolls sideways, and lets its rows pop in as they come into view.
class ScrollAnimController final : public Component
{
public:
    Ref<ScrollView> scrollRect;
    Ref<GameObject> midLeft, midRight; // the band in which a row counts as seen

    void OnFirstFrame() override;

private:
    void Look(); // at what has come into view
    bool Overlaps(const GameObject& item) const;
    bool IsInside(const GameObject& item) const;

    std::vector<Ref<ScrollItem>> items;
};
FIELDS(ScrollAnimController, scrollRect, midLeft, midRight)
