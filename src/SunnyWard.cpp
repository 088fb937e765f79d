/*
 * Describes a game to the engine as one Game value: its name, the functions that register
 * components and set up the draw layers, and Open, which brings up a scene by name. It has no
 * content check and no reload.
 */
#include "SunnyWard.h"

#include "devices/RegisterDevices.h"
#include "draw/DrawGroup.h"
#include "foundation/GameConfigManager.h"
#include "gameplay/LevelPreparation.h"
#include "gameplay/RegisterGameplay.h"
#include "hospital/GameData.h"
#include "hospital/RegisterHospital.h"
#include "scene/Scenes.h"
#include "staff/RegisterStaff.h"
#include "ui/RegisterPopups.h"

namespace
{
void RegisterComponents()
{
    RegisterPopups();
    RegisterGameplay();
    RegisterStaff();
    RegisterDevices();
    RegisterHospital();
}

void SetUp()
{
    DrawLayers::Set({"Default", "Popup", "Effects"});
}

bool Open(const std::string& name)
{
    if (!GameConfigManager::Instance)
        GameObject::Create("GameConfigManager")->Add<GameConfigManager>();
    // The level is prepared before its scene opens; other scenes skip this.
    if (name == "SceneGameplay")
        LevelPreparation::Normal(GameData::OnGetLevel());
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
