/*
 * Runs the wardrobe: a tab for each kind of clothing, a figure that tries pieces on, and the steps
 * of wearing and buying. Lists are built when their tab is first opened and rebuilt when new
 * outfits have been downloaded. A tap on an item goes through Listen to one of the Click methods;
 * these change the figure through Preview, while Wardrobe decides whether a piece can be worn or
 * bought. After a purchase a window shows the piece, and closing it sends the score flying to the
 * rank button, which is then refreshed.
 */
#include "hospital/FashionController.h"

#include "core/World.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/EventManager.h"
#include "hospital/OutfitGifts.h"
#include "hospital/RankBadge.h"
#include "popups/EffectController.h"
#include "popups/ScrollViewFocusFunctions.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr const char* kIdle = "pose1-idle";
constexpr const char* kScore = "FashionScore";
constexpr double kScoreAfter = 0.5; // until then the piece that was bought can't be put away

// Gives a reference, so the same function serves to read the piece on the figure and to change it.
// Whatever isn't head, body or shoes counts as accessory.
int& IndexOf(LoadSkinMCFashion& outfit, TYPE_FASHION kind)
{
    return kind == TYPE_FASHION::HEAD    ? outfit.headIndex
           : kind == TYPE_FASHION::BODY  ? outfit.bodyIndex
           : kind == TYPE_FASHION::SHOES ? outfit.shoesIndex
                                         : outfit.accessoryIndex;
}
}

void FashionController::OnCreate()
{
    PopWindowsBase::OnCreate();
    // Subscribed from creation to destruction, not just while enabled, so that a download that
    // ends in between still renews the lists.
    EventManager::onDownloadFashionDone += {this, &FashionController::ShowNewOutfits};
}

void FashionController::OnDestroy()
{
    EventManager::onDownloadFashionDone -= {this, &FashionController::ShowNewOutfits};
    PopWindowsBase::OnDestroy();
}

void FashionController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .blockClick = false});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    McFashion->LoadIndexSkin(false, false, 0);
    McFashion->PlayLooped(kIdle);
    ClickTab(TYPE_FASHION::HEAD);
    LoadRankButton();
}

void FashionController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    // The kinds count from 1, and tabs, panels and lists from 0, hence the minus 1 throughout.
    for (const TYPE_FASHION kind : Wardrobe::kKinds)
        On(tabs.at(static_cast<std::size_t>(kind) - 1),
           [this, kind]
           {
               AudioManager::PlaySoundClickBtn();
               ClickTab(kind);
           });
    On(btnFashionQuest,
       []
       {
           AudioManager::PlaySoundClickBtn();
           UIController::InitUIFashionQuest();
       });
    On(btnDone, &FashionController::CloseBuyComplete);
}

// --- the lists

void FashionController::ClickTab(TYPE_FASHION kind)
{
    // Lets the next Pose start at once, even if the last one hasn't run out.
    isCheckAni = false;
    for (const TYPE_FASHION other : Wardrobe::kKinds)
    {
        const auto place = static_cast<std::size_t>(other) - 1;
        panels.at(place)->Active(other == kind);
        tabs.at(place)->Get<Image>()->Sprite(other == kind ? sprTabSelected : sprTab);
    }
    panels[static_cast<std::size_t>(kind) - 1]->ToFirst(); // which is what scrolls
    // An empty list means that the tab wasn't opened yet, or that no item of the kind could be
    // shown; either way it is built now.
    if (ItemsOf(kind).empty())
        Build(kind);
    for (const auto& item : ItemsOf(kind))
        item->HideBubble();
    // Stopped before it is placed, so that a scroll still under way doesn't carry the new list off
    // from its start.
    scroll->Stop();
    scroll->Position({0, 1});
    const auto tutorial = TutorialManage::Instance;
    // Comes after the reset of the scroll, which would otherwise undo the focus on the taught
    // item.
    if (const auto taught = Item(kind, 1); taught && tutorial && tutorial->hasTutorial)
        ScrollViewFocusFunctions::FocusOnItem(scroll, taught->Object());
}

