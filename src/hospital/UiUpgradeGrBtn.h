#pragma once

#include "core/Routine.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/ScrollView.h"

// The tabs over a long list: each leads to a part of it, and they follow when the list is moved.
class UiUpgradeGrBtn final : public Component
{
public:
    std::vector<Ref<Button>> _Btn;
    SpriteName selected, idle;
    std::vector<Ref<GameObject>> lstObj;  // the parts
    std::vector<Ref<GameObject>> notices; // one on each tab
    Ref<ScrollView> scrollRect;

    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;

    void Scroll(int Page);
    void ShowGrBtn(int Page);
    void FocusOn(const Ref<GameObject>& item); // brings it into the middle
    // While nobody sees the item, its tab has a notice and leads to it. There may be none.
    void Recommend(const Ref<GameObject>& item) { recommended = item; }

private:
    void Follow();
    void GlideTo(Vec2 position, float seconds);
    bool IsHidden(const Ref<GameObject>& item) const;

    RoutineHandle glide;
    Ref<GameObject> recommended;
    bool keeps = false; // the tab that was tapped, though the list can't show its part at the left
};
FIELDS(UiUpgradeGrBtn, _Btn, selected, idle, lstObj, notices, scrollRect)
