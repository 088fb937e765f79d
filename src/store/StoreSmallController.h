#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

// Sells gems where some are missing.
class StoreSmallController final : public Single<StoreSmallController, PopWindowsBase>
{
public:
    Ref<GameObject> groupItem;
    TemplateName item;
    Ref<Button> btnMore;
    Ref<Label> txtContent;

    void OnCreate() override;
    void OnFirstFrame() override;
    void InitButtonEvents() override;

    void SetData(int gem); // that are missing
    void ShowShopFull();

private:
    void PopIn(const Ref<GameObject>& object);

    int shown = 0; // so many have popped in
};
FIELDS(StoreSmallController, groupItem, item, btnMore, txtContent)
