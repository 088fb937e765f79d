#include "hospital/RegisterHospital.h"

#include "hospital/CameraController.h"
#include "hospital/DecorateController.h"
#include "hospital/LoadSkinMCFashion.h"
#include "hospital/McFashions.h"
#include "hospital/NurseFashions.h"
#include "hospital/SmileClick.h"
#include "hospital/UpgradeLook.h"

void RegisterHospital()
{
    RegisterHospitalTables();
    ComponentTypes::Add<CameraController>("CameraController");
    ComponentTypes::Add<DecorateController>("DecorateController");
    ComponentTypes::Add<ItemDecorate>("ItemDecorate");
    ComponentTypes::Add<LoadSkinMCFashion>("LoadSkinMCFashion");
    ComponentTypes::Add<McFashions>("McFashions");
    ComponentTypes::Add<NurseFashions>("NurseFashions");
    ComponentTypes::Add<SmileClick>("SmileClick");
    ComponentTypes::Add<UpgradeLook>("UpgradeLook");
}
