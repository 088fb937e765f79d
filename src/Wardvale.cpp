/*
 * Describes the game to the engine: what to register and set up, how to open a part by name, how
 * to check the content and how to reload it. Most of the work is in Open, which takes a path
 * apart, sets the state that scenes and popups share, and passes on to a level, a map, another
 * scene or a popup. Steps that need a running level are put off through UIController's Later.
 * Reload reads texts, styles and tables anew and then goes through Open again.
 */
#include "Wardvale.h"

#include "app/App.h"
#include "core/Log.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "devices/RegisterDevices.h"
#include "downloads/DownloadBundle.h"
#include "downloads/DownloadBundleHospital.h"
#include "downloads/RegisterDownloads.h"
#include "downloads/SceneName.h"
#include "draw/BuiltFiles.h"
#include "draw/DrawGroup.h"
#include "effects/RegisterEffects.h"
#include "events/RegisterEvents.h"
#include "foundation/ConnectDB.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/I18nManager.h"
#include "foundation/LevelKind.h"
#include "foundation/RegisterFoundation.h"
#include "foundation/Services.h"
#include "foundation/TableCheck.h"
#include "foundation/TextCheck.h"
#include "gallery/RegisterGallery.h"
#include "gameplay/CharacterPools.h"
#include "gameplay/GameController.h"
#include "gameplay/LevelPreparation.h"
#include "gameplay/RegisterGameplay.h"
#include "hospital/RegisterHospital.h"
#include "levelflow/LevelRewards.h"
#include "levelflow/RegisterLevelFlow.h"
#include "map/RegisterMap.h"
#include "minigames/RegisterMiniGames.h"
#include "offers/RegisterOffers.h"
#include "popups/RegisterPopups.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"
#include "retention/RegisterRetention.h"
#include "scene/Pack.h"
#include "scene/Scenes.h"
#include "scene/Templates.h"
#include "seasonal/RegisterSeasonal.h"
#include "server/APIServerManager.h"
#include "server/RegisterServer.h"
#include "server/TableLanguage.h"
#include "settings/RegisterSettings.h"
#include "social/RegisterSocial.h"
#include "staff/RegisterStaff.h"
#include "startup/RegisterStartup.h"
#include "store/RegisterStore.h"
#include "testers/RegisterTesters.h"
#include "text/Numbers.h"
#include "tutorial/RegisterTutorial.h"
#include "tutorial/TutorialCheck.h"
#include "tutorial/TutorialManage.h"
#include "ui/Label.h"
#include "ui/Styles.h"

