#pragma once

#include "retention/BookList.h"

// The page of the collection book with the photos of the patients whom the player has met.
class AlbumTab final : public BookList
{
public:
    void Refresh() override;
    bool HasNews() const override;
};
FIELDS(AlbumTab)
