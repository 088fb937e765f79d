/*
 * Sets up the level's scene whenever its root is enabled: restarts the count of play time, clears
 * the run flags, replaces the floor and fits floor and camera to the screen. The count is static,
 * so it can be read without the root and keeps its value after it is stopped.
 */
#include "gameplay/ManagerHospital.h"

#include "draw/Camera.h"
#include "draw/View.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "foundation/TableGameConfig.h"
#include "popups/UIController.h"

namespace
{
// So that the whole floor is seen on a screen of another shape.
float FloorScale()
{
    constexpr float kNearlySquare = 1.3f;
    if (GameUtils::IsScreenIpad())
        return View::Aspect() < kNearlySquare ? 0.6f : 0.77f;
    return GameUtils::IsScreenMax() ? 1.06f : 1;
}

// The outer machines stay whole on narrow screens.
void StepBack()
{
    constexpr float kHalfFloor = 9.6f;
    // Dividing a half width by the aspect gives the half height that shows it: at aspect 1.6 and
    // scale 1, 9.6 / 1.6 = 6.
    if (const auto camera = Camera::Main())
        camera->Size(std::max(View::kHalfHeight, kHalfFloor * FloorScale() / View::Aspect()));
}
}

void ManagerHospital::OnEnable()
{
    if (!Instance)
        Instance = Ref<ManagerHospital>(this);
    InsHos();
    AudioManager::UnPauseAllMusic(true);
}

void ManagerHospital::OnDestroy()
{
    // A second root must not clear the Instance of the first.
    if (Instance == Ref<ManagerHospital>(this))
        Instance = {};
}

void ManagerHospital::InsHos()
{
    CountTimePlayLevel();
    GameSetting::isPlayGame = GameSetting::isPauseGame = GameSetting::isEndGame = false;
    if (floor)
        floor->Destroy();
    floor = UIController::InitHospital();
    if (!floor)
        return;
    floor->Scale(FloorScale());
    StepBack();
    if (GameConfigManager::Instance->tableGameConfig.ControlUpgrade_ABTest == 0)
        UIController::InitUIGameplay(); // else it comes when the level starts
}

void ManagerHospital::CountTimePlayLevel()
{
    // Without this, a second call would leave two routines raising the same count.
    StopCountTimePlay();
    timePlayLevel = 0;
    counting = MonoExtensions::EverySecond(this, [] { ++timePlayLevel; });
}

void ManagerHospital::StopCountTimePlay()
{
    counting.Stop();
}
