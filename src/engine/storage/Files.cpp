#include "storage/Files.h"

#include <cstdlib>
#include <fstream>
#include <stdexcept>

namespace
{
using std::filesystem::path;

path dataFolder, shippedFolder;

path FindShippedFolder()
{
    if (std::filesystem::is_directory(ASSET_DIR)) // a build finds the files that people edit
        return ASSET_DIR;
    const path program = std::filesystem::read_symlink("/proc/self/exe");
    for (path folder = program.parent_path(); folder != folder.root_path(); folder = folder.parent_path())
        if (std::filesystem::is_directory(folder / "assets/prefabs")) // a build folder has assets of its own
            return folder / "assets";
    return program.parent_path() / "assets";
}

// A file takes its place only once it is whole; a full disk needs the room of one that never will be.
void Replace(const path& file, const std::function<void(const path&)>& write)
{
    if (file.has_parent_path())
        std::filesystem::create_directories(file.parent_path());
    path unfinished = file;
    unfinished += ".part";
    try
    {
        write(unfinished);
        std::filesystem::rename(unfinished, file);
    }
    catch (...)
    {
        std::error_code ignored;
        std::filesystem::remove(unfinished, ignored);
        throw;
    }
}
}

path Files::UserFolder(std::string_view application)
{
    const char* folder = std::getenv("XDG_DATA_HOME");
    if (folder && path(folder).is_absolute())
        return path(folder) / application;
    const char* home = std::getenv("HOME");
    return path(home ? home : ".") / ".local/share" / application;
}

const path& Files::DataFolder()
{
    if (dataFolder.empty())
        throw std::logic_error("the data folder isn't set");
    return dataFolder;
}

void Files::DataFolder(path folder)
{
    std::filesystem::create_directories(folder);
    dataFolder = std::move(folder);
}

const path& Files::ShippedFolder()
{
    if (shippedFolder.empty())
        shippedFolder = FindShippedFolder();
    return shippedFolder;
}

void Files::ShippedFolder(path folder)
{
    shippedFolder = std::move(folder);
}

path Files::Inside(const path& folder, std::string_view name)
{
    const path inner(name);
    const bool leadsOut = inner.is_absolute() || std::find(inner.begin(), inner.end(), "..") != inner.end();
    const bool isOdd = name.find_first_of(std::string_view("\\\0", 2)) != std::string_view::npos;
    if (name.empty() || name == "." || leadsOut || isOdd)
        throw std::invalid_argument("not the name of a file inside a folder: " + std::string(name));
    return folder / inner;
}

std::optional<std::string> Files::Read(const path& file)
{
    std::error_code missing;
    const auto size = std::filesystem::file_size(file, missing);
    std::ifstream stream(file, std::ios::binary);
    if (missing || !stream)
        return {};
    std::string content(size, '\0');
    stream.read(content.data(), static_cast<std::streamsize>(size));
    content.resize(static_cast<size_t>(stream.gcount()));
    return content;
}

void Files::Write(const path& file, std::string_view content)
{
    const auto write = [&](const path& unfinished)
    {
        std::ofstream stream(unfinished, std::ios::binary);
        stream.write(content.data(), static_cast<std::streamsize>(content.size()));
        stream.close();
        if (!stream)
            throw std::filesystem::filesystem_error("cannot write", file, std::make_error_code(std::errc::io_error));
    };
    Replace(file, write);
}

void Files::Copy(const path& from, const path& to)
{
    const auto copy = [&](const path& unfinished)
    { std::filesystem::copy_file(from, unfinished, std::filesystem::copy_options::overwrite_existing); };
    Replace(to, copy);
}
