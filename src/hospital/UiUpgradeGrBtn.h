#pragma once

#include "core/Tween.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/ScrollView.h"

// The tabs over a long list: each leads to a part of it, and they follow when the list is moved.
class UiUpgradeGrBtn final : public Component
{
public:
    std::vector<Ref<Button>> _Btn;
    SpriteName selected, idle;
    std::vector<Ref<GameObject>> lstObj; // the parts
    Ref<ScrollView> scrollRect;

    void OnEnable() override;
    void OnDisable() override;

    void Scroll(int Page);
    void ShowGrBtn(int Page);
    void Stop() { glide.Kill(); }

private:
    void Follow();

    Tween glide;
    bool keeps = false; // the tab that was tapped, though the list can't show its part at the left
};
FIELDS(UiUpgradeGrBtn, _Btn, selected, idle, lstObj, scrollRect)
