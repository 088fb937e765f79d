/*
 * Makes what draws known to the rest of the program: component types by name, a step that
 * Afterimage takes in the removal phase, checks whether a font or sprite exists, and what Pictures
 * does when a pack is closed or replaced.
 */
#include "draw/RegisterDraw.h"

#include "core/World.h"
#include "draw/Afterimage.h"
#include "draw/Camera.h"
#include "draw/Font.h"
#include "draw/Line.h"
#include "draw/Particles.h"
#include "draw/Spotlight.h"
#include "draw/Sprite.h"
#include "draw/Trail.h"
#include "scene/Pack.h"
#include "scene/Resources.h"

void RegisterDraw()
{
    ComponentTypes::Add<Camera>("Camera");
    ComponentTypes::Add<Line>("Line");
    ComponentTypes::Add<Particles>("Particles");
    ComponentTypes::Add<Spotlight>("Spotlight");
    ComponentTypes::Add<Sprite>("Sprite");
    ComponentTypes::Add<Trail>("Trail");
    World::AddStep(Phase::Removal, &Afterimage::Step);
    ProvideResources(ResourceKind::Font, &Fonts::Exists);
    Pack::WhenClosed(&Pictures::Forget);
    Pack::WhenReplaced(&Pictures::Find); // which opens its atlases, and fills what is seen
    // Only whether Find returns a pointer counts here.
    ProvideResources(ResourceKind::Sprite, [](std::string_view name) { return Pictures::Find(name) != nullptr; });
}
