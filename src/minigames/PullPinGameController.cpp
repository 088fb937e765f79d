/*
 * Takes a level from its creation to the screen that ends it. SetStart clears the flags and places
 * the template that PinMode asks for. Items then report to the Load methods, which count and start
 * the routine for a win or a loss; each of these gives way when the other's screen is already up.
 * After a pull, a third routine waits for the board to settle and calls a loss if it can't be won
 * any more.
 */
#include "minigames/PullPinGameController.h"

#include "core/Clocks.h"
#include "draw/Picture.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "minigames/UIGameLosePullPin.h"
#include "minigames/UIGameWinPullPin.h"
#include "minigames/UIPullPinGamePlay.h"
#include "minigames/pins/PullPinBase.h"
#include "minigames/pins/PullPinMode.h"
#include "physics/Physics.h"
#include "popups/EffectController.h"
#include "popups/LoadingController.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "services/ByteBrewTracking.h"

namespace
{
constexpr int kWardBoards = 11, kParkBoards = 20, kScenes = 14;
constexpr const char* kPeople = "people"; // the atlas of those who are seen so large in a scene
}

void PullPinGameController::OnEnable()
{
    AudioManager::PlayMusicMiniGame();
    UIController::InitUIGameplayMiniGamePullPin();
    GameSetting::STATE_GAME = StateGame::MINIGAME;
}

void PullPinGameController::OnFirstFrame()
{
    SetStart();
    GameSetting::isCheckAutoShowPopup = false;
}

void PullPinGameController::OnFrame()
{
    // Passed on every frame, so whoever changes isPause needn't call the physics.
    Physics::Pause(isPause);
}

// However the scene is left.
void PullPinGameController::OnDestroy()
{
    // OnFrame won't run again, so a pause left on would last beyond this scene.
    Physics::Pause(false);
    if (GameSetting::PinMode == 0)
        Pictures::CloseUp(kPeople, false);
    if (UIPullPinGamePlay::Instance)
        UIPullPinGamePlay::Instance->Object()->Destroy();
    // Clears only this game's own state, in case another has been set by now.
    if (GameSetting::STATE_GAME == StateGame::MINIGAME)
        GameSetting::STATE_GAME = StateGame::None;
}

// --- the level

void PullPinGameController::SetStart()
{
    isWin = isLose = isPause = isPLay = false;
    objGameplay.clear();
    if (GameSetting::PinMode == 1)
        CreateBoard();
    else if (GameSetting::PinMode == 0)
        CreateScene();
}

void PullPinGameController::CreateBoard()
{
    const bool isPark = GameSetting::StateOnOff != 0;
    pinMode.at(0)->Active(!isPark);
    pinMode.at(1)->Active(isPark);
    Place(isPark ? "MiniGamePullPin/Mode_2/" : "MiniGamePullPin/Mode_1/", "GamePlayLv",
          isPark ? kParkBoards : kWardBoards, Object());
}

void PullPinGameController::CreateScene()
{
    for (const auto& room : pinMode)
        room->Active(false);
    Pictures::CloseUp(kPeople, true);
    Place("MiniGame/", "MiniGame", kScenes, _parent);
    // Comes after Place, which has brought PinLevel into the range 1 to 14.
    GameSetting::RankMiniGame = GameSetting::PinLevel;
}

void PullPinGameController::Place(const std::string& folder, const std::string& name, int last,
                                  const Ref<GameObject>& parent)
{
    // Writes the clamped number back, so that later readers get the level really shown: with 20
    // park boards, 25 becomes 20 and the template is GamePlayLv20.
    GameSetting::PinLevel = std::clamp(GameSetting::PinLevel, 1, last);
    objGameplay = name + std::to_string(GameSetting::PinLevel);
    levelPin = Templates::Create(folder + objGameplay, parent);
}

void PullPinGameController::RetryGame()
{
    constexpr double kBetween = 0.1;
    AudioManager::UnPauseAllMusic(false);
    StopAll(); // what was still to come of the last try
    isWin = isLose = isPause = isPLay = false;
    if (levelPin)
        levelPin->Destroy();
    // Until the new level is ready isPLay stays false, so a late delivery can't start a win.
    Later("SetStart", kBetween, [this] { SetStart(); });
}

// --- what decides a game of pins

void PullPinGameController::LoadGameWin()
{
    // Counts first and checks afterwards, so a delivery is counted even when it can't win. With a
    // goal of 3, the third one starts the flight.
    if (++countItemReal >= GameSetting::PinGoal && !isWin && isPLay)
        FlyToPatient();
}

