#include "gameplay/ManagerHospital.h"

#include "foundation/GameSetting.h"
#include "foundation/NotBuilt.h"
#include "scene/Templates.h"
#include "ui/UIConstants.h"

void ManagerHospital::OnEnable()
{
    if (!Instance)
        Instance = Ref<ManagerHospital>(this);
    InsHos();
}

void ManagerHospital::OnDestroy()
{
    if (Instance == Ref<ManagerHospital>(this))
        Instance = {};
}

void ManagerHospital::InsHos()
{
    if (floor)
        floor->Destroy();
    const std::string path = UIConstants::Hospital + std::to_string(GameSetting::IDHospital());
    floor = Templates::Create(path);
    if (!floor)
        NotBuilt(path);
}

void ManagerHospital::CountTimePlayLevel() {}

void ManagerHospital::StopCountTimePlay() {}
