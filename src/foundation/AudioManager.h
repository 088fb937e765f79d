#pragma once

#include "foundation/NotBuilt.h"
#include "foundation/SingletonPersistent.h"

// Plays music and sounds.
class AudioManager final : public SingletonPersistent<AudioManager>
{
public:
    void PlaySoundClickBtn() { NotBuilt("sounds"); }
    void PlaySoundClickClose() { NotBuilt("sounds"); }
    void PlaySoundShowPopup() { NotBuilt("sounds"); }
    void Sound_Load_MiniGame() { NotBuilt("sounds"); }
    void StopAllMusic() { NotBuilt("music"); }
};
