/*
 * Takes a command line apart by using it up: what a Take method has read is removed, and End
 * complains about what is left. Settings and words that may stand anywhere should be taken before
 * those that go by position, or they would be mistaken for them.
 */
#include "Arguments.h"

#include "text/Numbers.h"

#include <algorithm>
#include <stdexcept>

std::string Arguments::TakeText(const char* what)
{
    if (words.empty())
        throw std::invalid_argument("The " + std::string(what) + " is missing.");
    std::string word = words.front();
    words.erase(words.begin());
    return word;
}

double Arguments::TakeSeconds(const char* what)
{
    const std::string word = TakeText(what);
    const auto number = Numbers::ParseFloat(word);
    if (!number || *number < 0)
        throw std::invalid_argument("The " + std::string(what) + " is a number of seconds, not \"" + word + "\".");
    return *number;
}

int Arguments::TakeNumber(const char* what)
{
    const std::string word = TakeText(what);
    const auto number = Numbers::ParseInt(word);
    if (!number || *number < 0)
        throw std::invalid_argument("The " + std::string(what) + " is a number, not \"" + word + "\".");
    return *number;
}

int Arguments::TakeNumber(const char* what, int otherwise)
{
    // A negative number still counts as a number here, so it throws instead of giving the default.
    return IsNumber() ? TakeNumber(what) : otherwise;
}

bool Arguments::TakeWord(const char* word)
{
    // Removes the word as often as it occurs.
    return std::erase(words, word) > 0;
}

int Arguments::TakeSetting(const char* name, int otherwise)
{
    const auto found = std::ranges::find(words, name);
    if (found == words.end())
        return otherwise;
    // Reads the value from a copy of the words behind the name. If it is missing or no number,
    // this throws before anything is erased; after it, two words are sure to be there.
    Arguments value({found + 1, words.end()});
    const int number = value.TakeNumber(name);
    words.erase(found, found + 2);
    return number;
}

bool Arguments::IsNumber() const
{
    return !words.empty() && Numbers::ParseInt(words.front());
}

void Arguments::End() const
{
    if (!words.empty())
        throw std::invalid_argument("\"" + words.front() + "\" means nothing here.");
}
