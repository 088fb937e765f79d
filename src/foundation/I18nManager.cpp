#include "foundation/I18nManager.h"

#include "core/Log.h"
#include "foundation/SavedValue.h"
#include "storage/Files.h"
#include "storage/Records.h"
#include "text/Languages.h"

#include <algorithm>
#include <set>

namespace
{
constexpr const char* kFirstLanguage = "English";
constexpr SavedText chosenLanguage{"Language", kFirstLanguage};

std::set<std::filesystem::path> Inside(const std::filesystem::path& folder)
{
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
        Log::Error(file.string() + ": " + error.what());
    }
}

bool IsKnown(const std::string& language)
{
    const auto names = Languages::Names();
    return std::find(names.begin(), names.end(), language) != names.end();
}
}

void I18nManager::LoadTexts()
{
    for (const auto& folder : Inside(Files::ShippedFolder() / "Texts"))
        for (const auto& file : Inside(folder))
            LoadFile(folder.filename().string(), file);
    const std::string chosen = chosenLanguage();
    Languages::Current(IsKnown(chosen) ? chosen : kFirstLanguage);
}

const std::string& I18nManager::CurrentLanguage()
{
    return Languages::Current();
}

void I18nManager::CurrentLanguage(const std::string& name)
{
    if (!IsKnown(name))
        return;
    chosenLanguage(name);
    Languages::Current(name);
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
