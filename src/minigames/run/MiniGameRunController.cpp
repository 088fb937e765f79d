/*
 * Leads a run from the start screen to the arrival. OnFirstFrame and RestartGame both hand
 * GetReady to the veil, and GetReady frees the play button; StartGame then resets the values and
 * Delay sets the run going. From there OnFrame counts the time and the shield and brings the
 * finish nearer, until MoveFinish hands over to Arrive. The cart and the items ask IsMoving too,
 * so a pause holds them along with the controller.
 */
#include "minigames/run/MiniGameRunController.h"

#include "core/Callbacks.h"
#include "core/Clocks.h"
#include "core/Random.h"
#include "draw/Camera.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "minigames/UIQuitMinigame.h"
#include "minigames/run/CusMinigameRun.h"
#include "minigames/run/ItemEndGame.h"
#include "minigames/run/SpawnItemMinigameRun.h"
#include "minigames/run/TopbarMinigameRun.h"
#include "popups/TopbarManager.h"
#include "popups/UIController.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr const char* kTutorial = "TutorialMinigameRun1";

// One lane a tap: the far side lies two taps away. `during` is the lane that counts while the ambulance is on its way.
struct LaneStep
{
    int tapped, from, to, during, after;
};
// Row {1, 3, 2, 1, 2}: a tap on lane 1 from lane 3 slides to lane 2, with line at 1 on the way and
// at 2 afterwards. A pair without a row, such as a tap on the current lane, does nothing.
constexpr LaneStep kLaneSteps[] = {{1, 2, 1, 1, 1}, {1, 3, 2, 1, 2}, {2, 1, 2, 2, 2},
                                   {2, 3, 2, 2, 2}, {3, 2, 3, 2, 3}, {3, 1, 2, 1, 2}};

TopbarMinigameRun& Hud()
{
    return *TopbarMinigameRun::Instance;
}

CusMinigameRun& Cart()
{
    return *CusMinigameRun::Instance;
}
}

void MiniGameRunController::Open()
{
    GameSetting::IDGameDraw = 0;
    UIController::CreatLoadingSceneMiniGameRunner([] { TopbarManager::Instance->HideTopbarMap(); });
}

void MiniGameRunController::OnCreate()
{
    ArrangeLanes();
    ShowBackground();
    EnableLanes(false);
    // Loaded here as well as in StartGame, because OnFirstFrame already reads data.
    LoadInforRank();
}

void MiniGameRunController::OnFirstFrame()
{
    AudioManager::StopAllMusic();
    AudioManager::PlayMusicNormal(AudioType::CarMinigameRunner, true);
    Hud().txtGem->Object()->Active(data.percentGem > 0);
    Hud().iconBox->Active(data.percentBoostGP > 0);
    const Vec2 home = p2->Position();
    // Starts 6 units left of the middle lane and drives up to it within a second.
    Cart().Place(home - Vec2{6, 0});
    Cart().MoveTo(home, 1);
    if (!TutorialManage::HasTutorial(kTutorial))
    {
        Hud().objMC->Active(true);
        Hud().Get<ClipPlayer>()->Play("ShowMC");
    }
    Hud().btnPlay->AddListener(Bound(this, &MiniGameRunController::StartGame));
    // Stays locked until GetReady, so a run can't be started before that.
    Hud().btnPlay->Interactable(false);
    Hud().FadeVeil(0.95f, 0, Bound(this, &MiniGameRunController::GetReady));
}

void MiniGameRunController::GetReady()
{
    Hud().imgBlur->Object()->Active(false);
    Hud().btnPlay->Interactable(true);
    Cart().Drive("action-idle");
    // Has to agree with p2, where the cart has been placed, or the first tap would look up the
    // wrong row.
    line = 2;
}

// Nearly square windows show less of the road.
void MiniGameRunController::ArrangeLanes()
{
    for (const auto& lane : {p1, p2, p3})
        lane->Position({GameUtils::IsScreenIpad() ? -4.5f : -5.5f, lane->Position().y});
}

