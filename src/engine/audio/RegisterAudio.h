#pragma once

// Makes sounds known to templates.
void RegisterAudio();
