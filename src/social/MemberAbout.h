#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "social/ItemAchieSocial.h"
#include "social/PlayerPicture.h"
#include "social/SocialDataManager.h"

// Shows another player: who it is, and what he or she has reached.
class MemberAbout final : public Single<MemberAbout, PopWindowsBase>
{
public:
    Ref<Label> txtName, txtTeam, txtPoint, txtMainLevelPoint, txtEnlessPoint;
    Ref<PlayerPicture> picture;
    Ref<Image> imgLogo;
    Ref<GameObject> team; // the row with its name
    Ref<Button> btnProfile, btnAchie;
    Ref<GameObject> objProfile, objAchie, parentAchie;
    TemplateName itemAchie;
    Ref<BubbleInfoAchie> bubble;
    SpriteName sprActive, sprDeActive; // of the two tabs

    MemberData memberData;

    void InitButtonEvents() override;
    void SetUI(const SocialDataManager::Team& ofTeam, const MemberData& member); // boards have no team
    void ClosePopup() { OnClickBtnClose(); }

private:
    void ShowTab(bool isProfile);
    void GetDataAchie();

    bool isLoaded = false; // the achievements
};
FIELDS(MemberAbout, txtName, txtTeam, txtPoint, txtMainLevelPoint, txtEnlessPoint, picture, imgLogo, team, btnProfile,
       btnAchie, objProfile, objAchie, parentAchie, itemAchie, bubble, sprActive, sprDeActive)
