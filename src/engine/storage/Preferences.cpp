#include "storage/Preferences.h"

#include "core/Clocks.h"
#include "core/Log.h"
#include "storage/PreferenceFile.h"

namespace
{
std::unique_ptr<PreferenceFile> preferenceFile;
PreferenceValues preferences;
std::set<std::string> changedPreferences;
std::filesystem::path preferenceCopy;
double nextPreferenceCopy = 0; // by the real clock
bool preferencesFail = false;

template <class T, class Default>
T GetPreference(std::string_view key, Default otherwise)
{
    const auto found = preferences.find(key);
    const T* value = found == preferences.end() ? nullptr : std::get_if<T>(&found->second);
    return value ? *value : T(otherwise);
}

void SetPreference(std::string_view key, PreferenceValue value)
{
    const auto found = preferences.find(key);
    if (found == preferences.end())
        preferences.emplace(key, std::move(value));
    else if (found->second == value)
        return;
    else
        found->second = std::move(value);
    changedPreferences.emplace(key);
}

void OpenPreferences(const std::filesystem::path& file)
{
    auto opened = std::make_unique<PreferenceFile>(file);
    preferences = opened->Load();
    preferenceFile = std::move(opened);
}

std::filesystem::path CopyOf(const std::filesystem::path& file)
{
    return file.string() + ".copy";
}

void PutPreferencesAside(const std::filesystem::path& file)
{
    for (const char* ending : {"", "-wal"})
    {
        std::error_code missing;
        std::filesystem::rename(file.string() + ending, file.string() + ".damaged" + ending, missing);
    }
}

bool OpenCopy(const std::filesystem::path& file)
{
    std::error_code missing;
    std::filesystem::rename(CopyOf(file), file, missing);
    if (missing)
        return false;
    try
    {
        OpenPreferences(file);
        return true;
    }
    catch (const PreferenceFile::Damaged&)
    {
        std::filesystem::remove(file);
        return false;
    }
}

// For a start that finds the file damaged. It is made of what is in memory, as a file may also be damaged while the
// game holds it. Waits for the disk.
void CopyPreferences()
{
    constexpr double kApart = 1800; // seconds: with a long level after them less than an hour is lost
    if (Clocks::Real() < nextPreferenceCopy)
        return;
    PreferenceFile::Replace(preferenceCopy, preferences);
    nextPreferenceCopy = Clocks::Real() + kApart;
}
}

void Preferences::Open(const std::filesystem::path& file)
{
    Close();
    if (file.has_parent_path())
        std::filesystem::create_directories(file.parent_path());
    std::error_code missing;
    const bool isLost = std::filesystem::file_size(file, missing) == 0 || missing; // as a power cut may leave it
    try
    {
        if (isLost && std::filesystem::exists(CopyOf(file)))
            throw PreferenceFile::Damaged("preferences: the file is lost");
        OpenPreferences(file);
    }
    catch (const PreferenceFile::Damaged& damage)
    {
        PutPreferencesAside(file);
        const bool hasCopy = OpenCopy(file);
        if (!hasCopy)
            OpenPreferences(file);
        Log::Error(std::string(damage.what()) + ", put aside and " +
                   (hasCopy ? "replaced by its copy: " : "begun anew: ") + file.string());
    }
    preferenceCopy = CopyOf(file);
    nextPreferenceCopy = 0;
}

void Preferences::Close()
{
    Flush();
    preferenceFile.reset();
    preferences.clear();
    changedPreferences.clear();
    preferencesFail = false;
}

int Preferences::GetInt(std::string_view key, int otherwise)
{
    return GetPreference<int>(key, otherwise);
}

float Preferences::GetFloat(std::string_view key, float otherwise)
{
    return GetPreference<float>(key, otherwise);
}

std::string Preferences::GetString(std::string_view key, std::string_view otherwise)
{
    return GetPreference<std::string>(key, otherwise);
}

void Preferences::SetInt(std::string_view key, int value)
{
    SetPreference(key, value);
}

void Preferences::SetFloat(std::string_view key, float value)
{
    SetPreference(key, value);
}

void Preferences::SetString(std::string_view key, std::string_view value)
{
    SetPreference(key, std::string(value));
}

bool Preferences::HasKey(std::string_view key)
{
    return preferences.contains(key);
}

void Preferences::DeleteKey(std::string_view key)
{
    const auto found = preferences.find(key);
    if (found == preferences.end())
        return;
    changedPreferences.insert(found->first);
    preferences.erase(found);
}

void Preferences::DeleteAll(bool (*except)(std::string_view key))
{
    std::erase_if(preferences,
                  [except](const auto& preference)
                  {
                      const bool gone = !except || !except(preference.first);
                      if (gone)
                          changedPreferences.insert(preference.first);
                      return gone;
                  });
    nextPreferenceCopy = 0; // what is deleted shall be gone from there, too
}

void Preferences::Flush()
{
    if (changedPreferences.empty())
        return;
    try
    {
        if (preferenceFile)
            preferenceFile->Write(preferences, changedPreferences);
        changedPreferences.clear();
        preferencesFail = false;
    }
    catch (const std::runtime_error& error) // a full disk, say: the next frame tries again
    {
        preferencesFail = true;
        Log::Once(LogLevel::Error, error.what());
    }
}

bool Preferences::Failing()
{
    return preferencesFail;
}

bool Preferences::FoldIn()
{
    Flush();
    if (!preferenceFile)
        return true;
    try
    {
        preferenceFile->FoldIn();
        CopyPreferences();
        return !preferencesFail;
    }
    catch (const std::runtime_error& error)
    {
        Log::Once(LogLevel::Error, error.what());
        return false;
    }
}
