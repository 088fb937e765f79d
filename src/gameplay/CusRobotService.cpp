/*
 * Brings a patient everything he needs in one go. Use raises isAnimServe, lets copies of the icons
 * in his bubble fly to their places and starts FinishServe, which waits as long as the flight
 * lasts, clears his orders, serves the check-up counter if he has orders there, and lowers the
 * flag.
 */
#include "gameplay/CusRobotService.h"

#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesCounterCheckup.h"
#include "devices/Thing.h"
#include "events/EventRacingManager.h"
#include "gameplay/CusManager.h"
#include "gameplay/CusObject.h"
#include "gameplay/CusOrder.h"
#include "gameplay/OrderKind.h"
#include "popups/EffectController.h"
#include "popups/UIController.h"

void CusRobotService::Fly(Vec2 from, const std::vector<Ref<Image>>& things)
{
    for (const auto& image : things)
    {
        const auto copy = image->Object()->Copy(UIController::Instance->uiCanvas->Object());
        copy->Position(from);
        EffectController::Instance->FlyObject(copy, from, image->Object()->Position(), kFlight, 0, {});
    }
}

void CusRobotService::Use(Vec2 from)
{
    isAnimServe = true;
    Fly(from, _cus.CusOrder_->ShownThings());
    _cus.StartRoutine(FinishServe(Ref<CusObject>(&_cus)));
}

// The patient is a parameter, so the coroutine's frame keeps a Ref of its own across the wait.
Routine CusRobotService::FinishServe(Ref<CusObject> cus)
{
    co_await Seconds{kFlight};
    cus->robotService.ServeAll();
    if (!cus->Lst_OrderCheck.empty())
        DevicesController::Instance->Find<DevicesCounterCheckup>(DeviceSlot::CheckupCounter)->ServeFinishOrderBoost();
    cus->robotService.isAnimServe = false;
}

void CusRobotService::ServeAll()
{
    if (_cus.Lst_IdOrder.empty())
        return;
    const auto bed = DevicesController::Instance->Bed(_cus.id_Bed);
    const int first = _cus.Lst_IdOrder.front();
    if (OrderKind::IsEcgResult(first))
        _cus.ServeECGFinish();
    if (OrderKind::IsSample(first))
        bed->_testTube->Object()->Active(false);
    if (Thing::IsMachine(first))
        bed->isStart = false;

    while (!_cus.Lst_IdOrder.empty())
    {
        const int order = _cus.Lst_IdOrder.back();
        EventRacingManager::CountServed(order);
        // Marked as brought before MedicineFinish and removed only after it. With orders {3, 5}
        // the calls are made while the list is {3, 0} and then {0}.
        _cus.Lst_IdOrder.back() = 0;
        _cus.MedicineFinish(CusManager::Revenue(order));
        _cus.Lst_IdOrder.pop_back();
    }
}
