#pragma once

#include "foundation/NotBuilt.h"
#include "popups/PopupBase.h"

// The box that opens for stars and keys.
class BoxReward2020 final : public PopupBase
{
public:
    static inline Ref<BoxReward2020> Instance;

    void SetData(int, const std::vector<int>&, const std::vector<int>&, bool, const std::function<void()>& callBack)
    {
        NotBuilt("the reward box");
        callBack();
    }
};
