#include "server/RegisterServer.h"

#include "data/DataLoginUtils.h"
#include "data/GameData.h"
#include "map/MapButtonController.h"
#include "map/MapChain.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"
#include "server/APIServerManager.h"
#include "server/ConfirmLogin.h"
#include "server/LoginFBController.h"
#include "server/LoginSteps.h"
#include "server/MailManage.h"
#include "server/SaveChoice.h"
#include "server/SaveUpload.h"
#include "server/SendProfile.h"
#include "server/ServerLogin.h"
#include "server/SocialResouces.h"
#include "server/UIAccountDeleted.h"
#include "server/UIAccountProgress.h"
#include "server/UIConfirmDeleteData.h"
#include "server/WarningLogoutFBController.h"
#include "store/IAPController.h"

namespace
{
bool OfferAccount(const MapChain::Next& next)
{
    if (!LoginFBController::CanAutoShow())
        return false;
    UIController::InitUILoginFB({}, next);
    return true;
}

// Before a new game's lessons, which let nobody go elsewhere until the first level is won.
bool AskWhoPlays(const MapChain::Next& next)
{
    if (DataLoginUtils::IsLeft() == 0 || !APIServerManager::IsOn() || GameData::OnGetLevel() > 1)
        return false;
    const auto closed = [next]
    {
        DataLoginUtils::IsLeft(0);
        next();
    };
    UIController::InitUILoginFB({}, closed);
    return true;
}

void OpenSave()
{
    LoginSteps::isSaveOpen = true;
}

void SettleSave()
{
    if (const int guest = DataLoginUtils::GuestId(); guest != 0)
        IAPController::FormerGuest(guest);
    LoginSteps::isSaveOpen = false;
    IAPController::AskForOrders();
}
}

void RegisterServer()
{
    RegisterServerTables();
    ComponentTypes::Add<APIServerManager>("APIServerManager");
    ComponentTypes::Add<ServerLogin>("ServerLogin");
    ComponentTypes::Add<SaveUpload>("SaveUpload");
    ComponentTypes::Add<SaveChoice>("SaveChoice");
    ComponentTypes::Add<ConfirmLogin>("ConfirmLogin");
    ComponentTypes::Add<SocialResouces>("SocialResouces");
    ComponentTypes::Add<LoginFBController>("LoginFBController");
    ComponentTypes::Add<WarningLogoutFBController>("WarningLogoutFBController");
    ComponentTypes::Add<UIAccountProgress>("UIAccountProgress");
    ComponentTypes::Add<UIConfirmDeleteData>("UIConfirmDeleteData");
    ComponentTypes::Add<UIAccountDeleted>("UIAccountDeleted");
    ComponentTypes::Add<MailManage>("MailManage");
    ComponentTypes::Add<MailList>("MailList");
    ComponentTypes::Add<EmailItem>("EmailItem");
    ComponentTypes::Add<EmailDetail>("EmailDetail");
    Showcase::Add("UIAccountDeleted", [] { DataLoginUtils::HasEarlierGame(1), UIController::InitUIAccountDeleted(); });
    MapChain::Fill(MapStep::CanConnectAfterLogout, AskWhoPlays);
    MapChain::Fill(MapStep::CanAutoLoginFacebook, OfferAccount, MapTurn::Waits);
    LoginSteps::WhenLoggedIn(MapButtonController::CheckMail);
    LoginSteps::AfterEachUpload(SendChangedProfile);
    LoginSteps::AtEachTry(OpenSave);
    LoginSteps::WhenLoggedIn(OpenSave);
    LoginSteps::WhenSaveIsSettled(SettleSave);
}
