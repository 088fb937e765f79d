#pragma once

#include "hospital/DoctorFigures.h"
#include "hospital/UpgradeItemBase.h"

// The doctors of one specialty, who stand on their card themselves.
class UpgradeDoctorItem final : public UpgradeItemBase
{
public:
    Ref<Image> imgBg, imgSickness;
    Ref<Label> txtDoctorRank;
    Ref<DoctorFigures> figures;

protected:
    void ShowLook() override;
    void ShowEffect() override;
    void AfterUpgrade() override;
};
FIELDS(UpgradeDoctorItem, imgBg, imgSickness, txtDoctorRank, figures)
