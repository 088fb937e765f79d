#include "levelflow/RegisterLevelFlow.h"

#include "levelflow/ItemReward.h"
#include "levelflow/LostHeartController.h"
#include "store/EventRacingIAPController.h"
#include "ui/ColorLineFlyBoost.h"

void RegisterLevelFlow()
{
    ComponentTypes::Add<ItemReward>("ItemReward");
    ComponentTypes::Add<LostHeartController>("LostHeartController");
}
