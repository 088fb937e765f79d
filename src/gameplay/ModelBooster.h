#pragma once

#include "data/BOOST_TYPE.h"
#include "popups/Refusal.h"
#include "scene/ClipPlayer.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

struct BoostItemData;

// The button of a booster in a level.
class ModelBooster final : public Component
{
public:
    BOOST_TYPE _boostType{};
    Ref<Button> _btn;
    Ref<Label> txtNumBoost;
    Ref<Image> _imgProcess; // the time that is left
    Ref<GameObject> effBoot;
    Ref<ClipPlayer> animBoost;
    TemplateName objBoost; // what flies from it

    void LoadInfo();
    int LoadNumBoost() const;
    bool IsUnlock() const;
    void ShowCount();
    void ShowRunning(bool running);
    void Use(); // takes one from the player
    void Refuse(const std::string& term);

    const BoostItemData& Data() const;

private:
    Refusal refusal;
};
FIELDS(ModelBooster, _boostType, _btn, txtNumBoost, _imgProcess, effBoot, animBoost, objBoost)
