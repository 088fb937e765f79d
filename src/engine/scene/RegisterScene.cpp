/*
 * Connects scene code to the engine: lookups for templates and clips, the ClipPlayer component,
 * forgetting clips of closed packs, and the scene step in the Answers phase.
 */
#include "scene/RegisterScene.h"

#include "core/World.h"
#include "scene/ClipPlayer.h"
#include "scene/Pack.h"
#include "scene/Resources.h"
#include "scene/Scenes.h"
#include "scene/Templates.h"

void RegisterScene()
{
    ProvideResources(ResourceKind::Template, &Templates::Exists);
    ProvideResources(ResourceKind::Clip, &Clips::Exists);
    ComponentTypes::Add<ClipPlayer>("ClipPlayer");
    Pack::WhenClosed(&Clips::Forget);
    World::AddStep(Phase::Answers, &Scenes::Step);
}
