#pragma once

#include "core/Single.h"
#include "ui/Button.h"
#include "ui/Label.h"

// Stands where an app store would ask for money.
class ShopPanel final : public Single<ShopPanel>
{
public:
    Ref<Button> btnYes, btnNo;
    Ref<Label> txtPrice;

    static void Ask(const std::string& product, std::function<void(bool yes)> answered); // once, whatever happens

    static bool Cancel(); // for the back key: false when nothing is asked

    void OnCreate() override;
    void OnDestroy() override;

private:
    void Close(bool yes);

    std::function<void(bool)> answered;
    bool saidYes = false;
};
FIELDS(ShopPanel, btnYes, btnNo, txtPrice)
