/*
 * Draws one pack card as open, locked or bought, from the stored purchases. SetUI keeps no state
 * of its own, so buying the first pack opens the second card only when SetUI is called again.
 */
#include "seasonal/SummerKickoffPackItem.h"

#include "core/Callbacks.h"
#include "foundation/I18nManager.h"
#include "seasonal/SummerKickoffPackManager.h"

void SummerKickoffPackItem::OnCreate()
{
    goLock->AddListener(
        Bound(this, [this] { refusal.Show(goLock->Object(), I18nManager::GetTextI18n("Season/FirstThis")); }));
}

void SummerKickoffPackItem::SetUI()
{
    const bool isBought = SummerKickoffPackManager::IsBought(idPack);
    // With pack 1 not bought, card 1 is open and card 2 is locked; card 1 never locks.
    const bool isLocked = idPack == 2 && !SummerKickoffPackManager::IsBought(1);
    pack->Show(SummerKickoffPackManager::Pack(idPack));
    goLock->Object()->Active(isLocked);
    pack->btnBuy->Interactable(!isBought && !isLocked);
    pack->btnBuy->Get<Image>()->Sprite(isBought || isLocked ? sprBtnGray : sprBtnGreen);
    if (isBought)
        pack->txtPrice->Term("Season/Bought");
}
