#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

class CoinConvert;

// Helps whoever lacks coins: with a few gems, or with a box of coins.
class StoreAISmallController final : public Single<StoreAISmallController, PopWindowsBase>
{
public:
    Ref<GameObject> groupGem;
    TemplateName item;
    Ref<CoinConvert> coinConvert;

    void OnCreate() override;
    void OnFirstFrame() override;

    // What `action` does when the player pays with gems: see CoinConvert.
    void OutOfGem(int gem, int insufficientCurrency, const std::function<void()>& action);
};
FIELDS(StoreAISmallController, groupGem, item, coinConvert)
