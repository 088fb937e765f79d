/*
 * Leads a customer point by point along the shared path of the medicine store to his place in the
 * queue. Begin and MoveUp only set the goal; OnFrame does the walking, and Stand ends it and
 * places the order if he has reached the counter.
 */
#include "gameplay/CusMedicineStore.h"

#include "core/Tween.h"
#include "devices/DevicesMedicineStore.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusObject.h"

namespace
{
constexpr float kScale = 0.8f;
}

Ref<CusObject> CusMedicineStore::Figure_() const
{
    return Get<CusObject>();
}

void CusMedicineStore::Begin(Vec2 start, int order, int place)
{
    Object()->Position(start);
    Object()->Scale(kScale);
    Figure_()->tapArea->Enabled(false);
    Figure_()->Order(order);
    MoveUp(place);
}

void CusMedicineStore::MoveUp(int place)
{
    // Place 0 is the final point: with 6 points, place 0 stops at index 5 and place 2 at index 3.
    // The place must be below the number of points, as the subtraction is unsigned.
    last = DevicesMedicineStore::Instance->_NextPoint.size() - 1 - static_cast<std::size_t>(place);
    stands = begun = false;
}

void CusMedicineStore::OnFrame()
{
    const bool runs = GameSetting::LevelRuns();
    Figure_()->_animation->speed = runs ? 1 : 0;
    if (!runs || stands)
        return;
    const Vec2 target = DevicesMedicineStore::Instance->_NextPoint.at(next)->Position();
    if (!begun)
        Figure_()->SetRotation(Object()->Position(), target);
    begun = true;
    if (!Figure_()->WalkTo(target, GameSetting::SpeedDoctorNPC))
        return;
    if (next == last)
        return Stand();
    ++next;
    begun = false;
}

void CusMedicineStore::Stand()
{
    stands = true;
    Figure_()->Pose(Figure_()->order2);
    const auto store = DevicesMedicineStore::Instance;
    if (last + 1 == store->_NextPoint.size())
        store->Order();
}

void CusMedicineStore::AniFinish()
{
    Figure_()->Pose(Figure_()->happy);
}

void CusMedicineStore::Leave()
{
    constexpr float kGoes = 0.2f;
    ScaleTo(Object(), 0, kGoes).OnEnd([person = Object()] { person->Destroy(); });
}
