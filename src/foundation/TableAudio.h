#pragma once

#include "foundation/TableFiles.h"

// What kind of sound each one is; who stands in no list is a plain one.
struct TableAudio
{
    std::vector<std::string> audio_loop, audio_music;
    std::vector<std::string> audio_ignore_pause; // begin while all others pause

    static constexpr const char* TABLE_NAME = "Audio";
    static TableAudio LoadLocalCfg();
};
FIELDS(TableAudio, audio_loop, audio_music, audio_ignore_pause)
