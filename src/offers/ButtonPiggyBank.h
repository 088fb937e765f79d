#pragma once

#include "core/Component.h"
#include "core/Tween.h"
#include "ui/Label.h"

// The pig on the map: how much is in it, and what the last level added.
class ButtonPiggyBank final : public Component
{
public:
    Ref<Label> txtGem, txtAddGem;
    Ref<GameObject> imgPiggyBankNoti;

    static std::string OfAll(int gems); // "64/200"

    void OnEnable() override;

    void PlayAnimation();
    void SetTextGem();
    void PlayCountGemAnimation(int currentGem);

private:
    void Check();

    Tween count;
};
FIELDS(ButtonPiggyBank, txtGem, txtAddGem, imgPiggyBankNoti)
