/*
 * Fills a popup about one player and switches it between a profile tab and an achievements tab.
 * SetUI writes the profile from the data it is given and marks the achievements as not loaded.
 * They are asked for when their tab is tapped, by the id kept in memberData, and once they have
 * come isLoaded spares further requests until the next SetUI.
 */
#include "social/MemberAbout.h"

#include "core/Callbacks.h"
#include "foundation/AudioManager.h"
#include "scene/Templates.h"
#include "social/TeamRequests.h"
#include "social/TeamResults.h"
#include "social/TeamServer.h"

void MemberAbout::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnProfile,
       [this]
       {
           AudioManager::PlaySoundClickBtn();
           ShowTab(true);
       });
    On(btnAchie,
       [this]
       {
           AudioManager::PlaySoundClickBtn();
           ShowTab(false);
           if (!isLoaded)
               GetDataAchie();
       });
}

void MemberAbout::SetUI(const SocialDataManager::Team& ofTeam, const MemberData& member)
{
    memberData = member;
    team->Active(static_cast<bool>(ofTeam));
    if (ofTeam)
    {
        txtTeam->Text(ofTeam->name);
        imgLogo->Sprite(ofTeam->Logo());
    }
    txtName->Text(member.ShownName());
    txtPoint->Text(std::to_string(member.TotalPoint));
    txtMainLevelPoint->Text(std::to_string(member.TotalLevelNormal));
    txtEnlessPoint->Text(std::to_string(member.TotalLevelEndLess));
    picture->Show(member.avatar_id, member.avatar_frame, member.avatar_url);
    parentAchie->DestroyChildren();
    // Clearing the icons isn't enough: with the flag still set, the tab would stay empty for the
    // next player.
    isLoaded = false;
    ShowTab(true);
}

void MemberAbout::ShowTab(bool isProfile)
{
    objProfile->Active(isProfile);
    objAchie->Active(!isProfile);
    bubble->Object()->Active(false);
    btnProfile->Get<Image>()->Sprite(isProfile ? sprActive : sprDeActive);
    btnAchie->Get<Image>()->Sprite(isProfile ? sprDeActive : sprActive);
}

void MemberAbout::GetDataAchie()
{
    const auto show = [this](const APIGetAchievementDataResult& result)
    {
        // Set by the answer, not by the tap, so taps before it can send more than one request;
        // clearing the icons first keeps a second answer from doubling them.
        isLoaded = true;
        parentAchie->DestroyChildren();
        for (const auto& [id, reached] : result.AchievementData)
            if (reached.Level >= 1)
                Templates::Create(itemAchie.name, parentAchie)
                    ->Get<ItemAchieSocial>()
                    ->SetUIAchie(reached.ID, reached.Level, bubble);
    };
    TeamServer::Ask<APIGetAchievementDataResult>("APIGetAchievementData", APIGetAchievementData(memberData.id),
                                                 Bound(this, show));
}
