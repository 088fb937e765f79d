#pragma once

#include "foundation/AudioManager.h"

// PlaySound(&AudioManager::PlaySoundClickBtn): silent where there is no AudioManager, as in tests.
inline void PlaySound(void (*sound)())
{
    sound();
}
