#pragma once

#include <filesystem>
#include <string>
#include <string_view>

// The player's saved values by key, kept in memory and written once a frame.
// Each has the type it was set with; read as another type it gives the default.
namespace Preferences
{
// Until a file is opened everything stays in memory, as tests want it.
// A damaged file is put aside, and its copy takes its place, which is an hour old at most.
// Throws std::system_error when the file cannot be used, for instance because another running game holds it.
void Open(const std::filesystem::path& file);
void Close();

int GetInt(std::string_view key, int otherwise = 0);
float GetFloat(std::string_view key, float otherwise = 0);
std::string GetString(std::string_view key, std::string_view otherwise = {});

void SetInt(std::string_view key, int value);
void SetFloat(std::string_view key, float value);
void SetString(std::string_view key, std::string_view value);

bool HasKey(std::string_view key);
void DeleteKey(std::string_view key);
void DeleteAll(bool (*except)(std::string_view key) = nullptr);

// Writes what has changed since the last time, all or none: the frame loop calls it once a frame.
void Flush();
bool Failing(); // the last time nothing could be written

// Flushes and tidies the file, which takes a moment: at scene changes, at pause and at quit.
// True once even a power cut leaves everything there.
bool FoldIn();
}
