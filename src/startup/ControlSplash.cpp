/*
 * Keeps the loading picture across scene changes and removes it after the first scene that is
 * neither the download nor the main menu.
 */
#include "startup/ControlSplash.h"

#include "downloads/SceneName.h"
#include "popups/CoveredScene.h"
#include "scene/Scenes.h"
#include "ui/Canvas.h"

void ControlSplash::OnCreate()
{
    Object()->Persistent(true);
    Scenes::WhenLoaded({this, &ControlSplash::OnSceneLoaded});
}

void ControlSplash::OnDestroy()
{
    Scenes::StopTelling({this, &ControlSplash::OnSceneLoaded});
}

void ControlSplash::OnFirstFrame()
{
    const Vec2 canvas = rectCanvas->Size(), picture = bg->Size();
    // The larger ratio leaves no gap: 1600 by 900 over 1000 by 1000 gives 1.6, and the height
    // overhangs.
    bg->Scale(std::max(canvas.x / picture.x, canvas.y / picture.y));
}

void ControlSplash::OnSceneLoaded(const std::string& scene)
{
    if (scene == SceneName::SCENE_DOWNLOAD || scene == SceneName::SCENE_MAINMENU)
        return;
    Get<Canvas>()->Layer("Effects"); // over the map
    Get<CanvasGroup>()->takesTaps = false;
    StartRoutine(Fade());
}

Routine ControlSplash::Fade()
{
    constexpr float kSeconds = 0.4f;
    {
        // The inner block ends the covered state before the fade starts.
        CoveredScene scene;
        while (!scene.IsSharp())
            co_await NextFrame{};
    }
    Get<CanvasGroup>()->FadeTo(0, kSeconds).OnEnd([object = Object()] { object->Destroy(); });
}
