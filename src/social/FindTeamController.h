/*
 * Declares the popup for searching teams: a text field, a list of the teams found and a sign for
 * an empty result, with one button to search and one to start over.
 */
#pragma once

#include "popups/PopWindowsBase.h"
#include "social/TeamList.h"
#include "ui/TextInput.h"

// Finds teams by their names.
class FindTeamController final : public PopWindowsBase
{
public:
    // Set while the popup is enabled, empty otherwise.
    static inline Ref<FindTeamController> instance;

    Ref<TextInput> _txtTeamName;
    Ref<TeamList> teams;
    Ref<Button> btnSearch, btnResetDefaultTeam;
    Ref<GameObject> objNoResults;

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;
    void InitButtonEvents() override;

private:
    void OnSearchClick();
    void ResetBackDefault();
    void List(const std::vector<TeamData>& found);
};
FIELDS(FindTeamController, _txtTeamName, teams, btnSearch, btnResetDefaultTeam, objNoResults)
