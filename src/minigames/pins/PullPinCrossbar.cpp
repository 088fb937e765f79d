#include "minigames/pins/PullPinCrossbar.h"

#include "core/Clocks.h"
#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "minigames/PullPinGameController.h"
#include "minigames/pins/PullPinBase.h"
#include "services/ByteBrewTracking.h"

void PullPinCrossbar::OnCreate()
{
    if (id == kOpenDoor || id == kClosedDoor)
        isOpen = id == kOpenDoor;
}

bool PullPinCrossbar::CanPull() const
{
    const auto game = PullPinGameController::Instance;
    return game && game->isPLay && !game->isPause && !game->isLose && !game->isWin && !isRun && !isStart;
}

void PullPinCrossbar::OnPress(const PointerEvent&)
{
    if (isRun && lock && !shake.Running())
        shake = Punch(lock, 0.25f, 0.3f);
    if (!CanPull())
        return;
    AudioManager::PlaySoundPin();
    if (ByteBrewTracking::step == 9)
        ByteBrewTracking::TrackUserOpenToCompleteLevel1(10);
    if (id == kPin)
        PullOut();
    else
        Slide();
    if (hand)
        hand->Active(false);
    PullPinBase::Instance->SetClick();
    PullPinGameController::Instance->PinPulled();
}

// Boards ask for it long after, so it is only switched off.
void PullPinCrossbar::PullOut()
{
    isStart = true;
    anim->Play();
    Later("PullOut", anim->Length(), [this] { Object()->Active(false); });
}

void PullPinCrossbar::Slide()
{
    anim->Play("Pin_" + std::to_string(idName) + (isOpen ? "_Off" : "_On"));
    isOpen = !isOpen;
}

void PullPinCrossbar::OnFrame()
{
    constexpr float kEach = 6;
    if (isStart)
        return;
    _time += Clocks::FrameTime();
    if (_time < kEach)
        return;
    _time = 0;
    ShowHand();
}

void PullPinCrossbar::ShowHand()
{
    constexpr double kShown = 1.5;
    if (!hand || !CanPull() || DataManager::m_DataCurrency().TotalLevelMiniGamePullPin() != 1)
        return;
    hand->Active(true);
    Later("HideHand", kShown, [this] { hand->Active(false); });
}
