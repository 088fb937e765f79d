/*
 * Holds each language against the English one, in both directions, and looks for letters that
 * can't be drawn. English goes through the same loop, where only its letters can be at fault.
 */
#include "foundation/TranslationCheck.h"

#include "draw/Font.h"
#include "text/Utf.h"

#include <regex>
#include <set>

namespace
{
std::set<std::string> Values(const std::string& text)
{
    // Finds "{[", then anything up to the first "]}", as in "{[0]}". The results go into a set, so
    // a translation may put its values in another order or repeat one.
    static const std::regex value(R"(\{\[[^\]]*\]\})");
    return {std::sregex_token_iterator(text.begin(), text.end(), value), {}};
}

// The first letter that would show as a question mark; empty when there is none.
std::string UnknownLetter(std::string_view text)
{
    // TakeFirst shortens the view by the letter it returns, which brings the loop to its end. A
    // line break needs no picture in a font.
    while (!text.empty())
        if (const char32_t letter = Utf::TakeFirst(text); letter != '\n' && !Fonts::Have(letter))
        {
            std::string found;
            Utf::Append(found, letter);
            return found;
        }
    return {};
}
}

std::vector<std::string> CheckTranslations(const TextsByLanguage& texts)
{
    std::vector<std::string> problems;
    // Throws when the English texts are absent.
    const Languages::Terms& english = texts.at("English");
    for (const auto& [language, terms] : texts)
    {
        const auto tell = [&, &language = language](const std::string& term, const std::string& what)
        { problems.push_back("Texts/" + language + ": \"" + term + "\" " + what); };
        for (const auto& [term, text] : english)
            if (!terms.contains(term))
                tell(term, "is missing");
        for (const auto& [term, text] : terms)
        {
            const auto original = english.find(term);
            if (original == english.end())
                tell(term, "isn't in the English texts");
            else if (Values(text) != Values(original->second))
                tell(term, "has other values to fill in than the English text");
            // This stands apart from the chain above, so a term can be told for its letters as
            // well as for its values.
            if (const std::string letter = UnknownLetter(text); !letter.empty())
                tell(term, "has a letter that no font has: " + letter);
        }
    }
    return problems;
}
