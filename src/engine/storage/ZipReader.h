#pragma once

#include <filesystem>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

struct zip;

// Reads single files out of a zip archive that stays open, also when another file takes its place on the disk.
class ZipReader
{
public:
    explicit ZipReader(const std::filesystem::path& archive); // throws std::runtime_error

    const std::map<std::string, std::uint64_t, std::less<>>& Files() const { return files; }
    // Empty when there is no such file, or after one line in the log when it is damaged.
    std::optional<std::string> Read(std::string_view name) const;

private:
    struct Closer
    {
        void operator()(zip* archive) const;
    };
    std::string path;
    std::unique_ptr<zip, Closer> archive;
    std::map<std::string, std::uint64_t, std::less<>> files; // with their places in the archive
};
