#pragma once

#include "core/Single.h"
#include "hospital/ItemFashionQuest.h"
#include "popups/PopWindowsBase.h"
#include "ui/ScrollView.h"

// The gifts for collecting outfits: a strip with a card for each rank. The one in the middle is in focus.
class FashionQuest final : public Single<FashionQuest, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::FashionQuest;

    TemplateName itemFashionQuest;
    Ref<GameObject> Content;
    Ref<ScrollView> scroll;
    Ref<Button> btninfo;

    std::vector<Ref<ItemFashionQuest>> lstItemFashionQuest;

    void OnFirstFrame() override;
    void OnFrame() override;
    void InitButtonEvents() override;

    void SetPos(int rank); // glides there

private:
    void OnClickBtnAddReward();
    std::size_t Middle() const;

    std::size_t focused = 0;
    RoutineHandle glide;
};
FIELDS(FashionQuest, itemFashionQuest, Content, scroll, btninfo)

// Explains them.
class InforFashion final : public Single<InforFashion, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIInforFashion;
};
FIELDS(InforFashion)
