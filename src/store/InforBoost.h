#pragma once

#include "foundation/SharedRows.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Says what a booster does.
class InforBoost final : public PopWindowsBase
{
public:
    Ref<Image> imgBoost;
    Ref<Label> txtNameBoost, txtContent;

    void SetData(const BoostItemData& row);
};
FIELDS(InforBoost, imgBoost, txtNameBoost, txtContent)
