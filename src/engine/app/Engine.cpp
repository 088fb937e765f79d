#include "app/Engine.h"

#include "core/World.h"
#include "draw/RegisterDraw.h"
#include "storage/Preferences.h"
#include "ui/Widgets.h"

void SetUpEngine()
{
    RegisterDraw();
    RegisterWidgets();
    World::AddStep(Phase::Preferences, Preferences::Flush);
}
