#pragma once

#include "core/Single.h"
#include "foundation/TYPE_POPUP.h"
#include "popups/PopWindowsBase.h"
#include "store/StoreItemBase.h"
#include "ui/ScrollView.h"

enum class StoreTab
{
    Coins,
    Gems,
    Boosters
};

// The store: packs beside coins or gems, boosters, and a long shelf with everything.
class StoreController final : public Single<StoreController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIStore;

    std::string locationShow; // from where it was opened
    TYPE_POPUP typeShow = TYPE_POPUP::CLICK_OPEN;
    bool scrolling = false;

    bool isShowFull = false;
    Ref<ScrollView> scrollRect;
    Ref<GameObject> groupPack, groupGem, groupCoin, groupBoost, groupHeart;
    TemplateName prefabBigItem, prefabSmallItem, prefabBoostItem, prefabMoreIAP, prefabHearItem, prefabFreeItem;
    std::vector<Ref<Button>> btnTabs; // by StoreTab
    SpriteName sprTabSelect, sprTabDeselect;
    Ref<GameObject> objFP; // says that the first purchase counts twice

    // With how much is missing: then only what covers it is shown.
    void OpenStoreCoins(int coins) { Open(StoreTab::Coins, coins); }
    void OpenStoreGems(int gems) { Open(StoreTab::Gems, gems); }
    void OpenTabBoost() { Open(StoreTab::Boosters, 0); }
    void UpdateUIFull();

    // For whatever costs gems that the player lacks.
    static void GoToGems();

    void OnCreate() override;
    void OnEnable() override;
    void OnFirstFrame() override;
    void OnDestroy() override;
    void InitButtonEvents() override;
    void OnClickBtnClose() override;
    void OnClickBtnOutside() override {}

    void OnClickBtnTab(StoreTab tab);

private:
    using Rows = std::vector<StoreItemData>;

    void Open(StoreTab tab, int missing);
    void ShowTab(StoreTab tab);
    void Refresh(); // after a purchase: an offer may be over, amounts no longer doubled
    void Build();
    void BuildSelection();
    void BuildAll();
    void AddPacks(const Rows& packs);
    void AddSmall(const Ref<GameObject>& group, const Rows& packs, StoreItemBase::STORE_ITEM_TYPE type);
    void AddBoosters();
    void AddFreeGems(const Ref<GameObject>& group);
    void PlayShowPopupAnimation();
    void PopIn(const Ref<GameObject>& row, float delay);
    void ShowBanner();
    void ScrollTo(const Ref<GameObject>& group);
    const Ref<GameObject>& GroupOf(StoreTab tab) const;

    std::optional<StoreTab> current;
    int missing = 0;
    bool isPlayAnim = false;
    RoutineHandle scroll;
};
FIELDS(StoreController, scrollRect, groupPack, groupGem, groupCoin, groupBoost, groupHeart, prefabBigItem,
       prefabSmallItem, prefabBoostItem, prefabMoreIAP, prefabHearItem, prefabFreeItem, btnTabs, sprTabSelect,
       sprTabDeselect, objFP)
