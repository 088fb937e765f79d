#include "levelflow/SellectLevel.h"

#include "core/Callbacks.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "data/HeartController.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/SharedTables.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "gameplay/CharacterPools.h"
#include "gameplay/GameController.h"
#include "gameplay/LevelBooster.h"
#include "gameplay/ManagerHospital.h"
#include "gameplay/UIGameplay.h"
#include "hospital/Upgrade.h"
#include "hospital/UpgradeAdverts.h"
#include "levelflow/LevelRewards.h"
#include "levelflow/ManageBoostLevel.h"
#include "map/MapButtonController.h"
#include "map/MapController.h"
#include "minigames/endless/EndlessPrice.h"
#include "popups/EffectController.h"
#include "popups/McFashions.h"
#include "popups/MobileBlur.h"
#include "popups/TapBlocker.h"
#include "popups/TopbarManager.h"
#include "popups/UIController.h"
#include "seasonal/DataHappinessTask.h"
#include "services/ByteBrewTracking.h"
#include "tutorial/TutorialManage.h"

namespace
{
const TableLevelUnlockFeature& UnlockLevels()
{
    return GameConfigManager::Instance->tableLevelUnlockFeature;
}

// The first that is open and was not taught yet.
struct BoosterTutorial
{
    const char* key;
    int slot;
    TutorialOccasion occasion;
};
constexpr BoosterTutorial kBoosterTutorials[] = {{"Boost1_Map", 0, TutorialOccasion::Booster1},
                                                 {"Boost4_Map", 2, TutorialOccasion::Booster3},
                                                 {"Boost3_Map", 3, TutorialOccasion::Booster2},
                                                 {"Boost6_Map", 1, TutorialOccasion::Booster4}};

constexpr float kFlight = 0.35f;

void Swell(const Ref<Image>& picture)
{
    const auto object = picture->Object();
    Sequence().Then(ScaleTo(object, 1.35f, 0.2f)).Then(ScaleTo(object, 1.1f, 0.2f)).Play(object);
}

void Fly(const Ref<Image>& picture, const Ref<Image>& place)
{
    const auto object = picture->Object();
    ScaleTo(object, 0.7f, kFlight);
    EffectController::Instance->FlyObject(object, object->Position(), place->Object()->Position(), kFlight, 0, {});
}
}

void SellectLevel::OnEnable()
{
    ClearBoosters();
    LevelDifficulty::OnEnable();
    CheckTutorials();
}

void SellectLevel::ClearBoosters()
{
    for (int slot = 0; slot < LevelBooster::kCount; ++slot)
        LevelBooster::At(slot).selected = LevelBooster::At(slot).unlimited = false;
}

void SellectLevel::OnFirstFrame()
{
    const auto map = MapButtonController::Instance;
    if (map && map->Object()->ActiveInTree())
        EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    if (GameUtils::CheckUnlockFeature(UnlockLevels().Level_unlock_Difficutl_2) &&
        !TutorialManage::HasTutorial("Dificult") && !GameSetting::isMiniEndLess())
        ClickInforReward();
    AudioManager::Sound_Popup_SellectLevel();
}

void SellectLevel::InitButtonEvents()
{
    LevelDifficulty::InitButtonEvents();
    On(btnPlay, &SellectLevel::ClickPlay);
    On(btnUpgrade, &SellectLevel::ClickUpgrade);
    On(btnInforReward, &SellectLevel::ClickInforReward);
    On(btnInforBoost, &SellectLevel::ShowInforAllBoost);
    On(objInforReward, &SellectLevel::CloseInforReward);
    On(objInforBoost, &SellectLevel::CloseInforboost);
}

void SellectLevel::UpdateUI()
{
    const bool hasUpgrades = GameUtils::CheckUnlockFeature(UnlockLevels().Level_unlock_Upgrade) &&
                             GameConfigManager::Instance->tableGameConfig.ControlUpgrade_ABTest == 0;
    btnUpgrade->Object()->Active(hasUpgrades);
    objBoosters->Active(LevelBooster::At(0).IsUnlocked()); // the first that opens
    ShowUpgrades();
    nurse->LoadIndexSkin(false, false, 0);
    ShowTitle();
    LoadDifficult();
    LoadGoalLevel();
}

