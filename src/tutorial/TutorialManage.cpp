/*
 * Takes the player through one tutorial at a time. Choose copies the steps of the first fitting
 * one from the map's or the level's table, and Begin starts a routine that waits for the first
 * step's moment and then shows it through LoadStep. A tap goes through OnClick or the target to
 * Press and NextStep, a timed step through DelayAutoNextStep; both meet in Advance, which starts
 * the same routine for the next step or ends in OnFinish. The static ListTutorial together with
 * idStep says where it stands, and any callback may replace both by beginning another tutorial.
 */
#include "tutorial/TutorialManage.h"

#include "core/Log.h"
#include "core/Routine.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"    // upwards: lets patients come as the lesson needs them
#include "hospital/CameraController.h" // upwards: shows the place from near
#include "popups/TopbarManager.h"
#include "services/ByteBrewTracking.h"
#include "services/MyFirebaseTracking.h"
#include "staff/NurseController.h" // upwards: holds the nurse
#include "storage/Preferences.h"
#include "tutorial/TutorialCodes.h"
#include "tutorial/TutorialConversation.h"
#include "tutorial/TutorialTarget.h"
#include "ui/Canvas.h"

namespace
{
constexpr const char* kMiniGameFirst = "TutorialsMap11"; // waits for the mini-game that comes before it
constexpr const char* kMiniGamePassed = "SkipMiniLevel1";
constexpr float kLongestHold = 8;            // seconds for which a step may keep the level still before it shows
constexpr const char* kPassedBy = "_Passed"; // behind a tutorial's key

bool IsOnMap()
{
    return GameSetting::STATE_GAME == StateGame::MAP;
}

// Who has gone by it at its level is taught once more.
bool IsAtItsLevel(const DataTutorialMap& tutorial, bool isMap)
{
    const int level = GameData::OnGetLevel();
    // On the map, a tutorial of level 3 still fits a player at level 5 if its "_Passed" key is
    // set; without that key it is over for him.
    return tutorial.Level == level ||
           (isMap && tutorial.Level < level && DataManager::GetTutorial(tutorial.KeySaveTut + kPassedBy) != 0);
}

// A tap beside a step. What comes next may need a screen that only the target opens: then it is taught once more, on a
// later visit.
void PassBy(TutorialManage& lessons)
{
    // A copy, since NextStep may finish this tutorial and begin another, which changes KeySaveTut.
    const std::string key = lessons.KeySaveTut, passedBy = key + kPassedBy;
    lessons.NextStep();
    const auto& steps = TutorialManage::ListTutorial;
    const auto next = static_cast<std::size_t>(lessons.idStep);
    // Goes on as usual in a level, when the tutorial has ended or given way to another, or when
    // the next step doesn't block the screen.
    if (!IsOnMap() || lessons.KeySaveTut != key || next >= steps.size() || !steps[next].isBlock)
        return;
    // The first time only the "_Passed" key is set, so the tutorial is still to be done; the
    // second time its own key is, and it doesn't come back.
    TutorialManage::SetTutorial(TutorialManage::HasTutorial(passedBy) ? key : passedBy, 1);
    TutorialManage::StopOnTutorials();
}

// On a bright screen everything looks ready.
bool IsHint(const ItemStepTutorial& step)
{
    return step.TypeClick == 3 && step.isBlur;
}

bool HasPatients()
{
    return CusController::Instance && !CusController::Instance->ListCus.empty();
}
}

void TutorialManage::OnCreate()
{
    isTutorial = false;
    Clear();
}

void TutorialManage::OnDestroy()
{
    isTutorial = false;
}

bool TutorialManage::HasTutorial(std::string_view key)
{
    return isOff || DataManager::GetTutorial(key) != 0;
}

void TutorialManage::SetTutorial(std::string_view key, int state)
{
    DataManager::SetTutorial(key, state);
}

bool TutorialManage::IsDue(TutorialOccasion typeShow)
{
    return std::ranges::any_of(TutorialMap,
                               [&](const DataTutorialMap& tutorial)
                               {
                                   return tutorial.TypeShow == static_cast<int>(typeShow) &&
                                          tutorial.Level == GameData::OnGetLevel() && !HasTutorial(tutorial.KeySaveTut);
                               });
}

// --- which one