void MiniGameRunController::ShowBackground()
{
    const bool isBeach = GameSetting::BackGroundMiniGameRunner() != 1;
    RankGame.at(0)->Active(!isBeach);
    RankGame.at(1)->Active(isBeach);
}

void MiniGameRunController::EnableLanes(bool enabled)
{
    for (const auto& lane : btn)
        lane->Enabled(enabled);
}

// With every rank a run is either longer or fuller.
void MiniGameRunController::LoadInforRank()
{
    data = GameConfigManager::Instance->tableLevelMinigameRun.datas.at(0);
    claimed.clear();
    totalPointClaim = 0;
    timeplay = 0;
    const auto rank = static_cast<float>(GameSetting::RankMinigameRun());
    const bool isLonger = Random::Int(2) == 0;
    // With a totalTime of 60, a percentage of 10 and rank 3, the longer run lasts 60 * 1.3 = 78
    // seconds. In the fuller one a spawn duration of 2 would shrink to 2 * 0.7 = 1.4 instead. The
    // choice is drawn anew at each call, so the same rank can give either.
    totalTimeWin = data.totalTime * (isLonger ? 1 + data.percentDifficultType1 * rank / 100 : 1);
    durationSpawnItem = data.durationSpawnItem * (isLonger ? 1 : 1 - data.percentDifficultType2 * rank / 100);
    speedItem = data.speedItem;
    speedBg = data.speedBackground;
    timeusingBoost = data.timeBoost;
}

void MiniGameRunController::StartGame()
{
    AudioManager::PlaySoundClickBtn();
    Hud().btnPlay->Interactable(false);
    line = 2;
    ishowWin = false;
    // Also brings back the speeds that MoveFinish set to 0; without it a second run would stand
    // still.
    LoadInforRank();
    SpawnItemMinigameRun::Instance->RestartGame();
    Hud().ShowCounters(0, 0, 0);
    Hud().objMC->Active(false);
    Hud().Get<ClipPlayer>()->Play("ShowMinigame");
    StartRoutine(Delay());
}

Routine MiniGameRunController::Delay()
{
    const float length = Hud().Get<ClipPlayer>()->Length("ShowMinigame");
    co_await Seconds{length};
    Hud().start->Active(false);
    isRunning = true;
    Cart().Drive("action");
    // Before the tutorial has been seen the lanes stay locked, until its end or the lack of its
    // items unlocks them below.
    EnableLanes(TutorialManage::HasTutorial(kTutorial));
    GoOn();
    if (TutorialManage::HasTutorial(kTutorial))
        co_return;
    if (!itemTutDie || !itemTutReward) // they have passed by in an earlier run
    {
        EnableLanes(true);
        co_return;
    }
    SpawnItemMinigameRun::Instance->Put(itemTutDie, 1, RunPlan::KindOf(RunShare::Die));
    SpawnItemMinigameRun::Instance->Put(itemTutReward, 0, RunPlan::KindOf(RunShare::Coin));
    co_await Seconds{0.75};
    // Holds the tutorial back for as long as the quit popup is open.
    while (UIQuitMinigame::Instance)
        co_await NextFrame{};
    Teach();
}

void MiniGameRunController::Teach()
{
    isPauseGame = true;
    auto end = Bound(this,
                     [this]
                     {
                         EnableLanes(true);
                         GoOn();
                     });
    if (!TutorialManage::InitStepTutorialMap(true, TutorialOccasion::Runner, end, kTutorial))
        end(); // a missing tutorial leaves nobody standing
}

bool MiniGameRunController::IsMoving() const
{
    return !isPauseGame && !UIQuitMinigame::Instance && GameSetting::STATE_GAME == StateGame::MINIGAME;
}

void MiniGameRunController::Stop()
{
    isPauseGame = true;
    // The slide between lanes doesn't ask IsMoving, so it has to be ended separately.
    tween1.Kill();
}

