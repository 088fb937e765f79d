#include "gallery/RegisterGallery.h"

#include "gallery/MachineGallery.h"
#include "gallery/Stroll.h"

void RegisterGallery()
{
    ComponentTypes::Add<MachineGallery>("MachineGallery");
    ComponentTypes::Add<Stroll>("Stroll");
}
