/*
 * Runs the settings popup, whose two tabs hold the settings and the player's letters. A tap
 * changes the stored value first, and the matching Show method then reads it back into icons, bars
 * and labels. Letters come in through FetchMails, asked at creation, after a login and on opening
 * their tab when the last request failed; isTabMail and isServerAway carry the state between these
 * calls. While enabled, the popup also listens for logins and for news from the help service.
 */
#include "settings/SettingController.h"

#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "foundation/AudioConstant.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/EventManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameConstan.h"
#include "foundation/GameUtils.h"
#include "foundation/TableGameConfig.h"
#include "popups/UIController.h"
#include "server/APIServerManager.h"
#include "server/MailBox.h"
#include "services/AIHelpServiceManager.h"

namespace
{
// Captures nothing of the popup, so it can still be called after the settings have been hidden.
void Reopen()
{
    UIController::InitUISetting();
}
}

void SettingController::OnCreate()
{
    PopWindowsBase::OnCreate();
    iconNoticeEmail->Active(false);
    // Without a server there are no letters: the tab buttons go, the settings move by
    // shiftWithoutTabs and no request is sent.
    if (!APIServerManager::IsOn())
    {
        tabs->Active(false);
        objtabSetting->Offset(objtabSetting->Offset() + Vec2{0, shiftWithoutTabs});
        return;
    }
    FetchMails();
}

void SettingController::OnEnable()
{
    PopWindowsBase::OnEnable();
    EventManager::onCheckNotiMessageAIHelp += {this, &SettingController::CheckMessage};
    EventManager::onAfterLoginEvent += {this, &SettingController::OnLogin};
    CheckMessage();
    SetAvatar();
    ShowNotification();
    ShowAccount();
}

void SettingController::OnDisable()
{
    // The same pairs as in OnEnable have to go, or the popup would be called while it is off and
    // be added a second time when it comes back.
    EventManager::onCheckNotiMessageAIHelp -= {this, &SettingController::CheckMessage};
    EventManager::onAfterLoginEvent -= {this, &SettingController::OnLogin};
    PopWindowsBase::OnDisable();
}

void SettingController::OnFirstFrame()
{
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void SettingController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnMusic, &SettingController::SwitchMusic);
    On(btnSound, &SettingController::SwitchSound);
    On(btnMusicIncrease, [this] { StepMusic(changeAmount); });
    On(btnMusicDecrease, [this] { StepMusic(-changeAmount); });
    On(btnSoundIncrease, [this] { StepSound(changeAmount); });
    On(btnSoundDecrease, [this] { StepSound(-changeAmount); });
    On(btnNotification, &SettingController::SwitchNotification);
    On(btnTabSetting, &SettingController::OpenTabSetting);
    On(btnTabMail, &SettingController::OpenTabMail);
    InitAccountEvents();
}

void SettingController::InitAccountEvents()
{
    // Plays the click before the action. The volume buttons are bound without it because they
    // choose for themselves when the click sounds.
    const auto withClick = [this](const Ref<Button>& button, std::function<void()> call)
    {
        On(button,
           [call = std::move(call)]
           {
               AudioManager::PlaySoundClickBtn();
               call();
           });
    };
    withClick(btnFB, [this] { ClickFB(); });
    withClick(btnLogOutFB, [] { UIController::InitUIWarningFB(); });
    // Relies on CheckMessage, which hides this button while there is no service instance.
    withClick(btnContact, [] { AIHelpServiceManager::Instance->Answer(); });
    withClick(btnLanguage, [this] { ClickLanguage(); });
    withClick(btnEditProfile, [] { UIController::InitUIEditProfile(); });
    withClick(btnInfor, [this] { ClickInfor(); });
}

// Each refresh goes back to the settings tab. The bars are filled here because a volume step
// starts from their value.
void SettingController::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    ShowVolumes();
    OpenTabSetting();
    txtVersion->Term("Version", {{"0", GameConstan::AppVersion}});
}

// --- sounds

void SettingController::ShowVolumes()
{
    const float music = AudioConstant::GetMusicVolume(), sound = AudioConstant::GetSoundVolume();
    iconMusic->Sprite(music > 0 ? sprMusicOn : sprMusicOff);
    iconSound->Sprite(sound > 0 ? sprSoundOn : sprSoundOff);
    progressMusic->Value(music);
    progressSound->Value(sound);
}

void SettingController::SwitchMusic()
{
    // Switched before the calls below, since they use the volume that results.
    AudioConstant::SwitchMusic();
    ShowVolumes();
    AudioManager::PlayMusicRealtime(AudioConstant::GetMusicVolume());
    AudioManager::PlaySoundClickBtn();
}

void SettingController::SwitchSound()
{
    AudioConstant::SwitchSound();
    ShowVolumes();
    AudioManager::PlaySoundClickBtn();
}

// Counts from the bar, not from the stored volume, and keeps the result between 0 and 1: with a
// step of 0.1, going up from 0.95 ends at 1 and going down from 0.05 ends at 0.
void SettingController::StepMusic(float amount)
{
    AudioManager::PlaySoundClickBtn();
    const float volume = std::clamp(progressMusic->Value() + amount, 0.f, 1.f);
    AudioConstant::SetMusicVolume(volume);
    AudioConstant::SetMusicVolumeFix(volume);
    AudioManager::PlayMusicRealtime(volume);
    ShowVolumes();
}

