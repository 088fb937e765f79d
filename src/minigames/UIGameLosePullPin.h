#pragma once

#include "core/Single.h"
#include "popups/McFashions.h"
#include "popups/PopWindowsBase.h"

// The popup of a lost game of pins. Another try costs nothing.
class UIGameLosePullPin final : public Single<UIGameLosePullPin, PopWindowsBase>
{
public:
    Ref<Button> btnRetry, btnSkip;
    Ref<McFashions> nurse;

    void OnCreate() override;
    void InitButtonEvents() override;
    void OnClickBtnClose() override { ClickSkip(); }
    void OnClickBtnOutside() override {}

    void ClickRetry();
    void ClickSkip();
};
FIELDS(UIGameLosePullPin, btnRetry, btnSkip, nurse)
