#pragma once

#include <string>
#include <vector>

// What is wrong in the texts: files that can't be read, and terms that a template names but nobody has written.
std::vector<std::string> CheckTexts();
