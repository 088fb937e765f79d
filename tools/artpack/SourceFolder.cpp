/*
 * Resolves names against the folder of the drawings or that of the packages and notes each
 * resolved path in one set. Drawings are parsed at the first request and shared from then on.
 * WriteDependencies turns the set into a make rule, so it comes after the loading whose files the
 * rule must name.
 */
#include "SourceFolder.h"

#include "text/Replace.h"

#include <fnmatch.h>
#include <fstream>

namespace
{
// As ninja reads it: a space would end the name.
std::string Escaped(std::string path)
{
    Replace(path, " ", "\\ ");
    return path;
}
}

std::filesystem::path SourceFolder::Note(const std::filesystem::path& path)
{
    read.insert(path.string());
    return path;
}

std::shared_ptr<const Drawing> SourceFolder::Load(const std::string& file)
{
    std::shared_ptr<const Drawing>& drawing = drawings[file];
    if (!drawing)
        drawing = std::make_shared<const Drawing>(XmlFile(Path(file)));
    return drawing;
}

std::vector<std::string> SourceFolder::Find(const std::string& pattern)
{
    const std::filesystem::path parent = std::filesystem::path(pattern).parent_path();
    std::set<std::string> found;
    // Path notes the folder itself too, so a file that is added or removed later makes the atlas
    // out of date.
    for (const auto& entry : std::filesystem::directory_iterator(Path(parent.string())))
    {
        const std::string file = (parent / entry.path().filename()).string();
        if (fnmatch(pattern.c_str(), file.c_str(), FNM_PATHNAME) == 0)
            found.insert(file);
    }
    return {found.begin(), found.end()};
}

void SourceFolder::WriteDependencies(const std::filesystem::path& file, const std::string& target) const
{
    std::ofstream out(file);
    out << Escaped(target) << ':';
    for (const std::string& path : read)
        out << " \\\n  " << Escaped(path);
    out << '\n';
    // Without the flush, a write that fails late would show up only in the destructor, which keeps
    // quiet about it.
    if (!out.flush())
        throw std::runtime_error("can't write " + file.string());
}
