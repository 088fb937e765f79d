#pragma once

#include <filesystem>
#include <map>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>

struct zip;
struct zip_file;

// Reads single files out of a zip archive that stays open, also when another file takes its place on the disk.
class ZipReader
{
public:
    explicit ZipReader(const std::filesystem::path& archive); // throws std::runtime_error

    const std::map<std::string, std::uint64_t, std::less<>>& Files() const { return files; }
    // Empty when there is no such file, or after one line in the log when it is damaged.
    std::optional<std::string> Read(std::string_view name) const;
    // A part of a file that the archive holds as it is, not compressed; false when it can't be read.
    bool Read(std::string_view name, std::uint64_t offset, std::span<char> part) const;
    std::size_t Size(std::string_view name) const; // as the archive says; 0 when there is no such file

private:
    struct Closer
    {
        void operator()(zip* archive) const;
    };
    struct Ending
    {
        void operator()(zip_file* file) const;
    };
    std::unique_ptr<zip_file, Ending> Begin(std::string_view name) const;

    std::string path;
    std::unique_ptr<zip, Closer> archive;
    std::map<std::string, std::uint64_t, std::less<>> files; // with their places in the archive
};
