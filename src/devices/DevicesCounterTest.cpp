/*
 * Accepts tubes, plays the machine's sounds and passes findings on to the evaluation desk;
 * DevicesLaboratory does the rest.
 */
#include "devices/DevicesCounterTest.h"

#include "devices/DevicesController.h"
#include "devices/DevicesEvaluateTest.h"
#include "foundation/AudioManager.h"
#include "gameplay/OrderKind.h"

bool DevicesCounterTest::Wants(int thing) const
{
    return OrderKind::IsTube(thing);
}

void DevicesCounterTest::HandIn(int thing)
{
    AudioManager::Sound_DevicesCounterTest6_5();
    DevicesLaboratory::HandIn(thing);
}

bool DevicesCounterTest::IsMadeOf(int result, int thing) const
{
    // AddOrder expects tube + illness, so the tube's number is the base of the range its results
    // lie in.
    return OrderKind::IsOneOf(thing, result);
}

void DevicesCounterTest::Done(const Order& order)
{
    // Other results need no evaluation and go no further here.
    if (OrderKind::IsOneOf(OrderKind::kFindings, order.result))
        DevicesController::Instance->Find<DevicesEvaluateTest>(DeviceSlot::EvaluationDesk)->AddOrder(order.result);
}

void DevicesCounterTest::PlaySounds() const
{
    AudioManager::Machine_TestTube_Start();
    AudioManager::Machine_TestTube_Working();
}

void DevicesCounterTest::StopSounds()
{
    AudioManager::ShopMachine_TestTube_Working();
    AudioManager::Machine_TestTube_End();
}
