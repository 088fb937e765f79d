#include "popups/UiScaler.h"

#include "core/GameObject.h"
#include "draw/View.h"
#include "foundation/GameUtils.h"
#include "ui/Canvas.h"

void UiScaler::Measure()
{
    measured = View::Aspect();
    const Vec2 screen = View::ScreenSize();
    const float shape = (screen.x / baseWidth) / (screen.y / baseHeight);
    raito = GameUtils::IsScreenIpad() ? 0.3f : shape >= 1 ? 1 : 0;
    Get<Canvas>()->Zoom(std::pow(shape, 1 - raito)); // a canvas follows the height by itself
}

void UiScaler::OnAnimate()
{
    constexpr float kRounding = 0.01f; // a resized window keeps its shape, but for a pixel
    if (std::abs(measured - View::Aspect()) > kRounding)
        Measure();
}
