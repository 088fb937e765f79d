/*
 * Fills the store window with rows made from templates, either for one tab or, with isShowFull
 * set, as the full shelf. Open() and UpdateUIFull() choose the mode, Build() empties the five
 * groups and creates the rows that current, missing and isShowFull ask for, and
 * PlayShowPopupAnimation() then pops them in. The animation walks the children of the groups, so
 * it has to follow Build(). While it runs, isPlayAnim blocks the tabs and the close button.
 */
#include "store/StoreController.h"

#include "data/DataManagerEvent.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameUtils.h"
#include "foundation/SharedTables.h"
#include "foundation/TableGameConfig.h"
#include "hospital/DecorateController.h" // upwards: the map behind it stands still
#include "map/TopbarMapController.h"
#include "popups/ScrollViewFocusFunctions.h"
#include "scene/Templates.h"
#include "services/OnesignalManager.h"
#include "store/PackSale.h"
#include "store/StoreBigItemController.h"
#include "store/StoreBoostItem.h"
#include "store/StoreFreeGemItem.h"
#include "store/StoreHeartItemController.h"
#include "store/StorePacks.h"
#include "store/StoreSmallItemController.h"
#include "store/TableStore.h"

namespace
{
constexpr const char* kAnimated = "Animated";

const TableStore& Catalogue()
{
    // Read through the manager on each call, because OnCreate() and Refresh() replace tableStore.
    return *GameConfigManager::Instance->tableStore;
}

bool GivesGems()
{
    return GameConfigManager::Instance->tableGameConfig.ShowFreeGem == 1 && !Catalogue().FreeGem.empty();
}

void PauseMap(bool paused)
{
    if (DecorateController::Instance)
        DecorateController::Instance->SetActiveAnimMap(!paused);
}
}

void StoreController::OnCreate()
{
    PopWindowsBase::OnCreate();
    GameConfigManager::Instance->tableStore = TableStore::LoadLocalCfg(); // he may have spent more since
    TopbarMapController::showShop = true;
    if (GameUtils::IsScreenIpad()) // where the tabs need the room
        objFP->Offset(objFP->Offset() + Vec2{0, 100});
    DataManagerEvent::onTypeUserChange += {this, &StoreController::Refresh};
}

void StoreController::OnEnable()
{
    PopWindowsBase::OnEnable();
    PauseMap(true);
}

void StoreController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    OnesignalManager::CheckUserIAP();
    // UpdateUIFull() leaves current empty, so isShowFull is checked too; otherwise a store opened
    // on the full shelf would be switched to the gems tab here.
    if (!current && !isShowFull) // opened by a developer
        OpenStoreGems(0);
}

void StoreController::OnDestroy()
{
    PopWindowsBase::OnDestroy();
    // Matches the subscription in OnCreate(); without it a later change would call into a
    // destroyed store.
    DataManagerEvent::onTypeUserChange -= {this, &StoreController::Refresh};
    PauseMap(false);
}

void StoreController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    // The enum value is the index, so btnTabs needs an entry for each of these tabs in the order
    // of StoreTab; at() throws where one is lacking.
    for (const auto tab : {StoreTab::Coins, StoreTab::Gems, StoreTab::Boosters})
        On(btnTabs.at(static_cast<std::size_t>(tab)), [this, tab] { OnClickBtnTab(tab); });
}

void StoreController::OnClickBtnClose()
{
    if (!isPlayAnim)
        PopWindowsBase::OnClickBtnClose();
}

void StoreController::OnClickBtnTab(StoreTab tab)
{
    AudioManager::PlaySoundClickBtn();
    if (isPlayAnim)
        return;
    // The full shelf holds coins and gems, so those tabs only scroll to their group. BuildAll()
    // adds no boosters, so that tab leaves the full shelf through Open().
    if (isShowFull && tab != StoreTab::Boosters)
    {
        ShowTab(tab);
        ScrollTo(GroupOf(tab));
    }
    else
        Open(tab, 0);
}

void StoreController::GoToGems()
{
    if (!Instance)
        return;
    // Lifts the block first, since OnClickBtnTab() ignores clicks while rows are still popping in.
    Instance->isPlayAnim = false;
    Instance->OnClickBtnTab(StoreTab::Gems);
}

void StoreController::Open(StoreTab tab, int missingAmount)
{
    // Nothing is rebuilt when the same tab already shows the same amount. Gems with 0 missing
    // after gems with 50 missing do build again, because other packs may cover it.
    if (current == tab && !isShowFull && missing == missingAmount)
        return;
    // Build() reads isShowFull, missing and current, so all three are set before it runs.
    isShowFull = false;
    missing = missingAmount;
    ShowTab(tab);
    Build();
    // A scroll still heading for a group of the full shelf would work against the position set
    // next.
    scroll.Stop();
    scrollRect->Position({0, 0.5f});
    PlayShowPopupAnimation();
}

void StoreController::UpdateUIFull()
{
    // current is left alone, so the tab chosen before keeps its highlight.
    isShowFull = true;
    Build();
    scrollRect->Position({0, 0.5f});
    PlayShowPopupAnimation();
}

void StoreController::ShowTab(StoreTab tab)
{
    current = tab;
    for (std::size_t i = 0; i < btnTabs.size(); ++i)
        btnTabs[i]->Get<Image>()->Sprite(i == static_cast<std::size_t>(tab) ? sprTabSelect : sprTabDeselect);
    ShowBanner();
}

void StoreController::ShowBanner()
{
    // An empty current also differs from Boosters, so on a full shelf opened without a tab the
    // banner depends on the first purchase alone.
    objFP->Active(PackSale::IsFirstPurchase() && current != StoreTab::Boosters);
}

