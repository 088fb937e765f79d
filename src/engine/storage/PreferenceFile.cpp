#include "storage/PreferenceFile.h"

#include <optional>
#include <sqlite3.h>
#include <system_error>

namespace
{
// Left to itself SQLite folds the log in after 4 MB, in the midst of a frame.
constexpr const char* kPreferenceSetup = "PRAGMA locking_mode=EXCLUSIVE;"
                                         "PRAGMA journal_mode=WAL;"
                                         "PRAGMA synchronous=NORMAL;"
                                         "PRAGMA wal_autocheckpoint=16000;";
constexpr const char* kPreferenceTable = "CREATE TABLE preferences (key TEXT PRIMARY KEY, value)";

// What may pass, or be mended from outside. Everything else means that the file is damaged.
std::optional<std::errc> PassingError(int result)
{
    switch (result & 0xff) // the rest tells more than anybody needs
    {
    case SQLITE_BUSY:
    case SQLITE_LOCKED:
        return std::errc::device_or_resource_busy;
    case SQLITE_READONLY:
    case SQLITE_CANTOPEN:
    case SQLITE_PERM:
    case SQLITE_AUTH:
        return std::errc::permission_denied;
    case SQLITE_FULL:
        return std::errc::no_space_on_device;
    case SQLITE_IOERR:
        return std::errc::io_error;
    case SQLITE_NOMEM:
        return std::errc::not_enough_memory;
    default:
        return {};
    }
}

void CheckPreferences(sqlite3* database, int result)
{
    if (result == SQLITE_OK || result == SQLITE_DONE || result == SQLITE_ROW)
        return;
    const std::string text = std::string("preferences: ") + sqlite3_errmsg(database);
    if (const auto error = PassingError(result))
        throw std::system_error(std::make_error_code(*error), text);
    throw PreferenceFile::Damaged(text);
}

std::string ReadPreferenceText(sqlite3_stmt* row, int column)
{
    const auto text = static_cast<const char*>(sqlite3_column_blob(row, column));
    return text ? std::string(text, static_cast<size_t>(sqlite3_column_bytes(row, column))) : std::string();
}

PreferenceValue ReadPreference(sqlite3_stmt* row, int column)
{
    switch (sqlite3_column_type(row, column))
    {
    case SQLITE_INTEGER:
        return sqlite3_column_int(row, column);
    case SQLITE_FLOAT:
        return static_cast<float>(sqlite3_column_double(row, column));
    default:
        return ReadPreferenceText(row, column);
    }
}

void BindPreference(sqlite3_stmt* statement, int place, const std::string& text)
{
    sqlite3_bind_text64(statement, place, text.data(), text.size(), SQLITE_STATIC, SQLITE_UTF8);
}

void BindPreference(sqlite3_stmt* statement, int place, int number)
{
    sqlite3_bind_int(statement, place, number);
}

void BindPreference(sqlite3_stmt* statement, int place, float number)
{
    sqlite3_bind_double(statement, place, number);
}
}

void PreferenceFile::Closer::operator()(sqlite3* database) const
{
    sqlite3_close(database);
}

void PreferenceFile::Closer::operator()(sqlite3_stmt* statement) const
{
    sqlite3_finalize(statement);
}

PreferenceFile::PreferenceFile(const std::filesystem::path& file)
{
    sqlite3* opened = nullptr;
    const int result = sqlite3_open(file.c_str(), &opened);
    database.reset(opened);
    CheckPreferences(opened, result);
    if (sqlite3_db_readonly(opened, "main") == 1) // it would fail later, and not say why
        throw std::system_error(std::make_error_code(std::errc::permission_denied), "preferences: " + file.string());
    CheckPreferences(opened, sqlite3_exec(opened, kPreferenceSetup, nullptr, nullptr, nullptr));
    if (Ask("PRAGMA schema_version") == "0") // a new file; one whose table can't be found is damaged
        Run(Prepare(kPreferenceTable));
    begin = Prepare("BEGIN IMMEDIATE");
    commit = Prepare("COMMIT");
    rollback = Prepare("ROLLBACK");
    put = Prepare("INSERT INTO preferences VALUES (?1, ?2) ON CONFLICT (key) DO UPDATE SET value = ?2");
    remove = Prepare("DELETE FROM preferences WHERE key = ?1");
}

PreferenceValues PreferenceFile::Load()
{
    if (const std::string found = Ask("PRAGMA quick_check(1)"); found != "ok")
        throw Damaged("preferences: " + found);
    PreferenceValues values;
    const Statement rows = Prepare("SELECT key, value FROM preferences");
    int result = SQLITE_OK;
    while ((result = sqlite3_step(rows.get())) == SQLITE_ROW)
        values.emplace(ReadPreferenceText(rows.get(), 0), ReadPreference(rows.get(), 1));
    CheckPreferences(database.get(), result);
    return values;
}

void PreferenceFile::Write(const PreferenceValues& values, const std::set<std::string>& keys)
{
    Run(begin);
    try
    {
        for (const std::string& key : keys)
        {
            const auto value = values.find(key);
            const Statement& statement = value == values.end() ? remove : put;
            BindPreference(statement.get(), 1, key);
            if (value != values.end())
                std::visit([&](const auto& plain) { BindPreference(statement.get(), 2, plain); }, value->second);
            Run(statement);
        }
        Run(commit);
    }
    catch (const std::runtime_error&)
    {
        if (!sqlite3_get_autocommit(database.get())) // some errors have rolled back by themselves
            Run(rollback);
        throw;
    }
}

void PreferenceFile::FoldIn()
{
    CheckPreferences(database.get(),
                     sqlite3_wal_checkpoint_v2(database.get(), nullptr, SQLITE_CHECKPOINT_PASSIVE, nullptr, nullptr));
}

void PreferenceFile::Replace(const std::filesystem::path& file, const PreferenceValues& values)
{
    std::filesystem::path unfinished = file;
    unfinished += ".part";
    std::filesystem::remove(unfinished); // left by a game that was killed
    std::set<std::string> keys;
    for (const auto& [key, value] : values)
        keys.insert(key);
    try
    {
        {
            PreferenceFile fresh(unfinished);
            fresh.Write(values, keys);
            fresh.FoldIn(); // closing does it, too, but doesn't tell when the disk is full
        }
        std::filesystem::rename(unfinished, file);
    }
    catch (const std::runtime_error&)
    {
        std::error_code ignored;
        std::filesystem::remove(unfinished, ignored); // a full disk needs its place
        throw;
    }
}

PreferenceFile::Statement PreferenceFile::Prepare(const char* sql)
{
    sqlite3_stmt* statement = nullptr;
    CheckPreferences(database.get(),
                     sqlite3_prepare_v3(database.get(), sql, -1, SQLITE_PREPARE_PERSISTENT, &statement, nullptr));
    return Statement(statement);
}

void PreferenceFile::Run(const Statement& statement)
{
    sqlite3_step(statement.get());
    CheckPreferences(database.get(), sqlite3_reset(statement.get())); // tells how the step went
}

std::string PreferenceFile::Ask(const char* sql)
{
    const Statement question = Prepare(sql);
    CheckPreferences(database.get(), sqlite3_step(question.get()));
    return ReadPreferenceText(question.get(), 0);
}
