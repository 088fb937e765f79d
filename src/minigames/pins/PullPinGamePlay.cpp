/*
 * Plays the scenes around a board as coroutines: an entrance, a delivery once the board is won and
 * a short dismay once it is lost. They take the figures, clips and bubble from
 * PullPinMode::Instance and pace themselves with timed waits, so a wait and the movement beside it
 * have to be changed together.
 */
#include "minigames/pins/PullPinGamePlay.h"

#include "foundation/AudioManager.h"
#include "minigames/PullPinGameController.h"
#include "minigames/pins/PullPinMode.h"

Routine PullPinGamePlay::Intro()
{
    const auto people = PullPinMode::Instance;
    // Started beside this routine and not awaited, so the entrance doesn't wait for the items.
    StartRoutine(InstItem());
    co_await Seconds{0.5};
    people->_bg->Play();
    people->anminCus->Play(people->_Order2);
    people->anminNurse->Play(people->_NWalkLeft);
    people->anminPhuTa->Play(people->_PTwalkLeft);
    co_await Seconds{2};
    people->anminNurse->Play(people->_Nhi, {.loop = false});
    people->anminPhuTa->Play(people->_PTidle);
    co_await Seconds{0.2};
    people->anminPhuTa->Play(people->_PTturn, {.loop = false});
    co_await Seconds{0.2};
    people->anminPhuTa->Play(people->_PTwalkUp);
    AudioManager::PlaySoundBB();
    Loadorder();
    // Raised after Loadorder, 2.9 seconds in (0.5 + 2 + 0.2 + 0.2).
    PullPinGameController::Instance->isPLay = true;
    co_await Seconds{1};
    people->anminNurse->Play(people->_Nidle);
}

Routine PullPinGamePlay::Win()
{
    constexpr float kSlow = 0.3f, kReach = 0.5f;
    const auto people = PullPinMode::Instance;
    people->anminNurse->Play(people->_NWalkLeft, {.speed = kSlow});
    people->_animation->Play("Ytamode1_On");
    co_await Seconds{0.5};
    people->anminNurse->Play(people->_Ntrash2, {.loop = false, .speed = kReach});
    AudioManager::PlaySoundPill();
    people->Carry(_sprItemOrder.front());
    co_await Seconds{0.5};
    // This slide lasts as long as the wait below. The next one takes 0.4 seconds, which are the
    // 0.1 and 0.3 waited before HideOrder hides the item.
    people->CarryTo(1, 0.5f);
    people->anminNurse->Play(people->_NWalkUp, {.speed = kSlow});
    people->_animation->Play("Ytamode1_Off");
    co_await Seconds{0.5};
    people->CarryTo(2, 0.4f);
    people->anminNurse->Play(people->_NWalkRight, {.loop = false, .speed = kSlow});
    co_await Seconds{0.1};
    people->objCusOrder->Play("ShowBBOff");
    co_await Seconds{0.3};
    people->anminNurse->Play(people->_Nwin1);
    people->anminCus->Play(people->_CusWin);
    people->HideOrder();
    AudioManager::PlaySoundOrder();
}

Routine PullPinGamePlay::Lose()
{
    constexpr float kSlow = 0.5f;
    const auto people = PullPinMode::Instance;
    people->anminNurse->Play(people->_NOhNo, {.speed = kSlow});
    people->anminCus->Play(people->_CusLayWaiting, {.speed = kSlow});
    people->HideOrder();
    // Nothing is awaited here, so this statement is what makes the function a coroutine.
    co_return;
}
