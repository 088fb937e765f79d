/*
 * Declares the settings popup: references to its buttons, labels, pictures and pages, two numbers
 * it is tuned with, and two flags about the letters. The overrides prepare, refresh and shut down
 * the popup, the Click, Switch and Step methods answer taps, and the Show methods draw the current
 * state. SetAvatar is public, so the picture can be refreshed from outside as well.
 */
#pragma once

#include "core/Single.h"
#include "foundation/SavedValue.h"
#include "popups/PopWindowsBase.h"
#include "server/MailList.h"
#include "ui/ProgressBar.h"

// Sounds, messages, language, help and the player's account; with a game server, also his letters.
class SettingController final : public Single<SettingController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UISetting;
    // 1 means that notifications are on; the other value SwitchNotification writes is 0.
    static constexpr SavedInt Open_Notification{"Open_Notification", 1};

    Ref<Button> btnMusic, btnSound, btnMusicIncrease, btnMusicDecrease, btnSoundIncrease, btnSoundDecrease;
    Ref<Button> btnFB, btnLogOutFB, btnContact, btnLanguage, btnEditProfile, btnInfor, btnNotification;
    Ref<Button> btnTabSetting, btnTabMail;
    Ref<Label> txtVersion, txtUserID, txtNotification, txtNoEmail;
    SpriteName sprMusicOn, sprMusicOff, sprSoundOn, sprSoundOff, sprTabOn, sprTabOff;
    Ref<ProgressBar> progressMusic, progressSound;
    Ref<Image> iconMusic, iconSound, imgAvatar, imgFrame;
    Ref<GameObject> tabs, objMessage, iconNoticeEmail;
    // ShowTab leaves one of these three on.
    Ref<GameObject> objtabSetting, objtabMail, objTabNoEmail;
    Ref<MailList> mails;

    float changeAmount = 0.1f; // of a volume with each tap
    // Added to the second coordinate of the settings page when there is no server.
    float shiftWithoutTabs = 0;

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void UpdateUI() override;

    void SetAvatar();

private:
    void InitAccountEvents();
    void ShowVolumes();
    void ShowNotification();
    void ShowAccount();
    void OnLogin(bool, bool);
    void CheckMessage();

    void SwitchMusic();
    void SwitchSound();
    void StepMusic(float amount);
    void StepSound(float amount);
    void SwitchNotification();

    void OpenTabSetting();
    void OpenTabMail();
    void ShowMails();
    void FetchMails();
    void ShowTab(const Ref<GameObject>& tab);

    void ClickFB();
    void ClickLanguage();
    void ClickInfor();

    // isServerAway holds the outcome of the last answered request. It is false at first, so
    // opening the letters does not repeat the request made by OnCreate.
    bool isTabMail = false, isServerAway = false;
};
FIELDS(SettingController, btnMusic, btnSound, btnMusicIncrease, btnMusicDecrease, btnSoundIncrease, btnSoundDecrease,
       btnFB, btnLogOutFB, btnContact, btnLanguage, btnEditProfile, btnInfor, btnNotification, btnTabSetting,
       btnTabMail, txtVersion, txtUserID, txtNotification, sprMusicOn, sprMusicOff, sprSoundOn, sprSoundOff, sprTabOn,
       sprTabOff, progressMusic, progressSound, iconMusic, iconSound, imgAvatar, imgFrame, tabs, objMessage,
       iconNoticeEmail, objtabSetting, objtabMail, objTabNoEmail, txtNoEmail, mails, changeAmount, shiftWithoutTabs)
