#include "app/Engine.h"

#include "audio/RegisterAudio.h"
#include "core/World.h"
#include "draw/RegisterDraw.h"
#include "figure/RegisterFigures.h"
#include "storage/Preferences.h"

void SetUpEngine()
{
    RegisterDraw();
    RegisterFigures();
    RegisterAudio();
    World::AddStep(Phase::Preferences, Preferences::Flush);
}
