#pragma once

#include "ui/Image.h"

// Fades a popup's dark background in each time it is shown.
class DOFadeBlur final : public Component
{
public:
    void OnEnable() override
    {
        const auto image = Get<Image>();
        alpha = image->Alpha();
        image->Alpha(0);
        tween = image->FadeTo(alpha, 0.5f);
    }
    void OnDisable() override
    {
        tween.Kill();
        Get<Image>()->Alpha(alpha); // a fade cut short must not leave the image dimmer next time
    }

private:
    Tween tween;
    float alpha = 0;
};
FIELDS(DOFadeBlur)
