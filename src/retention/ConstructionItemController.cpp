/*
 * Shows a piece of decoration in one of three states and starts its building. Init picks the state
 * from the player's level and the record of what is built; isLock then tells ClickChooseDecor
 * whether the piece can be built at all. If it can and the cards suffice, Build hides the book and
 * turns the hospital to the item.
 */
#include "retention/ConstructionItemController.h"

#include "core/Tween.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "hospital/DecorateController.h"
#include "hospital/HospitalPictures.h"
#include "popups/UIController.h"
#include "retention/AchievementController.h"

namespace
{
int Cards()
{
    return DataManager::GetDataWorldmap(GameSetting::IDWorldMap).TotalCard();
}
}

void ConstructionItemController::Init(const ItemDecorCfg& item)
{
    itemDecor = item;
    // Without a picture for this ID the icon keeps the sprite it has.
    if (const SpriteName picture = HospitalPictures::Decoration(item.ID))
        imgIcon->Sprite(picture);
    if (GameData::OnGetLevel() < item.LevelUnlock)
        SetUILock();
    else
        SetUIUnlock(DataManager::GetItemDecorUnlock(GameSetting::IDHospital(), item.ID));
}

void ConstructionItemController::SetUIUnlock(bool completed)
{
    // Built counts as locked, too: a click then only shakes the icon, and IsToBuild is false.
    isLock = completed;
    groupLock->Active(false);
    groupUnlock->Active(true);
    goTick->Active(completed);
    groupStar->Object()->Active(!completed);
    // The price shows only on pieces not yet built. With 2 cards and a price of 3 it gets
    // sprCardHide, with 3 cards sprCardShow.
    groupStar->Sprite(Cards() < itemDecor.Star ? sprCardHide : sprCardShow);
    txtStar->Text(std::to_string(itemDecor.Star));
}

void ConstructionItemController::SetUILock()
{
    constexpr Color kFaint{1, 1, 1, 0.4f};
    isLock = true;
    groupLock->Active(true);
    groupUnlock->Active(false);
    imgIcon->Color(kFaint);
    txtUnlock->Term("Unlock_at", {{"0", std::to_string(itemDecor.LevelUnlock)}});
}

void ConstructionItemController::ClickChooseDecor()
{
    constexpr Vec2 kNo{12, 0};
    AudioManager::PlaySoundClickBtn();
    const bool isAffordable = Cards() >= itemDecor.Star;
    if (isLock || (!isAffordable && GameData::OnGetLevel() == 1)) // the first card comes with the first level
        Shake(imgIcon->Object(), kNo, 0.3f);
    else if (isAffordable)
        Build();
    else
        UIController::InitUINeedMoreCard();
}

// The book makes room for the hospital, where the item can be seen before it is paid.
void ConstructionItemController::Build()
{
    if (!DecorateController::Instance) // as over a level
        return;
    // Keeps a second click from starting this again; the next Init sets it anew.
    isLock = true;
    UIController::Instance->imgOverlay->Active(true);
    // Copied before the book is hidden, so that LookAt doesn't depend on this row any more.
    const int item = itemDecor.ID;
    AchievementController::Instance->OnHideAnimation(false, false);
    DecorateController::Instance->LookAt(item);
}
