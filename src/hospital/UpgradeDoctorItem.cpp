/*
 * Draws the card of one specialty with its own pictures instead of the base class's. The sickness
 * picture takes the icon's place until a doctor is there, then shows in imgSickness. A new rank
 * makes the screen judge the difficulty again.
 */
#include "hospital/UpgradeDoctorItem.h"

#include "data/GameData.h"
#include "hospital/HospitalPictures.h"
#include "hospital/UpgradeController.h"

void UpgradeDoctorItem::ShowLook()
{
    const int specialty = upgrade.data.ID;
    imgBg->Sprite("Res1/Upgrade/Ui_upgrade_doctor_" + DoctorFigures::ColourOf(specialty));
    const SpriteName sickness = HospitalPictures::Find("Item/", "Stick" + std::to_string(specialty));
    imgSickness->Sprite(sickness);
    figures->Show(specialty);
    // What he will treat stands in for a doctor who isn't here yet.
    const bool waits = GameData::GetDataDoctor(specialty).numDoctor == 0;
    imgSickness->Object()->Active(!waits);
    Card()->imgItemIcon->Object()->Active(waits);
    Card()->imgItemIcon->Sprite(sickness);
    txtDoctorRank->Text(std::to_string(upgrade.Rank()));
}

void UpgradeDoctorItem::ShowEffect()
{
    // An upgrade that doesn't help yet gets a different text.
    Card()->ShowEffect(upgrade.data.EffectKey1, upgrade.HelpsNow() ? upgrade.data.EffectProperty1 : "Harder_levels",
                       {});
}

void UpgradeDoctorItem::AfterUpgrade()
{
    if (UpgradeController::Instance)
        UpgradeController::Instance->SetDifficulty(true);
}
