/*
 * Sends reported problems to the log or, while Gather runs its work, into the list that Gather
 * returns.
 */
#include "scene/Problems.h"

#include "core/Log.h"

namespace
{
std::vector<std::string>* gathered = nullptr;
}

void Problems::Report(const std::string& text)
{
    if (gathered)
        gathered->push_back(text);
    else
        Log::Once(LogLevel::Error, text);
}

std::vector<std::string> Problems::Gather(const std::function<void()>& work)
{
    std::vector<std::string> found;
    // The list before is put back afterwards, so gatherings can nest.
    const auto before = std::exchange(gathered, &found);
    work();
    gathered = before;
    return found;
}
