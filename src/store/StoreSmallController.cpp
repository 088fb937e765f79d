/*
 * Offers two gem packs in a small window, with a button that leads on to the full-size store.
 * SetData() builds the rows and can be called again, since it clears the group and restarts the
 * count behind the staggered pop-in.
 */
#include "store/StoreSmallController.h"

#include "foundation/AudioManager.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "services/ByteBrewTracking.h"
#include "store/StoreController.h"
#include "store/StorePacks.h"
#include "store/StoreSmallItemController.h"
#include "store/TableStore.h"

void StoreSmallController::OnCreate()
{
    PopWindowsBase::OnCreate();
    groupItem->DestroyChildren();
}

void StoreSmallController::OnFirstFrame()
{
    ShowTopbar({.showGem = true});
}

void StoreSmallController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnMore, &StoreSmallController::ShowShopFull);
}

void StoreSmallController::SetData(int gem)
{
    // One gem and several have separate texts; the number fills placeholder 0.
    txtContent->Term(gem > 1 ? "IAP/Gem_short2" : "IAP/Gem_short1", {{"0", std::to_string(gem)}});
    groupItem->DestroyChildren();
    shown = 0;
    for (const StoreItemData& pack : StorePacks::TwoFor(gem))
    {
        const auto row = Templates::Create(item.name, groupItem)->Get<StoreSmallItemController>();
        row->seller = Ref<PopWindowsBase>(this);
        row->Init(pack, StoreItemBase::STORE_ITEM_TYPE::GEM);
        PopIn(row->Object());
    }
    PopIn(btnMore->Object());
}

void StoreSmallController::PopIn(const Ref<GameObject>& object)
{
    constexpr float kSeconds = 0.2f;
    object->Scale(0);
    const auto settle = [object] { ScaleTo(object, 1, kSeconds).Curve(Ease::OutBack); };
    // The count rises before it is used, so two rows start after 0.15 and 0.20 seconds and the
    // button after 0.25.
    ScaleTo(object, 1.025f, kSeconds).Delay(0.1f + 0.05f * static_cast<float>(++shown)).OnEnd(settle);
}

void StoreSmallController::ShowShopFull()
{
    constexpr const char* kFrom = "Click_ShopMoreGem";
    AudioManager::PlaySoundClickBtn();
    const auto fill = [](Ref<StoreController> store)
    {
        store->locationShow = kFrom;
        store->OpenStoreGems(0);
    };
    // The exchange empties onHideCallBack before OnHide() runs, so the callback passes to the
    // store instead of going off when this window closes.
    UIController::InitUIStore(fill, {}, {}, std::exchange(onHideCallBack, {}));
    ByteBrewTracking::TrackIAPPopupShow("STORE_FULL", TYPE_POPUP::CLICK_OPEN, kFrom);
    OnHide(false);
}
