#include "app/Engine.h"

#include "audio/RegisterAudio.h"
#include "core/World.h"
#include "draw/RegisterDraw.h"
#include "figure/RegisterFigures.h"
#include "net/Http.h"
#include "scene/RegisterScene.h"
#include "storage/Preferences.h"
#include "ui/Widgets.h"

void SetUpEngine()
{
    RegisterScene();
    RegisterDraw();
    RegisterFigures();
    RegisterWidgets();
    RegisterAudio();
    World::AddStep(Phase::Answers, Http::Update);
    World::AddStep(Phase::Preferences, Preferences::Flush);
}

void SetUpEngine(const Game& game)
{
    SetUpEngine();
    if (game.registerComponents)
        game.registerComponents();
}
