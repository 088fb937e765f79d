#pragma once

#include "core/Single.h"
#include "popups/PopupBase.h"

// Opens a new hospital, with a gift.
class UnlockNewHos final : public Single<UnlockNewHos, PopupBase>
{
public:
    // What features do when the player comes to a new hospital.
    static void WhenOpened(void (*call)());

    // Gives the gift at once; `action` runs when the popup goes.
    void SetData(int hospital, const std::vector<int>& types, const std::vector<int>& quantities,
                 std::function<void()> action);

private:
    static inline std::vector<void (*)()> calls;
};
FIELDS(UnlockNewHos)
