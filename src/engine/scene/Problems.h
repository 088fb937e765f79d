#pragma once

#include <functional>
#include <string>
#include <vector>

// What is wrong in content files, each with its file and line.
namespace Problems
{
// Logged once; the game goes on without the faulty part.
void Report(const std::string& text);

// Everything that is reported while the work runs. It isn't logged then.
std::vector<std::string> Gather(const std::function<void()>& work);
}
