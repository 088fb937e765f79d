#include "social/WordFilterManager.h"

#include "foundation/TableFiles.h"
#include "text/Utf.h"

#include <array>
#include <unordered_set>

namespace
{
constexpr std::size_t kLongestShout = 5, kMostSigns = 3; // capitals, equal signs in a row

std::unordered_set<std::string> badWords;

// Letters of other languages count, too: a bad word inside a longer one is none.
bool IsLetter(char byte)
{
    return std::isalpha(static_cast<unsigned char>(byte)) || static_cast<unsigned char>(byte) >= 0x80;
}

std::string Mask(std::string_view text)
{
    return std::string(Utf::Length(text), '*');
}

bool IsAddress(std::string_view word)
{
    constexpr std::array kEnds = {".com", ".net", ".org", ".info", ".io", ".de", ".ru", ".cn", ".co", ".me", ".app"};
    const std::string lower = Utf::ToLower(word);
    if (lower.find("://") != std::string::npos || lower.starts_with("www."))
        return true;
    const std::string host = lower.substr(0, lower.find('/'));
    return std::ranges::any_of(kEnds,
                               [&](const std::string_view end)
                               {
                                   const auto at = host.find(end);
                                   return at != std::string::npos && at > 0 &&
                                          (at + end.size() == host.size() || !IsLetter(host[at + end.size()]));
                               });
}

std::string Tame(std::string_view word)
{
    if (badWords.contains(Utf::ToLower(word)))
        return Mask(word);
    const auto isCapital = [](char letter) { return letter >= 'A' && letter <= 'Z'; };
    if (word.size() <= kLongestShout || !std::ranges::all_of(word, isCapital))
        return std::string(word);
    return std::string(word.substr(0, 1)) + Utf::ToLower(word.substr(1));
}

std::string ReplaceInWord(std::string_view text)
{
    if (IsAddress(text))
        return Mask(text);
    std::string result;
    std::size_t equal = 0;
    for (std::size_t at = 0; at < text.size();)
    {
        std::size_t end = at;
        while (end < text.size() && IsLetter(text[end]))
            ++end;
        if (end > at)
            result += Tame(text.substr(at, end - at));
        else
        {
            equal = !result.empty() && result.back() == text[at] ? equal + 1 : 1;
            if (equal <= kMostSigns || std::isdigit(static_cast<unsigned char>(text[at])))
                result += text[at];
            end = at + 1;
        }
        at = end;
    }
    return result;
}
}

void WordFilterManager::Init()
{
    if (!badWords.empty())
        return;
    for (const auto& [name, words] : TableFiles::Load<Sources>("BadWords"))
        badWords.insert(words.begin(), words.end());
}

std::string WordFilterManager::Replace(std::string_view text)
{
    std::string result;
    while (!text.empty())
    {
        const std::size_t end = std::min(text.find(' '), text.size());
        result += ReplaceInWord(text.substr(0, end));
        if (end < text.size())
            result += ' ';
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return result;
}
