#include "social/SocialItemTeam.h"

#include "core/Callbacks.h"
#include "foundation/AudioManager.h"
#include "social/SocialDataManager.h"
#include "social/SocialManager.h"
#include "social/TeamJoining.h"
#include "social/TeamRequests.h"
#include "social/TeamResults.h"
#include "social/TeamServer.h"

void SocialItemTeam::OnCreate()
{
    Get<Button>()->AddListener([this] { ShowTeamDetails(); });
    btnJoin->AddListener([this] { JoinTeam(); });
}

void SocialItemTeam::ShowInfoTeam(int rank, const TeamData& team)
{
    constexpr int kMedals = 3;
    teamData = team;
    txtNameTeam->Text(team.name);
    txtMember->Text(team.MemberText());
    txtPoint->Text(std::to_string(team.score));
    txtRank->Text(std::to_string(rank));
    TeamLogo->Sprite(team.Logo());
    const bool hasMedal = rank >= 1 && rank <= kMedals;
    if (hasMedal)
        imgRank->Sprite("Social/Ratings/" + std::to_string(rank));
    imgRank->Object()->Active(hasMedal);
    txtRank->Object()->Active(!hasMedal);
    const auto known = SocialDataManager::Instance;
    mine->Active(known && known->IsJoinTeam() && known->teamData()->id == team.id);
    btnJoin->Object()->Active(joins && TeamJoining::IsPossible());
}

void SocialItemTeam::JoinTeam() const
{
    AudioManager::PlaySoundClickBtn();
    TeamJoining::Ask(teamData.id);
}

void SocialItemTeam::ShowTeamDetails() const
{
    AudioManager::PlaySoundClickBtn();
    const auto show = [](const APITeamGetInfoResult& result)
    {
        if (result.teamDatas && SocialManager::instance)
            SocialManager::ShowAboutTeam(result.teamDatas, result.memberDatas.value_or(std::vector<MemberData>()));
    };
    TeamServer::Ask<APITeamGetInfoResult>("APITeamGetInfo", APITeamGetInfo(teamData.id), show);
}
