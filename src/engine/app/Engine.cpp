#include "app/Engine.h"

#include "core/World.h"
#include "draw/RegisterDraw.h"
#include "scene/RegisterScene.h"
#include "storage/Preferences.h"
#include "ui/Widgets.h"

void SetUpEngine()
{
    RegisterScene();
    RegisterDraw();
    RegisterWidgets();
    World::AddStep(Phase::Preferences, Preferences::Flush);
}
