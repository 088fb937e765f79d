#pragma once

#include "draw/Spotlight.h"
#include "ui/Image.h"

enum class TYPE_TUTORIAL
{
    ONE_RECT,
    TWO_RECT
};
ENUM_NAMES(TYPE_TUTORIAL, ONE_RECT, TWO_RECT)

// Darkens a screen of its own accord but for one or two of its pictures, without a tutorial.
class UITutorialPlus final : public Component
{
public:
    TYPE_TUTORIAL tYPE = TYPE_TUTORIAL::ONE_RECT;
    Ref<Image> imgFocus, imgFocus1;

    void OnEnable() override
    {
        const auto cover = Get<Spotlight>();
        cover->holes.clear();
        Open(*cover, *imgFocus->Object());
        if (tYPE == TYPE_TUTORIAL::TWO_RECT)
            Open(*cover, *imgFocus1->Object());
    }

private:
    void Open(Spotlight& cover, const GameObject& picture) const
    {
        constexpr float kInside = 0.9f; // a little less than the picture
        const Rect rect = picture.LocalRect();
        const auto here = [&](Vec2 point) { return Object()->ToLocal(picture.ToWorld(point)); };
        cover.holes.push_back({here(rect.Middle()), (here(rect.Max()) - here(rect.Middle())) * kInside});
    }
};
FIELDS(UITutorialPlus, tYPE, imgFocus, imgFocus1)
