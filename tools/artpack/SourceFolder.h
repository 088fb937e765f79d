#pragma once

#include "Drawing.h"

#include <filesystem>
#include <map>
#include <memory>
#include <set>

// The folder of the drawings. It reads each file once and remembers what was read, so that the build knows when an
// atlas is out of date.
class SourceFolder
{
public:
    SourceFolder(std::filesystem::path folder, std::filesystem::path packages)
        : folder(std::move(folder)), packages(std::move(packages))
    {
    }

    std::filesystem::path Path(const std::string& file) { return Note(folder / file); }

    // A file of an installed package.
    std::filesystem::path PackagePath(const std::string& file) { return Note(packages / file); }

    std::shared_ptr<const Drawing> Load(const std::string& file);

    // Files whose name fits a pattern such as "ui/*.svg", in order.
    std::vector<std::string> Find(const std::string& pattern);

    void WriteDependencies(const std::filesystem::path& file, const std::string& target) const;

private:
    std::filesystem::path Note(const std::filesystem::path& path);

    std::filesystem::path folder, packages;
    std::map<std::string, std::shared_ptr<const Drawing>> drawings;
    std::set<std::string> read;
};
