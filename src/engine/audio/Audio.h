#pragma once

#include <memory>

class SoundStream;

// The loudspeakers. While they are closed everything is silent and otherwise the same.
class Audio
{
public:
    static void Open(); // a machine without sound is only worth a line in the log
    static void Close();
    static void KeepOpen(); // once a frame: unplugged headphones and a server that begins anew silence nothing for good
    static bool IsOpen();
    static float MasterVolume();
    static void MasterVolume(float volume); // 0 to 1, of everything together

    // It is heard with all others from now on, until its end.
    static void Play(std::shared_ptr<SoundStream> stream);
};
