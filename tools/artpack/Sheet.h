#pragma once

#include <filesystem>

// Shows every picture of an atlas file with its name in one PNG, on a light ground or a dark one.
void DrawSheet(const std::filesystem::path& atlas, const std::filesystem::path& png, bool dark);
