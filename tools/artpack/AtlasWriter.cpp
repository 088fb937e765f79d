/*
 * Writes an atlas into one binary file: a header, the tables of strips, pages, pictures and parts,
 * the names, and last the packed pixels. Records flattens pictures and parts into tables that
 * point at parts by index and at names by offset. Pack cuts a page and its smaller copies into
 * strips, which PackedStrips compresses in parallel. WriteAtlas needs all of that finished before
 * it writes, because the header holds the counts and the strip table holds where each strip
 * begins.
 */
#include "AtlasWriter.h"

#include "Parallel.h"
#include "draw/AtlasFormat.h"
#include "draw/HalfSize.h"

#include <algorithm>
#include <fstream>
#include <map>
#include <span>
#include <utility>
#include <zstd.h>

namespace
{
// Turns the pictures into the records of the file.
class Records
{
public:
    Records(const Contents& contents, const Atlas& atlas)
    {
        for (const Picture& picture : contents.Pictures())
            Add(picture, atlas);
        // Sorts by the text, not by its offset. The parts stay where they are, so firstPart still
        // holds afterwards.
        std::ranges::sort(pictures, {}, [&](const auto& picture) { return NameOf(picture.name); });
        // Equal names share one offset, so comparing the numbers is enough, and sorting has made
        // them neighbours.
        const auto same = std::ranges::adjacent_find(pictures, {}, &AtlasFormat::Picture::name);
        if (same != pictures.end())
            throw std::runtime_error("two pictures are called \"" + std::string(NameOf(same->name)) + "\"");
    }

    std::vector<AtlasFormat::Picture> pictures;
    std::vector<AtlasFormat::Part> parts;
    std::string names;

private:
    // The view holds only until names grows again.
    std::string_view NameOf(uint32_t offset) const { return names.data() + offset; }

    uint32_t Name(const std::string& text)
    {
        // A text is stored once and ends with a zero: "bed" at 0 puts the next one at 4. An empty
        // text, such as the parent of a part that has none, takes a single zero.
        const auto [found, isNew] = offsets.emplace(text, static_cast<uint32_t>(names.size()));
        if (isNew)
            names.append(text).push_back('\0');
        return found->second;
    }

    void Add(const Picture& picture, const Atlas& atlas)
    {
        AtlasFormat::Picture record;
        record.name = Name(picture.name);
        // The parts of a picture lie one behind the other, so the first index and a count describe
        // them.
        record.firstPart = static_cast<uint32_t>(parts.size());
        record.partCount = static_cast<uint32_t>(picture.parts.size());
        record.left = static_cast<float>(picture.bounds.left);
        record.top = static_cast<float>(picture.bounds.top);
        record.width = static_cast<float>(picture.bounds.width);
        record.height = static_cast<float>(picture.bounds.height);
        std::ranges::copy(picture.border, record.border);
        pictures.push_back(record);

        for (const PicturePart& part : picture.parts)
            Add(part, atlas.SlotOf(part.image));
        // With a single part, the picture itself already shows it alone.
        if (!picture.findParts || picture.parts.size() < 2)
            return;
        // If bed begins at part 10 and consists of frame and blanket, this adds bed/frame at 10
        // and bed/blanket at 11, with one part each. Both keep the bounds and border of the whole
        // picture.
        record.partCount = 1;
        for (const PicturePart& part : picture.parts)
        {
            record.name = Name(picture.name + "/" + part.name);
            pictures.push_back(record);
            ++record.firstPart;
        }
    }

    void Add(const PicturePart& part, const Atlas::Slot& slot)
    {
        AtlasFormat::Part record;
        record.name = Name(part.name);
        record.parent = Name(part.parent);
        // An empty image has page -1 and no size.
        record.page = slot.page;
        record.x = static_cast<uint16_t>(slot.x);
        record.y = static_cast<uint16_t>(slot.y);
        record.w = static_cast<uint16_t>(slot.width);
        record.h = static_cast<uint16_t>(slot.height);
        // Leads from the drawing's units to places measured from the anchor: with an origin at -50
        // and a scale of 0.5, a left edge at 60 ends up at -20. The pivot is measured from the
        // anchor already, so it is taken as it is.
        record.left = static_cast<float>(part.origin.x + slot.area.left * part.scale);
        record.top = static_cast<float>(part.origin.y + slot.area.top * part.scale);
        record.width = static_cast<float>(slot.area.width * part.scale);
        record.height = static_cast<float>(slot.area.height * part.scale);
        record.pivotX = static_cast<float>(part.pivot.x);
        record.pivotY = static_cast<float>(part.pivot.y);
        parts.push_back(record);
    }

