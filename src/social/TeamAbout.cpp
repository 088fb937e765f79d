#include "social/TeamAbout.h"

#include "foundation/I18nManager.h"

void TeamAbout::Show(const TeamData& team)
{
    imgLogo->Sprite(team.Logo());
    nameTeam->Text(team.name);
    txtDecription->Text(team.description);
    const auto text = [](const std::string& term) { return I18nManager::GetTextI18n(term); };
    txtMember.UpdateUI(text("Team/Members"), team.MemberText());
    txtArea.UpdateUI(text("Social/Team_points"), std::to_string(team.score));
    txtType.UpdateUI(text("Social/Team_type"), text(team.TypeTerm()));
    txtLevel.UpdateUI(text("Social/Request_Level"), std::to_string(team.require_star));
}
