#include "ui/RegisterPopups.h"

#include "hospital/McFashions.h"
#include "social/LoadSocial.h"
#include "startup/LoadingController.h"
#include "ui/EffectController.h"
#include "ui/UIController.h"
#include "ui/WarningController.h"

void RegisterPopups()
{
    ComponentTypes::Add<UIController>("UIController");
    ComponentTypes::Add<EffectController>("EffectController");
    ComponentTypes::Add<WarningController>("WarningController");
    ComponentTypes::Add<LoadSocial>("LoadSocial");
    ComponentTypes::Add<LoadingController>("LoadingController");
}
