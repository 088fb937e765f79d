/*
 * Runs the buttons of the hospital map: the two columns of offers and events, the fixed buttons,
 * Play and the portrait. Enabling it refreshes them and loads the hospital's data, while later
 * changes arrive as events that repeat single checks. ShowNavi and HideNavi slide the button
 * groups in and out to make room for popups, with isShowing as the shared state that keeps
 * repeated events from starting a slide twice. The groups' home places must be measured before the
 * first slide.
 */
#include "map/MapButtonController.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "events/EventEmergencyRushManager.h" // upwards: asks for the rush once there is a connection
#include "events/EventRacingManager.h"        // upwards: asks for the race once there is a connection
#include "foundation/AudioManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/EventManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "foundation/UpgradeData.h"
#include "hospital/DecorateManager.h" // upwards: puts what can be decorated in order
#include "map/MapController.h"
#include "popups/TopbarManager.h"
#include "popups/UIController.h"
#include "retention/AchievementController.h" // upwards: the book's button says what is new in it
#include "retention/AchievementManager.h"    // upwards: the book's button says what is new in it
#include "retention/PatientManager.h"        // upwards: the book's button says what is new in it
#include "scene/Templates.h"
#include "server/APIHasEmail.h"      // upwards: the mail's button says what has come
#include "server/APIServerManager.h" // upwards: the team's button needs a server
#include "server/MailManage.h"       // upwards: the mail's button fetches what has come
#include "services/AIHelpServiceManager.h"
#include "services/ByteBrewTracking.h"

namespace
{
constexpr float kSlideSeconds = 0.35f, kAsideRight = 700, kAsideLeft = -1200;

float FontSizeFor(int level)
{
    // Level 8 still gets 70, 9 to 99 get 60, and 100 gets 44, so that longer numbers fit.
    return level < 9 ? 70 : level < 100 ? 60 : 44;
}

void Show(const Ref<GameObject>& object, bool shown)
{
    if (object)
        object->Active(shown);
}

void Show(const Ref<Button>& button, bool shown)
{
    if (button)
        button->Object()->Active(shown);
}

std::vector<Vec2> PlacesOf(const std::vector<Ref<GameObject>>& group)
{
    std::vector<Vec2> places;
    for (const auto& object : group)
        places.push_back(object->Offset());
    return places;
}
}

void MapButtonController::OnCreate()
{
    DecorateManager::SortListDecor();
    ListenToButtons();
    // These listeners stay from creation to destruction, so they also work while the object is
    // disabled; those of OnEnable are taken off in OnDisable. Whatever is added in one place must
    // be removed in its counterpart, or it would be called twice or after the end.
    EventManager::onDownloadFashionDone += {this, &MapButtonController::CheckShowBtnFashion};
    EventManager::onCheckShowNoti += {this, &MapButtonController::CheckColumns};
    for (const EventName event : {EventName::ShowNavi, EventName::HideNavi})
        EventDispatcher::Instance.AddListener(event, {this, &MapButtonController::OnNavigation});
}

void MapButtonController::OnDestroy()
{
    EventManager::onDownloadFashionDone -= {this, &MapButtonController::CheckShowBtnFashion};
    EventManager::onCheckShowNoti -= {this, &MapButtonController::CheckColumns};
    for (const EventName event : {EventName::ShowNavi, EventName::HideNavi})
        EventDispatcher::Instance.RemoveListener(event, {this, &MapButtonController::OnNavigation});
}

void MapButtonController::ListenToButtons()
{
    const auto listen = [](const Ref<Button>& button, std::function<void()> call)
    {
        if (button)
            button->AddListener(std::move(call));
    };
    // What can be built goes before playing: where ShowWhatToBuild returns true, the tap ends
    // there.
    listen(btnPlay,
           [this]
           {
               if (!MapController::ShowWhatToBuild({}))
                   ClickBtnPlay();
           });
    listen(btnMapNavigation, [] { ClickBtnMap(); });
    listen(btnMiniGame, [] { ClickMiniGame(); });
    listen(btnFashion, [] { ClickEditFashion(); });
    listen(btnSetting, ClickSetting);
    listen(btnMail,
           []
           {
               AudioManager::PlaySoundClickBtn();
               MailManage::GetListMail();
           });
    listen(btnDevice, [] { ClickBtnDevice(); });
    listen(btnUpgrade, [] { OnClickUpgrade(); });
    listen(btnSocial,
           [this]
           {
               // The notice goes out with the tap, whatever the player does afterwards.
               Show(imgNoticeSocial, false);
               ClickButtonSocial();
           });
}

