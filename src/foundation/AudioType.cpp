/*
 * Turns the text of AUDIO_TYPES into a list of names, in which the value of a type is its index.
 */
#include "foundation/AudioType.h"

#include <vector>

#define TEXT_OF(...) #__VA_ARGS__
// Two steps are needed, as # would otherwise give the text "AUDIO_TYPES" and not the list.
#define TEXT(...) TEXT_OF(__VA_ARGS__)

namespace
{
std::vector<std::string> ReadNames()
{
    // Starts with one empty name to take the first letters; each comma opens the next.
    std::vector<std::string> names{""};
    for (const char letter : std::string_view(TEXT(AUDIO_TYPES)))
        if (letter == ',')
            names.emplace_back();
        else if (letter != ' ')
            names.back() += letter;
    return names;
}
}

const std::string& AudioName(AudioType type)
{
    static const std::vector<std::string> names = ReadNames();
    return names.at(static_cast<std::size_t>(type));
}
