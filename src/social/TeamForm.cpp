#include "social/TeamForm.h"

#include "core/Callbacks.h"
#include "foundation/AudioManager.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "social/ChooseLogoController.h"
#include "social/TeamServer.h"
#include "social/WordFilterManager.h"
#include "text/Utf.h"

void TeamForm::OnCreate()
{
    btnChangeLogo->AddListener([this] { OnClickChooseLogo(); });
    for (const auto& arrow : {type.less, type.more})
        arrow->AddListener([this] { NextTeamType(); });
    level.less->AddListener([this] { ChangeLevel(-1); });
    level.more->AddListener([this] { ChangeLevel(1); });
}

void TeamForm::Fill(const TeamData& team, int highestLevel)
{
    shown = team;
    highest = std::max(highestLevel, team.require_star);
    _txtTeamName->Text(team.name);
    _txtDes->Text(team.description);
    iconLogo->Sprite(team.Logo());
    ShowChoices();
}

TeamData TeamForm::Read() const
{
    TeamData team = shown;
    team.name = WordFilterManager::ReplaceInName(_txtTeamName->Text());
    team.description = WordFilterManager::ReplaceInName(_txtDes->Text());
    return team;
}

bool TeamForm::CheckName() const
{
    constexpr std::size_t kShortest = 3;
    const std::string& name = _txtTeamName->Text();
    const bool isLong = Utf::Length(name) >= kShortest, isTrim = !name.starts_with(' ') && !name.ends_with(' ');
    if (!isLong || !isTrim)
        UIController::ShowWarning(isLong ? WARNING_TYPE::TeamName_Notice2 : WARNING_TYPE::TeamName_Notice1);
    return isLong && isTrim;
}

void TeamForm::SayRefusal(const APIResultBase& result)
{
    constexpr const char* kNameTaken = "2";
    TeamServer::Say(result.status == kNameTaken ? WARNING_TYPE::Name_Notice : WARNING_TYPE::WARNING_SOCKET);
}

void TeamForm::OnClickChooseLogo()
{
    AudioManager::PlaySoundClickBtn();
    const auto chosen = [this](int logo) { SetLogo(logo); };
    UIController::InitUIChooseLogo([chosen = Bound(this, chosen)](Ref<ChooseLogoController> popup)
                                   { popup->whenChosen = chosen; });
}

void TeamForm::SetLogo(int logo)
{
    shown.avatar_id = logo;
    iconLogo->Sprite(shown.Logo());
}

void TeamForm::NextTeamType()
{
    AudioManager::PlaySoundClickBtn();
    shown.type = shown.type == 0 ? 1 : 0;
    ShowChoices();
}

void TeamForm::ChangeLevel(int by)
{
    AudioManager::PlaySoundClickBtn();
    shown.require_star += by;
    ShowChoices();
}

// A team from before there was a lowest level may go on below it.
void TeamForm::ShowChoices()
{
    const int lowest = shown.require_star < kLowestLevel ? 1 : kLowestLevel;
    type.words->Term(shown.TypeTerm());
    level.words->Text(std::to_string(shown.require_star));
    SwitchArrow(level.less, shown.require_star > lowest);
    SwitchArrow(level.more, shown.require_star < highest);
}

void TeamForm::SwitchArrow(const Ref<Button>& arrow, bool isOn) const
{
    arrow->Interactable(isOn);
    arrow->Get<Image>()->Sprite(isOn ? sprArrowOn : sprArrowOff);
}
