/*
 * Keeps the one current camera and hands its place and size to View, while changes to other
 * cameras don't reach the picture.
 */
#include "draw/Camera.h"

#include "draw/View.h"

namespace
{
Ref<Camera>& Current()
{
    static Ref<Camera> camera;
    return camera;
}
}

Ref<Camera> Camera::Main()
{
    return Current();
}

void Camera::OnEnable()
{
    Current() = Ref<Camera>(this);
    Look();
}

void Camera::OnDisable()
{
    // Another camera may have taken over already; the view is then its own.
    if (Current() != Ref<Camera>(this))
        return;
    Current() = {};
    View::SetCamera({}, View::kHalfHeight);
}

void Camera::Look()
{
    if (Current() == Ref<Camera>(this))
        View::SetCamera(Object()->Position(), size);
}

void Camera::Size(float value)
{
    size = value;
    Look();
}

Tween Camera::ZoomTo(float newSize, float seconds)
{
    // `from` is read when the tween begins, not when it is asked for.
    const auto begin = [this, newSize]
    { return [this, from = size, newSize](float way) { Size(Mix(from, newSize, way)); }; };
    return StartTween(Ref<Entity>(this), seconds, begin);
}
