#include "SunnyWard.h"

#include "draw/DrawGroup.h"
#include "foundation/I18nManager.h"
#include "foundation/RegisterFoundation.h"
#include "foundation/Services.h"
#include "scene/Scenes.h"
#include "ui/RegisterPopups.h"

namespace
{
void RegisterComponents()
{
    RegisterFoundation();
    RegisterPopups();
}

void SetUp()
{
    DrawLayers::Set({"Default", "GamePlay", "Popup", "Tutorial", "Effects"});
    I18nManager::LoadTexts();
    Services::Start();
}

bool Open(const std::string& name)
{
    return Scenes::Exists(name) && Scenes::Open(name);
}
}

Game SunnyWard()
{
    return {.name = "Sunny Ward",
            .registerComponents = RegisterComponents,
            .setUp = SetUp,
            .open = Open,
            .checkContent = {},
            .reload = {}};
}
