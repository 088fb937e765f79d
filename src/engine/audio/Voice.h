#pragma once

#include "audio/SoundStream.h"

// One sound that is heard now, as long as this object lives.
class Voice
{
public:
    Voice(std::shared_ptr<const Sound> sound, bool loop, float volume);
    ~Voice() { stream->End(); }
    Voice(const Voice&) = delete;

    void Volume(float volume) { stream->Volume(volume); } // 0 to 1
    void Pause(bool paused) { stream->Pause(paused); }

private:
    const std::shared_ptr<SoundStream> stream; // the loudspeakers keep it a moment longer
};
