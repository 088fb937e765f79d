#include "services/ShopPanel.h"

#include "foundation/GameSetting.h"
#include "scene/Templates.h"

void ShopPanel::Ask(const std::string& product, std::function<void(bool yes)> answered)
{
    const auto object = Templates::Create("UI/ShopPanel");
    if (!object) // another purchase is being asked for
        return answered(false);
    const auto panel = object->Get<ShopPanel>();
    panel->txtPrice->Text(GameSetting::getIAPPriceText(product));
    panel->answered = std::move(answered);
}

bool ShopPanel::Cancel()
{
    if (!Instance)
        return false;
    Instance->Close(false);
    return true;
}

void ShopPanel::OnCreate()
{
    btnYes->AddListener([this] { Close(true); });
    btnNo->AddListener([this] { Close(false); });
}

void ShopPanel::Close(bool yes)
{
    saidYes = yes;
    Object()->Destroy();
}

void ShopPanel::OnDestroy()
{
    if (answered)
        answered(saidYes);
}
