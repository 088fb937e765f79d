#pragma once

#include "core/OrderedMap.h"
#include "core/Ref.h"

#include <functional>
#include <string>

// Values that the makers of the game can change without a new version: one JSON object of texts.
class RemoteConfiguration
{
public:
    static inline std::string Url; // empty: there is none

    // The callback comes when the values are there, or are known not to come.
    static void Request(Ref<Entity> owner, std::function<void()> done);

    static std::string Get(const std::string& key, const std::string& otherwise);

private:
    static inline OrderedMap<std::string, std::string> values;
};
