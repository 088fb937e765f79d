/*
 * Finds drawings by name and hands out pointers that go on working while the atlases behind them
 * change. One shelf holds the opened atlases, their drawings and the pictures added at run time.
 * Open notes where a drawing lies, and Fill makes its pictures at the first request, or at once if
 * it was filled before. Scale and CloseUp let atlases of the other size take over, and Forget
 * blanks a pack's pictures before its atlases go. Pictures are overwritten in place as long as
 * their number stays the same.
 */
#include "draw/Picture.h"

#include "core/Log.h"
#include "draw/AtlasFile.h"
#include "draw/BuiltFiles.h"
#include "draw/ImagePixels.h"
#include "draw/Texture.h"
#include "scene/Pack.h"

#include <map>
#include <memory>
#include <set>

namespace
{
constexpr float kLargeFrom = 1.25f; // above this a picture of normal size looks blurred

struct Atlas;
using Outgrown = std::vector<std::vector<Picture>>;

// A drawing as the game sees it, put together when it is first asked for. What it holds stays in place when another
// atlas takes over.
struct Drawing
{
    const Atlas* atlas = nullptr;         // that holds it,
    const AtlasPicture* source = nullptr; // until it is put together
    std::vector<Picture> pieces;          // each points at the next
    std::vector<PicturePart> parts;
    std::vector<Picture> partPictures;
    Outgrown before;   // pieces, when it had another number of them
    bool gone = false; // with its pack
};

struct Atlas
{
    explicit Atlas(AtlasFile opened) : file(std::move(opened))
    {
        for (const AtlasPage& page : file.Pages())
            pages.push_back(std::make_unique<Texture>(CopiesOf(page), page.opaque));
    }
    // The unpacking functions hold a pointer to the atlas, so it must stay where it was made; the
    // shelf's map builds it in place.
    Atlas(const Atlas&) = delete;
    Atlas& operator=(const Atlas&) = delete;

    std::vector<std::unique_ptr<PackedPixels>> CopiesOf(AtlasPage page) const
    {
        std::vector<std::unique_ptr<PackedPixels>> copies;
        // The full size comes first, then each copy is half the one before. The function captures
        // the page by value, as the loop goes on to change it.
        for (int i = 0; i <= AtlasFormat::kSmallerCopies; ++i, page = page.Half())
            copies.push_back(std::make_unique<PackedPixels>(page.width, page.height, AtlasFormat::kStripRows,
                                                            [this, page](int strip, std::span<std::uint32_t> rows)
                                                            { file.Unpack(page, strip, rows); }));
        return copies;
    }