void MapButtonController::OnEnable()
{
    EventManager::onLoadAdsDone += {this, &MapButtonController::CheckColumns};
    EventManager::onCheckNotiMessageAIHelp += {this, &MapButtonController::CheckMessages};
    for (const EventName event : {EventName::ShowHandPlay, EventName::HideHandPlay})
        EventDispatcher::Instance.AddListener(event, {this, &MapButtonController::OnHand});

    isClickSmile = false;
    time = 0;
    const int level = GameData::OnGetLevel();
    txtLevel->FontSize(FontSizeFor(level));
    CheckColumns();
    AskForEvents();
    columnRight->ToTop();
    columnLeft->ToTop();
    CheckMessages();
    // Measured once, while the groups still stand at home. On a later enabling they may be aside
    // or on their way, and that place would then be taken for home.
    if (posGroupRightButtons.empty())
    {
        posGoupLeftButtons = PlacesOf(groupLeftButtons);
        posGroupRightButtons = PlacesOf(groupRightButtons);
    }
    SetPlayerAvatar();
    // Comes back to OnNavigation, which was registered in OnCreate, and so to ShowButtons. The
    // places must be known by then, since Slide looks them up with at().
    EventDispatcher::Instance.Dispatch(EventName::ShowNavi);
    SetUISkipMiniGame();
    LoadHospital();
    CheckButtons();
    CheckMail();
    CheckShowNoticeDevice();
}

void MapButtonController::OnDisable()
{
    EventManager::onLoadAdsDone -= {this, &MapButtonController::CheckColumns};
    EventManager::onCheckNotiMessageAIHelp -= {this, &MapButtonController::CheckMessages};
    for (const EventName event : {EventName::ShowHandPlay, EventName::HideHandPlay})
        EventDispatcher::Instance.RemoveListener(event, {this, &MapButtonController::OnHand});
}

// Loads upgrades, items and doctors of the current hospital, on each enabling, as the hospital may
// have changed in between.
void MapButtonController::LoadHospital()
{
    const int hospital = GameSetting::IDHospital();
    GameConfigManager::Instance->upgradeData = UpgradeData::LoadLocalCfg(hospital);
    ConnectDB::LoadInfoItem(hospital);
    ConnectDB::LoadInfoDoctor(hospital);
}

void MapButtonController::CheckColumns()
{
    // Goes through the whole list of rules, so one call both adds buttons that are due and removes
    // those that no longer are.
    for (const MapButtonRule& rule : MapButtonRule::All())
        Column(rule).Check(rule);
}

MapButtonColumn& MapButtonController::Column(const MapButtonRule& rule)
{
    // Offers stand on the right, any other kind on the left.
    return rule.column == MapButtonRule::Column::Offers ? *columnRight : *columnLeft;
}

void MapButtonController::CheckButton(const std::string& name)
{
    const auto rule = std::ranges::find(MapButtonRule::All(), name, &MapButtonRule::name);
    // Does nothing while there is no controller or when no rule has this name, so callers needn't
    // test for either.
    if (Instance && rule != MapButtonRule::All().end())
        Instance->Column(*rule).Check(*rule);
}

Ref<MapButtonBase> MapButtonController::FindButton(const std::string& name)
{
    if (!Instance)
        return {};
    const auto offer = Instance->columnRight->Find(name);
    return offer ? offer : Instance->columnLeft->Find(name);
}

void MapButtonController::AskForEvents()
{
    // The requests are made only where data is needed, so that coming back to the map doesn't
    // repeat them.
    if (EventRacingManager::NeedsData())
        EventRacingManager::GetData();
    if (EventEmergencyRushManager::NeedsData())
        EventEmergencyRushManager::GetData();
}

void MapButtonController::CheckButtons()
{
    const TableGameConfig& config = GameConfigManager::Instance->tableGameConfig;
    const int upgradeLevel = GameConfigManager::Instance->tableLevelUnlockFeature.Level_unlock_Upgrade + 1;
    Show(btnMiniGame, config.StateBtnMinigame == 1);
    // This button and the popup before an endless level exclude each other: the button needs
    // ControlUpgrade_ABTest to be 0, LevelEntry opens the popup there when it isn't.
    Show(btnUpgrade, GameUtils::CheckUnlockFeature(upgradeLevel) && config.ControlUpgrade_ABTest == 0);
    CheckShowBtnFashion();
    Show(btnSocial, APIServerManager::IsOn());
}

void MapButtonController::CheckShowBtnFashion()
{
    Show(btnFashion, CheckOpenFashion());
}

void MapButtonController::CheckMessages()
{
    Show(objMessage, AIHelpServiceManager::Instance && AIHelpServiceManager::Instance->hasNewMessage);
}

void MapButtonController::CheckShowNoticeDevice()
{
    // One dot stands for three sources, and any one of them lights it.
    Show(imgNoticeDevice, AchievementManager::CanClaimAchievement() || PatientManager::CanClaimPatient() ||
                              AchievementController::CheckShowNotiDeco());
}

