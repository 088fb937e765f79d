#pragma once

#include "ui/Image.h"

// The bar over a device that shows how far it is.
class HeartTime final : public Component
{
public:
    Ref<Image> TimeBar;

    float _fillAmount = 0;

    void OnFirstFrame() override;
    void Show(float part); // of the work that is done
    void Hide();           // and empties it
};
FIELDS(HeartTime, TimeBar)
