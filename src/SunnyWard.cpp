#include "SunnyWard.h"

#include "draw/DrawGroup.h"
#include "scene/Scenes.h"

namespace
{
void SetUp()
{
    DrawLayers::Set({"Default", "GamePlay", "Popup", "Tutorial", "Effects"});
}

bool Open(const std::string& name)
{
    return Scenes::Exists(name) && Scenes::Open(name);
}
}

Game SunnyWard()
{
    return {
        .name = "Sunny Ward", .registerComponents = {}, .setUp = SetUp, .open = Open, .checkContent = {}, .reload = {}};
}
