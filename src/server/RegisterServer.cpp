#include "server/RegisterServer.h"

#include "server/APIServerManager.h"
#include "server/ConfirmLogin.h"
#include "server/QuitGameController.h"
#include "server/SaveChoice.h"
#include "server/SaveUpload.h"
#include "server/ServerLogin.h"

void RegisterServer()
{
    RegisterServerTables();
    ComponentTypes::Add<APIServerManager>("APIServerManager");
    ComponentTypes::Add<ServerLogin>("ServerLogin");
    ComponentTypes::Add<SaveUpload>("SaveUpload");
    ComponentTypes::Add<SaveChoice>("SaveChoice");
    ComponentTypes::Add<ConfirmLogin>("ConfirmLogin");
    ComponentTypes::Add<QuitGameController>("QuitGameController");
}