void MapButtonController::CheckMail()
{
    // Static because the callbacks use it after this method has returned.
    static const std::string name = "APIHasEmail";
    if (!Instance)
        return;
    ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::StartConnect);
    const auto answered = [](const APIHasMailResult& result)
    {
        ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::Connected);
        // An answer that reports no success counts as no mail and hides the button. When the
        // connection fails, the count and the button stay as they were.
        mailCount = result.IsSucessRequest() ? result.mailCount : 0;
        Show(Instance->btnMail, mailCount > 0);
    };
    const auto failed = [](int, const std::string&)
    { ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::ConnectError); };
    // The answer touches the controller's button and is therefore bound to the controller; the
    // failure only tracks and needs no object.
    APIServerManager::SendPostAPI<APIHasMailResult>(APIHasEmail(), Bound(&*Instance, answered), failed);
}

// --- Play and the portrait

void MapButtonController::SetTextLevel(const std::string& text)
{
    txtLevel->Text(text);
    // An empty text hides the label, which is how the callers below take the number away.
    txtLevel->Object()->Active(!text.empty());
}

void MapButtonController::SetUILevelDecor(bool isDecor)
{
    isShowDecor = isDecor;
    const int level = GameData::OnGetLevel();
    // The same comparison by which Play turns to the endless level: with a total of 30, level 30
    // shows its number and level 31 none.
    const bool past = level > GameSetting::TotalLevelHos(GameSetting::IDHospital());
    SetTextLevel(isDecor || past ? "" : std::to_string(level));
}

void MapButtonController::SetDataMiniGame()
{
    imgIconPlay->Object()->Active(true);
    imgIconPlay->Sprite(sprIconMini);
    // Comes after the picture is set, because the size is taken from it.
    imgIconPlay->ToPictureSize();
    SetTextLevel("");
}

void MapButtonController::SetUISkipMiniGame()
{
    SetTextLevel(std::to_string(GameData::OnGetLevel()));
    imgIconPlay->Object()->Active(false);
}

void MapButtonController::SetPlayerAvatar()
{
    DataCommon& common = DataManager::GetDataModel().common;
    // Players who have chosen nothing yet get avatar 1 and frame 1.
    imgAvatar->Sprite(GameUtils::GetAvatarIcon(common.GetInt(DataKey::CommonKey::PlayerAvatarID, 1)));
    imgFrame->Sprite(GameUtils::GetFrameIcon(common.GetInt(DataKey::CommonKey::PlayerFrameID, 1)));
    imgAvatar->ToPictureSize();
    imgFrame->ToPictureSize();
}

// --- making room for popups

void MapButtonController::OnHand(EventName event, const EventData&)
{
    // Hiding is always obeyed, while showing also depends on there being no active popup.
    if (event == EventName::HideHandPlay)
        HideArrow();
    else if (UIController::Instance->IsNoActivePopup()) // one that lay below another may still cover Play
        ShowArrow();
}

void MapButtonController::OnNavigation(EventName event, const EventData&)
{
    if (event == EventName::ShowNavi)
        ShowButtons();
    else
        HideButtons();
}

void MapButtonController::ShowButtons()
{
    // The flag is set before the event goes out, so a listener that asks for the buttons again
    // returns here instead of starting a second round.
    if (std::exchange(isShowing, true))
        return;
    if (TopbarManager::Instance)
        TopbarManager::Instance->ResetDefault();
    EventDispatcher::Instance.Dispatch(EventName::ShowHandPlay);
    if (!isShowing) // a listener has hidden them again
        return;
    // A slide out that is still running would otherwise go on against the slide in.
    StopSlides();
    Slide(groupRightButtons, posGroupRightButtons, 0, Ease::OutBack);
    Slide(groupLeftButtons, posGoupLeftButtons, 0, Ease::OutBack);
}

void MapButtonController::HideButtons()
{
    // Done even when the buttons are hidden already, as the hand may have been shown since.
    StopPlayHand();
    if (!std::exchange(isShowing, false))
        return;
    EventDispatcher::Instance.Dispatch(EventName::HideHandPlay);
    // A listener may have called the buttons back meanwhile; sliding them out now would leave them
    // aside with isShowing true.
    if (isShowing)
        return;
    StopSlides();
    Slide(groupRightButtons, posGroupRightButtons, kAsideRight, Ease::OutQuad);
    Slide(groupLeftButtons, posGoupLeftButtons, kAsideLeft, Ease::OutQuad);
    if (TopbarManager::Instance)
        TopbarManager::Instance->HideTopbarMapDefault();
}

void MapButtonController::StopSlides()
{
    // Empties the list before the tweens are killed, so that it holds just the slides started
    // afterwards.
    for (Tween& slide : std::exchange(slides, {}))
        slide.Kill();
}

void MapButtonController::Slide(const std::vector<Ref<GameObject>>& group, const std::vector<Vec2>& home, float aside,
                                Ease curve)
{
    // The target is reckoned from home, not from where the object is now, so interrupted slides
    // don't add up: home x 100 goes aside to 800 and back to 100. `home` must have a place for
    // each object of the group, or at() throws.
    for (std::size_t i = 0; i < group.size(); ++i)
        slides.push_back(SlideToOffset(group[i], home.at(i) + Vec2{aside, 0}, kSlideSeconds).Curve(curve));
}
