/*
 * Each frame OnFrame asks whether the first unplaced thing lies in its target. If so, Arrive snaps
 * it there, plays its clip, moves the bar on and shows the next target; otherwise a hand slides
 * from the thing to its target. ActionMinigame does the dragging, and isTriggerStart, set here,
 * both locks a thing and makes Next pass over it. isArriving keeps a second arrival from starting
 * while the first one still runs.
 */
#include "minigames/care/MiniGamePlayController.h"

#include "foundation/AudioManager.h"
#include "minigames/PullPinGameController.h"
#include "minigames/care/ActionMinigame.h"
#include "scene/ClipPlayer.h"
#include "scene/Templates.h"

void MiniGamePlayController::OnCreate()
{
    objHand->Active(false);
}

void MiniGamePlayController::OnFirstFrame()
{
    bar = Templates::Create("Prefabs/MiniGame/TopbarMiniGame", Object())->Get<StepBar>();
    // The bar must have at least as many steps as there are things, or UpdateProcess throws at the
    // first one too many.
    bar->ShowSteps(static_cast<int>(things.size()));
    UpdateProcess();
    AudioManager::PlaySoundDownload();
    ShowNext();
}

Ref<ActionMinigame> MiniGamePlayController::Next() const
{
    const auto next = std::ranges::find(things, false, &ActionMinigame::isTriggerStart);
    return next == things.end() ? Ref<ActionMinigame>() : *next;
}

void MiniGamePlayController::ShowNext()
{
    const auto next = Next();
    objFocus->Active(static_cast<bool>(next));
    if (next)
        objFocus->Position(next->objCollider->Position());
}

// A thing that already lies in its place counts as soon as it is its turn.
void MiniGamePlayController::OnFrame()
{
    // Seen as no next thing while a clip runs, which also keeps the hand away.
    const auto next = isArriving ? Ref<ActionMinigame>() : Next();
    if (next && next->IsThere())
        StartRoutine(Arrive(next));
    else if (next)
        ShowHand();
}

void MiniGamePlayController::ShowHand()
{
    const bool isHeld = std::ranges::any_of(things, &ActionMinigame::IsHeld);
    if (isHeld)
    {
        tween.Kill();
        objHand->Active(false);
    }
    // A finished slide is no longer running, so the next frame starts it anew from the thing's
    // present position. While a thing is held the hand stays hidden.
    if (isHeld || tween.Running())
        return;
    objHand->Active(true);
    objHand->Position(Next()->Object()->Position());
    tween = SlideTo(objHand, Next()->objCollider->Position(), 1).Curve(Ease::InOutSine);
}

Routine MiniGamePlayController::Arrive(Ref<ActionMinigame> thing)
{
    // Must be set before Next is asked below: only then does the last thing leave no next one and
    // count as the win.
    isArriving = thing->isTriggerStart = true;
    ++idStepComplete;
    isGameWin = PullPinGameController::Instance->isWin = !Next();
    tween.Kill();
    objHand->Active(false);
    objFocus->Active(false);
    AudioManager::Sound_tap_MiniGame();
    SlideTo(thing->Object(), thing->objCollider->Position(), 0.12f);
    // As long as the slide above, so that the clip starts with the thing in its place.
    co_await Seconds{0.12};
    const auto player = Get<ClipPlayer>();
    player->Play(thing->AnimationName);
    const float length = player->Length(thing->AnimationName);
    co_await Seconds{length};
    UpdateProcess();
    isArriving = false;
    ShowNext();
    if (!isGameWin)
        co_return;
    co_await Seconds{1};
    PullPinGameController::Instance->GameWin();
}

// With four things and two done, steps 0 and 1 are Done, step 2 is Now and step 3 is Later, and
// the bar shows 50%. On the first frame nothing is done, so nothing is celebrated.
void MiniGamePlayController::UpdateProcess()
{
    const int count = static_cast<int>(things.size());
    for (int step = 0; step < count; ++step)
        bar->ShowStep(step,
                      step < idStepComplete    ? StepBar::State::Done
                      : step == idStepComplete ? StepBar::State::Now
                                               : StepBar::State::Later,
                      0, 1);
    bar->ShowPart(idStepComplete, count);
    if (idStepComplete > 0 && idStepComplete <= 3)
        bar->Celebrate(idStepComplete);
}