const Ref<GameObject>& StoreController::GroupOf(StoreTab tab) const
{
    return tab == StoreTab::Coins ? groupCoin : tab == StoreTab::Gems ? groupGem : groupBoost;
}

void StoreController::Refresh()
{
    // The reload comes before Build(), which takes its rows from this table. No pop-in follows, so
    // isPlayAnim keeps its value.
    GameConfigManager::Instance->tableStore = TableStore::LoadLocalCfg();
    ShowBanner();
    Build();
}

void StoreController::Build()
{
    for (const auto& group : {groupPack, groupGem, groupCoin, groupBoost, groupHeart})
    {
        group->DestroyChildren();
        // Hidden until one of the Add functions fills it again, so groups that the chosen mode
        // does not use stay out of sight.
        group->Active(false);
    }
    if (isShowFull)
        BuildAll();
    else if (current == StoreTab::Boosters)
        AddBoosters();
    else
        BuildSelection();
}

void StoreController::BuildSelection()
{
    using enum StoreItemBase::STORE_ITEM_TYPE;
    const bool coins = current == StoreTab::Coins;
    AddPacks(StorePacks::Selection());
    const auto& group = GroupOf(*current);
    // The missing amount counts in the tab's own currency: coins are held against the coin packs,
    // gems against the gem packs.
    AddSmall(group, StorePacks::Covering(coins ? Catalogue().Coin : Catalogue().Gem, missing), coins ? COIN : GEM);
    Templates::Create(prefabMoreIAP.name, group);
    AddFreeGems(group);
}

void StoreController::BuildAll()
{
    using enum StoreItemBase::STORE_ITEM_TYPE;
    AddPacks(StorePacks::All());
    AddSmall(groupGem, Catalogue().Gem, GEM);
    AddSmall(groupCoin, Catalogue().Coin, COIN);
    groupHeart->Active(true);
    for (const StoreItemData& row : Catalogue().Heart)
        Templates::Create(prefabHearItem.name, groupHeart)->Get<StoreHeartItemController>()->Init(row);
    AddFreeGems(groupHeart);
}

void StoreController::AddPacks(const Rows& packs)
{
    groupPack->Active(true);
    for (const StoreItemData& pack : packs)
        Templates::Create(prefabBigItem.name, groupPack)
            ->Get<StoreBigItemController>()
            ->Init(pack, StoreItemBase::STORE_ITEM_TYPE::PACK);
}

void StoreController::AddSmall(const Ref<GameObject>& group, const Rows& packs, StoreItemBase::STORE_ITEM_TYPE type)
{
    group->Active(true);
    for (const StoreItemData& pack : packs)
        Templates::Create(prefabSmallItem.name, group)->Get<StoreSmallItemController>()->Init(pack, type);
}

void StoreController::AddFreeGems(const Ref<GameObject>& group)
{
    // GivesGems() also checks that the list is not empty, which front() relies on.
    if (GivesGems())
        Templates::Create(prefabFreeItem.name, group)->Get<StoreFreeGemItem>()->Init(Catalogue().FreeGem.front());
}

void StoreController::AddBoosters()
{
    groupBoost->Active(true);
    // A player with a bed maker is not offered the CleanMachine booster. Otherwise 0 means that
    // nothing is left out, which relies on no booster having that ID.
    const int useless = GameData::HasBedMaker() ? SharedTables::Booster(BOOST_TYPE::CleanMachine).ID : 0;
    std::vector<BoostItemData> rows;
    for (const auto& [id, row] : SharedTables::dictBooster)
        if (row.Pos > 0 && row.ID != useless)
            rows.push_back(row);
    // Pos is the place in the list, and rows with 0 or less were skipped above. The sort is
    // stable, so rows with an equal Pos keep the order of the dictionary.
    std::ranges::stable_sort(rows, {}, &BoostItemData::Pos);
    for (const BoostItemData& row : rows)
        Templates::Create(prefabBoostItem.name, groupBoost)->Get<StoreBoostItem>()->Init(row);
}

void StoreController::ScrollTo(const Ref<GameObject>& group)
{
    scroll.Stop();
    scroll = StartRoutine(ScrollViewFocusFunctions::FocusOnItemCoroutine(scrollRect, group, 1.5f));
}

// Packs start one by one, the other groups in pairs. Two packs and four gem rows get delays of
// 0.05, 0.10, 0.15, 0.15, 0.20 and 0.20, which leaves delay at 0.25.
void StoreController::PlayShowPopupAnimation()
{
    constexpr float kApart = 0.05f;
    float delay = kApart;
    for (const auto& group : {groupPack, groupGem, groupCoin, groupBoost, groupHeart})
        for (int i = 0; i < group->ChildCount(); ++i)
        {
            PopIn(group->Child(i), delay);
            if (group == groupPack || i % 2 == 1) // the others stand in two rows
                delay += kApart;
        }
    isPlayAnim = true;
    // An earlier timer still waiting would clear isPlayAnim in the middle of this animation.
    Cancel(kAnimated);
    // The half second is the lead of 0.1 in PopIn() plus its two steps of 0.2, so the block lasts
    // until the last row has settled.
    Later(kAnimated, static_cast<double>(delay) + 0.5, [this] { isPlayAnim = false; });
}

void StoreController::PopIn(const Ref<GameObject>& row, float delay)
{
    constexpr float kSeconds = 0.2f;
    row->Scale(0);
    const auto settle = [row] { ScaleTo(row, 1, kSeconds).Curve(Ease::OutBack); };
    // Grows a little past full size, then settle brings it back to 1. The lambda holds its own
    // reference to the row because it runs after this method has returned.
    ScaleTo(row, 1.05f, kSeconds).Delay(0.1f + delay).OnEnd(settle);
}
