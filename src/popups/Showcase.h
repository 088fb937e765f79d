#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

// For developers: what `--open NAME` does for a popup that its opener has to fill. From a folder's Register function:
//
//     Showcase::Add("UIStoreSmall", [] { StoreSmallController::Open(100); });
class Showcase
{
public:
    static void Add(const std::string& name, std::function<void()> open) { Entries()[name] = std::move(open); }
    static bool Open(const std::string& name)
    {
        const auto found = Entries().find(name);
        if (found == Entries().end())
            return false;
        found->second();
        return true;
    }

    static std::vector<std::string> Names()
    {
        std::vector<std::string> names;
        for (const auto& [name, open] : Entries())
            names.push_back(name);
        return names;
    }

private:
    static std::map<std::string, std::function<void()>>& Entries()
    {
        static std::map<std::string, std::function<void()>> entries;
        return entries;
    }
};
