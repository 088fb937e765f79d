#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Asks whether a piece of decoration shall be built where it already stands as a preview, and builds it for cards.
// It is kept between purchases, so that its instance alone doesn't mean that it is open.
class SelectOptionController final : public Single<SelectOptionController, PopWindowsBase>
{
public:
    int IDItem = 0; // that is to be bought
    Ref<Button> btnChange, btnBack;
    Ref<GameObject> objButton; // holds both
    Ref<GameObject> objCard;   // the model of the card that pays
    TemplateName objEffect;    // where it lands

    static bool IsOpen() { return Instance && Instance->Object()->ActiveInTree(); }

    void OnEnable() override;
    void InitButtonEvents() override;
    void OnHide(bool close) override;
    void OnClickBtnOutside() override {}
    bool OnBackKey() override;

    void ChangeDecor();
    void OnClickBackUnlock();

private:
    void Pay() const;
    void FlyCard();
    void Land(Vec2 place);
    Routine ShowHospital();

    bool isChangeDecor = false; // it is being built
};
FIELDS(SelectOptionController, btnChange, btnBack, objButton, objCard, objEffect)
