#include "minigames/draw/PointDrawControl.h"

#include <cstdlib>

int PointDrawControl::idPoint() const
{
    return std::atoi(Object()->Name().c_str());
}

void PointDrawControl::Colour(Color dot, Color line)
{
    Get<Image>()->Color(dot);
    line.a = effect->Alpha();
    effect->Color(line);
}

void PointDrawControl::PlayEffect()
{
    constexpr float kSeconds = 0.4f;
    growing.Kill();
    fading.Kill();
    effect->Object()->Scale(0.4f);
    effect->Alpha(1);
    growing = ScaleTo(effect->Object(), 1.3f, kSeconds).Curve(Ease::OutQuad);
    fading = effect->FadeTo(0, kSeconds);
}
