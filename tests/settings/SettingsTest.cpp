/*
 * Taps through the settings and the popups they lead to, and checks what these leave in the saved
 * data; other tests cover popups that the map shows by itself, reminders, reports and the support.
 * A popup is reached by the names of its objects or by the Instance of its controller, which is
 * empty once it has closed. As popups take time to come and go, tests often play on before the
 * next tap. The last test starts the game twice on one folder to see what outlasts a restart.
 */
#include "../map/RunningMap.h"
#include "LevelPlayer.h"
#include "app/Browser.h"
#include "data/HeartController.h"
#include "downloads/VersionInfo.h"
#include "engine/TemporaryFolder.h"
#include "foundation/AudioConstant.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameConstan.h"
#include "foundation/I18nManager.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "levelflow/LevelWin.h"
#include "net/NetworkLink.h"
#include "offers/OfferRules.h"
#include "popups/BubbleRewardController.h"
#include "popups/WarningController.h"
#include "services/AIHelpServiceManager.h"
#include "services/AppsflyerController.h"
#include "services/GDPRController.h"
#include "services/OnesignalManager.h"
#include "settings/EditNameController.h"
#include "settings/EditProfileController.h"
#include "settings/HelpController.h"
#include "settings/LanguageController.h"
#include "settings/NewAvatarController.h"
#include "settings/PolicyPage.h"
#include "settings/RateController.h"
#include "settings/SettingController.h"
#include "startup/PrivacyPolicyController.h"
#include "startup/UIThankUpdate.h"
#include "storage/Files.h"
#include "storage/Records.h"
#include "text/Languages.h"
#include "tutorial/TutorialManage.h"
#include "ui/CanvasGroup.h"

using namespace DataKey::CommonKey;

class Settings : public RunningMap
{
protected:
    static DataCommon& Common() { return DataManager::GetDataModel().common; }
    // The second at the end lets the parts of the popup come in. A test that watches them do so
    // has to open it by hand.
    void Open()
    {
        OpenMap();
        game.Tap("btnSetting");
        Play(1);
    }
};

TEST_F(Settings, ASwitchGoesBackToTheChosenVolume)
{
    Open();
    AudioConstant::SetMusicVolume(0.6f);
    // This is the volume the switch goes back to, while the one set before it is what is in force
    // and falls to 0.
    AudioConstant::SetMusicVolumeFix(0.6f);
    game.Tap("music/switch");
    EXPECT_EQ(AudioConstant::GetMusicVolume(), 0);
    game.Tap("music/switch");
    EXPECT_FLOAT_EQ(AudioConstant::GetMusicVolume(), 0.6f);
    // More taps than it takes to reach silence, so the volume also has to stop at 0. Going back to
    // 0 would make the switch useless, so it then gives 0.1.
    for (int tap = 0; tap < 12; ++tap)
        game.Tap("sound/less");
    EXPECT_EQ(AudioConstant::GetSoundVolume(), 0);
    game.Tap("sound/switch");
    EXPECT_FLOAT_EQ(AudioConstant::GetSoundVolume(), 0.1f);
}

TEST_F(Settings, PartsComeInOneAfterAnotherButNobodyHasToWait)
{
    OpenMap();
    game.Tap("btnSetting");
    // Early enough that the last part is still fading in, while the buttons already have to work.
    game.Frames(6);
    const auto tab = SettingController::Instance->objtabSetting;
    const auto last = tab->Find("more")->Get<CanvasGroup>();
    EXPECT_LT(last->Alpha(), 1);
    game.Tap("btnNotification");
    // The default is 1, so a 0 can only come from the tap.
    EXPECT_EQ(Preferences::GetInt("Open_Notification", 1), 0);
    for (const bool active : {false, true}) // in the middle of it
        tab->Active(active);
    // Hiding and showing the tab starts the parts over from nothing. They must still end at full
    // size and opacity, not stay where the first run was cut off.
    EXPECT_EQ(last->Alpha(), 0);
    Play(1);
    EXPECT_EQ(last->Alpha(), 1);
    EXPECT_EQ(last->Object()->Scale(), Vec2(1, 1));
}

TEST_F(Settings, WithoutAServerNothingLeadsToOne)
{
    Open();
    for (const char* const name : {"btnTabMail", "btnFB", "btnLogOutFB"})
        EXPECT_FALSE(game.CanTap(name)) << name;
    game.Tap("btnLanguage");
    Play(1);
    // The settings close for the language popup and come back after its OK, so a pointer to the
    // old controller must not be kept.
    EXPECT_FALSE(SettingController::Instance);
    game.Tap("UILanguage/window/btnOK");
    Play(1);
    EXPECT_TRUE(SettingController::Instance);
}

