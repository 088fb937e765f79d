#pragma once

#include "popups/PopWindowsBase.h"
#include "social/SocialDataManager.h"
#include "ui/Label.h"

class MyTeamController;

// The way to everything about teams. Who has none sees how to found or find one; who has one sees it, its chat and its
// presents; everybody sees the best.
class SocialManager final : public PopWindowsBase
{
public:
    static inline Ref<SocialManager> instance;

    Ref<Button> btnDetail, btnTabChat, btnTabPresents, btnJoin, btnCreate, btnRank;
    Ref<GameObject> chat, presents, _joinTeam, _createTeam, ratingsController;
    Ref<MyTeamController> aboutMyTeam;
    Ref<GameObject> objLock; // in place of the way to a new team, below the level for it
    Ref<Label> txtOpensAt;
    std::vector<SpriteName> sprbtn; // the chosen tab, and the others

    static bool CanShowButton(); // the player is far enough for teams

    void OnCreate() override;
    void OnDestroy() override;
    void InitButtonEvents() override;
    void UpdateUI() override { CheckJoinTeam(); }
    bool OnBackKey() override; // closes what lies above it

    void CheckJoinTeam(); // shows what the player has a right to
    void GetDataTeam();   // asks anew for the player's team

    static void ShowAboutTeam(const SocialDataManager::Team& team, const std::vector<MemberData>& members);

private:
    enum class Tab
    {
        MyTeam,
        Chat,
        Presents,
        Join,
        Create,
        Best
    };
    static void CloseTeam(int team);
    void Open(Tab tab);
    void OnTeamData(const std::shared_ptr<const TeamData>& before, const std::shared_ptr<const TeamData>& now);
    void TakeTeam(const SocialDataManager::Team& team, const std::vector<MemberData>& members);

    int shownTeam = 0;
};
FIELDS(SocialManager, btnDetail, btnTabChat, btnTabPresents, btnJoin, btnCreate, btnRank, chat, presents, _joinTeam,
       _createTeam, ratingsController, aboutMyTeam, objLock, txtOpensAt, sprbtn)
