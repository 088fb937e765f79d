#include "scene/RegisterScene.h"

#include "core/World.h"
#include "scene/Resources.h"
#include "scene/Scenes.h"
#include "scene/Templates.h"

void RegisterScene()
{
    ProvideResources(ResourceKind::Template, &Templates::Exists);
    World::AddStep(Phase::Answers, &Scenes::Step);
}
