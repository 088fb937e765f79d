#pragma once

#include "audio/SoundStream.h"

// One sound that is heard now, as long as this object lives.
class Voice
{
public:
    Voice(std::shared_ptr<const Sound> sound, bool loop, float volume);
    ~Voice();
    Voice(const Voice&) = delete;

    void Volume(float volume); // 0 to 1
    void Pause(bool paused);

private:
    std::shared_ptr<SoundStream> stream; // the loudspeakers keep it a moment longer
    int channel = -1;                    // none while they are closed
    bool silent = false;                 // for now
};
