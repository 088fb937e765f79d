/*
 * Moves and sizes the camera over the hospital. Two fingers change size and place at once in
 * OnFrame, while the game's own zooms go through MoveTo, which runs one tween for the size and one
 * for the place; a pinch is ignored as long as the size tween runs. GetPosCam finds a permitted
 * place relative to where the hospital now stands, so it needs a DecorateController. OnAnimate
 * separately keeps the view inside the picture of the ground.
 */
#include "hospital/CameraController.h"

#include "core/Input.h"
#include "draw/View.h"
#include "foundation/GameSetting.h"
#include "hospital/DecorateController.h"
#include "popups/UIController.h"

namespace
{
constexpr float kClose = 2.5f, kRest = 4.6f; // sizes of the game's own zooms
constexpr float kAboveItem = 0.75f;          // leaves room for the buttons below
constexpr float kEdge = 9.12f + 8.2f;        // how far from its middle the hospital may be seen

// In pixels of the design, so that fingers zoom alike on every screen.
float Spread(Vec2 a, Vec2 b)
{
    return Distance(a, b) * View::kDesignHeight / View::ScreenSize().y;
}

float Within(float value, float low, float high)
{
    // When the range is empty, std::clamp would be undefined, so the middle is taken: limits 3 and
    // 1 give 2.
    return low < high ? std::clamp(value, low, high) : (low + high) / 2;
}
}

float CameraController::Reach(float size)
{
    // Half the view's width is taken off the edge. At size 4.6 on a 16:9 screen that is 17.32 -
    // 8.18, about 9.14; a view wider than the edge gives 0 and never a negative reach.
    return std::max(kEdge - size * View::Aspect(), 0.0f);
}

void CameraController::OnCreate()
{
    // GetPosCam widens these limits by the distance from kRest, so they are right only if the
    // camera has its rest size when it is created.
    tdXMax = Reach(_camera->Size());
    tdXMin = -tdXMax;
}

void CameraController::OnDisable()
{
    // Another camera may have been enabled in the meantime, and its entry must stay.
    if (Instance == Ref<CameraController>(this))
        Instance = {};
}

void CameraController::OnFrame()
{
    if (Input::Pressed(Key::Control) && !UIController::Instance->imgOverlay->Active()) // like all taps
        ZoomOutCam();
    const auto& touches = Input::Touches();
    if (touches.size() != 2 || zoom.Running() || GameSetting::IsPointerOverGameObject())
        return;
    const auto before = [](const Touch& touch) { return touch.at - touch.movement; };
    // Positive when the fingers move apart, which makes the view smaller and so closer: 100 design
    // pixels at a step of 0.007 take 0.7 off the size, from 4.6 to 3.9.
    const float apart = Spread(touches[0].at, touches[1].at) - Spread(before(touches[0]), before(touches[1]));
    if (apart == 0)
        return;
    _camera->Size(std::clamp(_camera->Size() - apart * zoomStep, minCamsize, maxCamSize));
    Object()->LocalPosition(GetPosCam(_camera->Size()));
}

// Neither a zoom on its way nor a wide window may show what lies beside the picture.
void CameraController::OnAnimate()
{
    const Vec2 middle = DecorateController::Instance ? DecorateController::Instance->Object()->Position() : Vec2();
    const Vec2 half{_camera->Size() * View::Aspect(), _camera->Size()};
    const Vec2 low = middle + groundMin + half, high = middle + groundMax - half, at = Object()->Position();
    const Vec2 inside{Within(at.x, low.x, high.x), Within(at.y, low.y, high.y)};
    if (inside == at)
        return;
    Object()->Position(inside);
    _camera->Look();
}

Vec2 CameraController::GetPosCam(float size) const
{
    const Vec2 root = DecorateController::Instance->Object()->LocalPosition(), at = Object()->LocalPosition();
    // At size 2.5 this is 2.1, so the place may go 2.1 farther up and down, and sideways 2.1 times
    // the aspect. At rest it adds nothing.
    const float closer = kRest - size; // seen from closer, the edges are farther away
    const float aside = closer * View::Aspect();
    return {Within(at.x, tdXMin + root.x - aside, tdXMax + root.x + aside),
            Within(at.y, tdYMin + root.y - closer, tdYMax + root.y + closer)};
}

void CameraController::ZoomInCam(Vec2 position, std::function<void()> callBack)
{
    isZoomInCam = true;
    MoveTo(position + Vec2{0, kAboveItem}, kClose, 1, std::move(callBack));
}

void CameraController::ZoomInCam(Ref<GameObject> target)
{
    ZoomInCam(target->Position());
    // MoveTo curves only the size tween. The slide gets its curve here, after MoveTo has stored it
    // in `way`.
    way.Curve(Ease::OutSine);
}

void CameraController::ZoomOutCam()
{
    if (isZoomInCam)
        ZoomOut(0.5f);
}

void CameraController::ZoomCamTutorials()
{
    ZoomOut(0.8f);
}

void CameraController::ZoomOut(float seconds)
{
    // Cleared at the start and not on arrival, so a second ZoomOutCam on the way doesn't restart
    // the tweens. The drag bounds are measured only once the camera has arrived, since they depend
    // on its place.
    isZoomInCam = false;
    MoveTo(GetPosCam(kRest), kRest, seconds, [this] { DecorateController::Instance->UpdateSize(Object()); });
}

void CameraController::MoveTo(Vec2 position, float size, float seconds, std::function<void()> then)
{
    // Tweens still running from an earlier zoom would pull the camera against the new ones.
    zoom.Kill();
    way.Kill();
    zoom = _camera->ZoomTo(size, seconds).Curve(Ease::OutSine).OnRealTime();
    way = SlideToLocal(Object(), position, seconds).OnRealTime().OnEnd(std::move(then));
}