void FashionController::ShowNewOutfits()
{
    for (const TYPE_FASHION kind : Wardrobe::kKinds)
        if (!ItemsOf(kind).empty())
            Build(kind);
}

void FashionController::Build(TYPE_FASHION kind)
{
    const auto& panel = panels.at(static_cast<std::size_t>(kind) - 1);
    panel->DestroyChildren();
    // The list is emptied along with the panel, as its references would point to destroyed items.
    ItemsOf(kind).clear();
    // Free pieces are given before the parts are read, so that the new items already find them
    // owned.
    Wardrobe::GiveFree(kind);
    for (const Wardrobe::Part& part : Wardrobe::PartsOf(kind))
    {
        const auto item = Templates::Create(itemClone.name, panel)->Get<ItemFashion>();
        // An item that refuses its part is destroyed and never enters the list, so the loops over
        // ItemsOf meet only items with data.
        if (!item->SetData(part))
        {
            item->Object()->Destroy();
            continue;
        }
        // Marks what the figure has on, which may be a piece that is only being tried, not the one
        // saved as worn.
        item->Select(part.row.ID == IndexOf(*McFashion->loadSkinMcFashion, kind));
        Listen(item);
        ItemsOf(kind).push_back(item);
    }
}

void FashionController::Listen(const Ref<ItemFashion>& item)
{
    const auto on = [this, item](const Ref<Button>& button, void (FashionController::*call)(const Ref<ItemFashion>&))
    {
        button->AddListener(Bound(this,
                                  [this, item, call]
                                  {
                                      AudioManager::PlaySoundClickBtn();
                                      (this->*call)(item);
                                  }));
    };
    on(item->btnSelItem, &FashionController::ClickSelItem);
    on(item->btnEvent, &FashionController::ClickSelItem);
    on(item->btnPuton, &FashionController::ClickSelect);
    on(item->btnBuy, &FashionController::ClickBuy);
    on(item->btnGo, &FashionController::ClickGo);
}

Ref<ItemFashion> FashionController::Item(TYPE_FASHION kind, int id) const
{
    const Items& all = items.at(static_cast<std::size_t>(kind) - 1);
    const auto found = std::ranges::find(all, id, [](const auto& item) { return item->part.row.ID; });
    return found == all.end() ? Ref<ItemFashion>() : *found;
}

// --- what a tap does

void FashionController::ClickSelItem(const Ref<ItemFashion>& item)
{
    constexpr std::size_t kSparkle = 4;
    constexpr float kSparkleSeconds = 4;
    Preview(item->part);
    // Taken before the loop marks the items anew. A tap on the item already marked still toggles
    // its bubble, but brings no sound or sparkle.
    const bool isNew = !item->objLineSelect->Active();
    for (const auto& other : ItemsOf(item->part.kind))
    {
        other->Select(other == item);
        if (other != item)
            other->HideBubble();
    }
    if (item->part.GetLook() == Wardrobe::Look::FromEvent)
        item->ToggleBubble(orderInLayer + 1);
    if (!isNew)
        return;
    AudioManager::Sound_BlingSound();
    const auto effects = EffectController::Instance;
    effects->InsEffect(effects->EffectInit.at(kSparkle), effect->Position(), 0, kSparkleSeconds, effect);
}

// Only as long as the wardrobe is open.
void FashionController::Preview(const Wardrobe::Part& part)
{
    LoadSkinMCFashion& outfit = *McFashion->loadSkinMcFashion;
    IndexOf(outfit, part.kind) = part.row.ID;
    outfit.UpdateCharacterSkin();
}

