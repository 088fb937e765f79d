#pragma once

#include "retention/BookTab.h"
#include "ui/ScrollView.h"

// The page of the collection book from which the hospital is decorated.
class DecorationTab final : public BookTab
{
public:
    TemplateName column; // of two items
    Ref<GameObject> list;
    Ref<ScrollView> scrollView;

    void Open() override;
    bool HasNews() const override;
    bool CanClaim() const override;
};
FIELDS(DecorationTab, column, list, scrollView)
