#pragma once

#include "core/GameObject.h"
#include "ui/Button.h"
#include "ui/Label.h"

// Says what opens a locked scene, and leads to the level that comes next.
class FinkeyMinigame final : public Component
{
public:
    Ref<Label> txtContent;
    Ref<Button> btnFindKey, btnClose;

    void OnCreate() override;

    void Show(int hospital, int level);
    void FindKey();
    void OnClickBtnClose();
};
FIELDS(FinkeyMinigame, txtContent, btnFindKey, btnClose)
