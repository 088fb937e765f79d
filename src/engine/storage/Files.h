#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

// Whole files, and the two folders that the game knows: the player's and the shipped one.
namespace Files
{
// Where the system wants this application's data to be kept.
std::filesystem::path UserFolder(std::string_view application);

// Where everything that the player has is kept. Must be set first, so that no test writes into a real one.
const std::filesystem::path& DataFolder();
void DataFolder(std::filesystem::path folder);

// What comes with the game: "assets" beside the program or in a folder around it, unless set.
const std::filesystem::path& ShippedFolder();
void ShippedFolder(std::filesystem::path folder);

// Throws std::invalid_argument for a name that would lead out of the folder.
std::filesystem::path Inside(const std::filesystem::path& folder, std::string_view name);

// Empty when there is no such file.
std::optional<std::string> Read(const std::filesystem::path& file);

// Replaces the file whole or not at all, and makes missing folders. Throws std::filesystem::filesystem_error.
void Write(const std::filesystem::path& file, std::string_view content);
void Copy(const std::filesystem::path& from, const std::filesystem::path& to); // the same for a file as it is
}
