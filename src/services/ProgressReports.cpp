#include "services/ProgressReports.h"

#include "core/Clocks.h"
#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "events/EventRacingManager.h" // upwards: reports tell whether there is a race
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "scene/Scenes.h"

namespace
{
using Parameters = Analytics::Parameters;

std::string SecondsSince(double time)
{
    return GameSetting::GetExactFormat(static_cast<float>(Clocks::Real() - time));
}

void SendProgression(const char* kind, const std::string& environment, const std::string& stage)
{
    Analytics::Send("Progression", {{"Kind", kind}, {"Environment", environment}, {"Stage", stage}});
}

void SendLevel(const char* kind, std::string state, const char* eventWhileRacing, Parameters parameters)
{
    SendProgression(kind, "Hospital" + std::to_string(GameSetting::IDHospital()),
                    "Level" + std::to_string(GameSetting::Num_Levels));
    parameters["ModeLevel"] = GameSetting::Mode != 0 ? "ModeTimes" : "ModeCus";
    parameters["StateLevel"] = std::move(state);
    parameters = WithContext(std::move(parameters), kPlayed);
    Analytics::Send("Level", parameters);
    if (EventRacingManager::CanShowButton())
        Analytics::Send(eventWhileRacing, parameters);
}

Parameters WithBalances(Parameters parameters)
{
    parameters["CurrentCoins"] = std::to_string(DataManager::GetWorldmapCoin(GameSetting::IDWorldMap));
    parameters["CurrentGems"] = std::to_string(DataManager::m_DataCurrency().CurrentGem());
    return parameters;
}

std::string WithHospital(const char* event)
{
    return event + std::to_string(GameSetting::IDHospital());
}
}

void ProgressReports::TrackConnectServer(const std::string& nameEvent, State_ConnectServer state)
{
    Analytics::Send(nameEvent, WithContext({{"State", EnumText(state)}}, kWhereAndWho));
}

void ProgressReports::TrackStartScene()
{
    timeNextScene = Clocks::Real();
    Analytics::Send("StartScene", {{"SceneName", Scenes::Current()}});
}

void ProgressReports::TrackCompleteScene(double time)
{
    const std::string length = SecondsSince(time == 0 ? timeNextScene : time);
    Analytics::Send("CompleteScene", {{"SceneName", Scenes::Current()}, {"TimeLoadScene", length}});
}

void ProgressReports::TrackTimeOpenGameToMap()
{
    Analytics::Send("TimeOpenGameToMap", {{"Internet", GameUtils::CheckHasInternet() ? "True" : "False"},
                                          {"Time", SecondsSince(timeOpenGameToMap)}});
}

void ProgressReports::TrackTutorial(int, int steptut)
{
    if (GameSetting::IDHospital() != 1)
        return;
    stepTus = steptut;
    Analytics::Send("TutorialLevel_" + std::to_string(GameSetting::Num_Levels),
                    WithContext({{"Step", std::to_string(steptut)}}, kLevel | kHospital));
}

void ProgressReports::TrackTutorialGame(const std::string& tusName, int step, const std::string& stateTus)
{
    Analytics::Send(tusName, WithContext({{"Step", std::to_string(step)}, {"State", stateTus}}, kLevel | kHospital));
}

void ProgressReports::TrackUserOpenToCompleteLevel1(int setStep)
{
    if (GameData::OnGetLevel() != 1)
        return;
    step = setStep;
    Analytics::Send("UserOpenToCompleteLevel1", WithContext({{"Step", std::to_string(setStep)}}, kLevel | kHospital));
}

void ProgressReports::TrackLevelStart(Parameters parameters)
{
    SendLevel("started", GameSetting::isMiniEndLess() ? "Started_MinigameEndless" : "Started", "LevelWhenOpenEvent",
              std::move(parameters));
}

void ProgressReports::TrackLevelComplete(Parameters parameters)
{
    parameters["TypeLevel"] = std::to_string(GameSetting::Type);
    SendLevel("completed", GameSetting::isMiniEndLess() ? "Completed_MinigameEndless" : "Completed",
              "LevelCompletedWhenEventOpen", std::move(parameters));
}

void ProgressReports::TrackLevelFail(Parameters parameters)
{
    SendLevel("failed", GameSetting::isMiniEndLess() ? "Failed_Minigame" : "Failed", "LevelFailedWhenEventOpen",
              std::move(parameters));
}

void ProgressReports::TrackLevelMiniComplete(Parameters parameters)
{
    const std::string count = std::to_string(DataManager::m_DataCurrency().TotalLevelMiniGamePullPin());
    SendProgression("completed", "MiniGame" + count, "Level" + count);
    parameters["LevelMinigame"] = count;
    parameters["StateLevel"] = "Completed";
    Analytics::Send("LevelMinigame", WithContext(std::move(parameters), kWorldMap));
}

void ProgressReports::TrackCompeteHos(int idHos)
{
    const std::string hospital = std::to_string(idHos);
    Analytics::Send("CompleteHos" + hospital, WithContext({{"Hospital", hospital}}, kLevel | kWorldMap | kUser));
}

void ProgressReports::TrackChangeDecor(const std::string& type, Parameters parameters)
{
    parameters["Type"] = type;
    parameters["User_ID"] = std::to_string(DataLoginUtils::SyncUserId());
    Analytics::Send("ChangeDecor", WithContext(std::move(parameters), kWhere));
}

void ProgressReports::TrackUpgradeItemComplete(Parameters parameters)
{
    Analytics::Send(WithHospital("ClickUpgradeHos"), WithContext(WithBalances(std::move(parameters)), kWhere));
}

void ProgressReports::TrackClickUpgradeItem(Parameters parameters)
{
    Analytics::Send(WithHospital("UpgradeHos"), WithContext(WithBalances(std::move(parameters)), kWhereAndWho));
}
