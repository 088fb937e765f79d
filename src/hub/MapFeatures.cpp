/*
 * Answers the buttons of the map screen by opening the matching popup through UIController. A
 * handler that takes onHide passes it on to the popup it opens; where a warning is shown instead,
 * onHide is dropped without being called. Some handlers have work to do first: choosing between
 * normal and endless play, giving the starting clothes, checking a level, or fetching team data.
 * No state is kept here, so what a click changes lives in the data model, GameSetting or the popup
 * itself.
 */
#include "map/MapFeatures.h"

#include "data/DataFashion.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/TableGameConfig.h"
#include "gameplay/LevelPreparation.h"
#include "map/MapController.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "popups/WarningController.h"
#include "retention/AchievementController.h"
#include "seasonal/DataHappinessTask.h"
#include "services/ByteBrewTracking.h"
#include "social/SocialDataManager.h"
#include "social/TeamServer.h"
#include "store/StoreController.h"
#include "tutorial/TutorialManage.h"

namespace
{
using Callback = MapFeatures::Callback;

void HideMap()
{
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

// The outfit that everybody has.
void GiveFirstOutfit()
{
    // Tests that the key exists, whatever its value, so a player with saved fashion data is left
    // untouched.
    if (Preferences::HasKey("fashion_s"))
        return;
    // Types 1 to 4 are the wardrobe's kinds of clothes, and item 0 of each is added, four pieces
    // in all.
    for (int type = 1; type <= 4; ++type)
        DataManager::m_DataFashion().AddFashion(0, type);
}
}

void MapFeatures::OnClickUpgrade(Callback onHide)
{
    AudioManager::PlaySoundClickBtn();
    const int level = GameData::OnGetLevel(), hospital = GameSetting::IDHospital();
    // The hospital's last level still counts as normal: with a total of 50, level 50 is prepared
    // as a level and level 51 as endless. Either preparation runs before the popup is opened.
    if (GameSetting::TotalLevelHos(hospital) < level)
        LevelPreparation::EndLess(hospital);
    else
        LevelPreparation::Normal(level);
    // The hospital number is part of the template name, so a hospital needs an upgrade popup of
    // its own under that name.
    UIController::Instance->OpenPopupWindows(UIConstants::UIUpgrade + std::to_string(hospital), {}, {}, {},
                                             std::move(onHide));
}

void MapFeatures::ClickBtnMap(Callback onHide, int idNewHos)
{
    AudioManager::PlaySoundClickBtn();
    UIController::InitUIMapNavigation({}, {}, std::move(onHide), idNewHos);
    // The task gains its point with the click itself; it doesn't wait for a choice in the popup.
    DataManager::GetDataModel().happiness.AddTaskScore(HappinessTask::HospitalsOpened, 1);
}

void MapFeatures::ClickBtnDevice(Callback onHide)
{
    AudioManager::PlaySoundClickBtn();
    UIController::InitUIAchievement({}, {}, {}, std::move(onHide)); // which sorts the decoration first
}

void MapFeatures::ClickWarningDecor()
{
    // The tab is picked inside the callback because the book is handed over there and isn't at
    // hand when the click comes.
    UIController::InitUIAchievement([](Ref<AchievementController> book) { book->SelectTab(1); });
}

void MapFeatures::ClickMiniGame(Callback onHide)
{
    AudioManager::PlaySoundClickBtn();
    UIController::InitUISelectMiniGame({}, {}, {}, std::move(onHide));
}

void MapFeatures::ClickEditFashion(Callback onHide)
{
    // Must come before the screen opens, so that a new player finds the starting clothes in the
    // wardrobe.
    GiveFirstOutfit();
    UIController::InitUIFashion({}, {}, {}, std::move(onHide));
    GameSetting::is_first_click_fashion = true;
}

bool MapFeatures::CheckOpenFashion()
{
    const TableGameConfig& config = GameConfigManager::Instance->tableGameConfig;
    // A zero Open_Fashion closes the feature at any level. Otherwise the unlock level itself is
    // enough: with 8 configured, level 8 opens it and level 7 doesn't.
    return config.Open_Fashion != 0 && GameData::OnGetLevel() >= config.LevelUnlock_Fashion;
}

void MapFeatures::ClickSetting()
{
    AudioManager::PlaySoundClickBtn();
    UIController::InitUISetting();
}

void MapFeatures::ClickButtonFaceBook()
{
    UIController::InitUILoginFB({}, [] { UIController::InitUISetting(); });
}

void MapFeatures::ClickShowEvent(Callback onHide)
{
    AudioManager::PlaySoundClickPlay();
    HideMap();
    UIController::InitEventPhamarcy({}, {}, {}, std::move(onHide));
}

void MapFeatures::CLickEventEndless(Callback onHide)
{
    AudioManager::PlaySoundClickBtn();
    HideMap();
    UIController::InitUIEventEndless({}, {}, {}, std::move(onHide));
}

void MapFeatures::OnClickBtnHappiness(Callback onHide)
{
    AudioManager::PlaySoundClickBtn();
    // Kept in a local so that the warning's callback can carry the number by value and show the
    // same level that was tested.
    const int level = GameSetting::LevelUnlock_Event_Happines;
    if (GameUtils::CheckUnlockFeature(level))
        UIController::InitUIHappiness({}, {}, {}, std::move(onHide));
    else
        UIController::InitUIWarning([level](Ref<WarningController> warning)
                                    { warning->SetTextContent(WARNING_TYPE::UNLOCK_AT, level); });
}

void MapFeatures::OnClickBtnDailyReward(Callback onHide)
{
    AudioManager::PlaySoundClickBtn();
    UIController::InitUIDailyReward({}, {}, {}, std::move(onHide));
}

void MapFeatures::ClickFirstPurchase()
{
    // Shared by the store and the tracking call, so both report the same origin for this click.
    constexpr const char* kFrom = "Click_ShopCoin";
    AudioManager::PlaySoundClickBtn();
    UIController::InitUIStore(
        [](Ref<StoreController> store)
        {
            store->locationShow = kFrom;
            store->typeShow = TYPE_POPUP::CLICK_OPEN;
            store->OpenStoreGems(0);
            store->scrolling = true;
        });
    ByteBrewTracking::TrackIAPPopupShow("STORE_FULL", TYPE_POPUP::CLICK_OPEN, kFrom);
}

// Opens the social screen by one of two ways. A player already known to be in a team gets it at
// once from the data in memory; otherwise the team is loaded first under a cover, and the screen
// waits for a good answer. Without internet neither is tried, and running tutorials are stopped
// before the warning.
void MapFeatures::ClickButtonSocial(Callback onHide)
{
    AudioManager::PlaySoundClickBtn();
    if (!GameUtils::CheckHasInternet())
    {
        TutorialManage::StopOnTutorials();
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    }
    const auto known = SocialDataManager::Instance;
    // Takes over onHide, so from here on the screen can be opened through this lambda alone,
    // whichever way is taken.
    const auto open = [onHide = std::move(onHide)] { UIController::InitSocial({}, {}, {}, onHide); };
    if (known->IsJoinTeam())
    {
        known->Take(known->teamData(), known->memberDatas); // another save may have come meanwhile
        return open();
    }
    // Goes up before the request is made, so that even an answer that comes at once finds a cover
    // to remove.
    TeamServer::Cover();
    // Holds its own copy of open, since the answer may come after this method has returned.
    const auto loaded = [open](bool isLoaded)
    {
        // Comes before the result is looked at, so that success, failure and a left map all remove
        // the cover.
        TeamServer::Uncover();
        if (!isLoaded)
            TeamServer::Say(WARNING_TYPE::SERVER_ERROR);
        else if (!MapController::IsLeft())
            open();
    };
    known->LoadTeamDatas(loaded);
}
