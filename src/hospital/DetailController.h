/*
 * Declares the popup that explains an upgrade. Whoever opens it fills it with one of two calls:
 * SetUI for a row with an icon, or SetUIDoctor for a row whose hired doctors are drawn instead.
 */
#pragma once

#include "core/Single.h"
#include "foundation/UpgradeData.h"
#include "hospital/DoctorFigures.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Explains one upgrade.
class DetailController final : public Single<DetailController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIDetail;

    Ref<Image> imgIcon;
    Ref<Label> txtName, txtDetail;
    Ref<Button> btnOK;
    Ref<DoctorFigures> figures;

    void OnFirstFrame() override;
    void InitButtonEvents() override;

    void SetUI(const UpgradeItemData& row, const SpriteName& icon);
    void SetUIDoctor(const UpgradeItemData& row);

private:
    void SetTexts(const UpgradeItemData& row, bool isDoctor);
};
FIELDS(DetailController, imgIcon, txtName, txtDetail, btnOK, figures)