void SettingController::StepSound(float amount)
{
    const float volume = std::clamp(progressSound->Value() + amount, 0.f, 1.f);
    AudioConstant::SetSoundVolume(volume);
    AudioConstant::SetSoundVolumeFix(volume);
    AudioManager::PlaySoundClickBtn(); // as loud as sounds are from now on
    ShowVolumes();
}

// --- messages and the account

void SettingController::ShowNotification()
{
    txtNotification->Term(Open_Notification() == 1 ? "Settings/Noti_On" : "Settings/Noti_Off");
}

void SettingController::SwitchNotification()
{
    AudioManager::PlaySoundClickBtn();
    // Without an argument the saved value is read, with one it is written. Only 1 counts as on, so
    // whatever else is stored turns to 1.
    Open_Notification(Open_Notification() == 1 ? 0 : 1);
    ShowNotification();
}

// At most one of the two buttons is seen: login without an account, logout with one, and neither
// without a server.
void SettingController::ShowAccount()
{
    const bool hasServer = APIServerManager::IsOn();
    const bool hasAccount = DataLoginUtils::SyncLoginType() == LoginType::Account;
    btnFB->Object()->Active(hasServer && !hasAccount);
    btnLogOutFB->Object()->Active(hasServer && hasAccount);
    const int id = DataLoginUtils::SyncUserId(); // 0 before the first login
    txtUserID->Object()->Active(hasServer && id != 0);
    txtUserID->Term("Settings/YourID", {{"0", std::to_string(id)}});
}

void SettingController::SetAvatar()
{
    using namespace DataKey::CommonKey;
    DataCommon& common = DataManager::GetDataModel().common;
    imgAvatar->Sprite(GameUtils::GetAvatarIcon(common.GetInt(PlayerAvatarID, 1)));
    imgFrame->Sprite(GameUtils::GetFrameIcon(common.GetInt(PlayerFrameID, 1)));
    imgAvatar->ToPictureSize();
    imgFrame->ToPictureSize();
}

void SettingController::CheckMessage()
{
    const auto support = AIHelpServiceManager::Instance;
    btnContact->Object()->Active(static_cast<bool>(support));
    // Testing support first keeps hasNewMessage from being read through an empty instance.
    objMessage->Active(support && support->hasNewMessage);
}

void SettingController::ClickFB()
{
    UIController::InitUILoginFB();
    OnHide(false);
}

void SettingController::ClickLanguage()
{
    UIController::InitUILanguage({}, {}, {}, Reopen);
    OnHide(false);
}

void SettingController::ClickInfor()
{
    // Here the settings stay open; the other way hides them and hands over Reopen.
    if (APIServerManager::IsOn() && GameConfigManager::Instance->tableGameConfig.ControlDeleteUser == 1)
        return UIController::InitUIInfoUser();
    UIController::InitUIInfoGame({}, {}, {}, Reopen);
    OnHide(false);
}

// --- tabs

void SettingController::OpenTabSetting()
{
    // Set before ShowTab, which picks the sprites of both tab buttons by it.
    isTabMail = false;
    AudioManager::PlaySoundClickBtn();
    ShowTab(objtabSetting);
}

void SettingController::OpenTabMail()
{
    if (isTabMail)
        return;
    isTabMail = true;
    AudioManager::PlaySoundClickBtn();
    ShowMails();
    // What is at hand is shown at once; a new request is made only if the last one failed.
    if (isServerAway)
        FetchMails();
}

void SettingController::ShowMails()
{
    ShowTab(MailBox::datas.empty() ? objTabNoEmail : objtabMail);
    if (!MailBox::datas.empty())
        mails->RefreshData();
}

void SettingController::FetchMails()
{
    // A failure is remembered for OpenTabMail and changes the text of the empty page. The notice
    // asks only whether there are letters, not whether they were read.
    const auto answered = [this](bool isHere)
    {
        isServerAway = !isHere;
        txtNoEmail->Term(isHere ? "Social/no_message" : "Social/Server_error");
        iconNoticeEmail->Active(!MailBox::datas.empty());
        if (objTabNoEmail->Active()) // whoever reads one goes on reading
            ShowMails();
    };
    MailBox::Fetch(Bound(this, answered));
}

void SettingController::OnLogin(bool, bool)
{
    ShowAccount();
    FetchMails();
}

void SettingController::ShowTab(const Ref<GameObject>& tab)
{
    // One of the three pages stays on. The two letter pages share one tab button, so the sprites
    // go by isTabMail and not by the page.
    for (const auto& one : {objtabSetting, objtabMail, objTabNoEmail})
        one->Active(one == tab);
    btnTabSetting->Get<Image>()->Sprite(isTabMail ? sprTabOff : sprTabOn);
    btnTabMail->Get<Image>()->Sprite(isTabMail ? sprTabOn : sprTabOff);
}
