#include "staff/Steps.h"

#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"

float Steps::Rocket()
{
    constexpr int kRow = 6; // of the boosters
    return GameSetting::isUsingRocket ? ConnectDB::dictBooster.At(kRow).Effect : 1;
}
