#pragma once

#include "retention/BookTab.h"
#include "ui/ScrollView.h"

// The page of the collection book that lists the achievements.
class AchievementTab final : public BookTab
{
public:
    TemplateName row;
    Ref<GameObject> list;
    Ref<ScrollView> scrollView;

    void Open() override;
    void Refresh() override;
    bool HasNews() const override;
    bool CanClaim() const override { return HasNews(); }
};
FIELDS(AchievementTab, row, list, scrollView)
