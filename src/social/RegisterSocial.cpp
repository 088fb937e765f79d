#include "social/RegisterSocial.h"

#include "data/DataLoginUtils.h"
#include "map/MapChain.h"
#include "popups/BackKey.h"
#include "popups/LoadSocial.h"
#include "server/APIServerManager.h"
#include "server/LoginSteps.h"
#include "social/AboutTeamController.h"
#include "social/ChatController.h"
#include "social/ChooseLogoController.h"
#include "social/CreateTeamController.h"
#include "social/EditController.h"
#include "social/FindTeamController.h"
#include "social/GameSocketManager.h"
#include "social/InfoMyTeam.h"
#include "social/JoinTeamController.h"
#include "social/MemberAbout.h"
#include "social/MessageItem.h"
#include "social/MsgIndicatorController.h"
#include "social/MyTeamController.h"
#include "social/NoticeSocial.h"
#include "social/RatingsController.h"
#include "social/SocialMail.h"
#include "social/SocialManager.h"
#include "social/StickerController.h"
#include "tutorial/TutorialCodes.h"
#include "tutorial/TutorialManage.h"

namespace
{
bool IsAsking()
{
    return static_cast<bool>(LoadSocial::Instance);
}

// Shows the way to the teams once, whenever the player is far enough.
bool ShowTheWay(const MapChain::Next& next)
{
    if (!TutorialManage::Instance || !APIServerManager::IsOn() || !SocialManager::CanShowButton())
        return false;
    TutorialManage::InitStepTutorialMap(true, TutorialOccasion::Teams, next);
    return true;
}

// The server has given the account what was the guest's, his team too.
void FollowGuest()
{
    if (DataLoginUtils::GuestId() == 0)
        return;
    DataLoginUtils::GuestId(0);
    DataLoginUtils::HasEarlierGame(0);
    SocialDataManager::Instance->LoadTeamDatas();
}

void RegisterTeams()
{
    ComponentTypes::Add<SocialDataManager>("SocialDataManager");
    ComponentTypes::Add<SocialManager>("SocialManager");
    ComponentTypes::Add<MyTeamController>("MyTeamController");
    ComponentTypes::Add<JoinTeamController>("JoinTeamController");
    ComponentTypes::Add<CreateTeamController>("CreateTeamController");
    ComponentTypes::Add<RatingsController>("RatingsController");
    ComponentTypes::Add<SocialMail>("SocialMail");
    ComponentTypes::Add<SocialItemMail>("SocialItemMail");
    ComponentTypes::Add<TeamForm>("TeamForm");
    ComponentTypes::Add<TeamAbout>("TeamAbout");
    ComponentTypes::Add<TeamList>("TeamList");
    ComponentTypes::Add<SocialItemTeam>("SocialItemTeam");
    ComponentTypes::Add<MemberList>("MemberList");
    ComponentTypes::Add<ItemMember>("ItemMember");
    ComponentTypes::Add<MemberManager>("MemberManager");
    ComponentTypes::Add<PlayerPicture>("PlayerPicture");
}

void RegisterPopupsOfTeams()
{
    ComponentTypes::Add<AboutTeamController>("AboutTeamController");
    ComponentTypes::Add<InfoMyTeam>("InfoMyTeam");
    ComponentTypes::Add<EditController>("EditController");
    ComponentTypes::Add<ChooseLogoController>("ChooseLogoController");
    ComponentTypes::Add<FindTeamController>("FindTeamController");
    ComponentTypes::Add<NoticeSocial>("NoticeSocial");
    ComponentTypes::Add<MemberAbout>("MemberAbout");
    ComponentTypes::Add<ItemAchieSocial>("ItemAchieSocial");
    ComponentTypes::Add<BubbleInfoAchie>("BubbleInfoAchie");
}

void RegisterChat()
{
    ComponentTypes::Add<GameSocketManager>("GameSocketManager");
    ComponentTypes::Add<ChatController>("ChatController");
    ComponentTypes::Add<PausingButton>("PausingButton");
    ComponentTypes::Add<ItemChat>("ItemChat");
    ComponentTypes::Add<ItemMsgSticker>("ItemMsgSticker");
    ComponentTypes::Add<ItemMsgRequest>("ItemMsgRequest");
    ComponentTypes::Add<ItemMsgJoinTeam>("ItemMsgJoinTeam");
    ComponentTypes::Add<ItemMsgAcceptTeam>("ItemMsgAcceptTeam");
    ComponentTypes::Add<StickerController>("StickerController");
    ComponentTypes::Add<ItemSticker>("ItemSticker");
    ComponentTypes::Add<MsgIndicatorController>("MsgIndicatorController");
}
}

void RegisterSocial()
{
    RegisterSocialTables();
    RegisterTeams();
    RegisterPopupsOfTeams();
    RegisterChat();
    RegisterSocialShowcase();
    BackKey::Add(IsAsking);
    LoginSteps::AfterEachUpload(FollowGuest);
    TutorialCodes::AddAdvance(11, {.parts = {{.holds = [] { return !SocialManager::instance; }, .pause = true}}});
    MapChain::Fill(MapStep::CheckShowTutorialSocial, ShowTheWay, MapTurn::Waits);
}