    // Declared before the pages and so destroyed after them: they unpack from it.
    const AtlasFile file;
    std::vector<std::unique_ptr<Texture>> pages;
};

struct AddedPicture
{
    explicit AddedPicture(ImagePixels given)
        : image(std::move(given)), texture(image.width, image.height, image.pixels.data())
    {
    }
    // Must stay before the texture, whose constructor takes the size and pixels from it.
    ImagePixels image;
    Texture texture;
};

struct Shelf
{
    bool large = false, open = false;
    std::map<std::string, Atlas> atlases; // by file, those of a pack with its prefix
    std::map<std::string, Drawing, std::less<>> drawings;
    std::map<std::string, AddedPicture> added;
    std::set<std::string> packs; // prefixes of those that were opened
    Outgrown outgrown;           // pictures of parts, of drawings that have another number of them now
};

Shelf& TheShelf()
{
    static Shelf shelf;
    return shelf;
}

// Atlases measure downwards from the anchor.
Rect Upwards(const AtlasRect& rect)
{
    // With top -10 and height 30 a rectangle reaches from 10 above the anchor to 20 below, so its
    // lower edge is at -20.
    return {{rect.left, -rect.top - rect.height}, {rect.width, rect.height}};
}

// The part must lie on a page. Texture rows count downwards, so the lower corner has the larger
// value: rows 100 to 150 of a page 1000 high give 0.15 for uvMin and 0.1 for uvMax.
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

// The old pictures stay where they are: somebody may still point at them.
void MakeRoom(Outgrown& outgrown, std::vector<Picture>& pictures, std::size_t count)
{
    // With the same count the caller overwrites the pictures in place, and pointers to them show
    // the new ones.
    if (pictures.size() == count)
        return;
    // Moving a vector leaves its elements at their addresses, also when the outer vector grows.
    if (!pictures.empty())
        outgrown.push_back(std::move(pictures));
    pictures = std::vector<Picture>(count);
}

void Fill(Shelf& shelf, Drawing& drawing)
{
    const Atlas& atlas = *drawing.atlas;
    // An empty source marks the drawing as filled, so FindIn won't do it again.
    const AtlasPicture& source = *std::exchange(drawing.source, nullptr);
    drawing.parts.resize(source.parts.size());
    MakeRoom(shelf.outgrown, drawing.partPictures, source.parts.size());
    std::vector<Picture> pieces;
    for (std::size_t i = 0; i < source.parts.size(); ++i)
    {
        const AtlasPart& part = source.parts[i];
        drawing.parts[i] = {part.name, part.parent, {part.pivotX, -part.pivotY}, nullptr};
        // Such a part is only a joint: it keeps its place among the parts but adds no piece. Four
        // parts with one joint make three pieces.
        if (part.page < 0)
            continue;
        drawing.partPictures[i] = MakePicture(atlas, source, part);
        drawing.parts[i].picture = &drawing.partPictures[i];
        pieces.push_back(drawing.partPictures[i]);
    }
    MakeRoom(drawing.before, drawing.pieces, pieces.size());
    std::copy(pieces.begin(), pieces.end(), drawing.pieces.begin());
    // Linked only now, since the pointers must lead into the drawing's own vector, not the local
    // one.
    for (std::size_t i = 0; i + 1 < pieces.size(); ++i)
        drawing.pieces[i].next = &drawing.pieces[i + 1];
    // Whoever holds the first piece of an earlier set gets the current one, and through it the
    // rest. There is a front, as MakeRoom puts no empty vector away.
    for (std::vector<Picture>& old : drawing.before)
        old.front() = pieces.empty() ? Picture() : drawing.pieces.front();
}

void Open(Shelf& shelf, const std::string& prefix, const std::string& file, const std::function<AtlasFile()>& read)
{
    try
    {
        // An atlas opened before isn't read again, but its drawings still take over below; that is
        // how a size comes back.
        auto atlas = shelf.atlases.find(prefix + file);
        if (atlas == shelf.atlases.end())
            atlas = shelf.atlases.emplace(prefix + file, read()).first;
        for (const AtlasPicture& picture : atlas->second.file.Pictures())
        {
            Drawing& drawing = shelf.drawings[prefix + std::string(picture.name)];
            const bool isKnown = !drawing.partPictures.empty(); // somebody may show it
            drawing.atlas = &atlas->second;
            drawing.source = &picture;
            drawing.gone = false;
            if (isKnown)
                Fill(shelf, drawing);
        }
    }
    catch (const std::exception& error)
    {
        Log::Error(error.what());
    }
}

// Each atlas once: at the wanted size, or at the only one that it has.
std::vector<std::string> Wanted(const std::vector<std::string>& files, bool large)
{
    std::vector<std::string> wanted;
    for (const std::string& file : files)
    {
        const auto at = file.rfind('@');
        if (at == file.npos || !file.ends_with(".atlas"))
            continue;
        const std::string other = file.substr(0, at) + (file[at + 1] == '1' ? "@2x.atlas" : "@1x.atlas");
        // At normal size, ui@1x, ui@2x and map@2x give ui@1x, and map@2x because it has no
        // counterpart.
        if ((file[at + 1] == '2') == large || std::find(files.begin(), files.end(), other) == files.end())
            wanted.push_back(file);
    }
    return wanted;
}

void OpenShipped(Shelf& shelf)
{
    // Set first, so that a missing folder isn't searched again at every request.
    shelf.open = true;
    const auto folder = BuiltFolder("atlases");
    std::error_code missing;
    std::vector<std::string> files;
    for (const auto& entry : std::filesystem::directory_iterator(folder, missing))
        files.push_back(entry.path().filename());
    if (missing)
        Log::Once(LogLevel::Error, "no pictures in " + folder.string());
    for (const std::string& file : Wanted(files, shelf.large))
        Open(shelf, "", file, [&] { return AtlasFile((folder / file).string()); });
}

void OpenPack(Shelf& shelf, const Pack& pack)
{
    shelf.packs.insert(pack.Prefix());
    for (const std::string& file : Wanted(pack.Under("atlases"), shelf.large))
        Open(shelf, pack.Prefix(), file,
             [&]
             {
                 // The atlas is forgotten before its pack is closed.
                 const auto read = [&pack, file](std::uint64_t offset, std::span<char> part)
                 { return pack.Read(file, offset, part); };
                 return AtlasFile(pack.Prefix() + file, pack.Size(file), read);
             });
}

const Drawing* FindIn(Shelf& shelf, std::string_view name)
{
    const auto found = shelf.drawings.find(name);
    if (found == shelf.drawings.end() || found->second.gone)
        return nullptr;
    if (found->second.source)
        Fill(shelf, found->second);
    return &found->second;
}

// What isn't shipped may have come with a pack.
const Drawing* FindInPacks(Shelf& shelf, std::string_view name)
{
    for (const auto& pack : Pack::All())
    {
        // Packs are opened one by one until the name turns up; the first that has it wins.
        if (!shelf.packs.contains(pack->Prefix()))
            OpenPack(shelf, *pack);
        if (const Drawing* const found = FindIn(shelf, pack->Prefix() + std::string(name)))
            return found;
    }
    return nullptr;
}

const Drawing* FindDrawing(std::string_view name)
{
    Shelf& shelf = TheShelf();
    if (!shelf.open)
        OpenShipped(shelf);
    // The pack in a name must be open before FindIn looks, or its drawings aren't on the shelf
    // yet.
    if (const auto pack = Pack::Of(name).first; pack && !shelf.packs.contains(pack->Prefix()))
        OpenPack(shelf, *pack);
    if (const Drawing* const found = FindIn(shelf, name))
        return found;
    return name.find(':') == name.npos ? FindInPacks(shelf, name) : nullptr;
}
}