TEST_F(Settings, AnotherLanguageShowsAtOnceAndStays)
{
    Languages::OfDevice({"pt", "ja", "en"});
    // The first language of the device that the game has is taken: Portuguese is passed over, and
    // Japanese comes before English.
    EXPECT_EQ(TableLanguage::OfDevice(), "Japanese");
    Open();
    game.Tap("btnLanguage");
    Play(1);
    const auto popup = LanguageController::Instance;
    ASSERT_EQ(popup->languageItemControllers.size(), 7u);
    popup->languageItemControllers.at(1)->btnSelect->Click();
    game.Tap("UILanguage/window/btnOK");
    Play(1);
    const auto labels = SettingController::Instance->Object()->GetAllBelow<Label>(true);
    EXPECT_TRUE(std::ranges::any_of(labels, [](const auto& label) { return label->Text() == "Einstellungen"; }));
    // Loads the texts as if for the device again. The chosen German has to win over its Japanese.
    I18nManager::LoadTexts(TableLanguage::OfDevice());
    EXPECT_EQ(I18nManager::CurrentLanguage(), "German");
}

TEST_F(Settings, PictureAndNameStayOnceConfirmed)
{
    Open();
    game.Tap("btnEditProfile");
    Play(1);
    const auto popup = EditProfileController::Instance;
    popup->avatarItemControllers.at(3)->btnSelect->Click(); // comes at level 5
    EXPECT_EQ(BubbleRewardController::Instance->txtContent->Text(), "Complete level 4");
    EXPECT_FALSE(popup->btnOK->Interactable());
    // The button is locked at once, but its style follows a little later.
    Play(0.1);
    EXPECT_EQ(popup->btnOK->Get<Label>()->style.name, "ButtonGrey");
    popup->avatarItemControllers.at(2)->btnSelect->Click();
    EXPECT_TRUE(popup->btnOK->Interactable());
    Play(0.1);
    EXPECT_EQ(popup->btnOK->Get<Label>()->style.name, "Button");

    game.Tap("btnEditName");
    Play(1);
    const auto name = EditNameController::Instance;
    EXPECT_TRUE(name->ifName->Writing());
    // Thirteen letters with the space, one more than the twelve accepted below.
    name->SetName("Thirteen long");
    name->btnOK->Click();
    EXPECT_TRUE(WarningController::Instance);
    EXPECT_TRUE(EditNameController::Instance);
    // Refused for the leading space, not for being short: the last test gets through with the same
    // name without it.
    name->SetName(" Lan");
    name->btnOK->Click();
    EXPECT_TRUE(EditNameController::Instance);
    name->SetName("Мария Ивано"); // eleven letters, whatever the script
    name->ifName->Select();
    // Makes twelve letters, the most allowed. In UTF-8 they take 23 bytes, eleven Cyrillic letters
    // of two and a space of one, so a limit counted in bytes would refuse the name.
    game.Type("в");
    // Enter confirms just as the button does, and the pushed key is handled in the frames that
    // follow.
    Input::Push({.kind = InputKind::Key, .key = Key::Enter});
    game.Frames();
    EXPECT_FALSE(EditNameController::Instance);
    EXPECT_EQ(Common().GetString(PlayerName, ""), "Мария Иванов"); // however the profile is closed

    popup->SelectTab(2);
    popup->frameItemControllers.at(1)->btnSelect->Click();
    popup->btnOK->Click();
    // The saved numbers begin at 1 and the lists at 0, so the picture at index 2 is 3 and the
    // frame at index 1 is 2. Unlike the name, both wait for the OK of the profile.
    EXPECT_EQ(Common().GetInt(PlayerAvatarID, 0), 3);
    EXPECT_EQ(Common().GetInt(PlayerFrameID, 0), 2);
}

TEST_F(Settings, HelpAndPrivacyNeedNoInternet)
{
    Open();
    game.Tap("btnContact");
    Play(1);
    game.Tap("question3");
    // Compared with the text of the current language, so the test does not depend on which one
    // that is.
    EXPECT_EQ(HelpController::Instance->answer->Text(), I18nManager::GetTextI18n("Help/Answer3"));
    AIHelpServiceManager::Instance->ShowCustomRateMessage(); // as after a rating that can wait
    EXPECT_EQ(HelpController::Instance->answer->Text(), I18nManager::GetTextI18n("AIHelp/message_rate"));
    Play(1);
    game.Tap("UIHelp/window/close");
    Play(1);
    game.Tap("btnInfor");
    Play(1);
    game.Tap("btnPolicy");
    ASSERT_TRUE(PolicyPage::Instance);
    EXPECT_TRUE(PolicyPage::Instance->txtPage->Text().ends_with("as you left it.")); // no word of a server
}

