#pragma once

#include "core/Single.h"
#include "popups/PopupBase.h"

// Opens a new hospital, with a gift.
class UnlockNewHos final : public Single<UnlockNewHos, PopupBase>
{
public:
    // Gives the gift at once; `action` runs when the popup goes.
    void SetData(int hospital, const std::vector<int>& types, const std::vector<int>& quantities,
                 std::function<void()> action);
};
FIELDS(UnlockNewHos)
