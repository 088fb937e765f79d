#include "minigames/endless/EndlessPrice.h"

#include "foundation/GameSetting.h"

Purchase EndlessPrice::Of(int gems)
{
    return {.price = gems, .changeType = "StartMinigameEndless", .detail = "StartMinigameEndless"};
}

bool EndlessPrice::Pay()
{
    if (!GameSetting::isMiniEndLess() || !GameSetting::isBuyPlaysMini)
        return true;
    const Purchase start = Of(GameSetting::intStartGem);
    if (!start.Buy())
    {
        start.OfferMissing();
        return false;
    }
    GameSetting::isBuyPlaysMini = false;
    return true;
}