TEST_F(Settings, TheRatingIsAskedForAtItsLevelThenAfterWonLevels)
{
    const int unlock = GameConfigManager::Instance->tableLevelUnlockFeature.Level_unlock_RateInMap;
    const int streak = GameConfigManager::Instance->tableGameConfig.StreakWinLevelRate;
    RateController::Time("");
    SetLevel(unlock - 1);
    // Even a long streak does not count before the level is reached.
    GameSetting::streakWinRate(99);
    EXPECT_FALSE(RateController::CanAutoShowPopup());
    SetLevel(unlock + 1); // something else came first
    // The question itself uses up the occasion: the first call says yes, the second no. So it
    // should be asked only where the popup follows.
    EXPECT_TRUE(RateController::CanAutoShowPopup());
    EXPECT_FALSE(RateController::CanAutoShowPopup());
    GameSetting::streakWinRate(streak);
    EXPECT_TRUE(RateController::CanAutoShowPopup());
    Common().SetInt(Rate, 1);
    GameSetting::streakWinRate(streak);
    // Once the rating is given, the streak that was enough above no longer is.
    EXPECT_FALSE(RateController::CanAutoShowPopup());
}

TEST_F(Settings, EachNewPictureIsAnnouncedOnce)
{
    MapChain::Only({MapStep::CanAutoShowNewAvatar});
    GameSetting::Open_Avatar(1);
    for (const auto& [run, level] : {std::pair{RunKind::Normal, 4}, {RunKind::MiniEndLess, 5}, {RunKind::Normal, 9}})
    {
        GameSetting::Run = run;
        SetLevel(level);
        LevelWin::Settle();
    }
    HireAll();
    std::vector<int> announced;
    // More visits than there are pictures to announce, so one that came twice would show up in the
    // list.
    for (int visit = 0; visit < 6; ++visit)
    {
        GameSetting::isCheckAutoShowPopup = false;
        OpenMap();
        // A visit without the popup is no failure here. It adds nothing, and the list is compared
        // as a whole at the end.
        if (!game.Until([] { return static_cast<bool>(NewAvatarController::Instance); }, 2))
            continue;
        announced.push_back(GameSetting::idNewAvatar);
        Play(1);
        NewAvatarController::Instance->btnOK->Click();
        Play(1);
    }
    // Picture 4 comes at level 5, so winning level 4 opens it. Three wins lead to only two
    // announcements.
    EXPECT_EQ(announced, (std::vector{4, 5}));
}

TEST_F(Settings, ThePresentComesBeforeTheQuestionAndOnce)
{
    OpenMap();
    UIController::InitUIRate();
    Play(1);
    const int gems = DataManager::m_DataCurrency().CurrentGem();
    // Both buttons give the present, and the second click comes before the popup has moved on. The
    // gems may still grow by 10 only, not by 20.
    RateController::Instance->btnClaim->Click();
    RateController::Instance->btnClaimclose->Click();
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), gems + 10);
    EXPECT_TRUE(game.Until([] { return RateController::Instance->objRate->Active(); }, 10));
    Play(1);
    game.Tap("btnYes");
    EXPECT_FALSE(RateController::Instance);
    EXPECT_EQ(Common().GetInt(Rate, 0), 1);
    UIController::InitUIRate();
    Play();
    // The present was taken the first time, so the popup now begins with the question.
    EXPECT_TRUE(RateController::Instance->objRate->Active());
}