bool TutorialManage::InitStepTutorial(bool isMap, TutorialOccasion typeShow, const Callback& FinshCallBack)
{
    const auto fits = [isMap](const DataTutorialMap& tutorial)
    {
        if (!IsAtItsLevel(tutorial, isMap))
            return false;
        // Choose asks this rule last, so the flag falls only for a tutorial of this occasion that
        // is still to be done, even if the line below then makes it wait.
        if (isMap)
            GameSetting::canAutoShowBigSale = false;
        return !isMap || tutorial.KeySaveTut != kMiniGameFirst || Preferences::HasKey(kMiniGamePassed);
    };
    // With nobody to teach, the follow-up runs at once, so callers can rely on it either way.
    if (!Instance)
        return FinshCallBack ? (FinshCallBack(), false) : false;
    if (!Instance->Choose(isMap, typeShow, FinshCallBack, fits))
        return false;
    Instance->isTutorialsMap = isMap;
    EventDispatcher::Instance.Dispatch(EventName::HideHandPlay);
    return true;
}

bool TutorialManage::InitStepTutorialMap(bool isMap, TutorialOccasion typeShow, const Callback& FinshCallBack,
                                         std::string_view key)
{
    if (!Instance)
        return FinshCallBack ? (FinshCallBack(), false) : false;
    const int level = GameData::OnGetLevel();
    return Instance->Choose(isMap, typeShow, FinshCallBack,
                            [level, key](const DataTutorialMap& tutorial)
                            { return tutorial.Level <= level && (key.empty() || tutorial.KeySaveTut == key); });
}

bool TutorialManage::Choose(bool isMap, TutorialOccasion typeShow, const Callback& followUp, const Rule& fits)
{
    const auto& table = isMap ? TutorialMap : TutorialGamePlay;
    // The order of the table decides between several that fit. The rule stands last because it may
    // have side effects.
    const auto isNext = [&](const DataTutorialMap& tutorial)
    { return tutorial.TypeShow == static_cast<int>(typeShow) && !HasTutorial(tutorial.KeySaveTut) && fits(tutorial); };
    const auto found = std::find_if(table.begin(), table.end(), isNext);
    // Nothing has been changed up to here, so a failed search leaves the current tutorial as it
    // was.
    if (found == table.end() || found->ListTutorial.empty()) // one that runs or waits goes on
    {
        if (followUp)
            followUp();
        return false;
    }
    FinishAction = followUp;
    ListTutorial = found->ListTutorial;
    isTutorial = false;
    hasTutorial = true;
    KeySaveTut = found->KeySaveTut;
    _typeShow = typeShow;
    Begin();
    return true;
}

void TutorialManage::Begin()
{
    // Press compares this number to see whether its action has begun another tutorial.
    ++begun;
    idStep = 0;
    // Must stand before StartRoutine, or it would stop the new routine as well.
    StopAll();
    StartRoutine(WaitShowStepTutorials());
    Report(0);
    if (CameraController::Instance)
        CameraController::Instance->ZoomCamTutorials();
}

// --- a step before it shows

Routine TutorialManage::WaitShowStepTutorials()
{
    // Takes the step before off the screen; isTutorial and the nurse stay as they are between
    // steps.
    Clear();
    if (idStep < 0 || idStep >= std::ssize(ListTutorial))
    {
        OnFinish();
        co_return;
    }
    // A copy, because ListTutorial may be replaced while this routine is suspended.
    const ItemStepTutorial step = ListTutorial.at(static_cast<std::size_t>(idStep));
    const std::optional<TutorialWait> wait = TutorialCodes::Wait(step.typeWaitShowStep);
    if (!wait)
    {
        StopOnTutorials(); // it would wait for ever
        co_return;
    }
    // Counts as done, unlike the unknown code above, which only stops the tutorial.
    if (wait->isKnown && Holds(wait->isKnown))
    {
        OnFinish();
        co_return;
    }
    SetUp(step);
    isTutorial = isTutorial || wait->isTutorial;
    // If the conditions take longer than this, the block and the nurse are released, but the
    // routine keeps waiting and can still show the step.
    Later("LetGo", kLongestHold, [this] { LetGo(); });
    // The parts run strictly in order: a part's condition isn't asked before the one ahead has
    // held, paused and run its follow-up.
    for (const TutorialWait::Part& part : wait->parts)
    {
        while (!Holds(part.holds))
        {
            if (wait->yields)
                LetGo();
            co_await NextFrame{};
        }
        // A part of 0.1 seconds with pause set, in a step whose timeWaitShowNextStep is 0.5, waits
        // 0.6.
        const float seconds = part.seconds + (part.pause ? step.timeWaitShowNextStep : 0);
        if (&part == &wait->parts.back() && IsOnMap() && !IsHint(step))
            objBlock->Active(true); // what somebody opened from now on would lie under the step
        if (seconds > 0)
            co_await Seconds{seconds};
        Do(part.then);
    }
    // Needed again for a wait without parts, and when LetGo took the block away during the last
    // pause.
    objBlock->Active(objBlock->Active() || (IsOnMap() && !IsHint(step)));
    if (step.timeWaitShowStep > 0 || IsOnMap()) // in a level a tap in between may do what it teaches
        co_await Seconds{step.timeWaitShowStep};
    // From here the step is about to show, and the timer would take its block away again.
    Cancel("LetGo");
    // LetGo may have cleared both while the step was waiting.
    isTutorial = hasTutorial = true;
    LoadStep();
    ByteBrewTracking::TrackTutorialGame(KeySaveTut + (isTutorialsMap ? "_Tut_Map" : "_Tut_GP"), idStep + 1,
                                        idStep == 0 ? "StartStep" : "nextStep");
}

