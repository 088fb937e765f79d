#pragma once

#include "retention/BookTab.h"
#include "ui/ScrollView.h"

// A page of the collection book with a row for each thing, from which presents can be claimed.
class BookList : public BookTab
{
public:
    TemplateName row;
    Ref<GameObject> list;
    Ref<ScrollView> scrollView;

    void Open() override
    {
        Refresh();
        scrollView->Position({0, 1});
    }
    bool CanClaim() const override { return HasNews(); }

protected:
    // Shows the items by their rows' component Row. The rows are made at the first time, in place of the template's
    // samples.
    template <class Row, class Item>
    void Fill(const std::vector<Item>& items)
    {
        if (!list->GetBelow<Row>() || list->ChildCount() != static_cast<int>(items.size()))
        {
            list->DestroyChildren();
            for (std::size_t i = 0; i < items.size(); ++i)
                Templates::Create(row.name, list);
        }
        for (std::size_t i = 0; i < items.size(); ++i)
            list->Child(static_cast<int>(i))->template Get<Row>()->Init(items[i]);
    }
};
FIELDS(BookList, row, list, scrollView)
