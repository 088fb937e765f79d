#include "downloads/DecorEvent.h"

#include "downloads/DownloadDecor.h"
#include "foundation/GameSetting.h"
#include "scene/Pack.h"
#include "scene/Templates.h"

void DecorEvent::OnCreate()
{
    if (objectName.empty())
        objectName = GameSetting::Run == RunKind::Normal          ? "imgEventTopbarGP1"
                     : GameSetting::Run == RunKind::EmergencyRush ? "imgEventTopbarGP3"
                                                                  : "imgEventTopbarGP2";
    SetDecorEvent();
}

void DecorEvent::SetDecorEvent()
{
    if (isCheck || !IsOpen())
        return;
    const auto pack = DownloadDecor::OpenPack();
    const std::string name = pack ? pack->Find(ResourceKind::Template, objectName) : "";
    if (name.empty())
        return;
    Templates::Create(name, Object())->ToFirst();
    isCheck = true;
}

bool DecorEvent::IsOpen() const
{
    if (objectName == "objWeather")
        return GameSetting::IDRemoteWeather != 0 && GameSetting::GetTimeStartRemoteWeather() < 0 &&
               GameSetting::GetTimeCountDownRemoteWeather() >= 1;
    return GameSetting::IDRemote != 0 && GameSetting::IDDecorUI != 0 && GameSetting::GetTimeStartRemoteUi() < 0 &&
           GameSetting::GetTimeCountDownRemoteUi() >= 1;
}
