#pragma once

#include <string>
#include <vector>

class Pack;

// Reads every template, scene and clip that is shipped and gives what is wrong in them, each with file and line.
// Components must be registered before; it needs no window.
std::vector<std::string> CheckContent();
std::vector<std::string> CheckContent(const Pack& pack); // what it holds
