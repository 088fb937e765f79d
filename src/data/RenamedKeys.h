#pragma once

#include "core/OrderedMap.h"

#include <string>
#include <string_view>
#include <vector>

// A key of a data module that has another name by now.
struct RenamedKey
{
    std::string_view module; // as in DataKey::DataCategory; "hospital" stands for all of them
    std::string_view before, now;
};

// Saves of older versions, on this device or from the server, are read as if they had the new names.
// Nobody knows how old a save is, so a line stays for good. What is more than a new name is repaired by its feature.
// A key that ends with numbers, such as "RankNurseItem11", needs a line for each, and a look at who puts it together.
class RenamedKeys
{
public:
    // The latest at the end, for example {DataKey::DataCategory::Currency, "player_gem", DataKey::CurrencyKey::Gems}.
    static inline std::vector<RenamedKey> list{};

    template <class T>
    static void CarryOver(std::string_view module, OrderedMap<std::string, T>& values)
    {
        for (const RenamedKey& key : list)
            if (const T* const old = IsOf(key, module) ? values.Find(key.before) : nullptr)
            {
                const T value = *old;
                values.Remove(std::string(key.before));
                if (!values.Contains(key.now)) // else a newer version has written it since
                    values[std::string(key.now)] = value;
            }
    }

private:
    static bool IsOf(const RenamedKey& key, std::string_view module)
    {
        return module.starts_with(key.module) &&
               module.find_first_not_of("0123456789", key.module.size()) == std::string_view::npos;
    }
};