// Endless levels get harder, and nothing else on the way to them says that the doctors have fallen behind.
void SellectLevel::ShowUpgrades()
{
    for (int i = 0; i < static_cast<int>(lstAdsUpgrade.size()); ++i)
        lstAdsUpgrade[i]->Active(i + 1 == UpgradeAdverts::Chosen());
    noticeUpgrade->Active(GameSetting::IsEndLess() && !Upgrade::DoctorsKeepUp());
}

void SellectLevel::ShowTitle()
{
    switch (GameSetting::Run)
    {
    case RunKind::EndLess:
        return txtLevel->Term("MapNavigation/Endless_Level");
    case RunKind::MiniEndLess:
        return txtLevel->Term("MapNavigation/Minigame_Timeup");
    case RunKind::EmergencyRush:
        return txtLevel->Term("EmergencyRush/Event_name1");
    case RunKind::Normal:
        txtLevel->Term("Level", {{"0", std::to_string(GameData::OnGetLevel())}});
    }
}

void SellectLevel::CheckTutorials()
{
    if (GameSetting::isMiniEndLess())
        return;
    TutorialManage::InitStepTutorialMap(true, TutorialOccasion::LevelStart);
    for (const BoosterTutorial& tutorial : kBoosterTutorials)
        if (!TutorialManage::HasTutorial(tutorial.key) && LevelBooster::At(tutorial.slot).IsUnlocked())
        {
            TutorialManage::InitStepTutorialMap(true, tutorial.occasion);
            return;
        }
}

void SellectLevel::ClickPlay()
{
    if (GameUtils::InSceneGameplay() && !GameController::Instance) // there is no ward to play in
        return GoToMap();
    AudioManager::PlaySoundClickBtn();
    LevelRewards::Load(Difficult);
    Remember();
    ByteBrewTracking::CustomEventTracking("PlayDifficult", {{"Difficult", std::to_string(Difficult)}});
    if (!HeartController::MayPlay())
        UIController::InitUILostHeart();
    else if (EndlessPrice::Pay())
        Start();
}

void SellectLevel::Start()
{
    btnPlay->Interactable(false);
    isLeft = false;
    canvasGroup->interactable = false; // what was chosen counts
    UpgradeAdverts::Load();            // the upgrades, which do it too, aren't always on the way here
    DataManager::GetDataModel().common.SetInt(DataKey::CommonKey::AdsUpgrade, 0);
    DataHappinessTask& happiness = DataManager::GetDataModel().happiness;
    if (GameSetting::IsEndLess())
    {
        MapButtonController::isPlayEndLess = true;
        happiness.AddTaskScore(HappinessTask::EndlessLevelStarted, 1);
    }
    happiness.AddTaskScore(HappinessTask::LevelStarted, 1);
    manageBoost->CheckMinusBoost();

    if (!ManagerHospital::Instance)
        return GoToLevel();
    if (UIGameplay::Instance)
        UIGameplay::Instance->LoadInfoBoot();
    else
        UIController::InitUIGameplay();
    StartRoutine(FlyToHud());
    ByteBrewTracking::TrackLevelStart();
    if (MobileBlur::instance)
        MobileBlur::instance->BlurAmount = 0;
    MobileBlur::Count = 0;
    ManagerHospital::Instance->CountTimePlayLevel();
}

// The pictures leave the window before it collapses, and take their places on the level's screen.
std::vector<SellectLevel::Flight> SellectLevel::TakePictures()
{
    const auto hud = UIGameplay::Instance;
    std::vector<Flight> flights;
    if (hud)
        flights = {{imgType, hud->img_Icon.at(0)},
                   {imgMode, hud->img_Icon.at(1)},
                   {imgCusLeave, hud->img_Condition.at(0)},
                   {imgNoTrash, hud->img_Condition.at(1)}};
    std::erase_if(flights, [](const Flight& flight) { return !flight.picture->Object()->ActiveInTree(); });
    for (const Flight& flight : flights)
        flight.picture->Object()->MoveTo(Object(), true);
    return flights;
}