void FashionController::ClickSelect(const Ref<ItemFashion>& item)
{
    // A refusal leaves figure, marks and pose as they were.
    if (!Wardrobe::Wear(item->part))
        return;
    // The whole kind is refreshed, because the piece worn before loses its state along with the
    // new one gaining it.
    for (const auto& other : ItemsOf(item->part.kind))
        other->Refresh();
    for (const auto& nurse : World::FindAll<McFashions>()) // such as the one on the map
        if (nurse != McFashion && nurse->set < 0)
            nurse->LoadIndexSkin(false, false, 0);
    Pose(item->part.kind == TYPE_FASHION::SHOES ? "pose2" : "pose1");
    ClickSelItem(item);
}

void FashionController::Pose(const std::string& name)
{
    constexpr double kSeconds = 2;
    // Further taps during a pose are ignored until the timer below clears the flag.
    if (std::exchange(isCheckAni, true))
        return;
    McFashion->loadSkinMcFashion->skeletonAnimation->Play(name, {.loop = false});
    // ClickTab can clear the flag while the timer of an earlier pose still waits; left alone, that
    // timer would cut the new pose short with the idle loop.
    Cancel(kIdle);
    Later(kIdle, kSeconds,
          [this]
          {
              McFashion->PlayLooped(kIdle);
              isCheckAni = false;
          });
}

void FashionController::ClickGo(const Ref<ItemFashion>& item)
{
    const bool isSeason = item->part.row.IDSeasonPass != 0;
    OnHide(true);
    // The season pass comes first whatever the kind; only then do body pieces and the rest part
    // ways.
    if (isSeason)
        UIController::InitUISeasonPass();
    else if (item->part.kind == TYPE_FASHION::BODY)
        UIController::InitUIFashionWeekIAP();
    else
        UIController::InitUIFashionWeek();
}

// --- buying

void FashionController::ClickBuy(const Ref<ItemFashion>& item)
{
    // The piece is put on the figure before the purchase is tried, so it stays on there even if
    // the purchase fails.
    Preview(item->part);
    if (!Wardrobe::Buy(item->part))
        return;
    item->Refresh();
    ShowItemBuyDone(*item);
}

void FashionController::ShowItemBuyDone(const ItemFashion& item)
{
    imgItem->Sprite(item.img_Icon->Sprite());
    txtNameItem->Term("Fashion/" + item.part.row.KeyI2);
    // One above the bubbles, which open at orderInLayer + 1.
    objBuyDone->Get<Canvas>()->Order(orderInLayer + 2);
    objBuyDone->Active(true);
    clipBuyDone->Play();
    Cancel(kScore);
    // The timer does nothing when it ends. It is there to be pending, which CloseBuyComplete
    // checks; cancelling first makes the half second count from the latest purchase.
    Later(kScore, kScoreAfter, [] {});
}

bool FashionController::OnBackKey()
{
    // Read before closing, since that hides the window. The key counts as used even in the first
    // half second, when the window stays open, so it doesn't close the wardrobe behind it.
    const bool bought = objBuyDone->ActiveInTree();
    if (bought)
        CloseBuyComplete();
    return bought;
}

void FashionController::CloseBuyComplete()
{
    constexpr float kFlight = 0.5f;
    if (!objBuyDone->Active() || IsPending(kScore))
        return;
    AudioManager::PlaySoundClickBtn();
    objBuyDone->Active(false);
    AudioManager::PlaySoundSmileFly();
    // The rank button is refreshed by the callback and not here, so that the badge changes when
    // the score arrives.
    EffectController::Instance->MoveObject(objFashionScoreEffect, imgItem->Object()->Position(),
                                           btnFashionQuest->Object()->Position(), 1, kFlight, 0,
                                           Bound(this, &FashionController::AddScore));
}

void FashionController::AddScore()
{
    LoadRankButton();
    badge->Get<ClipPlayer>()->Play();
}

void FashionController::LoadRankButton()
{
    badge->Show(OutfitGifts::Rank());
    noti->Active(OutfitGifts::CanClaim());
}
