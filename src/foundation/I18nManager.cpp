/*
 * Finds a language's folder, hands the terms of each file in it to Languages and then makes that
 * language current. Start-up and the player's choice both go through Use, which changes nothing
 * when the folder is missing. Lookups read whatever language is current then, so LoadTexts has to
 * come first.
 */
#include "foundation/I18nManager.h"

#include "core/Log.h"
#include "foundation/SavedValue.h"
#include "storage/Files.h"
#include "storage/Records.h"
#include "text/Languages.h"

#include <set>

namespace
{
constexpr SavedText chosenLanguage{"Language"};

std::set<std::filesystem::path> Inside(const std::filesystem::path& folder)
{
    // With an error code, a missing folder gives an empty set instead of an exception. The set
    // also sorts the paths, so files load in the same order everywhere.
    std::error_code none;
    const std::filesystem::directory_iterator entries(folder, none);
    return {begin(entries), end(entries)};
}

void LoadFile(const std::string& language, const std::filesystem::path& file)
{
    try
    {
        Languages::Add(language, FromText<Languages::Terms>(Files::Read(file).value_or("{}")));
    }
    catch (const BadValue& error)
    {
        // A malformed file costs only its own terms; the loop in Use goes on with the next.
        Log::Error(file.string() + ": " + error.what());
    }
}

// Reads a language's texts and shows them; false when there is none of that name.
bool Use(const std::string& language)
{
    const std::filesystem::path texts = Files::ShippedFolder() / "Texts", folder = texts / language;
    // The name must match a listed entry exactly, so one such as "../Texts" is refused.
    if (language.empty() || !Inside(texts).contains(folder))
        return false;
    for (const auto& file : Inside(folder))
        LoadFile(language, file);
    Languages::Current(language);
    return true;
}
}

void I18nManager::LoadTexts(const std::string& unlessChosen)
{
    const char* const asked = std::getenv("WARDVALE_LANGUAGE");
    // This language isn't saved, so the player's own choice returns once the variable is gone.
    if (asked && Use(asked))
        return;
    if (asked)
        Log::Error("there are no texts in \"" + std::string(asked) + "\"");
    for (const std::string& language : {chosenLanguage(), unlessChosen, std::string("English")})
        if (Use(language))
            return;
}

const std::string& I18nManager::CurrentLanguage()
{
    return Languages::Current();
}

void I18nManager::CurrentLanguage(const std::string& name)
{
    // Saved only after Use succeeds, so an unknown name can't replace a working choice.
    if (Use(name))
        chosenLanguage(name);
}

bool I18nManager::CheckTermExist(std::string_view term)
{
    return !term.empty() && Languages::HasTerm(term);
}

std::string I18nManager::GetTextI18n(const std::string& term, const ParamValues& paramValues)
{
    std::string text = Languages::Text(term);
    if (text.empty())
        return term;
    Languages::FillIn(text, paramValues);
    return text;
}
