/*
 * Switches on the trail that belongs to a type of reward, by its index in the list. No trail is
 * switched off, so an object should get its colour once.
 */
#include "popups/ColorLineFlyBoost.h"

#include "foundation/GameRewardItem.h"

namespace
{
std::size_t LineOf(REWARD_TYPE type)
{
    switch (type)
    {
    case REWARD_TYPE::COIN:
        return 0;
    case REWARD_TYPE::GEM:
        return 1;
    case REWARD_TYPE::HEART:
    case REWARD_TYPE::INFINITY_HEART:
        return 3;
    default:
        return 2;
    }
}
}

void ColorLineFlyBoost::SetColor(REWARD_TYPE type)
{
    LstObjFlyLine.at(LineOf(type))->Active(true);
}
