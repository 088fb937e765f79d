/*
 * Lists the .xml files below prefabs, scenes and clips of one folder and serves them by relative
 * path, such as "scenes/menu.xml". Has, Read, Under and Version go by the index that Search built,
 * so a new or changed file shows there only after another Search.
 */
#include "scene/ContentFiles.h"

#include "storage/Files.h"

FolderFiles::FolderFiles(std::filesystem::path folder) : folder(std::move(folder))
{
    Search();
}

FolderFiles& FolderFiles::Shipped()
{
    static FolderFiles files(Files::ShippedFolder());
    return files;
}

void FolderFiles::Search()
{
    namespace fs = std::filesystem;
    files.clear();
    for (const char* const part : {"prefabs", "scenes", "clips"})
    {
        // A missing folder gives an empty walk here instead of an exception.
        std::error_code missing;
        for (const auto& entry : fs::recursive_directory_iterator(folder / part, missing))
            if (entry.path().extension() == ".xml")
                files[entry.path().lexically_relative(folder).generic_string()] =
                    entry.last_write_time().time_since_epoch().count();
    }
}

std::optional<std::string> FolderFiles::Read(std::string_view file) const
{
    return Has(file) ? Files::Read(folder / file) : std::nullopt;
}

std::vector<std::string> FolderFiles::Under(std::string_view part) const
{
    // The slash keeps "scenes" from matching "scenes2/a.xml".
    const std::string start = std::string(part) + "/";
    std::vector<std::string> found;
    for (auto file = files.lower_bound(start); file != files.end() && file->first.starts_with(start); ++file)
        found.push_back(file->first);
    return found;
}

std::int64_t FolderFiles::Version(std::string_view file) const
{
    // 0 stands for a file that isn't in the index.
    const auto found = files.find(file);
    return found == files.end() ? 0 : found->second;
}
