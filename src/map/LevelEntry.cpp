#include "map/LevelEntry.h"

#include "data/DataManager.h"
#include "events/EventEmergencyRushManager.h"
#include "foundation/AudioManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "hospital/GameData.h"
#include "map/TopbarManager.h"
#include "scene/Pack.h"
#include "scene/Scenes.h"
#include "startup/DownloadBundle.h"
#include "startup/SceneName.h"
#include "startup/services/ByteBrewTracking.h"
#include "ui/UIController.h"

namespace
{
constexpr int kLastBuiltIn = 3; // the maps of later hospitals come in packs

const GameConfigManager& Config()
{
    return *GameConfigManager::Instance;
}

// What every kind of run needs of its hospital, after the level's own row.
void LoadHospital()
{
    const int hospital = GameSetting::IDHospital();
    ConnectDB::LoadInfoItem(hospital);
    ConnectDB::LoadInfoDoctor(hospital);
    GameConfigManager::Instance->upgradeData = UpgradeData::LoadLocalCfg(hospital);
    LevelEntry::LoadGroup();
}

int LastNormalLevel()
{
    return std::min(GameData::OnGetLevel(), GameSetting::TotalLevelHos(GameSetting::IDHospital()));
}

void OpenUpgrades()
{
    UIController::InitUIUpgrade();
}

void OpenLevelStart()
{
    UIController::InitUISellectLevel();
    TopbarManager::Instance->UpdateTopBarState();
}

void AddRewardsOfEasiestLevel()
{
    GameSetting::rewardCoin = GameSetting::rewardGem = GameSetting::collectedKey = 0;
    const auto& rows = Config().tableRewardLevel.datas;
    if (rows.empty())
        return;
    for (const GameRewardItem& reward : rows.front().Rewards)
        if (reward.type == REWARD_TYPE::COIN)
            GameSetting::rewardCoin += reward.quantity;
        else if (reward.type == REWARD_TYPE::GEM)
            GameSetting::rewardGem += reward.quantity;
        else if (reward.type == REWARD_TYPE::KEY)
            GameSetting::collectedKey += reward.quantity;
}

// Whether the map can be opened. A pack that it needs is open from then on, beside that of the current hospital.
bool FindMap(int hospital, std::shared_ptr<Pack>& pack)
{
    const std::string id = std::to_string(hospital);
    if (hospital != GameSetting::IDHospital() && hospital > kLastBuiltIn &&
        Preferences::HasKey("DownloadBundleHos" + id))
        pack = DownloadBundle::LoadBundle("hos" + id);
    return Scenes::Exists(SceneName::SCENE_MAP + id);
}

void LoadEmergencyRush(int hospital)
{
    GameSetting::isMiniEndLess = false;
    GameSetting::isEmergencyRush = true;
    ConnectDB::LoadInfoLevel(LastNormalLevel());
    ConnectDB::LoadInfoEmergencyRush(hospital);
    GameSetting::Mode = GameSetting::Event_Mode;
    GameSetting::Type = GameSetting::Event_Type;
    GameSetting::Condition1 = GameSetting::Event_Condition1;
    GameSetting::Condition2 = GameSetting::Event_Condition2;
    GameSetting::ControlPlus = 0;
    const std::string key = "Difficulty_EndLess" + std::to_string(hospital);
    const int stored = DataManager::GetDataModel().tableEndLess.GetInt(key, GameSetting::Difficulty);
    GameSetting::Difficulty = std::max(GameSetting::Difficulty, stored);
    LoadHospital();
}

Analytics::Parameters ReportOf(int level)
{
    return {{"Level", std::to_string(level)}, {"Hospital", std::to_string(GameSetting::IDHospital())}};
}
}

void LevelEntry::LoadGroup()
{
    for (auto* const orders : {&GameSetting::List_ID_OrderCheckUp, &GameSetting::Group1, &GameSetting::Group2,
                               &GameSetting::Group3, &GameSetting::List_ID_OrderMedicineStore})
        orders->clear();
}