void PullPinGameController::FlyToPatient()
{
    constexpr float kFlight = 0.5f;
    const auto model = UIPullPinGamePlay::Instance->objitem;
    const auto order = PullPinMode::Instance->SpritemCus;
    model->Sprite(order->Sprite());
    // The model only lends its looks; the copy is what flies.
    const auto item = model->Object()->Copy(model->Object()->Parent());
    item->Active(true);
    item->Position(PointType);
    const auto land = [this, board = PullPinBase::Instance]
    {
        if (board) // it may come down in the next try
            StartRoutine(IELoadGameWin());
    };
    EffectController::Instance->FlyObject(item, PointType, order->Object()->Position(), kFlight, 0, Bound(this, land));
}

void PullPinGameController::LoadGameLose()
{
    // Held against the same goal as deliveries, while LoadGameCondition holds the same counter
    // against PinNumFake.
    if (++countItemFake >= GameSetting::PinGoal)
        StartRoutine(IELoadGameLose());
}

void PullPinGameController::LoadGameCondition()
{
    if (++countItemFake >= GameSetting::PinNumFake)
        StartRoutine(IELoadGameLose());
}

void PullPinGameController::LoadGameLoseFloor()
{
    StartRoutine(IELoadGameLose());
}

void PullPinGameController::PinPulled()
{
    // Each pull starts the wait anew, so only the last one is judged.
    settling.Stop();
    settling = StartRoutine(IELoadGameNoPin());
}

// A pause doesn't count: what was falling before it falls on.
Routine PullPinGameController::IELoadGameNoPin()
{
    constexpr float kPatience = 6, kLongest = 15; // seconds; something may roll for ever
    const auto board = PullPinBase::Instance;
    // Waits at least 6 seconds, then on while something moves, up to 15. A board at rest after 4
    // seconds is judged at 6, one at rest after 8 at 8.
    const auto waits = [&](float seconds) { return seconds < kPatience || (seconds < kLongest && !board->IsStill()); };
    for (float waited = 0; waits(waited); waited += isPause ? 0 : Clocks::FrameTime())
        co_await NextFrame{};
    if (!isLose && !isWin && !board->CanBeWon())
        StartRoutine(IELoadGameLose());
}

Routine PullPinGameController::IELoadGameWin()
{
    constexpr double kScene = 2.5;
    if (isWin || UIGameLosePullPin::Instance)
        co_return;
    // Set before the wait, so that a second start during these 2.5 seconds leaves at once.
    isWin = true;
    PullPinBase::Instance->LoadGameWin();
    co_await Seconds{kScene};
    // Asked again, because a loss needs only 1 second and its screen may have come up meanwhile.
    if (!UIGameLosePullPin::Instance)
        GameWin();
}

Routine PullPinGameController::IELoadGameLose()
{
    constexpr double kScene = 1;
    if (isLose || UIGameWinPullPin::Instance)
        co_return;
    isLose = true;
    PullPinBase::Instance->LoadGameLose();
    co_await Seconds{kScene};
    if (UIGameWinPullPin::Instance)
        co_return;
    AudioManager::PlaySoundLoseMiniGame();
    UIController::InitUIGameMiniLose();
}

void PullPinGameController::GameWin()
{
    AudioManager::PlaySoundWinMiniGame();
    UIController::InitUIGameWinMiniGamePullPin();
    // Wins at any other step leave this tracking alone.
    if (ByteBrewTracking::step == 10)
        ByteBrewTracking::TrackUserOpenToCompleteLevel1(11);
}

void PullPinGameController::PlayEffect(Effect kind, float size, const Ref<GameObject>& at)
{
    // The list must follow the order of Effect: Explosion takes index 2, and at() throws if the
    // list is shorter.
    const auto shown = Templates::Create(effect.at(static_cast<std::size_t>(kind)).name);
    shown->Position(at->Position());
    shown->Scale(size);
    shown->DestroyAfter(1);
}

// --- pause and end

bool PullPinGameController::CanPause()
{
    // The goal is reached when the item takes off, but isWin is set only after it lands, 0.5
    // seconds later. The count closes that gap.
    const bool isDecided = PullPinBase::Instance && countItemReal >= GameSetting::PinGoal; // its end is on its way
    return !isDecided && !isPause && !isWin && !isLose;
}

void PullPinGameController::Pause()
{
    isPause = true;
    if (GameSetting::PinMode == 0) // nothing runs away in a scene
        UIController::InitUIQuitMinigame();
    else
        UIController::InitUIRestartGameplayMiniGame();
}

void PullPinGameController::QuitGameplay()
{
    StopAll(); // an end that was on its way would come up on the map
    AudioManager::UnPauseAllMusic(true);
    UIController::CreatLoadingScene(GameSetting::CurrentSceneMap);
    GameSetting::STATE_GAME = StateGame::None;
    isPLay = false;
    if (UIPullPinGamePlay::Instance)
        UIPullPinGamePlay::Instance->Object()->Destroy();
    // OnDestroy runs only then, and finds the play screen and the state already cleared.
    Object()->DestroyAfter(LoadingController::kCovered);
}