// What isn't there doesn't hold, and may never: the game must go on meanwhile.
bool TutorialManage::Holds(const std::function<bool()>& condition)
{
    // An empty condition counts as fulfilled, so a part can be a mere pause.
    if (!condition)
        return true;
    try
    {
        return condition();
    }
    catch (const std::exception& missing)
    {
        Log::Once(LogLevel::Warning, "tutorial " + KeySaveTut + " waits for what isn't there: " + missing.what());
        LetGo();
        return false;
    }
}

void TutorialManage::Do(const std::function<void()>& then) const
{
    try
    {
        if (then)
            then();
    }
    catch (const std::exception& missing)
    {
        // The exception ends here, so the step goes on without this change.
        Log::Once(LogLevel::Warning, "tutorial " + KeySaveTut + " changes what isn't there: " + missing.what());
    }
}

void TutorialManage::SetUp(const ItemStepTutorial& step)
{
    // Layer 0 is set while the step still waits; layer 1 follows only in LoadStep, when it shows.
    if (step.LayerCanvas == 0 && objCanvas)
    {
        objCanvas->Order(0);
        objCanvas->Layer("Tutorial");
    }
    objBlock->Active(step.isBlock);
    isCanShowAutoHand = !step.isBlock;
    HaveTutorials = true;
    // Comes before InviteCus, which may set it again, and before the wait's own isTutorial is
    // added.
    if (step.InitCus == 1)
        isTutorial = false;
    if (CusController::Instance)
        CusController::Instance->AddTypeCusTut(step.IdTypeCus);
    if (!step.isHideNavi)
    {
        EventDispatcher::Instance.Dispatch(EventName::HideNavi);
        if (TopbarManager::Instance)
            TopbarManager::Instance->HideTopbarMap();
    }
    HoldNurse(step.isMoveNurse);
    InviteCus(step);
}

// She stands still from the second such step in a row on.
void TutorialManage::HoldNurse(bool hold)
{
    // For steps that hold, hold and don't hold, KeepNurse gets false, true and false.
    const bool wasHeld = std::exchange(isMoveNurse, hold);
    KeepNurse(hold && wasHeld);
}

void TutorialManage::KeepNurse(bool keep)
{
    // Writes only on a change, so a release without a hold from here doesn't touch a nurse who is
    // busy for another reason.
    if (keep != hasNurse && NurseController::Instance && NurseController::Instance->nurseMovement)
        NurseController::Instance->nurseMovement->isNurseBusy = keep;
    hasNurse = keep;
}

void TutorialManage::InviteCus(const ItemStepTutorial& step)
{
    if (step.TypeInitCus < 1 || step.TypeInitCus > 4 || !CusController::Instance)
        return;
    auto& patients = *CusController::Instance;
    // Type 1 is the one kind that leaves isTutorial alone.
    if (step.TypeInitCus == 1)
        return patients.InitCusTutorials(false, 0, {}, true);
    isTutorial = true;
    // Type 3 brings two patients, types 2 and 4 one; type 4 differs from 2 in the last argument.
    for (int i = 0; i < (step.TypeInitCus == 3 ? 2 : 1); ++i)
        patients.InitCusTutorials(true, step.IdOrder, step.LstOrder, step.TypeInitCus != 4);
}

// --- a step that shows

