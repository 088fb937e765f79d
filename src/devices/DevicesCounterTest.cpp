#include "devices/DevicesCounterTest.h"

#include "devices/DevicesController.h"
#include "devices/DevicesEvaluateTest.h"
#include "foundation/AudioManager.h"
#include "gameplay/OrderKind.h"

bool DevicesCounterTest::Wants(int thing) const
{
    return OrderKind::IsTube(thing);
}

bool DevicesCounterTest::IsMadeOf(int result, int thing) const
{
    return OrderKind::IsOneOf(thing, result);
}

void DevicesCounterTest::Done(const Order& order)
{
    if (OrderKind::IsOneOf(OrderKind::kFindings, order.result))
        DevicesController::Instance->Find<DevicesEvaluateTest>(DeviceSlot::EvaluationDesk)->AddOrder(order.result);
}

void DevicesCounterTest::PlaySounds() const
{
    AudioManager::PlayMusicNormal(AudioType::Machine_TestTube_Start);
    AudioManager::PlayMusicNormal(AudioType::Machine_TestTube_Working);
}

void DevicesCounterTest::StopSounds()
{
    AudioManager::StopMusic(AudioType::Machine_TestTube_Working);
    AudioManager::PlayMusicNormal(AudioType::Machine_TestTube_End);
}