void MiniGameRunController::Crash()
{
    Stop();
    hasCrashed = true;
}

void MiniGameRunController::GoOn()
{
    isPauseGame = hasCrashed = false;
}

void MiniGameRunController::OnFrame()
{
    if (!IsMoving())
        return;
    CountTime();
    CountShield();
    MoveFinish();
}

// Who comes back finds the ambulance standing, not in the middle of the road.
void MiniGameRunController::OnPause(bool hidden)
{
    // isRunning leaves out the start screen, and IsMoving is false while the quit popup is open,
    // so no second one is asked for.
    if (hidden && isRunning && IsMoving() && CanPause())
        UIController::InitUIQuitMinigame();
}

void MiniGameRunController::CountTime()
{
    constexpr float kLastStretch = 2; // seconds in which the end is in sight
    if (isWin)
        return;
    timeplay += Clocks::FrameTime();
    // Time runs on until MoveFinish sets isWin, which depends on distance and not on totalTimeWin,
    // hence the cap.
    Hud().processBar->Value(std::min(1.f, timeplay / totalTimeWin));
    // With a total of 60 seconds the finish appears once timeplay has passed 58. The condition
    // stays true from then on, and the exchange lets it act once.
    if (totalTimeWin < timeplay + kLastStretch && !std::exchange(ishowWin, true))
        objEndGame->Active(true);
}

void MiniGameRunController::CountShield()
{
    if (!isHaveBoost)
        return;
    timeusingBoost -= Clocks::FrameTime();
    Hud().processTimeBoost->Fill(std::max(0.f, timeusingBoost / data.timeBoost));
    if (timeusingBoost < 0.1f)
        ShowShield(false);
}

void MiniGameRunController::ShowShield(bool shown)
{
    isHaveBoost = shown;
    Cart().item->Active(shown);
    // Only the hiding is done here; Collect shows the bar when the item has landed.
    if (!shown)
        Hud().objBoost->Active(false);
}

void MiniGameRunController::MoveFinish()
{
    const auto finish = objEndGame->Get<ItemEndGame>();
    if (isWin || !objEndGame->Active())
        return;
    // Uses the items' speed, so the finish keeps its distance from what lies on the road.
    objEndGame->Position(objEndGame->Position() - Vec2{speedItem * Clocks::FrameTime(), 0});
    // With brakes at 2 and the cart at x = -5.5, the finish moves on until pointend is at -3.5 or
    // less.
    if (finish->pointend->Position().x - Cart().Object()->Position().x > finish->brakes)
        return;
    // Ends the time count and the lane taps, and keeps a later frame from starting Arrive again.
    isWin = true;
    // The run isn't paused until the end of Arrive, so the speeds are what hold the road still.
    speedItem = speedBg = 0;
    // Arrive moves the cart itself, and a lane change still going on would pull it another way.
    tween1.Kill();
    SpawnItemMinigameRun::Instance->DestroyItems();
    StartRoutine(Arrive());
}

Routine MiniGameRunController::Arrive()
{
    const auto finish = objEndGame->Get<ItemEndGame>();
    const auto camera = Camera::Main();
    camera->ZoomTo(GameUtils::IsScreenIpad() ? 4 : 3.5f, 1.75f).Curve(Ease::OutSine).OnRealTime();
    SlideTo(camera->Object(), finish->seenFrom, 1.75f).Curve(Ease::OutSine).OnRealTime();
    Cart().MoveTo(finish->pointend->Position(), 2).Curve(Ease::OutQuad);
    Hud().btnPause->Object()->Active(false);
    // As long as the cart takes to reach pointend, so the door opens when it stands there.
    co_await Seconds{2};
    AudioManager::StopAllMusic();
    AudioManager::Car_open_door();
    Hud().Get<ClipPlayer>()->Play("hidetopbarminigame");
    Cart().Drive("action-idle");
    const auto player = Cart().Get<ClipPlayer>();
    player->Play("animcuuthuongminigame");
    co_await Seconds{0.5};
    AudioManager::Sound_BlingSound();
    finish->cusItemEndGame->Active(false);
    // Half a second of the clip has already been waited: a clip of 2 seconds leaves 1.5, and the
    // cart drives off as it ends.
    const float rest = player->Length("animcuuthuongminigame") - 0.5f;
    co_await Seconds{rest};
    Cart().Drive("action");
    Cart().MoveTo(finish->pointend->Position() + Vec2{14, 0}, 1.5f).Curve(Ease::InQuad);
    // Leaves a second after the 1.5 seconds of driving off, before the next popup opens.
    co_await Seconds{2.5};
    isPauseGame = true;
    isRunning = false;
    UIController::InitUINextMinigameRun();
}

