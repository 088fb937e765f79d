#include "server/RegisterServer.h"

#include "map/MapButtonController.h"
#include "server/APIServerManager.h"
#include "server/ConfirmLogin.h"
#include "server/LoginSteps.h"
#include "server/MailManage.h"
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
    ComponentTypes::Add<MailManage>("MailManage");
    ComponentTypes::Add<MailList>("MailList");
    ComponentTypes::Add<EmailItem>("EmailItem");
    ComponentTypes::Add<EmailDetail>("EmailDetail");
    ComponentTypes::Add<QuitGameController>("QuitGameController");
    LoginSteps::WhenLoggedIn(MapButtonController::CheckMail);
}
