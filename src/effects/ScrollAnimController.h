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
    void OnFrame() override;

private:
    bool Overlaps(const GameObject& item) const;
    bool IsInside(const GameObject& item) const;

    std::vector<Ref<ScrollItem>> items;
    Vec2 seen; // the content's place when the rows were last looked at
};
FIELDS(ScrollAnimController, scrollRect, midLeft, midRight)