void LevelEntry::ClickBtnPlay()
{
    GameSetting::isMiniEndLess = false;
    GameSetting::isEmergencyRush = false;
    const int level = GameData::OnGetLevel(), hospital = GameSetting::IDHospital();
    GameSetting::IsEndLess = GameSetting::TotalLevelHos(hospital) < level;
    if (GameSetting::IsEndLess)
    {
        GameSetting::INTEndLess = hospital;
        return ClickBtnPlayEndLessLevel();
    }
    AudioManager::PlaySoundClickPlay();
    if (isPlayMiniGame)
        PlayMiniGame(level);
    else
        PlayLevel(level);
}

void LevelEntry::PlayMiniGame(int level)
{
    const auto& rows = Config().tableGamePullPin.datas;
    const auto row = std::ranges::find(rows, level, [](const auto& candidate) { return candidate.LevelUnlock; });
    ConnectDB::LoadInfoMiniGamePullPin(row == rows.end() ? 0 : row->Level);
    UIController::InitUIInfoMinigame();
    auto place = ReportOf(level);
    place["LevelMiniGame"] = std::to_string(DataManager::m_DataCurrency().TotalLevelMiniGamePullPin());
    ByteBrewTracking::CustomEventTracking("ClickMiniGame", place);
}

void LevelEntry::PlayLevel(int level)
{
    GameSetting::Num_Levels = level;
    ConnectDB::LoadInfoLevel(level);
    LoadHospital();
    GameSetting::collectedKey = 0;
    if (level < Config().tableLevelUnlockFeature.Level_unlock_Upgrade)
    {
        GameSetting::isPlayGame = false;
        GameSetting::GoalLevel = GameSetting::Goal1;
        UIController::CreatLoadingSceneGameplay(
            []
            {
                AddRewardsOfEasiestLevel();
                OpenLevelStart();
            });
    }
    else
        OpenUpgrades();
    ByteBrewTracking::CustomEventTracking("ClickBtnPlayMap", ReportOf(level));
}

void LevelEntry::ClickBtnPlayEndLessLevel()
{
    AudioManager::PlaySoundClickPlay();
    ConnectDB::LoadInfoLevel(1);
    ConnectDB::LoadDataAdsInterEndLess();
    LoadHospital();
    UIController::SetInforEndLessLevel();
    if (Config().tableGameConfig.ControlUpgrade_ABTest != 0)
        return OpenUpgrades();
    GameSetting::isPlayGame = false;
    UIController::CreatLoadingSceneGameplay(OpenLevelStart); // the popup starts the level that stands behind it
}

void LevelEntry::LoadDBMinigameEndless()
{
    GameSetting::IsEndLess = false;
    GameSetting::isMiniEndLess = true;
    ConnectDB::LoadInfoLevel(LastNormalLevel());
    ConnectDB::LoadInfoMiniGameEndless(GameSetting::IDHospital());
    GameSetting::Mode = GameSetting::M_Mode;
    GameSetting::Type = GameSetting::M_Type;
    GameSetting::Condition1 = GameSetting::M_Condition1;
    GameSetting::Condition2 = GameSetting::M_Condition2;
    GameSetting::Time = static_cast<float>(GameSetting::M_Time);
    GameSetting::Goal1 = GameSetting::M_Goal1;
    GameSetting::Goal2 = GameSetting::M_Goal2;
    GameSetting::Goal3 = GameSetting::M_Goal3;
    LoadHospital();
}

void LevelEntry::StartEmergencyRush()
{
    const int hospital = EventEmergencyRushManager::IDEvent;
    std::shared_ptr<Pack> pack;
    if (!FindMap(hospital, pack))
        return;
    if (pack)
        DownloadBundle::assetBundleHos = std::move(pack);
    GameSetting::IsEndLess = false; // which decides on the hospital, too
    GameSetting::IDHospital(hospital);
    LoadEmergencyRush(hospital);
    GameSetting::GetCurrentSceneMap();
    UIController::CreatLoadingScene(
        GameSetting::CurrentSceneMap,
        []
        {
            GameSetting::isCheckAutoShowPopup = true;
            OpenUpgrades();
        },
        true, false);
}