void MiniGameRunController::RestartGame()
{
    isWin = false;
    EnableLanes(false);
    objEndGame->Active(false);
    // MoveFinish left it beside the cart; from there the next run would be won as soon as the
    // finish appeared.
    objEndGame->Position({12.6f, objEndGame->Position().y});
    Hud().start->Active(true);
    Hud().start->Scale(1);
    Hud().btnPlay->Interactable(false);
    Hud().btnPause->Object()->Active(true);
    ShowBackground();
    Cart().cus->Active(false);
    Cart().Place(p2->Position());
    Cart().Drive("action");
    const auto camera = Camera::Main();
    // Undoes the zoom and the slide that Arrive gave the camera.
    camera->Size(5);
    camera->Object()->Position({});
    Hud().processBar->Value(0);
    AudioManager::PlayAsMusic(AudioType::Siren_red_lamp);
    Hud().FadeVeil(1, 0, Bound(this, &MiniGameRunController::GetReady));
}

int MiniGameRunController::Claimed(REWARD_TYPE type) const
{
    // Looks the type up without adding an entry, which operator[] would do and a const method
    // can't.
    const auto found = claimed.find(type);
    return found == claimed.end() ? 0 : found->second;
}

void MiniGameRunController::Collect(const RunItemKind& kind)
{
    // The shield may have been lost while the item was still flying, so its bar appears only if
    // isHaveBoost still holds.
    if (kind.target == RunTarget::Shield)
        return Hud().objBoost->Active(isHaveBoost);
    // Points have their own total. Coins and hearts add the amount set in data, other rewards add
    // 1: with a rewardCoin of 5, two coins make 10.
    if (kind.target == RunTarget::Point)
        ++totalPointClaim;
    else
        claimed[kind.reward] += kind.reward == REWARD_TYPE::COIN             ? data.rewardCoin
                                : kind.reward == REWARD_TYPE::INFINITY_HEART ? data.rewardHeart
                                                                             : 1;
    Hud().ShowCounters(totalPointClaim, Claimed(REWARD_TYPE::COIN), Claimed(REWARD_TYPE::GEM));
    Hud().Pulse(kind.target);
}

void MiniGameRunController::ClickLine(int lane)
{
    const auto step =
        std::ranges::find_if(kLaneSteps, [&](const LaneStep& s) { return s.tapped == lane && s.from == line; });
    if (isWin || step == std::end(kLaneSteps))
        return;
    AudioManager::PlaySoundAppearBox();
    // Set before the slide, so a tap on the way is judged by it: going from lane 3 to 2 after a
    // tap on 1, line is 1 and another tap on 1 is ignored.
    line = step->during;
    // Two slides at once would both set y. The new one starts from the cart's present y, so it
    // doesn't jump.
    tween1.Kill();
    const auto cart = Cart().Object();
    tween1 = TweenNumber(cart, cart->Position().y, Lane(step->to)->Position().y, 0.25f,
                         [cart](float y) {
                             cart->Position({cart->Position().x, y});
                         });
    // Only a slide that reaches its lane gives line its lasting value.
    tween1.OnEnd(Bound(this, [this, after = step->after] { line = after; }));
}
