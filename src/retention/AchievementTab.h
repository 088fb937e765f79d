#pragma once

#include "retention/BookList.h"

// The page of the collection book that lists the achievements.
class AchievementTab final : public BookList
{
public:
    void Open() override;
    void Refresh() override;
    bool HasNews() const override;
};
FIELDS(AchievementTab)
