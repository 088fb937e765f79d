/*
 * Picks one of a few fixed scales from how wide the screen is compared with the base size.
 */
#include "popups/ScalerObj.h"

#include "core/GameObject.h"
#include "draw/View.h"
#include "foundation/GameSetting.h"

void ScalerObj::OnCreate()
{
    const Vec2 screen = View::ScreenSize();
    // Rounded to tenths: 2400 x 1080 gives 1.2 and so scale 1.1, 1920 x 1080 gives 1 and 0.85, and
    // a 4:3 screen falls to the narrow value.
    const float raito = std::nearbyint(10 * (screen.x / baseWidth) / (screen.y / baseHeight)) / 10;
    const float narrow = GameSetting::IDHospital() == 1 ? 0.8f : 0.77f;
    Object()->Scale(raito >= 1.2f ? 1.1f : raito >= 0.85f ? 0.85f : narrow);
}
