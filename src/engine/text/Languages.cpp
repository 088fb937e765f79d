/*
 * Holds the terms of each language, the language in use and those who want to hear of its change,
 * as state shared by the whole program. Text looks only in the current language, HasTerm in all of
 * them. A change stores the new language first and then calls the listeners, so they already get
 * the new texts.
 */
#include "text/Languages.h"

#include "text/Replace.h"

namespace
{
struct LanguageListener
{
    Ref<Entity> owner;
    std::function<void()> call;
};

std::vector<std::pair<std::string, Languages::Terms>> languages;
std::string currentLanguage;
std::vector<std::string> languagesOfDevice;
std::vector<LanguageListener> languageListeners;

// The pointer leads into the vector, so it holds only until another language is added.
Languages::Terms* FindTerms(std::string_view language)
{
    for (auto& [name, terms] : languages)
        if (name == language)
            return &terms;
    return nullptr;
}
}

void Languages::Add(const std::string& language, Terms terms)
{
    Terms* known = FindTerms(language);
    if (!known)
        known = &languages.emplace_back(language, Terms()).second;
    // The new texts win and the rest is carried over: {A: 3} added to {A: 1, B: 2} leaves {A: 3,
    // B: 2}.
    terms.merge(*known); // what is known under another name
    *known = std::move(terms);
}

const std::string& Languages::Current()
{
    return currentLanguage;
}

void Languages::Current(const std::string& language)
{
    if (language == currentLanguage)
        return;
    currentLanguage = language;
    std::erase_if(languageListeners, [](const auto& listener) { return !listener.owner; });
    const auto told = languageListeners; // a listener may add another
    for (const auto& listener : told)
        if (listener.owner)
            listener.call();
}

const std::vector<std::string>& Languages::OfDevice()
{
    return languagesOfDevice;
}

void Languages::OfDevice(std::vector<std::string> codes)
{
    languagesOfDevice = std::move(codes);
}

bool Languages::HasTerm(std::string_view term)
{
    return std::any_of(languages.begin(), languages.end(),
                       [&](const auto& language) { return language.second.contains(term); });
}

// The reference leads into the stored terms, so it must not be kept across an Add.
const std::string& Languages::Text(std::string_view term)
{
    static const std::string none;
    const Terms* terms = FindTerms(currentLanguage);
    if (!terms)
        return none;
    const auto found = terms->find(term);
    return found == terms->end() ? none : found->second;
}

void Languages::FillIn(std::string& text, const OrderedMap<std::string, std::string>& values)
{
    // Goes name by name, so a value that holds the {[NAME]} of a later one gets that filled in as
    // well.
    for (const auto& [name, value] : values)
        Replace(text, "{[" + name + "]}", value);
}

void Languages::WhenChanged(Ref<Entity> owner, std::function<void()> listener)
{
    languageListeners.push_back({owner, std::move(listener)});
}
