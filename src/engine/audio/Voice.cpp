#include "audio/Voice.h"

#include "audio/Audio.h"

Voice::Voice(std::shared_ptr<const Sound> sound, bool loop, float volume)
    : stream(std::make_shared<SoundStream>(std::move(sound), loop))
{
    stream->Volume(volume);
    Audio::Play(stream);
}
