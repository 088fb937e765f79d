#include "hospital/RegisterHospital.h"

#include "hospital/LoadSkinMCFashion.h"
#include "hospital/McFashions.h"
#include "hospital/NurseFashions.h"

void RegisterHospital()
{
    ComponentTypes::Add<LoadSkinMCFashion>("LoadSkinMCFashion");
    ComponentTypes::Add<McFashions>("McFashions");
    ComponentTypes::Add<NurseFashions>("NurseFashions");
}
