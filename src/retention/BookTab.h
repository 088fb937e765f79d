#pragma once

#include "scene/Templates.h"

// A page of the collection book. The folder whose things it shows puts its own kind on the page's panel; a panel
// without one has no tab.
class BookTab : public Component
{
public:
    virtual void Open() = 0;           // each time it comes to the front
    virtual void Refresh() {}          // something was claimed
    virtual bool HasNews() const = 0;  // its tab has a badge
    virtual bool CanClaim() const = 0; // there is something to get: the book opens here

protected:
    // Shows the items in rows with a component Row, made at the first time in place of the template's samples.
    template <class Row, class Item>
    static void Fill(const TemplateName& row, const Ref<GameObject>& list, const std::vector<Item>& items)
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
