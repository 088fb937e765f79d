/*
 * Passes the text of a table to a reader, from the downloaded copy first and from the built-in
 * file if that fails. An exception from deciphering, parsing, the caller's check or the comparison
 * with the built-in table rejects the downloaded copy. An exception over the built-in file goes on
 * to the caller.
 */
#include "foundation/TableFiles.h"

#include "core/Log.h"
#include "foundation/EncryptUtils.h"
#include "foundation/GameConstan.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGaps.h"
#include "storage/Files.h"

#include <nlohmann/json.hpp>

namespace
{
// The copy that the content server delivered for this version of the game, if there is one.
std::optional<std::filesystem::path> Downloaded(const std::string& fileName)
{
    if (GameSetting::_stateDatabase == STATEDATABASE::LOCAL)
        return {};
    // After an update the tables delivered to the former version are passed over until VersionApp
    // matches again.
    if (Preferences::GetString("VersionApp") != GameConstan::AppVersion)
        return {};
    const auto file = Files::Inside(Files::DataFolder() / "Database", fileName);
    return std::filesystem::is_regular_file(file) ? std::optional(file) : std::nullopt;
}

std::string PlainText(const std::filesystem::path& file)
{
    auto text = Files::Read(file);
    if (!text)
        throw std::runtime_error("the file is missing");
    // The database state decides for both folders, so under LIVE the built-in files have to be
    // enciphered too.
    return GameSetting::_stateDatabase == STATEDATABASE::LIVE ? EncryptUtils::DecryptStringDefault(*text)
                                                              : *std::move(text);
}

std::filesystem::path BuiltInFile(const std::string& fileName)
{
    return Files::Inside(Files::ShippedFolder() / "Data", fileName);
}

std::string BuiltIn(const std::string& fileName)
{
    return PlainText(BuiltInFile(fileName));
}

// What a delivered table has to be as complete as. One that the game lacks, such as that of a thirteenth season, is
// measured by the first of its kind.
std::string ModelFor(std::string_view table)
{
    const std::string own = std::string(table) + ".json";
    if (std::filesystem::exists(BuiltInFile(own)))
        return BuiltIn(own);
    // Cuts the digits off the end and puts 1 there: Season13 is measured by Season1.json. If that
    // is missing as well, PlainText throws and the delivered table is refused.
    return BuiltIn(std::string(table.substr(0, table.find_last_not_of("0123456789") + 1)) + "1.json");
}
}

std::string TableFiles::LoadFileJson(std::string_view table)
{
    std::string result;
    // Without a type the delivered text isn't compared with the built-in one.
    Read(table, nullptr, [&](std::string_view text) { result = text; });
    return result;
}

void TableFiles::Read(std::string_view table, const ValueType* type,
                      const std::function<void(std::string_view text)>& read)
{
    const std::string fileName = std::string(table) + ".json";
    if (const auto file = Downloaded(fileName))
    {
        try
        {
            const std::string text = PlainText(*file);
            // The reader may have stored its result before a gap is found, and is then called
            // again with the built-in text. It must therefore replace what it stored, not add to
            // it.
            read(text);
            if (type)
                RefuseGaps(ParseJson(text), ParseJson(ModelFor(table)), *type);
            return;
        }
        catch (const std::exception& error)
        {
            Log::Once(LogLevel::Error,
                      "Database/" + fileName + ": " + error.what() + "; the built-in table is used instead");
        }
    }

    try
    {
        read(BuiltIn(fileName));
    }
    catch (const std::exception& error)
    {
        throw BadValue("Data/" + fileName + ": " + error.what());
    }
}
