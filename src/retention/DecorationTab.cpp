/*
 * Rebuilds the decoration list each time the page opens, and answers the book's questions about
 * news and claims through DecorateManager. Sorting comes first, since the items are filled in list
 * order.
 */
#include "retention/DecorationTab.h"

#include "hospital/DecorateManager.h"
#include "popups/ScrollViewFocusFunctions.h"
#include "retention/ConstructionItemController.h"
#include "scene/Templates.h"

void DecorationTab::Open()
{
    DecorateManager::SortListDecor();
    list->DestroyChildren();
    const int count = static_cast<int>(DecorateManager::lstItemDecor.size());
    // The inner loop advances index, so the template needs at least one ConstructionItemController
    // or this never ends. Five decorations make three columns of two, and the last place, with
    // index 5, is hidden.
    for (int index = 0; index < count;)
        for (const auto& item : Templates::Create(column.name, list)->GetAllBelow<ConstructionItemController>())
        {
            item->Object()->Active(index < count);
            if (index < count)
                item->Init(DecorateManager::lstItemDecor[static_cast<std::size_t>(index++)]);
        }
    scrollView->Position({});
    if (DecorateManager::numItemDone > 1)
        ScrollViewFocusFunctions::FocusOnItem(scrollView, list->Child(DecorateManager::numItemDone));
}

bool DecorationTab::HasNews() const
{
    return DecorateManager::CanBuild(false);
}

bool DecorationTab::CanClaim() const
{
    return DecorateManager::CanBuild(true);
}
