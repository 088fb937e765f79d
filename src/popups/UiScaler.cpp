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
    constexpr float kLeastWidth = 1720; // takes the top bar
    // A canvas follows the height by itself.
    Get<Canvas>()->Zoom(std::min(std::pow(shape, 1 - raito), shape * baseWidth / kLeastWidth));
}

void UiScaler::OnAnimate()
{
    constexpr float kRounding = 0.01f; // a resized window keeps its shape, but for a pixel
    if (std::abs(measured - View::Aspect()) > kRounding)
        Measure();
}
