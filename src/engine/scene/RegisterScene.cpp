#include "scene/RegisterScene.h"

#include "core/World.h"
#include "scene/ClipPlayer.h"
#include "scene/Resources.h"
#include "scene/Scenes.h"
#include "scene/Templates.h"

void RegisterScene()
{
    ProvideResources(ResourceKind::Template, &Templates::Exists);
    ProvideResources(ResourceKind::Clip, &Clips::Exists);
    ComponentTypes::Add<ClipPlayer>("ClipPlayer");
    World::AddStep(Phase::Answers, &Scenes::Step);
}
