#pragma once

#include "core/Single.h"
#include "ui/CanvasGroup.h"

// The picture in front of which the game starts. It lives on from the loading scene to the first map, and fades there.
class ControlSplash final : public Single<ControlSplash>
{
public:
    Ref<GameObject> rectCanvas, bg;

    void OnCreate() override;
    void OnFirstFrame() override; // makes the background cover the canvas
    void OnDestroy() override;

private:
    void OnSceneLoaded(const std::string& scene);
    Routine Fade();
};
FIELDS(ControlSplash, rectCanvas, bg)
