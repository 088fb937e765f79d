/*
 * Maps the numbers in the tutorials' tables to the functions behind them, in four separate tables
 * that live as long as the program. The Add functions fill them and note the place of each call,
 * so that a second claim to a number is remembered as a clash. Lookups hand out copies, or nothing
 * for an unknown number. Clashes are put into words only when asked for, which gives a useful
 * answer once all codes have been added.
 */
#include "tutorial/TutorialCodes.h"

#include "core/Log.h"

#include <map>

namespace
{
// One number space. The same code in two instances, say a wait 14 and an advance 14, is no clash.
template <class Entry>
struct Codes
{
    struct Added
    {
        Entry entry;
        TutorialCodes::Place place;
    };

    const char* name;
    std::map<int, Added> entries = {};
    std::vector<std::string> clashes = {};

    // A repeated call from the same file and line replaces its entry silently; one from elsewhere
    // is noted as a clash and replaces it as well, so the last one wins.
    void Add(int code, Entry entry, TutorialCodes::Place place)
    {
        // Gets a copy of the entry, because the original is moved only in the last line, which
        // runs for new and old codes alike.
        const auto [old, isNew] = entries.try_emplace(code, entry, place);
        if (!isNew && (old->second.place.line() != place.line() ||
                       std::string_view(old->second.place.file_name()) != place.file_name()))
            clashes.push_back(TextOf(place) + ": the tutorials' " + name + " " + std::to_string(code) +
                              " is taken by " + TextOf(old->second.place));
        // Must come after the clash text, which still reads the earlier place.
        old->second = {std::move(entry), place};
    }

    static std::string TextOf(const TutorialCodes::Place& place)
    {
        const std::string_view file = place.file_name();
        // Without a slash rfind gives npos, and npos + 1 is 0, so the whole name stays.
        return std::string(file.substr(file.rfind('/') + 1)) + ":" + std::to_string(place.line());
    }

    std::optional<Entry> Find(int code) const
    {
        if (const auto found = entries.find(code); found != entries.end())
            return found->second.entry;
        Log::Once(LogLevel::Warning, std::string("tutorial: no ") + name + " has the code " + std::to_string(code));
        return {};
    }

    // The next free one is only known once every folder has added its own.
    void TellClashes(std::vector<std::string>& told) const
    {
        // Codes are sorted, so the last is the highest: with 3 and 7 taken it offers 8, not the
        // gap at 4. A clash implies an entry, so the map isn't empty here.
        for (const std::string& clash : clashes)
            told.push_back(clash + "; the next free one is " + std::to_string(entries.rbegin()->first + 1));
    }

    std::vector<int> All() const
    {
        std::vector<int> codes;
        // In ascending order, as the map keeps them.
        for (const auto& [code, entry] : entries)
            codes.push_back(code);
        return codes;
    }
};

Codes<TutorialWait> waits{"wait"}, advances{"advance"};
Codes<TutorialAction> actions{"action"};
Codes<std::function<Ref<GameObject>()>> positions{"position"};
}

void TutorialCodes::AddWait(int code, TutorialWait wait, Place place)
{
    waits.Add(code, std::move(wait), place);
}

void TutorialCodes::AddAdvance(int code, TutorialWait advance, Place place)
{
    advances.Add(code, std::move(advance), place);
}

void TutorialCodes::AddAction(int code, TutorialAction action, Place place)
{
    actions.Add(code, std::move(action), place);
}

void TutorialCodes::AddPosition(int code, std::function<Ref<GameObject>()> position, Place place)
{
    positions.Add(code, std::move(position), place);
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
    // An unknown code has already been logged by Find, so it returns without the second message.
    const auto position = positions.Find(code);
    if (!position)
        return {};
    // A null object and a thrown std::exception end the same way: logged, and an empty Ref.
    try
    {
        if (const Ref<GameObject> object = (*position)())
            return object;
    }
    catch (const std::exception&)
    {
    }
    Log::Once(LogLevel::Info, "tutorial: there is nothing at position " + std::to_string(code));
    return {}; // as for whoever taps beside a step that opens a screen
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

std::vector<std::string> TutorialCodes::Clashes()
{
    // Collected anew on each call; the noted clashes stay, so asking twice gives the same answer.
    std::vector<std::string> told;
    waits.TellClashes(told);
    advances.TellClashes(told);
    actions.TellClashes(told);
    positions.TellClashes(told);
    return told;
}