const Picture* Pictures::Find(std::string_view name)
{
    const Drawing* const drawing = FindDrawing(name);
    // A drawing made only of joints has no pieces and gives nullptr here, while Parts still lists
    // it.
    return drawing && !drawing->pieces.empty() ? &drawing->pieces.front() : nullptr;
}

std::span<const PicturePart> Pictures::Parts(std::string_view name)
{
    const Drawing* const drawing = FindDrawing(name);
    return drawing ? std::span(drawing->parts) : std::span<const PicturePart>();
}

void Pictures::Add(const std::string& name, ImagePixels image)
{
    // A name that was added before keeps its first picture.
    const auto [added, isNew] = TheShelf().added.try_emplace(name, std::move(image));
    if (!isNew)
        return;
    Texture& texture = added->second.texture;
    const Vec2 size{static_cast<float>(texture.Width()), static_cast<float>(texture.Height())};
    // Puts the anchor in the middle: 640 by 480 reaches from -320, -240 to 320, 240.
    const Rect rect{size * -0.5f, size};
    TheShelf().drawings[name].pieces = {
        {.texture = &texture, .uvMin = {0, 1}, .uvMax = {1, 0}, .rect = rect, .whole = rect}};
}

void Pictures::Scale(float windowScale)
{
    Shelf& shelf = TheShelf();
    const bool large = windowScale > kLargeFrom;
    if (large == shelf.large)
        return;
    shelf.large = large;
    // Before the first request it is enough to note the size, as FindDrawing then opens the right
    // one. Atlases of the other size stay on the shelf.
    if (shelf.open)
        OpenShipped(shelf);
    for (const auto& pack : Pack::All())
        if (shelf.packs.contains(pack->Prefix()))
            OpenPack(shelf, *pack);
}

void Pictures::CloseUp(const std::string& atlas, bool close)
{
    Shelf& shelf = TheShelf();
    if (shelf.large)
        return;
    // Has to come first: opened later, the shipped atlases would take over again and undo the
    // close-up.
    if (!shelf.open)
        OpenShipped(shelf);
    const std::string file = atlas + (close ? "@2x.atlas" : "@1x.atlas");
    Open(shelf, "", file, [&] { return AtlasFile((BuiltFolder("atlases") / file).string()); });
}

void Pictures::Forget(const std::string& prefix)
{
    Shelf& shelf = TheShelf();
    if (shelf.packs.erase(prefix) == 0)
        return;
    for (auto& [name, drawing] : shelf.drawings)
        if (name.starts_with(prefix))
        {
            // Blanked in place, since pointers to them may still be held, and before the atlases
            // are erased below, which takes their textures along.
            std::ranges::fill(drawing.pieces, Picture());
            std::ranges::fill(drawing.partPictures, Picture());
            for (std::vector<Picture>& old : drawing.before)
                old.front() = {};
            drawing.parts.clear();
            // The entry stays, though its source may point into an atlas that is about to go. This
            // mark keeps FindIn away from it until Open sets both anew.
            drawing.gone = true;
        }
    std::erase_if(shelf.atlases, [&](const auto& entry) { return entry.first.starts_with(prefix); });
}
