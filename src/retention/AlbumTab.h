#pragma once

#include "retention/BookTab.h"
#include "ui/ScrollView.h"

// The page of the collection book with the photos of the patients whom the player has met.
class AlbumTab final : public BookTab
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
FIELDS(AlbumTab, row, list, scrollView)
