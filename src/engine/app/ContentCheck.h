#pragma once

#include <memory>
#include <string>
#include <vector>

class Pack;

// Reads every template, scene and clip that is shipped and gives what is wrong in them, each with file and line.
// Components must be registered before; it needs no window.
// What isn't shipped may stand in the packs, which are read, too.
std::vector<std::string> CheckContent(const std::vector<std::shared_ptr<Pack>>& packs = {});
