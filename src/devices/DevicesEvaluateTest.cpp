/*
 * Turns findings into evaluated results: AddOrder expects the result, and IsMadeOf later matches
 * the finding handed in by the same conversion.
 */
#include "devices/DevicesEvaluateTest.h"

#include "foundation/AudioManager.h"
#include "gameplay/CusOrder.h"
#include "gameplay/OrderKind.h"

namespace
{
int ResultOf(int finding)
{
    // Keeps the offset within the range: kFindings + 2 becomes kEvaluatedResults + 2.
    return finding - OrderKind::kFindings + OrderKind::kEvaluatedResults;
}
}

void DevicesEvaluateTest::AddOrder(int finding)
{
    // No bubble belongs to this order.
    Expect(ResultOf(finding), {});
}

bool DevicesEvaluateTest::Wants(int thing) const
{
    return OrderKind::IsOneOf(OrderKind::kFindings, thing);
}

bool DevicesEvaluateTest::IsMadeOf(int result, int thing) const
{
    return result == ResultOf(thing);
}

void DevicesEvaluateTest::PlaySounds() const
{
    AudioManager::Sound_DevicesCounterTest6_1();
    AudioManager::Sound_DevicesEvaluateTest6_1();
}

void DevicesEvaluateTest::StopSounds()
{
    AudioManager::StopMusic(AudioType::Sound_DevicesEvaluateTest6_1);
    AudioManager::Sound_DevicesEvaluateTest6_2();
}
