#pragma once

#include "server/APIResultBase.h"
#include "social/TeamData.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/TextInput.h"

// A value that two arrows change.
struct Choice
{
    Ref<Label> words;
    Ref<Button> less, more;
};
FIELDS(Choice, words, less, more)

// What a team is called, what it looks like and who may join it: for a new one as for a change.
class TeamForm final : public Component
{
public:
    static constexpr int kLowestLevel = 25; // from which a new team takes members

    Ref<TextInput> _txtTeamName, _txtDes;
    Ref<Image> iconLogo;
    Ref<Button> btnChangeLogo;
    Choice type, level;
    SpriteName sprArrowOn, sprArrowOff;

    void OnCreate() override;

    void Fill(const TeamData& team, int highestLevel);
    TeamData Read() const;                               // with all that the form doesn't show
    bool CheckName() const;                              // says what is wrong with it
    static void SayRefusal(const APIResultBase& result); // the server didn't take it

private:
    void OnClickChooseLogo();
    void SetLogo(int logo);
    void NextTeamType();
    void ChangeLevel(int by);
    void ShowChoices();
    void SwitchArrow(const Ref<Button>& arrow, bool isOn) const;

    TeamData shown;
    int highest = kLowestLevel;
};
FIELDS(TeamForm, _txtTeamName, _txtDes, iconLogo, btnChangeLogo, type, level, sprArrowOn, sprArrowOff)
