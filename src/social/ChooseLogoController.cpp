/*
 * Fills the popup with one button for each team logo and reports the tapped number through
 * whenChosen before it closes.
 */
#include "social/ChooseLogoController.h"

#include "foundation/AudioManager.h"
#include "scene/Templates.h"
#include "social/TeamData.h"
#include "ui/Image.h"

void ChooseLogoController::OnEnable()
{
    PopWindowsBase::OnEnable();
    instance = Ref<ChooseLogoController>(this);
}

void ChooseLogoController::OnDisable()
{
    PopWindowsBase::OnDisable();
    instance = {};
}

void ChooseLogoController::UpdateUI()
{
    // The old rows go first, or each refresh would add the whole set again. Logos are numbered
    // from 1 up to and including kLogos.
    parentLogo->DestroyChildren();
    for (int logo = 1; logo <= TeamData::kLogos; ++logo)
    {
        const auto row = Templates::Create(_itemLogo.name, parentLogo);
        row->Find("iconLogo")->Get<Image>()->Sprite(TeamData::LogoSprite(logo));
        row->Get<Button>()->AddListener([this, logo] { Choose(logo); });
    }
}

void ChooseLogoController::Choose(int logo)
{
    AudioManager::PlaySoundClickBtn();
    if (whenChosen)
        whenChosen(logo);
    OnHide(true);
}
