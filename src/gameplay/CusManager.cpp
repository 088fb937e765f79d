/*
 * Looks up the two role components once on creation, so that SetCusScript can switch each on or
 * off by its own flag.
 */
#include "gameplay/CusManager.h"

#include "devices/DevicesController.h"
#include "devices/Thing.h"
#include "gameplay/CusMedicineStore.h"
#include "gameplay/CusObject.h"
#include "services/ByteBrewTracking.h"

void CusManager::OnCreate()
{
    CusObject_ = Get<CusObject>();
    CusMedicineStore_ = Get<CusMedicineStore>();
}

void CusManager::OnEnable()
{
    Instance = Ref<CusManager>(this);
    ByteBrewTracking::TrackCusInit();
}

void CusManager::SetCusScript(bool Script_1, bool Script_2)
{
    CusObject_->Enabled(Script_1);
    CusMedicineStore_->Enabled(Script_2);
}

int CusManager::Revenue(int IDOrder)
{
    const Thing* const thing = Thing::Find(IDOrder);
    // An unknown order skips the controller, and an empty device then ends as 0 too.
    const auto device = thing ? DevicesController::Instance->Find(thing->paysLike) : Ref<Devices>();
    return device ? device->Revenue : 0;
}
