/*
 * Ties the text name of each effect component to its class in ComponentTypes. The names are
 * spelled like the classes, and the call has to come before anything looks one of them up by name.
 */
#include "effects/RegisterEffects.h"

#include "effects/AnimTextAlpha.h"
#include "effects/ButtonWords.h"
#include "effects/ChangesSoftly.h"
#include "effects/DOFadeBlur.h"
#include "effects/EFPopupBtn.h"
#include "effects/GiftBoxBase.h"
#include "effects/LightUI.h"
#include "effects/ScrollAnimController.h"
#include "effects/Shadows.h"

void RegisterEffects()
{
    ComponentTypes::Add<AnimTextAlpha>("AnimTextAlpha");
    ComponentTypes::Add<ButtonWords>("ButtonWords");
    ComponentTypes::Add<ChangesSoftly>("ChangesSoftly");
    ComponentTypes::Add<DOFadeBlur>("DOFadeBlur");
    ComponentTypes::Add<EFPopupBtn>("EFPopupBtn");
    ComponentTypes::Add<GiftBoxBase>("GiftBoxBase");
    ComponentTypes::Add<LightUI>("LightUI");
    ComponentTypes::Add<ScrollAnimController>("ScrollAnimController");
    // Declared by the header of ScrollAnimController, hence no include of its own.
    ComponentTypes::Add<ScrollItem>("ScrollItem");
    ComponentTypes::Add<Shadows>("Shadows");
}
