/*
 * Plays the scenes around a board on which nothing is carried: the nurse walks in and greets, and
 * at the end she dances or stands idle while the bubble goes. PullPinMode::Instance supplies the
 * figures and their clips.
 */
#include "minigames/pins/PullPinGamePlayType2.h"

#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "minigames/PullPinGameController.h"
#include "minigames/pins/PullPinMode.h"

Routine PullPinGamePlayType2::Intro()
{
    const auto people = PullPinMode::Instance;
    StartRoutine(InstItem());
    people->_bg->Play();
    people->anminNurse->Play(people->_NWalkLeft);
    co_await Seconds{2};
    people->anminNurse->Play(people->_Nhi, {.loop = false});
    // The wait comes from the clip itself, so another greeting needs no new number here.
    const double greeting = people->anminNurse->Length(people->_Nhi);
    co_await Seconds{greeting};
    people->anminNurse->Play(people->_NOhNo);
    AudioManager::PlaySoundBB();
    Loadorder();
    PullPinGameController::Instance->isPLay = true;
}

Routine PullPinGamePlayType2::Win()
{
    const auto people = PullPinMode::Instance;
    people->objCusOrder->Play("ShowBBOff");
    co_await Seconds{0.5};
    const int dance = GameSetting::TypeWin;
    // 2 and 3 choose their own dance; 1 and whatever else comes fall back to _Nwin1.
    people->anminNurse->Play(dance == 3 ? people->_Nwin3 : dance == 2 ? people->_Nwin2 : people->_Nwin1);
    people->anminCus->Play(people->_CusWin);
    people->HideOrder();
}

Routine PullPinGamePlayType2::Lose()
{
    const auto people = PullPinMode::Instance;
    co_await Seconds{0.5};
    people->anminNurse->Play(people->_Nidle);
    people->HideOrder();
}
