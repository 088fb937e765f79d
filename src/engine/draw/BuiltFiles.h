#pragma once

#include <filesystem>
#include <string_view>

// The folder of things that the build made, such as "atlases": with the other shipped files, or still where it made
// them.
std::filesystem::path BuiltFolder(std::string_view name);
