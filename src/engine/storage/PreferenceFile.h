#pragma once

#include <filesystem>
#include <map>
#include <memory>
#include <set>
#include <stdexcept>
#include <string>
#include <variant>

struct sqlite3;
struct sqlite3_stmt;

using PreferenceValue = std::variant<int, float, std::string>;
using PreferenceValues = std::map<std::string, PreferenceValue, std::less<>>;

// The table on disk that keeps the preferences. One running game holds it for itself.
class PreferenceFile
{
public:
    struct Damaged : std::runtime_error
    {
        using std::runtime_error::runtime_error;
    };

    // Throws Damaged when this is no such table, std::system_error when it cannot be used now.
    explicit PreferenceFile(const std::filesystem::path& file);

    PreferenceValues Load();

    // Brings these keys to their present values, all or none. A key without a value is removed.
    void Write(const PreferenceValues& values, const std::set<std::string>& keys);

    // Moves what the log has gathered into the file itself. Waits for the disk.
    void FoldIn();

    // Puts a file with just these values in place of an older one, which stays until the new one is whole.
    static void Replace(const std::filesystem::path& file, const PreferenceValues& values);

private:
    struct Closer
    {
        void operator()(sqlite3* database) const;
        void operator()(sqlite3_stmt* statement) const;
    };
    using Statement = std::unique_ptr<sqlite3_stmt, Closer>;

    Statement Prepare(const char* sql);
    void Run(const Statement& statement);
    std::string Ask(const char* sql); // the first word of the answer

    std::unique_ptr<sqlite3, Closer> database;
    Statement begin, commit, rollback, put, remove;
};
