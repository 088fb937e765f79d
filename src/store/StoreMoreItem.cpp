/*
 * Both buttons turn the open store into the full shelf, so a StoreController has to exist when one
 * is clicked.
 */
#include "store/StoreMoreItem.h"

#include "foundation/AudioManager.h"
#include "store/StoreController.h"

void StoreMoreItem::OnCreate()
{
    for (const auto& button : {btnMore, btnWords})
        button->AddListener(Bound(this, &StoreMoreItem::ShowShopFull));
}

void StoreMoreItem::ShowShopFull()
{
    AudioManager::PlaySoundClickBtn();
    StoreController::Instance->UpdateUIFull();
}
