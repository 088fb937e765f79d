#include "social/WordFilterManager.h"

#include "foundation/TableFiles.h"
#include "text/Utf.h"

#include <array>
#include <unordered_set>

namespace
{
constexpr std::size_t kLongestShout = 5, kMostSigns = 3; // capitals, equal signs in a row

std::unordered_set<std::string> badWords;
std::vector<std::string> badParts, harmless; // of eastern languages: see IsEastern

// Japanese and Chinese know no spaces, and Korean hangs endings on its words. Signs such as “ and … are among them.
bool IsEastern(char firstByte)
{
    return static_cast<unsigned char>(firstByte) >= 0xE2;
}

bool IsKorean(char firstByte)
{
    return static_cast<unsigned char>(firstByte) >= 0xEA && static_cast<unsigned char>(firstByte) <= 0xED;
}

// Letters of other languages count, too: a bad word inside a longer one is none.
bool IsLetter(char byte)
{
    return std::isalpha(static_cast<unsigned char>(byte)) || static_cast<unsigned char>(byte) >= 0x80;
}

std::string Mask(std::string_view text)
{
    return std::string(Utf::Length(text), '*');
}

// "amig@s" are friends.
bool IsMail(std::string_view word)
{
    const std::size_t at = word.find('@'), dot = word.find('.', at);
    return at > 0 && dot < word.size() - 1 && dot > at + 2 && IsLetter(word[dot + 1]);
}

bool IsAddress(std::string_view word)
{
    // After dots people forget the space ("Gracias...de nada"), so ends that are words in some language can't count.
    constexpr std::array kEnds = {".com", ".org", ".io", ".ru", ".cn"};
    const std::string lower = Utf::ToLower(word);
    if (lower.find("://") != std::string::npos || lower.starts_with("www.") || IsMail(lower))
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

// Only the beginning makes a Korean word, but "oh", "hey" and the like are written together with a bad one.
bool BeginsKoreanWord(std::string_view text, std::size_t at)
{
    constexpr std::size_t kLetter = 3; // bytes
    constexpr std::array<std::string_view, 6> kShouts = {"아", "야", "이", "개", "아이", "에이"};
    std::size_t start = at;
    while (start >= kLetter && IsKorean(text[start - kLetter]))
        start -= kLetter;
    return start == at || std::ranges::count(kShouts, text.substr(start, at - start)) > 0;
}

// Whether the bad word there belongs to a longer one that isn't.
bool IsHarmless(std::string_view text, std::size_t at, const std::string& word)
{
    if (IsKorean(text[at]) && !BeginsKoreanWord(text, at))
        return true;
    return std::ranges::any_of(harmless,
                               [&](const std::string& longer)
                               {
                                   const std::size_t before = longer.find(word);
                                   return before <= at && text.substr(at - before).starts_with(longer);
                               });
}

std::string ReplaceEastern(std::string text)
{
    for (const std::string& word : badParts)
        for (std::size_t at = text.find(word); at != std::string::npos; at = text.find(word, at + 1))
            if (!IsHarmless(text, at, word))
                text.replace(at, word.size(), Mask(word));
    return text;
}

// The first word of a text. A space is one of its own.
std::string_view FirstWord(std::string_view text)
{
    const auto goesOn = [&](char byte)
    {
        const bool isInside = (byte & 0xC0) == 0x80; // of a letter
        return isInside || (byte != ' ' && IsEastern(byte) == IsEastern(text.front()));
    };
    if (text.front() == ' ')
        return text.substr(0, 1);
    return {text.begin(), std::ranges::find_if_not(text, goesOn)};
}
}

void WordFilterManager::Init()
{
    if (!badWords.empty())
        return;
    for (const auto& [name, words] : TableFiles::Load<Sources>("BadWords"))
        for (const std::string& word : words)
            if (name == "Harmless")
                harmless.push_back(word);
            else if (!word.empty() && IsEastern(word.front()))
                badParts.push_back(word);
            else
                badWords.insert(word);
}

std::string WordFilterManager::Replace(std::string_view text)
{
    std::string result;
    while (!text.empty())
    {
        const std::string_view word = FirstWord(text);
        result += IsEastern(word.front()) ? ReplaceEastern(std::string(word)) : ReplaceInWord(word);
        text.remove_prefix(word.size());
    }
    return result;
}

std::string WordFilterManager::ReplaceInName(std::string_view name)
{
    Init();
    std::string masked = Replace(name);
    return std::ranges::count(masked, '*') > std::ranges::count(name, '*') ? masked : std::string(name);
}
