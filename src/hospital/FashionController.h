#pragma once

#include "core/Single.h"
#include "hospital/ItemFashion.h"
#include "popups/McFashions.h"
#include "popups/PopWindowsBase.h"
#include "ui/ScrollView.h"

class RankBadge;

// The wardrobe: the nurse tries on whatever is tapped.
class FashionController final : public Single<FashionController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIFashion;

    // By kind: hair, body, shoes, accessories
    std::vector<Ref<Button>> tabs;
    std::vector<Ref<GameObject>> panels;
    SpriteName sprTab, sprTabSelected;
    TemplateName itemClone;
    Ref<ScrollView> scroll;

    Ref<McFashions> McFashion; // the nurse
    Ref<GameObject> effect;    // where she sparkles

    Ref<Button> btnFashionQuest;
    Ref<RankBadge> badge; // the same button
    Ref<GameObject> noti;

    Ref<GameObject> objBuyDone; // seen after a purchase
    Ref<ClipPlayer> clipBuyDone;
    Ref<Image> imgItem;
    Ref<Label> txtNameItem;
    Ref<Button> btnDone;
    TemplateName objFashionScoreEffect;

    void OnCreate() override;
    void OnFirstFrame() override;
    void OnDestroy() override;
    void InitButtonEvents() override;
    bool OnBackKey() override;

    void ClickTab(TYPE_FASHION kind);
    Ref<ItemFashion> Item(TYPE_FASHION kind, int id) const; // empty where its tab wasn't opened or it isn't there

    void CloseBuyComplete();
    void LoadRankButton(); // the badge of the collection

private:
    using Items = std::vector<Ref<ItemFashion>>;
    Items& ItemsOf(TYPE_FASHION kind) { return items.at(static_cast<std::size_t>(kind) - 1); }
    void ShowNewOutfits(); // that came while it is open
    void Build(TYPE_FASHION kind);
    void Listen(const Ref<ItemFashion>& item);
    void ClickSelItem(const Ref<ItemFashion>& item);
    void ClickSelect(const Ref<ItemFashion>& item);
    void ClickBuy(const Ref<ItemFashion>& item);
    void ClickGo(const Ref<ItemFashion>& item);
    void Preview(const Wardrobe::Part& part);
    void Pose(const std::string& name);
    void ShowItemBuyDone(const ItemFashion& item);
    void AddScore(); // for something bought

    std::array<Items, 4> items;
    bool isCheckAni = false; // she poses
};
FIELDS(FashionController, tabs, panels, sprTab, sprTabSelected, itemClone, scroll, McFashion, effect, btnFashionQuest,
       badge, noti, objBuyDone, clipBuyDone, imgItem, txtNameItem, btnDone, objFashionScoreEffect)
