#include "hospital/RegisterHospital.h"

#include "hospital/CameraController.h"
#include "hospital/DecorateController.h"
#include "hospital/SmileClick.h"

void RegisterHospital()
{
    ComponentTypes::Add<CameraController>("CameraController");
    ComponentTypes::Add<DecorateController>("DecorateController");
    ComponentTypes::Add<ItemDecorate>("ItemDecorate");
    ComponentTypes::Add<SmileClick>("SmileClick");
}
