#pragma once

#include "core/GameObject.h"

class Pack;

// The content pack of a monthly event, which another one may replace at any time. What is shown of the old one stays.
class EventPack
{
public:
    // One of its templates; empty when it has none such. The preference `key` holds the version of the pack in `file`.
    Ref<GameObject> Find(const std::string& file, const std::string& key, const std::string& name);

private:
    std::shared_ptr<Pack> pack;
    std::string version; // and its key
};
