#include "social/SocialManager.h"

#include "core/Callbacks.h"
#include "data/DataManager.h"
#include "data/DataSocial.h"
#include "foundation/AudioManager.h"
#include "foundation/EventManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "popups/UIController.h"
#include "social/AboutTeamController.h"
#include "social/ChooseLogoController.h"
#include "social/EditController.h"
#include "social/InfoMyTeam.h"
#include "social/MemberAbout.h"
#include "social/MyTeamController.h"
#include "social/NoticeSocial.h"
#include "social/SocialMail.h"
#include "social/TeamRequests.h"
#include "social/TeamResults.h"
#include "social/TeamServer.h"

bool SocialManager::CanShowButton()
{
    return GameUtils::CheckUnlockFeature(GameSetting::LevelUnlock_Social);
}

void SocialManager::OnCreate()
{
    PopWindowsBase::OnCreate();
    instance = Ref<SocialManager>(this);
    txtOpensAt->Term("Team/OpensAt", {{"0", std::to_string(GameSetting::LevelUnlock_Social)}});
    EventManager::onTeamDataEvent += {this, &SocialManager::OnTeamData};
}

void SocialManager::OnDestroy()
{
    PopWindowsBase::OnDestroy();
    instance = {};
    EventManager::onTeamDataEvent -= {this, &SocialManager::OnTeamData};
}

void SocialManager::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    const std::pair<Ref<Button>, Tab> tabs[] = {{btnDetail, Tab::MyTeam},        {btnTabChat, Tab::Chat},
                                                {btnTabPresents, Tab::Presents}, {btnJoin, Tab::Join},
                                                {btnCreate, Tab::Create},        {btnRank, Tab::Best}};
    for (const auto& [button, tab] : tabs)
        On(button,
           [this, tab = tab]
           {
               AudioManager::PlaySoundClickBtn();
               Open(tab);
               if (tab == Tab::MyTeam) // somebody may have joined since, such as by the chat
                   GetDataTeam();
           });
}

void SocialManager::CheckJoinTeam()
{
    const bool isOpen = CanShowButton();
    const int team = isOpen ? DataManager::m_DataSocial().TeamID() : 0;
    if (const int before = std::exchange(shownTeam, team); before != team)
        CloseTeam(before);
    if (const auto about = AboutTeamController::Instance; about && about->teamData)
        about->SetUITeam(about->teamData); // it may offer to join, or no longer
    const bool hasTeam = shownTeam != 0;
    for (const auto& tab : {btnDetail, btnTabChat, btnTabPresents})
        tab->Object()->Active(hasTeam);
    btnCreate->Object()->Active(!hasTeam);
    btnJoin->Object()->Active(!hasTeam && isOpen);
    Open(hasTeam ? Tab::MyTeam : Tab::Create);
    if (!hasTeam)
        return SocialMail::LookForPresents(Bound(this,
                                                 [this](bool isThere)
                                                 {
                                                     if (shownTeam == 0)
                                                         btnTabPresents->Object()->Active(isThere);
                                                 }));
    const auto known = SocialDataManager::Instance;
    if (known->IsJoinTeam())
        aboutMyTeam->SetData(known->teamData(), known->memberDatas);
    GetDataTeam();
}

// What still tells of the player as a member of it.
void SocialManager::CloseTeam(int team)
{
    if (const auto info = InfoMyTeam::Instance)
        info->OnHide(true);
    if (const auto about = AboutTeamController::Instance; about && about->teamData && about->teamData->id == team)
        about->OnHide(true);
}

void SocialManager::Open(Tab tab)
{
    const bool isLocked = tab == Tab::Create && !CanShowButton();
    const std::tuple<Tab, Ref<Button>, Ref<GameObject>> tabs[] = {
        {Tab::MyTeam, btnDetail, aboutMyTeam->Object()}, {Tab::Chat, btnTabChat, chat},
        {Tab::Presents, btnTabPresents, presents},       {Tab::Join, btnJoin, _joinTeam},
        {Tab::Create, btnCreate, _createTeam},           {Tab::Best, btnRank, ratingsController}};
    for (const auto& [own, button, panel] : tabs)
    {
        panel->Active(own == tab && !isLocked);
        button->Get<Image>()->Sprite(sprbtn.at(own == tab ? 0 : 1));
        button->Interactable(own != tab);
    }
    objLock->Active(isLocked);
}

void SocialManager::GetDataTeam()
{
    const auto answered = [this](const APITeamGetInfoResult& result)
    { TakeTeam(result.teamDatas, result.memberDatas.value_or(std::vector<MemberData>())); };
    const auto refused = [](const APIResultBase&) { SocialDataManager::Instance->LoadTeamDatas(); }; // it may be gone
    TeamServer::Ask<APITeamGetInfoResult>("APITeamGetInfo", APITeamGetInfo(DataManager::m_DataSocial().TeamID()),
                                          Bound(this, answered), refused);
}

void SocialManager::TakeTeam(const SocialDataManager::Team& team, const std::vector<MemberData>& members)
{
    if (!team)
        return;
    if (!team->IsMine()) // somebody has removed the player
    {
        SocialDataManager::Instance->ResetData();
        return CheckJoinTeam();
    }
    SocialDataManager::Instance->Take(team, members);
    aboutMyTeam->SetData(team, members);
    if (const auto about = AboutTeamController::Instance; about && about->teamData && about->teamData->id == team->id)
        about->SetData(team, members);
}

// The player has come into a team or left it, here or because somebody else wanted it.
void SocialManager::OnTeamData(const EventManager::Team&, const EventManager::Team&)
{
    if (Object()->ActiveInTree() && DataManager::m_DataSocial().TeamID() != shownTeam)
        CheckJoinTeam();
}

void SocialManager::ShowAboutTeam(const SocialDataManager::Team& team, const std::vector<MemberData>& members)
{
    UIController::InitAboutTeam([team, members](Ref<AboutTeamController> popup) { popup->SetData(team, members); });
}

bool SocialManager::OnBackKey()
{
    if (NoticeSocial::Instance)
        NoticeSocial::Instance->OnClose();
    else if (ChooseLogoController::instance)
        ChooseLogoController::instance->ClosePopup();
    else if (EditController::instance)
        EditController::instance->OnClose();
    else if (MemberAbout::Instance)
        MemberAbout::Instance->ClosePopup();
    else if (AboutTeamController::Instance)
        AboutTeamController::Instance->OnClickBtnClose();
    else
        return false;
    return true;
}
