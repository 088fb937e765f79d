#include "gallery/RegisterGallery.h"

#include "gallery/Stroll.h"

void RegisterGallery()
{
    ComponentTypes::Add<Stroll>("Stroll");
}