TEST_F(Settings, ThanksForAnUpdateAreGivenOnceAndNotLost)
{
    const auto shipped = VersionInfo::Parse(*Files::Read(Files::ShippedFolder() / "hospital_config.json"));
    // Whoever raises the version in the code has to raise it in the shipped file too, or this
    // fails.
    EXPECT_EQ(*shipped->Find("Version"), GameConstan::AppVersion);

    GameSetting::strVersion = GameConstan::AppVersion;
    // An older version than the running one is what makes the player count as updated.
    Preferences::SetString("CurrentVersion", "0.9.0");
    UIThankUpdate::item = {.ListID = {2, 4}, .ListReward = {10, 30}}; // gems, and minutes of unlimited lives
    MapChain::Only({MapStep::CanAutoPopThankUpdate});
    OpenMap();
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(UIThankUpdate::Instance); }, 10));
    // Showing the popup does not settle it, only the claim does. Otherwise a game closed at this
    // point would lose the present.
    EXPECT_TRUE(UIThankUpdate::CanAutoShow()); // were the game closed now
    const int gems = DataManager::m_DataCurrency().CurrentGem();
    UIThankUpdate::Instance->onClaim();
    UIThankUpdate::Instance->onClaim();
    // The second claim adds nothing: 10 gems, not 20, and below 30 minutes or 1800 seconds, not
    // 3600.
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), gems + 10);
    EXPECT_EQ(HeartController::TimeSecondsInfinityBackup(), 30 * 60); // begin with the top bar
    EXPECT_FALSE(UIThankUpdate::CanAutoShow());
    Preferences::SetString("CurrentVersion", "0.9.0"); // another device of his
    // The old version is back in the preferences, yet the answer stays no, so the claim must be
    // remembered in another place as well.
    EXPECT_FALSE(UIThankUpdate::CanAutoShow());
    EXPECT_TRUE(game.Until([] { return !UIThankUpdate::Instance; }, 10));
}

TEST_F(Settings, ThanksWithoutAPresentCloseAtTheTap)
{
    OpenMap();
    UIThankUpdate::item = {};
    UIController::InitThankUpdate({});
    UIThankUpdate::Instance->onClaim();
    // Looked at without playing on: with nothing to hand out, the popup has to be gone within the
    // call.
    EXPECT_FALSE(UIThankUpdate::Instance);
}

TEST_F(Settings, APausePlansRemindersAndTheReturnDropsThem)
{
    OpenMap();
    // One heart is missing, so there is a refill to remind of.
    HeartController::SetNumHeart(HeartController::GetMaxHeart() - 1);
    const DateTime now = DateTime::LocalNow();
    OnesignalManager::Instance->OnPause(true);
    // A reference, so the checks after each later pause and return see the list as it is then.
    const auto& planned = DeviceNotification::planned;
    ASSERT_EQ(planned.size(), 15u);
    EXPECT_EQ(planned[0].kind, LocalNotificationEnum::Heart_Refill_Full);
    // Four hours from the pause. The second of tolerance covers the time between taking now and
    // planning.
    EXPECT_NEAR(planned[0].time - now, 14400, 1);
    // Tomorrow at nine in the morning by local time: midnight of today, a day and 32400 seconds.
    EXPECT_EQ(planned[1].time, now.Midnight().AddDays(1).AddSeconds(9 * 3600));
    OnesignalManager::Instance->OnPause(false);
    EXPECT_TRUE(planned.empty());
    SettingController::Open_Notification(0);
    // With notifications switched off, the same pause plans nothing.
    OnesignalManager::Instance->OnPause(true);
    EXPECT_TRUE(planned.empty());
}

TEST_F(Settings, EachSecondOnlineCountsOnce)
{
    OpenMap();
    // This pause writes down the time played so far, so that before holds it and only the ten
    // seconds below are new.
    OnesignalManager::Instance->OnPause(true);
    const int before = Common().GetInt("TimeOnline", 0);
    OnesignalManager::Instance->OnPause(false);
    Play(10);
    OnesignalManager::Instance->OnPause(true);
    // A second pause without a return between them must not add the ten seconds again, which would
    // give 20.
    OnesignalManager::Instance->OnPause(true);
    EXPECT_NEAR(Common().GetInt("TimeOnline", 0), before + 10, 1);
}

TEST_F(Settings, PurchasesAreReportedWithWhatStays)
{
    std::string revenue = "none";
    // The third value carries the revenue. The lambda refers to a local, so the sink is emptied at
    // the end.
    AppsflyerController::sink = [&](const std::string&, const auto& values) { revenue = values.at(2).second; };
    // 0.63 of the price is reported: 4.99 gives 3.1437. Below one the leading zero is left out,
    // and a price of 0 gives an empty text.
    const std::pair<float, const char*> cases[] = {{4.99f, "3.1437"}, {0.99f, ".6237"}, {0, ""}};
    for (const auto& [price, text] : cases)
    {
        AppsflyerController::TrackInAppPurchase(price, "gems");
        EXPECT_EQ(revenue, text);
    }
    AppsflyerController::sink = {};
}

TEST_F(Settings, ConsentIsAskedForUntilItIsGiven)
{
    // The answer is a yes from the start, so a missing key below cannot come from a refusal.
    GDPRController::answer = GDPRController::ConsentStatus::Obtained;
    for (const char* const config : {"{}", "no file", R"({"gdpr": "0"})"})
    {
        GDPRController::SetGDPR(config);
        EXPECT_FALSE(Preferences::HasKey("GDPR")) << config;
    }
    NetworkLink::SetByHand(true);
    GDPRController::SetGDPR(R"({"other": "0"})");
    EXPECT_TRUE(Preferences::HasKey("GDPR"));
}