void TutorialManage::LoadStep()
{
    if (idStep >= std::ssize(ListTutorial)) // another one was asked for meanwhile, and there was none
        return OnFinish();
    isShown = true;
    isCanShowAutoHand = false;
    if (CusController::Instance)
        CusController::Instance->ResetHand();
    const ItemStepTutorial& step = ListTutorial.at(static_cast<std::size_t>(idStep));
    objBlock->Active(false); // so that it rests anew: each step is to be seen
    objBlock->Active(step.isBlock);
    // Sets the block and the answer first; the words come after the target because they need its
    // lit area to keep clear of.
    SetAction(step);
    tutorialTarget->OnSetTarget(step);
    // Steps without targets pass. One whose targets can't be found ends the whole tutorial and
    // counts it as done.
    if (!step.LstTarget.empty() && !tutorialTarget->HasTarget()) // its screen is closed, or the player was quicker
        return OnFinish();
    SetConversation(step);
    if (step.LayerCanvas == 1 && objCanvas)
    {
        objCanvas->Layer("GamePlay");
        objCanvas->Order(99);
    }
    ChangePatient(step);
    // Done from the moment this step shows, even if the player leaves before the remaining ones.
    if (step.isFinish)
        SetTutorial(KeySaveTut, 1);
    if (step.typeDelayNextStep != 0)
        StartRoutine(DelayAutoNextStep());
}

void TutorialManage::SetConversation(const ItemStepTutorial& step)
{
    const ItemConversation& words = step.conversation;
    if (!words)
        return;
    constexpr int kAnywhere = 1, kBesideToo = 3, kHand = 2;
    // Where a hand shows what to tap, and the tap does that, a marker beside it would ask for another tap.
    const bool isTold = step.idAction != 0 && std::ranges::count(step.LstTarget, kHand, &Target::idTarget) > 0;
    // Concerns the marker only: a step of TypeClick 1 with an action and a hand shows none, yet a
    // tap anywhere still answers it.
    const bool goesOnAnywhere =
        (step.TypeClick == kAnywhere && !isTold) || (step.TypeClick == kBesideToo && step.isShowTapToContinue);
    tutorialConversation->OnTutorial(words, goesOnAnywhere, tutorialTarget->Lit());
}

void TutorialManage::SetAction(const ItemStepTutorial& step)
{
    // TypeClick decides who answers: with 1 a tap anywhere, with 2 just the target, with 3 the
    // target, while a tap beside it passes the step by. Other values take no answer, so such a
    // step needs its delay to go on.
    action = {};
    if (step.TypeClick < 1 || step.TypeClick > 3)
        return;
    objBlock->Active(true);
    // Takes the number by value, since the step may be gone from ListTutorial by the time of the
    // tap.
    const Callback answer = [this, id = step.idAction] { Press(id); };
    if (step.TypeClick == 1)
    {
        action = answer;
        return;
    }
    tutorialTarget->OnTutorial(answer);
    tutorialTarget->isHint = IsHint(step);
    // A hint leaves the screen open and has no answer for taps beside it.
    if (IsHint(step))
        objBlock->Active(false);
    else if (step.TypeClick == 3)
        action = [this] { PassBy(*this); };
}

void TutorialManage::ChangePatient(const ItemStepTutorial& step)
{
    if (!HasPatients())
        return;
    // Only the first in the list is changed; an IdOrder of 0 keeps his orders.
    CusObject& patient = *CusController::Instance->ListCus.front();
    if (step.IdOrder != 0)
    {
        patient.LstOrder1.clear();
        CusController::Instance->RandomOrderCus(patient.LstOrder1, step.IdOrder, step.LstOrder);
    }
    if (step.timeCus)
        patient.timeCus = 7;
}

void TutorialManage::OnClick()
{
    // A copy, because the answer usually leads to Clear, which empties action while it is still
    // running.
    if (const Callback answer = action)
        answer();
    else if (isShown && !tutorialTarget->CanBeTapped())
        NextStep(); // what was to be tapped is gone
}

// An action whose screen or device isn't there only goes on.
void TutorialManage::Press(int idAction)
{
    const std::optional<TutorialAction> chosen = TutorialCodes::Action(idAction);
    // These three are read before the press, which may begin another tutorial and overwrite the
    // list, the step and the key.
    const int before = begun;
    const bool isLast = idStep + 1 >= std::ssize(ListTutorial);
    const std::string key = KeySaveTut;
    try
    {
        if (chosen && chosen->press)
            chosen->press();
        // The action moves the tutorial on by itself, so going on here too would skip a step.
        if (chosen && !chosen->goesOn)
            return;
    }
    catch (const std::exception& missing)
    {
        Log::Once(LogLevel::Warning, "tutorial action " + std::to_string(idAction) + ": " + missing.what());
    }
    // If the press began another tutorial, NextStep would skip that one's first step. The old one
    // no longer reaches OnFinish, so it is marked as done here, provided this was its last step.
    if (before == begun)
        NextStep();
    else if (isLast) // what it opened has begun a tutorial of its own
        SetTutorial(key, 1);
}

