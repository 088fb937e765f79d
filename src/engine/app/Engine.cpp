#include "app/Engine.h"

#include "core/World.h"
#include "draw/RegisterDraw.h"
#include "storage/Preferences.h"

void SetUpEngine()
{
    RegisterDraw();
    World::AddStep(Phase::Preferences, Preferences::Flush);
}