Routine SellectLevel::FlyToHud()
{
    const TapBlocker blocker; // the shortcuts beside the window, too
    const std::vector<Flight> flights = TakePictures();
    co_await Seconds{0.1};
    for (const Flight& flight : flights)
        Swell(flight.picture);
    co_await Seconds{0.3};
    Collapse();
    co_await Seconds{0.2};
    for (const Flight& flight : flights)
        Fly(flight.picture, flight.place);
    co_await Seconds{kFlight};
    EventDispatcher::Instance.Dispatch(EventName::ScaleIcontyleTopbar);
    StartGame();
    if (isLeft) // nobody plays yet
        UIGameplay::Instance->PauseGame();
    OnHide(false);
}

void SellectLevel::Collapse()
{
    for (const auto& object : lstObjectDisable)
        object->Active(false);
    canvasGroup->FadeTo(0, 0.2f);
    Sequence().Then(ScaleTo(root, {1, 1.015f}, 0.05f)).Then(ScaleTo(root, {1, 0}, 0.15f)).Play(root);
}

void SellectLevel::GoToLevel()
{
    constexpr double kFloorIsReady = 0.1;
    const auto begin = []
    {
        StartGame();
        EventDispatcher::Instance.Dispatch(EventName::ScaleIcontyleTopbar);
    };
    UIController::CreatLoadingSceneGameplay([begin]
                                            { UIController::Instance->Later("BeginLevel", kFloorIsReady, begin); });
    ByteBrewTracking::TrackLevelStart();
    HideOnceCovered();
}

void SellectLevel::StartGame()
{
    CharacterPools::SetDataNewPatient();
    if (GameController::Instance)
        GameController::Instance->PlayGame();
}

void SellectLevel::ClickUpgrade()
{
    AudioManager::PlaySoundClickBtn();
    UIController::InitUIUpgrade({}, {}, {}, Bound(this, &SellectLevel::ShowUpgrades));
}

void SellectLevel::ClickInforReward()
{
    AudioManager::PlaySoundClickBtn();
    objInforReward->Object()->Active(true);
}

void SellectLevel::CloseInforReward()
{
    AudioManager::PlaySoundClickBtn();
    objInforReward->Object()->Active(false);
    TopbarManager::Instance->ResetDefault();
    if (GameUtils::CheckUnlockFeature(UnlockLevels().Level_unlock_Difficutl_2) &&
        !TutorialManage::HasTutorial("Dificult") && !GameSetting::isMiniEndLess())
        TutorialManage::InitStepTutorialMap(true, TutorialOccasion::LevelRewards);
}

void SellectLevel::ShowInforAllBoost()
{
    AudioManager::PlaySoundClickBtn();
    objInforBoost->Object()->Active(true);
}

void SellectLevel::CloseInforboost()
{
    AudioManager::PlaySoundClickBtn();
    objInforBoost->Object()->Active(false);
}

void SellectLevel::OnClickBtnClose()
{
    if (!btnPlay->Interactable()) // the level begins
        return;
    if (objInforReward->Object()->Active())
        return CloseInforReward();
    if (objInforBoost->Object()->Active())
        return CloseInforboost();
    Remember();
    if (GameUtils::InSceneGameplay())
        return GoToMap();
    MapController::CheckshowNotiAchievement();
    GameSetting::Run = RunKind::Normal;
    LevelDifficulty::OnClickBtnClose();
}

void SellectLevel::GoToMap()
{
    btnPlay->Interactable(false);
    AudioManager::PlaySoundClickClose();
    GameController::QuitGameplay();
    HideOnceCovered(true);
}
