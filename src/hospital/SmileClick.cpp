/*
 * Flies the smile to the stars in the top bar, where its arrival starts their animation and
 * updates their number. The purchase has already saved the star, so only the display changes here.
 */
#include "hospital/SmileClick.h"

#include "core/Tween.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameSetting.h"
#include "map/TopbarMapController.h"
#include "popups/UIController.h"

void SmileClick::MoveTopbar(float timeMove)
{
    constexpr float kArc = 0.5f;
    constexpr Vec2 kBeside{-0.1f, 0};
    AudioManager::PlaySoundSmileFly();
    Object()->MoveTo(UIController::Instance->Object(), true);
    const Vec2 stars = TopbarMapController::Instance->transformStars->Position();
    ArcTo(Object(), stars + kBeside, kArc, timeMove).OnEnd([this] { Arrive(); });
}

void SmileClick::Arrive()
{
    const auto topbar = TopbarMapController::Instance;
    EventDispatcher::Instance.Dispatch(EventName::AnimSmileTopbar);
    topbar->UpdateStars(true, 1);
    // True at exactly one level: in a hospital of 20 levels, when the player has reached 21.
    if (GameData::OnGetLevel() == GameSetting::TotalLevelHos(GameSetting::IDHospital()) + 1)
        topbar->CheckCompletedDecor({});
    UIController::InitUIProgressDeco();
    // Comes last, because this component belongs to the object.
    Object()->Destroy();
}
