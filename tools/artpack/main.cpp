/*
 * Reads the command line and either packs the drawings of a list into atlases or shows a finished
 * atlas as a PNG. Packing reads the contents once, draws them anew for each scale and writes the
 * dependencies at the end. Wrong usage returns 2, an exception prints its message and returns 1.
 */
#include "AtlasList.h"
#include "AtlasWriter.h"
#include "Sheet.h"

#include <iostream>
#include <span>

namespace
{
constexpr const char* kUsage = R"(artpack draws SVG files and packs them into the atlases of the game.

    artpack pack LIST ATLAS FOLDER PACKAGES
        writes FOLDER/ATLAS@1x.atlas, @2x.atlas and what they were made from; PACKAGES holds the icon set
    artpack sheet FILE PNG [dark]
        shows the pictures of an atlas file
)";

void Pack(const std::filesystem::path& list, const std::string& name, const std::filesystem::path& folder,
          const std::filesystem::path& packages)
{
    // The list's own folder becomes the root of the sources, so the list itself goes on by its
    // bare file name.
    SourceFolder sources(list.parent_path(), packages);
    AtlasList atlases(sources, list.filename());
    const Contents contents = atlases.Read(name);
    std::filesystem::create_directories(folder);
    for (int scale = 1; scale <= atlases.LargestScale(name); ++scale)
        WriteAtlas(folder / (name + "@" + std::to_string(scale) + "x.atlas"), contents, Atlas(contents, scale));
    // Comes last, when the sources have noted what was read. The @1x atlas stands as target for
    // all scales.
    sources.WriteDependencies(folder / (name + ".d"), (folder / (name + "@1x.atlas")).string());
}

int Run(std::span<char*> arguments)
{
    const std::string_view command = arguments.empty() ? "" : arguments[0];
    // The count includes the command: "pack" and its four words make 5.
    if (command == "pack" && arguments.size() == 5)
        Pack(arguments[1], arguments[2], arguments[3], arguments[4]);
    else if (command == "sheet" && (arguments.size() == 3 || arguments.size() == 4))
        DrawSheet(arguments[1], arguments[2], arguments.size() == 4);
    else
    {
        std::cerr << kUsage;
        return 2;
    }
    return 0;
}
}

int main(int count, char** arguments)
{
    try
    {
        return Run(std::span(arguments, static_cast<size_t>(count)).subspan(1));
    }
    catch (const std::exception& error)
    {
        std::cerr << error.what() << '\n';
        return 1;
    }
}
