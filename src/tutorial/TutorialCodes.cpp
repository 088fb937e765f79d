#include "tutorial/TutorialCodes.h"

#include "core/Log.h"

#include <map>

namespace
{
template <class Entry>
struct Codes
{
    const char* name;
    std::map<int, Entry> entries;

    std::optional<Entry> Find(int code) const
    {
        if (const auto found = entries.find(code); found != entries.end())
            return found->second;
        Log::Once(LogLevel::Warning, std::string("tutorial: no ") + name + " has the code " + std::to_string(code));
        return {};
    }

    std::vector<int> All() const
    {
        std::vector<int> codes;
        for (const auto& [code, entry] : entries)
            codes.push_back(code);
        return codes;
    }
};

Codes<TutorialWait> waits{"wait", {}}, advances{"advance", {}};
Codes<TutorialAction> actions{"action", {}};
Codes<std::function<Ref<GameObject>()>> positions{"position", {}};
}

void TutorialCodes::AddWait(int code, TutorialWait wait)
{
    waits.entries[code] = std::move(wait);
}

void TutorialCodes::AddAdvance(int code, TutorialWait advance)
{
    advances.entries[code] = std::move(advance);
}

void TutorialCodes::AddAction(int code, TutorialAction action)
{
    actions.entries[code] = std::move(action);
}

void TutorialCodes::AddPosition(int code, std::function<Ref<GameObject>()> position)
{
    positions.entries[code] = std::move(position);
}

std::optional<TutorialWait> TutorialCodes::Wait(int code)
{
    return waits.Find(code);
}

std::optional<TutorialWait> TutorialCodes::Advance(int code)
{
    return advances.Find(code);
}

std::optional<TutorialAction> TutorialCodes::Action(int code)
{
    return actions.Find(code);
}

Ref<GameObject> TutorialCodes::Position(int code)
{
    const auto position = positions.Find(code);
    if (!position)
        return {};
    Ref<GameObject> object;
    try
    {
        object = (*position)();
    }
    catch (const std::exception&)
    {
    }
    if (!object) // as for whoever taps beside a step that opens a screen
        Log::Once(LogLevel::Info, "tutorial: there is nothing at position " + std::to_string(code));
    return object;
}

std::vector<int> TutorialCodes::All(Kind kind)
{
    switch (kind)
    {
    case Kind::Wait:
        return waits.All();
    case Kind::Advance:
        return advances.All();
    case Kind::Action:
        return actions.All();
    case Kind::Position:
        return positions.All();
    }
    return {};
}