    std::map<std::string, uint32_t> offsets;
};

template <typename T>
void Write(std::ofstream& out, const T* records, size_t count)
{
    // Records go out just as they lie in memory, so changing a type in AtlasFormat changes the
    // file.
    out.write(reinterpret_cast<const char*>(records), static_cast<std::streamsize>(count * sizeof(T)));
}

// Packs the pages and their smaller copies, each strip by itself.
class PackedStrips
{
public:
    void Add(const std::vector<uint32_t>& pixels, int width)
    {
        // A strip holds kStripRows full rows, the last one what is left: were that 64, then 150
        // rows would make strips of 64, 64 and 22. The width must not be 0, as length is divided
        // by.
        const size_t length = static_cast<size_t>(width) * AtlasFormat::kStripRows, first = strips.size();
        // Makes room before the parallel work starts: each call then fills only its own element,
        // and the vector doesn't move under them.
        strips.resize(first + (pixels.size() + length - 1) / length);
        ForEachParallel(strips.size() - first,
                        [&](size_t i)
                        {
                            const auto rows = std::span(pixels).subspan(i * length);
                            strips[first + i] = Compress(rows.first(std::min(length, rows.size())));
                        });
    }

    size_t Count() const { return strips.size(); }
    const std::vector<std::string>& All() const { return strips; }

private:
    static std::string Compress(std::span<const uint32_t> pixels)
    {
        constexpr int kLevel = 9; // unpacks as fast as any; above it takes much longer and gains little
        // ZSTD_compressBound is the worst case, so the result fits; what it doesn't need is cut
        // off at the end.
        std::string packed(ZSTD_compressBound(pixels.size_bytes()), '\0');
        const size_t size = ZSTD_compress(packed.data(), packed.size(), pixels.data(), pixels.size_bytes(), kLevel);
        if (ZSTD_isError(size))
            throw std::runtime_error("can't pack pixels");
        packed.resize(size);
        return packed;
    }

    std::vector<std::string> strips;
};

AtlasFormat::Page Pack(const Atlas::Page& source, PackedStrips& strips)
{
    int width = source.image.width, height = source.image.height;
    // firstStrip has to be taken before anything is added. The smaller copies get no record: their
    // strips follow directly, and their sizes come from using HalfOf again on the size before.
    const AtlasFormat::Page page{.width = static_cast<uint32_t>(width),
                                 .height = static_cast<uint32_t>(height),
                                 .opaque = source.opaque,
                                 .firstStrip = static_cast<uint32_t>(strips.Count())};
    strips.Add(source.image.pixels, width);
    std::vector<uint32_t> last = source.image.pixels;
    for (int i = 0; i < AtlasFormat::kSmallerCopies; ++i)
    {
        // HalfSize needs the size of the copy it reads, so width and height are halved only
        // afterwards.
        last = HalfSize(last.data(), width, height);
        width = HalfOf(width);
        height = HalfOf(height);
        strips.Add(last, width);
    }
    return page;
}
}

void WriteAtlas(const std::filesystem::path& file, const Contents& contents, const Atlas& atlas)
{
    const Records records(contents, atlas);
    PackedStrips packed;
    std::vector<AtlasFormat::Page> pages;
    for (const Atlas::Page& page : atlas.Pages())
        pages.push_back(Pack(page, packed));
    const AtlasFormat::Header header{.strips = static_cast<uint32_t>(packed.Count()),
                                     .pages = static_cast<uint32_t>(pages.size()),
                                     .pictures = static_cast<uint32_t>(records.pictures.size()),
                                     .parts = static_cast<uint32_t>(records.parts.size()),
                                     .nameBytes = static_cast<uint32_t>(records.names.size())};

    // The strips begin behind all the tables, so this sum has to match what is written below,
    // block for block.
    uint64_t end = sizeof header + packed.Count() * sizeof(AtlasFormat::Strip) +
                   pages.size() * sizeof(AtlasFormat::Page) + records.pictures.size() * sizeof(AtlasFormat::Picture) +
                   records.parts.size() * sizeof(AtlasFormat::Part) + records.names.size();
    std::vector<AtlasFormat::Strip> strips;
    // Each strip begins at the old end, which then moves on by its size: from 1000, strips of 300
    // and 200 bytes begin at 1000 and 1300.
    for (const std::string& strip : packed.All())
        strips.push_back({std::exchange(end, end + strip.size()), strip.size()});

    // Lies beside the old file, so that a mere rename can put it in place.
    const std::filesystem::path unfinished = file.string() + ".part";
    std::ofstream out(unfinished, std::ios::binary);
    Write(out, &header, 1);
    Write(out, strips.data(), strips.size());
    Write(out, pages.data(), pages.size());
    Write(out, records.pictures.data(), records.pictures.size());
    Write(out, records.parts.data(), records.parts.size());
    Write(out, records.names.data(), records.names.size());
    for (const std::string& strip : packed.All())
        Write(out, strip.data(), strip.size());
    // Closing writes out what is still buffered, so only now does the stream know of every
    // failure, including one to open the file. The old file is left as it was in that case.
    out.close();
    if (!out)
        throw std::runtime_error("can't write " + unfinished.string());
    std::filesystem::rename(unfinished, file);
}
