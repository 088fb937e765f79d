#pragma once

#include "foundation/AudioManager.h"

// PlaySound(&AudioManager::PlaySoundClickBtn): silent where the game has no sounds, as in tests.
inline void PlaySound(void (AudioManager::*sound)())
{
    if (AudioManager::Instance)
        ((*AudioManager::Instance).*sound)();
}
