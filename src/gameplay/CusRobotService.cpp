#include "gameplay/CusObject.h"

#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesCounterCheckup.h"
#include "events/EventRacingManager.h"
#include "gameplay/CusManager.h"
#include "gameplay/CusOrder.h"
#include "gameplay/OrderKind.h"
#include "popups/EffectController.h"
#include "popups/UIController.h"

void CusObject::UseBoostRobotService(Vec2 from)
{
    isAnimServe = true;
    constexpr float kFlight = 0.5f;
    for (const auto& image : CusOrder_->ShownThings())
    {
        const auto copy = image->Object()->Copy(UIController::Instance->uiCanvas->Object());
        copy->Position(from);
        EffectController::Instance->FlyObject(copy, from, image->Object()->Position(), kFlight, 0, {});
    }
    StartRoutine(FinishServe());
}

Routine CusObject::FinishServe()
{
    co_await Seconds{0.5};
    ServeAll();
    if (!Lst_OrderCheck.empty())
        DevicesController::Instance->Find<DevicesCounterCheckup>(DeviceSlot::CheckupCounter)->ServeFinishOrderBoost();
    isAnimServe = false;
}

void CusObject::ServeAll()
{
    if (Lst_IdOrder.empty())
        return;
    const auto bed = DevicesController::Instance->Bed(id_Bed);
    const int first = Lst_IdOrder.front();
    if (OrderKind::IsEcgResult(first))
        ServeECGFinish();
    if (OrderKind::IsSample(first))
        bed->_testTube->Object()->Active(false);
    if (OrderKind::IsMachine(first))
        bed->isStart = false;

    while (!Lst_IdOrder.empty())
    {
        const int order = Lst_IdOrder.back();
        EventRacingManager::CountServed(order);
        Lst_IdOrder.back() = 0;
        MedicineFinish(CusManager::Revenue(order));
        Lst_IdOrder.pop_back();
    }
}
