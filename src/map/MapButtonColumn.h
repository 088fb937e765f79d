#pragma once

#include "core/Tween.h"
#include "map/MapButtonBase.h"
#include "map/MapButtonRule.h"
#include "ui/ScrollView.h"

// A column of the map's buttons, which scrolls from the fourth one on.
class MapButtonColumn final : public Component
{
public:
    Ref<ScrollView> scroll;
    Ref<Button> btnArrowUp, btnArrowDown;
    float scrollTime = 0.3f; // seconds of one step

    void OnCreate() override;

    // Shows the button or takes it away, as its rule says now.
    void Check(const MapButtonRule& rule);
    Ref<MapButtonBase> Find(const std::string& name) const; // empty while it isn't shown
    void ToTop();

private:
    int CountAbove(const MapButtonRule& rule) const; // the buttons above its own
    void CheckArrows();
    void Step(float way);

    std::vector<Ref<MapButtonBase>> shown;
    Tween step;
};
FIELDS(MapButtonColumn, scroll, btnArrowUp, btnArrowDown, scrollTime)
