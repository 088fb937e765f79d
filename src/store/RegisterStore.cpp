#include "store/RegisterStore.h"

#include "popups/BackKey.h"
#include "store/IAPRewardController.h"
namespace
{
bool IsDelivering()
{
    return static_cast<bool>(IAPRewardController::Instance);
}
}

void RegisterStore()
{
    RegisterStoreTables();
    BackKey::Add(IsDelivering);
}
