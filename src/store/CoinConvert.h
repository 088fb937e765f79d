#pragma once

#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Swaps gems for the coins that are missing.
class CoinConvert final : public Component
{
public:
    Ref<Label> txtCurrency, txtGemConvert, txtContent;
    Ref<GameObject> imgGem;
    Ref<Button> btnConvert;

    static int GemsFor(int coins);

    // With an action, it gets what the coins were for, and the player's coins go with the gems. Without one he gets the
    // missing coins.
    void SetUI(int missingCoins, std::function<void()> action);

private:
    void Swap();
    void OpenStore();

    int missing = 0, owned = 0; // coins, when this was filled
    std::function<void()> action;
};
FIELDS(CoinConvert, txtCurrency, txtGemConvert, txtContent, imgGem, btnConvert)
