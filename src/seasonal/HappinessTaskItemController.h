#pragma once

#include "core/Routine.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

struct HappinessTaskData;

// What stands beside a task.
struct HappinessPicture
{
    std::string task; // its term
    SpriteName sprite;
};
FIELDS(HappinessPicture, task, sprite)

// One of the day's three tasks on the Happiness board.
class HappinessTaskItemController final : public Component
{
public:
    int idItem = 0; // its slot
    Ref<Image> icon;
    Ref<Label> txtName, txtProgress, txtGems, txtButton;
    Ref<ProgressBar> progress;
    Ref<Button> btnDoIt;
    SpriteName sprBtnGreen, sprBtnGray;
    Ref<GameObject> groupIncomplete, groupCompleted;
    Ref<GameObject> goReward; // from where it flies
    std::vector<HappinessPicture> pictures;

    void SetUI();
    // While something is on its way, no button reacts.
    void SetEnableBtnDoIt(bool enable);

    void StartWait(std::function<void()> finished);

private:
    void ShowProgress(const HappinessTaskData& task);
    void ShowButton();
    void Wait(const std::function<void()>& finished);

    RoutineHandle wait;
    double waitEnd = 0; // by the real clock, so that time away from the game counts, too
};
FIELDS(HappinessTaskItemController, idItem, icon, txtName, txtProgress, txtGems, txtButton, progress, btnDoIt,
       sprBtnGreen, sprBtnGray, groupIncomplete, groupCompleted, goReward, pictures)
