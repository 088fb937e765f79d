#include "seasonal/SSPIntroController.h"

#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "map/MapButtonController.h"
#include "popups/UIController.h"
#include "tutorial/TutorialManage.h"

void SSPIntroController::OnFirstFrame()
{
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    TutorialManage::InitStepTutorialMap(true, TutorialOccasion::SeasonIntro);
    MapButtonController::CheckButton("btnSeasonPass");
}

void SSPIntroController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnPlay, &SSPIntroController::OnClickBtnPlay);
}

void SSPIntroController::OnClickBtnPlay()
{
    AudioManager::PlaySoundClickBtn();
    UIController::InitUISeasonPass({}, {}, {}, std::exchange(onHideCallBack, {}));
    OnHide(true);
}
