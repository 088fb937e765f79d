#include "popups/Showcase.h"
#include "popups/UIController.h"
#include "social/AboutTeamController.h"
#include "social/InfoMyTeam.h"
#include "social/MemberAbout.h"
#include "social/NoticeSocial.h"
#include "social/RegisterSocial.h"
#include "social/SocialManager.h"

namespace
{
SocialDataManager::Team Sunshine()
{
    return std::make_shared<TeamData>(TeamData{.id = 1,
                                               .name = "Sunshine",
                                               .avatar_id = 3,
                                               .description = "We play every day and help each other.",
                                               .member = 3,
                                               .score = 710,
                                               .owner_id = 1,
                                               .join_status = 0,
                                               .require_star = 25});
}

std::vector<MemberData> Members()
{
    return {{.id = 1, .name = "Dr. Kim", .avatar_id = 2, .avatar_frame = 6, .TotalPoint = 360, .TotalLevelNormal = 312},
            {.id = 2, .name = "Nurse Mai", .avatar_id = 7, .avatar_frame = 4, .TotalLevelNormal = 287},
            {.id = 3, .name = "Ben", .avatar_id = 9, .avatar_frame = 1, .TotalLevelNormal = 240}};
}
}

void RegisterSocialShowcase()
{
    Showcase::Add("AboutTeam", [] { SocialManager::ShowAboutTeam(Sunshine(), Members()); });
    Showcase::Add("infoMyteam",
                  [] { UIController::InitInfoMyTeam([](Ref<InfoMyTeam> popup) { popup->SetUITeam(Sunshine()); }); });
    Showcase::Add("MemberAbout",
                  [] {
                      UIController::InitUIMemberAbout([](Ref<MemberAbout> popup)
                                                      { popup->SetUI(Sunshine(), Members().front()); });
                  });
    Showcase::Add("NoticeSocial", [] { NoticeSocial::ShowWarningLeave(*Sunshine()); });
}
