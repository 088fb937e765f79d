/*
 * Fills the popup for one upgrade with translated name and detail. SetTexts also switches between
 * the icon and the doctors' figures, so that one of them shows and the other is hidden.
 */
#include "hospital/DetailController.h"

void DetailController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true});
}

void DetailController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnOK, &DetailController::OnClickBtnClose);
}

void DetailController::SetUI(const UpgradeItemData& row, const SpriteName& icon)
{
    SetTexts(row, false);
    imgIcon->Sprite(icon);
}

void DetailController::SetUIDoctor(const UpgradeItemData& row)
{
    SetTexts(row, true);
    // The row's ID serves as the specialty here.
    figures->Show(row.ID);
}

void DetailController::SetTexts(const UpgradeItemData& row, bool isDoctor)
{
    txtName->Term("Upgrade/" + row.NameKey);
    txtDetail->Term("Upgrade/" + row.DetailKey);
    imgIcon->Object()->Active(!isDoctor);
    figures->Object()->Active(isDoctor);
}
