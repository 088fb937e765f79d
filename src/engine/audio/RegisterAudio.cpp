#include "audio/RegisterAudio.h"

#include "audio/Sound.h"
#include "audio/SoundSource.h"
#include "scene/Resources.h"

void RegisterAudio()
{
    ComponentTypes::Add<SoundSource>("SoundSource");
    ProvideResources(ResourceKind::Sound, &Sound::Exists);
}
