#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/TextInput.h"

struct TeamData;

enum class TypeNotice
{
    None, // only says something
    LeaveTeam,
    KickMember,
    HandOver,
    KickedMember
};

// Asks before somebody leaves a team, has to go or leads it from now on, and does it then.
class NoticeSocial final : public Single<NoticeSocial, PopWindowsBase>
{
public:
    Ref<Label> txtContent;
    Ref<Button> btnCancel, btnNo; // yes, against its name; no
    Ref<TextInput> enterYes;      // to hand a team over one has to write a word
    SpriteName sprbtnRed;         // for a yes after which somebody is gone

    TypeNotice Type = TypeNotice::None;
    int idMemClick = 0; // whom it is about

    void SetUI(const std::string& text, TypeNotice type, int idMemberClick);
    void InitButtonEvents() override;
    void OnClose() { OnClickBtnClose(); }

    // Asks the player whether he wants to leave his team, or says why he can't.
    static void ShowWarningLeave(const TeamData& team);

private:
    void Confirm();
    void LeaveTeam();
    void KickTeam();
    void HandOver();
};
FIELDS(NoticeSocial, txtContent, btnCancel, btnNo, enterYes, sprbtnRed)
