/*
 * Writes the goal and the gain for each difficulty once, when the popup is created.
 */
#include "offers/PiggyBankInfoController.h"

#include "offers/PiggyBankManager.h"
#include "offers/TablePiggyBank.h"

void PiggyBankInfoController::OnCreate()
{
    PopWindowsBase::OnCreate();
    const PiggyBankData& data = PiggyBankManager::data();
    const bool canBuy = PiggyBankManager::CanBuyPiggyBank();
    if (canBuy)
        txtContent->Term("PiggyBank/Content3");
    else
        txtContent->Term("PiggyBank/Content1", {{"0", std::to_string(data.Rank1)}});
    const auto gems = static_cast<float>(canBuy ? data.GemLevel2 : data.GemLevel1);
    const std::pair<Ref<Label>, float> gains[] = {
        {txtGem1, data.Regular}, {txtGem2, data.Hard}, {txtGem3, data.SuperHard}};
    // Multiplies and drops the fraction as PiggyBankManager::GetAddGem does: a factor of 1.5 on 5
    // gems shows +7. The cap at Rank2 is not part of it.
    for (const auto& [label, factor] : gains)
        label->Text("+" + std::to_string(static_cast<int>(factor * gems)));
}
