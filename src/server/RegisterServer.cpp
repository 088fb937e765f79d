#include "server/RegisterServer.h"

#include "server/QuitGameController.h"

void RegisterServer()
{
    ComponentTypes::Add<QuitGameController>("QuitGameController");
}
