/*
 * Ties three component classes to the names under which scenes can ask for them.
 */
#include "gallery/RegisterGallery.h"

#include "gallery/MachineGallery.h"
#include "gallery/PresentSample.h"
#include "gallery/Stroll.h"

void RegisterGallery()
{
    ComponentTypes::Add<MachineGallery>("MachineGallery");
    ComponentTypes::Add<PresentSample>("PresentSample");
    ComponentTypes::Add<Stroll>("Stroll");
}
