#include "draw/Picture.h"

#include "core/Log.h"
#include "draw/AtlasFile.h"
#include "draw/BuiltFiles.h"
#include "draw/Texture.h"

#include <map>
#include <memory>

namespace
{
constexpr float kLargeFrom = 1.25f; // above this a picture of normal size looks blurred

// A drawing as the game sees it. What it holds stays in place when another atlas takes over.
struct Drawing
{
    std::vector<Picture> pieces; // each points at the next
    std::vector<PicturePart> parts;
    std::vector<Picture> partPictures;
};

struct Atlas
{
    explicit Atlas(const std::filesystem::path& path) : file(path.string())
    {
        for (const AtlasPage& page : file.Pages())
            pages.push_back(std::make_unique<Texture>(page.width, page.height, page.pixels.data(), page.opaque));
    }
    AtlasFile file;
    std::vector<std::unique_ptr<Texture>> pages;
};

struct Shelf
{
    bool large = false, open = false;
    std::map<std::filesystem::path, Atlas> atlases;
    std::map<std::string, Drawing, std::less<>> drawings;
};

Shelf& TheShelf()
{
    static Shelf shelf;
    return shelf;
}

// Atlases measure downwards from the anchor.
Rect Upwards(const AtlasRect& rect)
{
    return {{rect.left, -rect.top - rect.height}, {rect.width, rect.height}};
}

Picture MakePicture(const Atlas& atlas, const AtlasPicture& source, const AtlasPart& part)
{
    Texture* const page = atlas.pages[static_cast<std::size_t>(part.page)].get();
    const Vec2 texel{1 / static_cast<float>(page->Width()), 1 / static_cast<float>(page->Height())};
    const auto point = [texel](int x, int y) { return Vec2{static_cast<float>(x), static_cast<float>(y)} * texel; };
    return {.texture = page,
            .uvMin = point(part.x, part.y + part.h),
            .uvMax = point(part.x + part.w, part.y),
            .rect = Upwards(part.place),
            .whole = Upwards(source.bounds),
            .left = source.borderLeft,
            .top = source.borderTop,
            .right = source.borderRight,
            .bottom = source.borderBottom,
            .opaque = page->Opaque()};
}

void Fill(Drawing& drawing, const Atlas& atlas, const AtlasPicture& source)
{
    drawing.parts.resize(source.parts.size());
    drawing.partPictures.resize(source.parts.size());
    std::vector<Picture> pieces;
    for (std::size_t i = 0; i < source.parts.size(); ++i)
    {
        const AtlasPart& part = source.parts[i];
        drawing.parts[i] = {part.name, part.parent, {part.pivotX, -part.pivotY}, nullptr};
        if (part.page < 0)
            continue;
        drawing.partPictures[i] = MakePicture(atlas, source, part);
        drawing.parts[i].picture = &drawing.partPictures[i];
        pieces.push_back(drawing.partPictures[i]);
    }
    if (drawing.pieces.size() != pieces.size())
        drawing.pieces.resize(pieces.size());
    std::copy(pieces.begin(), pieces.end(), drawing.pieces.begin());
    for (std::size_t i = 0; i + 1 < pieces.size(); ++i)
        drawing.pieces[i].next = &drawing.pieces[i + 1];
}

void Open(Shelf& shelf, const std::filesystem::path& path)
{
    try
    {
        const Atlas& atlas = shelf.atlases.try_emplace(path, path).first->second;
        for (const AtlasPicture& picture : atlas.file.Pictures())
            Fill(shelf.drawings[std::string(picture.name)], atlas, picture);
    }
    catch (const std::exception& error)
    {
        Log::Error(error.what());
    }
}

// Each atlas once: at the wanted size, or at the only one that it has.
void OpenAll(Shelf& shelf)
{
    shelf.open = true;
    const auto folder = BuiltFolder("atlases");
    std::error_code missing;
    for (const auto& entry : std::filesystem::directory_iterator(folder, missing))
    {
        const std::string file = entry.path().filename();
        const auto at = file.rfind('@');
        if (at == file.npos || !file.ends_with(".atlas"))
            continue;
        const auto other = folder / (file.substr(0, at) + (file[at + 1] == '1' ? "@2x.atlas" : "@1x.atlas"));
        if ((file[at + 1] == '2') == shelf.large || !std::filesystem::exists(other))
            Open(shelf, entry.path());
    }
    if (missing)
        Log::Once(LogLevel::Error, "no pictures in " + folder.string());
}

const Drawing* FindDrawing(std::string_view name)
{
    Shelf& shelf = TheShelf();
    if (!shelf.open)
        OpenAll(shelf);
    const auto found = shelf.drawings.find(name);
    return found == shelf.drawings.end() ? nullptr : &found->second;
}
}

const Picture* Pictures::Find(std::string_view name)
{
    const Drawing* const drawing = FindDrawing(name);
    return drawing && !drawing->pieces.empty() ? &drawing->pieces.front() : nullptr;
}

std::span<const PicturePart> Pictures::Parts(std::string_view name)
{
    const Drawing* const drawing = FindDrawing(name);
    return drawing ? std::span(drawing->parts) : std::span<const PicturePart>();
}

void Pictures::Scale(float windowScale)
{
    Shelf& shelf = TheShelf();
    const bool large = windowScale > kLargeFrom;
    if (large == shelf.large)
        return;
    shelf.large = large;
    if (shelf.open)
        OpenAll(shelf);
}
