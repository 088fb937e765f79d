#pragma once

#include "Atlas.h"

#include <filesystem>

// Writes the file that the game reads. It takes the old one's place only when it is complete.
void WriteAtlas(const std::filesystem::path& file, const Contents& contents, const Atlas& atlas);
