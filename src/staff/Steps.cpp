/*
 * Gives the speed factor for walking, read anew at each call.
 */
#include "staff/Steps.h"

#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"

float Steps::Rocket()
{
    return GameSetting::isUsingRocket ? ConnectDB::Booster(BOOST_TYPE::Rocket).Effect : 1;
}
