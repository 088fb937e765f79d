#pragma once

#include "social/TeamForm.h"

// Founds a team, which costs gems.
class CreateTeamController final : public Component
{
public:
    Ref<TeamForm> form;
    Ref<Button> btnCreate;
    Ref<Image> imgBtnCreate;
    Ref<Label> txtNumGem;
    SpriteName sprActive, sprDeActive;

    void OnCreate() override;
    void OnEnable() override { ResetUI(); }

private:
    void ResetUI();
    void ShowActive(bool isActive); // only the look: a tap says what is missing
    void OnCreateTeam();
};
FIELDS(CreateTeamController, form, btnCreate, imgBtnCreate, txtNumGem, sprActive, sprDeActive)
