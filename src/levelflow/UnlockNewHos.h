#pragma once

#include "foundation/NotBuilt.h"
#include "popups/PopupBase.h"

// Opens a new hospital.
class UnlockNewHos final : public PopupBase
{
public:
    static inline Ref<UnlockNewHos> Instance;

    void SetData(int, const std::vector<int>&, const std::vector<int>&, const std::function<void()>& action)
    {
        NotBuilt("new hospitals");
        action();
    }
};
