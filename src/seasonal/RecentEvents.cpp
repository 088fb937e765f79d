/*
 * Keeps the six latest event ids in a module's stored text and returns the older ones that drop
 * out, oldest first.
 */
#include "seasonal/RecentEvents.h"

#include "data/StoredJson.h"

#include <algorithm>

std::vector<int> RecentEvents::Begin(DataManagerBase& module, std::string_view key, int before, int id)
{
    constexpr std::size_t kKept = 6;
    const std::string text = module.GetString(key);
    auto recent = text.empty() ? std::vector<int>() : StoredJson::Load<std::vector<int>>(std::string(key), text);
    for (const int event : {before, id})
    {
        // Erasing first moves a known id to the end instead of listing it twice: {3, 5} with 3
        // before and 7 now becomes {5, 3, 7}. Zero stands for no event.
        std::erase(recent, event);
        if (event != 0)
            recent.push_back(event);
    }
    const auto kept = recent.end() - static_cast<std::ptrdiff_t>(std::min(recent.size(), kKept));
    std::vector<int> old(recent.begin(), kept);
    recent.erase(recent.begin(), kept);
    module.SetString(key, ToText(recent));
    return old;
}
