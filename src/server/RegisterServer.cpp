#include "server/RegisterServer.h"

#include "server/QuitGameController.h"

void RegisterServer()
{
    RegisterServerTables();
    ComponentTypes::Add<QuitGameController>("QuitGameController");
}