Routine TutorialManage::DelayAutoNextStep()
{
    const ItemStepTutorial step = ListTutorial.at(static_cast<std::size_t>(idStep));
    const std::optional<TutorialWait> advance = TutorialCodes::Advance(step.typeDelayNextStep);
    // With an unknown code the step just stays until a tap answers it.
    if (!advance)
        co_return;
    for (const TutorialWait::Part& part : advance->parts)
    {
        // A condition that throws counts as not fulfilled and, through LetGo, opens the screen
        // while the step stays in view.
        while (!Holds(part.holds))
            co_await NextFrame{};
        const float seconds = part.seconds + (part.pause ? step.timeWaitShowNextStep : 0);
        co_await Seconds{seconds};
        Do(part.then);
    }
    Advance();
}

// --- how it goes on

void TutorialManage::NextStep()
{
    // Looks at idStep before Advance raises it, so it still means the step that was just answered.
    const bool isFirstTap =
        idStep == 0 && GameData::OnGetLevel() == 1 && !ListTutorial.empty() && ListTutorial.front().idAction == 0;
    constexpr int kFirstTap = 17;
    ByteBrewTracking::TrackTutorial(GameData::OnGetLevel(), isFirstTap ? kFirstTap : ByteBrewTracking::stepTus + 1);
    Advance();
}

void TutorialManage::Advance()
{
    ++idStep;
    if (idStep >= std::ssize(ListTutorial))
        return OnFinish();
    Report(static_cast<std::size_t>(idStep));
    // Also ends a pending DelayAutoNextStep, so a step that was tapped in time doesn't move on
    // twice.
    StopAll();
    StartRoutine(WaitShowStepTutorials());
}

void TutorialManage::OnFinish()
{
    StopAll();
    Clear();
    EventDispatcher::Instance.Dispatch(EventName::ShowHandPlay);
    // Must come before the search for the next one below, which would otherwise find this same
    // tutorial again.
    SetTutorial(KeySaveTut, 1);
    if (!ListTutorial.empty())
        Report(ListTutorial.size() - 1);
    // Taken out before another tutorial can begin, since Choose overwrites FinishAction.
    const Callback next = TakeFinishAction();
    End();
    // Those of the Begin occasion follow one another until none is left to do.
    if (_typeShow == TutorialOccasion::Begin)
        InitStepTutorial(GameSetting::STATE_GAME == StateGame::MAP, TutorialOccasion::Begin);
    if (next)
        next();
}

void TutorialManage::StopOnTutorials()
{
    if (!Instance)
        return;
    Instance->StopAll();
    // The follow-up runs although the tutorial isn't marked as done, so whoever waits for its end
    // isn't left hanging. It comes after End, because it may begin something new.
    const Callback next = Instance->TakeFinishAction();
    Instance->End();
    if (next)
        next();
}

// The step may still come, but the game doesn't wait for it.
void TutorialManage::LetGo()
{
    // It is also called directly, by a wait that yields or a condition that throws, and then the
    // timer has nothing left to do.
    Cancel("LetGo");
    objBlock->Active(false);
    HoldNurse(false);
    isTutorial = hasTutorial = false;
}

void TutorialManage::Clear()
{
    // Removes what is on the screen and the pending timer, but no routine and no progress, so it
    // serves between steps as well as at the end.
    Cancel("LetGo");
    isShown = false;
    action = {};
    objBlock->Active(false);
    tutorialTarget->OnClear();
    tutorialConversation->Object()->Active(false);
}

void TutorialManage::End()
{
    Clear();
    // Beyond Clear, this gives back the nurse and the flags that hold the level still.
    HoldNurse(false);
    isTutorial = hasTutorial = isCanShowAutoHand = false;
}

void TutorialManage::Report(std::size_t step) const
{
    // Throws for an index outside the list, so callers check it or make sure that the list isn't
    // empty.
    MyFirebaseTracking::TrackTutorial(ListTutorial.at(step).ID, KeySaveTut, 0);
}
