#include "draw/RegisterDraw.h"

#include "draw/Camera.h"
#include "draw/Font.h"
#include "draw/Sprite.h"
#include "scene/Pack.h"
#include "scene/Resources.h"

void RegisterDraw()
{
    ComponentTypes::Add<Camera>("Camera");
    ComponentTypes::Add<Sprite>("Sprite");
    ProvideResources(ResourceKind::Font, &Fonts::Exists);
    Pack::WhenClosed(&Pictures::Forget);
    ProvideResources(ResourceKind::Sprite, [](std::string_view name) { return Pictures::Find(name) != nullptr; });
}