namespace
{
void RegisterComponents()
{
    RegisterFoundation();
    RegisterPopups();
    RegisterLevelFlow();
    RegisterServer();
    RegisterDownloads();
    RegisterStartup();
    RegisterMap();
    RegisterEffects();
    RegisterGallery();
    RegisterGameplay();
    RegisterStaff();
    RegisterDevices();
    RegisterHospital();
    RegisterOffers();
    RegisterTutorial();
    RegisterSocial();
    RegisterMiniGames();
    RegisterRetention();
    RegisterEvents(); // its buttons, which are there for some days only, stand above those of the season
    RegisterSeasonal();
    RegisterStore();
    RegisterSettings();
    RegisterTesters();
}

// Open and Reload use UIController::Instance without a null check, so its template has to be
// created here, before either of them runs.
void SetUp()
{
    DrawLayers::Set({"Default", "GamePlay", "Popup", "Tutorial", "Effects"});
    I18nManager::LoadTexts(TableLanguage::OfDevice());
    Templates::Create("UIController");
    Templates::Create("EffectController");
}

// Both Open and ReadAnew come here, so a table added to this list is loaded at the start and read
// again on a reload.
void LoadSharedTables()
{
    ConnectDB::LoadFashionName();
    ConnectDB::LoadDataGame();
    ConnectDB::LoadBoostData();
}

// "Level8" is level 8; 0 for any other name.
int LevelOf(const std::string& name)
{
    constexpr std::string_view kLevel = "Level";
    // Where no number follows the prefix, as in "LevelX", value_or gives 0, which Open takes as
    // "not a level".
    return name.starts_with(kLevel) ? Numbers::ParseInt(name.substr(kLevel.size())).value_or(0) : 0;
}

// What the level-start popup does as it closes.
void BeginLevel()
{
    GameController::Instance->PlayGame();
    EventDispatcher::Instance.Dispatch(EventName::ScaleIcontyleTopbar);
}

// As somebody plays it who has come that far.
bool PlayAtOnce(int level)
{
    const DataWorldmap& map = DataManager::GetDataWorldmap(GameSetting::IDWorldMap);
    // Progress is only ever raised: with level 12 reached, "Level8" leaves it at 12; with level 5
    // reached, it becomes 8. The unlocked hospital follows the same rule.
    map.Level(std::max(map.Level(), level));
    map.HospitalUnlocked(std::max(map.HospitalUnlocked(), LevelPreparation::HospitalOf(level)));
    GameSetting::IDHospital(LevelPreparation::HospitalOf(level));
    DownloadBundleHospital::UseBuilt(LevelPreparation::HospitalOf(level));
    GameSetting::GetCurrentSceneMap();
    LevelPreparation::Normal(level);
    LevelRewards::Load(GameSetting::OpenDifficulty);
    CharacterPools::SetDataNewPatient();
    const bool opened = static_cast<bool>(Scenes::Open(SceneName::SCENE_GAMEPLAY));
    constexpr double kFloorIsReady = 0.1;
    // BeginLevel uses GameController::Instance without a null check, so it is put off until the
    // scene has had time to start. The result tells only whether the scene opened, not that play
    // has begun.
    UIController::Instance->Later("BeginLevel", kFloorIsReady, BeginLevel);
    return opened;
}

// Of a hospital that the player may not have reached.
void UseMap(int hospital)
{
    GameSetting::IDHospital(hospital);
    GameSetting::GetCurrentSceneMap();
    DownloadBundleHospital::UseBuilt(hospital);
}

// As if a part of the goal was reached by now.
void Serve(float part)
{
    constexpr int kSecondsEach = 9;
    const int score = static_cast<int>(part * static_cast<float>(GameSetting::GoalLevel));
    // At least 1, because the score is divided by it below.
    const int coinsEach = std::max(GameSetting::CoinCusFinishBed, 1);
    // With a goal of 500 coins, part 0.6 and 20 coins each, the score is 300, which makes 15
    // patients and 135 seconds. With any other goal type the score counts patients itself: a goal
    // of 20 gives 12 patients, 240 coins and 108 seconds.
    const int patients = GameSetting::Type == GoalType::Coins ? score / coinsEach : score;
    GameSetting::CusFinishOrder = GameSetting::totalSmile = patients;
    GameSetting::CoinCusFinish = GameSetting::Type == GoalType::Coins ? score : patients * coinsEach;
    GameController::secondsPlayed = patients * kSecondsEach;
}

// The popups at the end of a level show one that was played.
void OpenPopup(const std::string& name)
{
    const auto level = GameController::Instance;
    // Without a running level, the names of the win and lose popups are looked up like any other
    // name below.
    if (level && name == "UIGameWin")
    {
        Serve(1);
        level->CheatGamewin();
    }
    else if (level && name == "UIGameLose")
    {
        Serve(0.6f);
        level->CheatGamelose();
    }
    else if (!Showcase::Open(name) && !UIController::Instance->OpenByName(name))
    {
        // Open has returned by the time this runs, so a wrong name can't be told through its
        // result. The exit code 1 shows it instead.
        Log::Error("no popup is called \"" + name + "\"");
        App::Quit(1);
    }
}

// Something may open before it: "Level8/UIGamePause". Nobody is taught there but by "TaughtLevel8".
bool Open(const std::string& path)
{
    constexpr std::string_view kTaught = "Taught";
    if (path.starts_with(kTaught))
    {
        // The inner Open switches the tutorials off, so they can be switched on only after it has
        // returned.
        const bool opened = Open(path.substr(kTaught.size()));
        TutorialManage::isOff = false;
        return opened;
    }
    if (path == "UINeedMore") // which only a level has
        return Open("Level60/" + path);
    TutorialManage::isOff = path != SceneName::SCENE_DOWNLOAD;
    // Only the first slash splits the path: "Level8/UIGamePause" opens "Level8" by a nested call
    // and the popup later. The result speaks for the first part alone.
    if (const std::size_t slash = path.find('/'); slash != std::string::npos)
    {
        const bool opened = Open(path.substr(0, slash));
        // Longer than the delay in PlayAtOnce, so that BeginLevel is due before the popup.
        constexpr double kLevelRuns = 0.2;
        // The lambda keeps its own copy of the popup's name, since path may be gone when it runs.
        UIController::Instance->Later("OpenPopup", kLevelRuns, [popup = path.substr(slash + 1)] { OpenPopup(popup); });
        return opened;
    }
    if (path != SceneName::SCENE_DOWNLOAD) // which does all this in its own time
    {
        Services::Start();
        APIServerManager::Begin();
        LoadSharedTables();
        GameSetting::GetCurrentSceneMap(); // to which a level leads
        LevelPreparation::Next();          // for the ward, and for popups about it
        DownloadBundle::assetBundleFashion = Pack::Open(BuiltFolder("packs") / "fashion");
    }
    // Comes after the shared set-up above, as PlayAtOnce doesn't load the tables itself.
    if (const int level = LevelOf(path); level > 0)
        return PlayAtOnce(level);
    // A map's name without a number stands for hospital 1. UseMap only sets the hospital; the
    // scene itself opens just below.
    if (path.starts_with(SceneName::SCENE_MAP))
        UseMap(Numbers::ParseInt(path.substr(std::string_view(SceneName::SCENE_MAP).size())).value_or(1));
    if (Scenes::Exists(path))
        return static_cast<bool>(Scenes::Open(path));
    // The last resort for a name that is neither level nor scene. The result is false if neither
    // of the two knows it.
    return Showcase::Open(path) || UIController::Instance->OpenByName(path);
}

std::vector<std::string> CheckAll()
{
    std::vector<std::string> problems;
    // All three checks run, whatever the earlier ones found, so one call gives the whole list. It
    // is empty if there was no problem.
    for (const auto& check : {CheckTables, CheckTexts, CheckTutorials})
        std::ranges::copy(check(), std::back_inserter(problems));
    return problems;
}

void ReadAnew()
{
    I18nManager::LoadTexts(TableLanguage::OfDevice());
    Styles::Reload();
    // After texts and styles, so that the labels are refreshed with the new ones.
    Label::RefreshAll();
    // Without a GameConfigManager there is no configuration to read again, and the shared tables
    // are left alone too.
    if (!GameConfigManager::Instance)
        return;
    GameConfigManager::Instance->LoadLocalConfig();
    LoadSharedTables();
}

// What was opened by name shows its changed template only when it opens anew.
void Reload(const std::string& opened)
{
    ReadAnew();
    if (opened.empty())
        return;
    // Windows that are still up are cleared first, so that the old one doesn't stay beside the
    // new. Open then gets the whole path, so "Level8/UIGamePause" starts the level again as well.
    UIController::Instance->ClearAllPopWindows();
    Open(opened);
}
}

Game Wardvale()
{
    // The first scene is the one for which Open skips the shared set-up and leaves the tutorials
    // on.
    return {.name = "Wardvale",
            .formerName = "Sunny Ward",
            .registerComponents = RegisterComponents,
            .firstScene = SceneName::SCENE_DOWNLOAD,
            .setUp = SetUp,
            .open = Open,
            .checkContent = CheckAll,
            .packs = {"fashion", "hos4", "hos5", "hos6", "decorui1"},
            .reload = Reload};
}
