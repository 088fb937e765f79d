#include "hospital/RegisterHospital.h"

#include "hospital/LoadSkinMCFashion.h"
#include "hospital/NurseFashions.h"

void RegisterHospital()
{
    ComponentTypes::Add<LoadSkinMCFashion>("LoadSkinMCFashion");
    ComponentTypes::Add<NurseFashions>("NurseFashions");
}