TEST_F(Settings, TheStarterPackIsOfferedOnceAfterTheProfile)
{
    Open();
    SetLevel(30);
    GameSetting::Open_IAP_StarterPack = 1;
    OfferRules::SetOnce(DataKey::IAPKey::GreatDealsPurchased_2); // after which it comes
    for (const bool offered : {true, false})
    {
        // Closing the profile brings the offer the first time only. The second round takes the
        // same steps and must find no window to close.
        game.Tap("btnEditProfile");
        Play(1);
        EditProfileController::Instance->btnOK->Click();
        Play(1);
        EXPECT_EQ(game.CanTap("UIStarterPack/window/close"), offered);
        if (offered)
            game.Tap("UIStarterPack/window/close");
        Play(1);
    }
}

TEST_F(Settings, TheSupportIsToldWhatThePlayerHasSpent)
{
    const auto support = AIHelpServiceManager::Instance;
    DataCurrency& currency = DataManager::GetDataModel().currency;
    // The totals go in first, as the tag is worked out from them in UpdateUserInfo.
    const auto tag = [&](float dollars, int purchases)
    {
        currency.TotalPurchases(dollars);
        currency.TotalBuyIAP(purchases);
        support->UpdateUserInfo();
        return support->player.userTag;
    };
    EXPECT_EQ(tag(0, 0), "FREE");
    EXPECT_EQ(tag(31.99f, 1), "PURCHASER");
    // The limit itself belongs to the higher tag: 31.99 is still a PURCHASER, 32 a VIP_USER.
    EXPECT_EQ(tag(32, 1), "VIP_USER");
    support->OnUnreadMessages(2);
    EXPECT_TRUE(support->hasNewMessage);
    support->Answer(); // reads them
    EXPECT_EQ(support->unreadMsgCount, 0);
}

// Each start is a process of its own, as on a device.
TEST(SettingsAfterARestart, AreWhatThePlayerChose)
{
    // Comes back from another process, so it holds plain values of fixed size. A std::string could
    // point to memory that exists only over there.
    struct Chosen
    {
        std::array<char, 16> name{};
        int avatar = 0, music = 0; // in percent
    };
    const TemporaryFolder folder;
    const auto play = [&](void (*change)(TestGame&))
    {
        return LevelPlayer::Apart<Chosen>(
            [&]
            {
                TestGame::game = Wardvale();
                TutorialManage::isOff = true;
                // Both starts use the same folder, so the second finds what the first has saved.
                TestGame game(1, folder.path);
                Services::Start();
                MapChain::Only({});
                Scenes::Open("MapHos1");
                game.Seconds(2);
                change(game);
                game.Seconds(1);
                Chosen chosen;
                DataCommon& common = DataManager::GetDataModel().common;
                // copy writes no closing zero. It takes 15 characters at most, and the array
                // begins as zeros, so the last one stays.
                common.GetString(PlayerName, "").copy(chosen.name.data(), chosen.name.size() - 1);
                chosen.avatar = common.GetInt(PlayerAvatarID, 0);
                chosen.music = static_cast<int>(std::lround(100 * AudioConstant::GetMusicVolume()));
                return chosen;
            });
    };
    const auto change = [](TestGame& game)
    {
        const auto tap = [&](const char* name)
        {
            // Waits until the button can be tapped, up to five seconds, then a little longer
            // before the tap.
            game.Until([&] { return game.CanTap(name); }, 5);
            game.Seconds(0.6);
            game.Tap(name);
        };
        tap("btnSetting");
        tap("music/switch");
        tap("btnEditProfile");
        game.Seconds(1);
        EditProfileController::Instance->avatarItemControllers.at(1)->btnSelect->Click();
        tap("btnEditName");
        game.Seconds(1);
        EditNameController::Instance->SetName("Lan");
        EditNameController::Instance->btnOK->Click();
        EditProfileController::Instance->btnOK->Click();
    };
    // The two are made in this order: the first start is over before the second begins, which
    // changes nothing and only reads.
    const Chosen before = play(change), after = play([](TestGame&) {});
    // Shows that the choice took hold in the first start, so a failure after it lies in saving or
    // loading.
    EXPECT_STREQ(before.name.data(), "Lan");
    EXPECT_STREQ(after.name.data(), "Lan");
    EXPECT_EQ(after.avatar, 2);
    EXPECT_EQ(after.music, 0);
}
