#pragma once

#include "core/Single.h"
#include "foundation/LoadedTutorials.h"
#include "tutorial/TutorialOccasion.h"

#include <functional>
#include <string_view>

class Canvas;
class TutorialConversation;
class TutorialTarget;
struct TutorialWait;

// Runs the tutorials, one at a time: each step waits for its moment, shows one thing, and presses what the player's
// answer stands for. Every scene with tutorials has one; without it everything counts as said.
class TutorialManage final : public Single<TutorialManage>, public LoadedTutorials
{
public:
    using Callback = std::function<void()>;

    static inline std::vector<ItemStepTutorial> ListTutorial; // the steps of the one that runs

    static inline bool isTutorial = false;    // a step is there or near: nobody comes, and nobody loses patience
    static inline bool HaveTutorials = false; // there was one since the game began
    static inline bool isOff = false;         // nobody is taught: for tests and tools, which know it all

    Ref<TutorialTarget> tutorialTarget;
    Ref<TutorialConversation> tutorialConversation;
    Ref<GameObject> objBlock; // takes all taps that its target doesn't get
    Ref<Canvas> objCanvas;

    bool hasTutorial = false;       // one runs
    bool isMoveNurse = false;       // it holds the nurse
    bool isCanShowAutoHand = false; // a step waits, and the level's own hints may show
    bool isTutorialsMap = false;    // it stands in the map's table
    int idStep = 0;
    std::string KeySaveTut;

    void OnCreate() override;
    void OnDestroy() override;

    static bool HasTutorial(std::string_view key); // it was done
    static void SetTutorial(std::string_view key, int state);
    static bool IsDue(TutorialOccasion typeShow); // on the map, at this level and no other

    // Starts the first tutorial of that occasion that is still to be done at the player's level. FinshCallBack runs
    // once it has ended, or at once when there is none, and then this is false.
    static bool InitStepTutorial(bool isMap, TutorialOccasion typeShow, const Callback& FinshCallBack = {});
    // Those of earlier levels, too; with a key only that one, where several share the occasion's number.
    static bool InitStepTutorialMap(bool isMap, TutorialOccasion typeShow, const Callback& FinshCallBack = {},
                                    std::string_view key = {});

    static void StopOnTutorials(); // without counting it as done

    void NextStep();
    void Advance(); // the same without a report
    void OnFinish();
    void OnClick(); // beside the target

    void KeepNurse(bool keep); // busy, until the step after this one at the latest

    // For what an action opens: it then goes on when that is closed, and not when the tutorial ends.
    Callback TakeFinishAction() { return std::exchange(FinishAction, {}); }

private:
    using Rule = std::function<bool(const DataTutorialMap&)>;

    bool Choose(bool isMap, TutorialOccasion typeShow, const Callback& followUp, const Rule& fits);
    void Begin();
    Routine WaitShowStepTutorials();
    Routine DelayAutoNextStep();
    bool Holds(const std::function<bool()>& condition);
    void Do(const std::function<void()>& then) const;
    void SetUp(const ItemStepTutorial& step);
    void HoldNurse(bool hold);
    void InviteCus(const ItemStepTutorial& step);
    void LoadStep();
    void SetConversation(const ItemStepTutorial& step);
    void SetAction(const ItemStepTutorial& step);
    void ChangePatient(const ItemStepTutorial& step);
    void Press(int idAction);
    void LetGo();
    void Clear();
    void End();
    void Report(std::size_t step) const;

    Callback FinishAction; // what goes on after the tutorial
    Callback action;       // of a tap beside the target
    TutorialOccasion _typeShow = TutorialOccasion::Begin;
    bool hasNurse = false; // she was made busy from here
    bool isShown = false;  // the step, not only what it waits for
    int begun = 0;         // tutorials so far
};
FIELDS(TutorialManage, tutorialTarget, tutorialConversation, objBlock, objCanvas)
OPERATIONS(TutorialManage, OnClick)
