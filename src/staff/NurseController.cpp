#include "staff/NurseController.h"

#include "core/Random.h"
#include "devices/DevicesController.h"
#include "foundation/MonoExtensions.h"
#include "gameplay/GameController.h"
#include "gameplay/ManagerHospital.h"
#include "scene/Templates.h"
#include "staff/NurseShowClick.h"

#include <algorithm>

void NurseController::OnCreate()
{
    Nurse = Templates::Create(ManagerHospital::Instance->nurse.name, Object());
    Nurse->Position(PstartNurse->Position());
    Nurse->Scale(0.9f);
    nurseMovement = Nurse->Get<NurseMovement>();
}

void NurseController::Add(Ref<Devices> target)
{
    _l_End.push_back(target->Id_Devices);
    tapped.push_back(target);
    const auto mark = Templates::Create(objShowClick.name, Object());
    mark->Position(target->PointCheckMask->Position() + Vec2{Random::Float(-0.1f, 0.1f), 0});
    L_ObjShowClick.push_back(mark);
    LoadTxtClick();
    isRemoveAll = false;
}

void NurseController::LoadInfo()
{
    intStart = RouteCode::Start;
    RemoveFrom(0);
}

void NurseController::RemoveFrom(std::size_t place)
{
    while (_l_End.size() > place)
    {
        _l_End.pop_back();
        tapped.pop_back();
        L_ObjShowClick.back()->Get<NurseShowClick>()->Leave();
        L_ObjShowClick.pop_back();
    }
    LoadTxtClick();
}

void NurseController::StartMoveNurse()
{
    nurseMovement->isNurseReady = true;
    intEnd = _l_End.front();
    for (const auto& device : DevicesController::Instance->Devices_All)
        if (device && device->Id_Devices == intEnd)
        {
            pointEnd = device->PointDevices;
            NursePointHos_->SetPointHos();
        }
    NursePointHos_->IntStart();
    if (!nurseMovement->isNurseBusy)
        SetPoint();
}

void NurseController::SetPoint()
{
    if (!_l_End.empty())
        nurseMovement->isNurseMoveFinish = false;
}

void NurseController::RemoveListPoint()
{
    if (isRemoveAll || _l_End.empty())
        return;
    intStart = _l_End.front();
    _l_End.erase(_l_End.begin());
    reached = tapped.front();
    tapped.erase(tapped.begin());
    L_ObjShowClick.front()->Get<NurseShowClick>()->Leave();
    L_ObjShowClick.erase(L_ObjShowClick.begin());
    LoadTxtClick();
}

void NurseController::RemoveAllListPoint()
{
    if (!nurseMovement)
        return;
    isRemoveAll = true;
    RemoveFrom(nurseMovement->isNurseMoveFinish ? 0 : 1);
}

void NurseController::LoadAniRemoveAll()
{
    if (L_ObjShowClick.size() > 1)
        StartRoutine(nurseMovement->IEDelayAniStopNurse());
}

void NurseController::LoadTxtClick()
{
    if (L_ObjShowClick.empty())
    {
        movingTime = 0;
        _countMovingTime.Stop();
        return;
    }
    for (std::size_t i = 0; i < L_ObjShowClick.size(); ++i)
        L_ObjShowClick[i]->Get<NurseShowClick>()->txtNurseClick->Text(std::to_string(i + 1));
    if (!_countMovingTime.Running())
        _countMovingTime = MonoExtensions::EverySecond(this, &NurseController::CountMovingTime);
}

void NurseController::CountMovingTime()
{
    int& longest = GameController::Instance->maxMovingTime;
    longest = std::max(longest, ++movingTime);
}

void NurseController::NursePause()
{
    nurseMovement->AniPause();
}

void NurseController::LoadNursePause()
{
    nurseMovement->AniMoveTo();
}

bool NurseController::GetHaveOrder(int idOrder) const
{
    return nurseMovement->GetHaveOrder(idOrder);
}
