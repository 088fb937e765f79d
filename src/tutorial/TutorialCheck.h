#pragma once

#include <string>
#include <vector>

// What is wrong in the tables of the tutorials: codes that nobody has added, or that two want for themselves.
std::vector<std::string> CheckTutorials();
