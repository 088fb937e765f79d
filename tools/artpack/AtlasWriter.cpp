#include "AtlasWriter.h"

#include "draw/AtlasFormat.h"
#include "draw/HalfSize.h"

#include <algorithm>
#include <fstream>
#include <map>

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
        std::ranges::sort(pictures, {}, [&](const auto& picture) { return NameOf(picture.name); });
        const auto same = std::ranges::adjacent_find(pictures, {}, &AtlasFormat::Picture::name);
        if (same != pictures.end())
            throw std::runtime_error("two pictures are called \"" + std::string(NameOf(same->name)) + "\"");
    }

    std::vector<AtlasFormat::Picture> pictures;
    std::vector<AtlasFormat::Part> parts;
    std::string names;

private:
    std::string_view NameOf(uint32_t offset) const { return names.data() + offset; }

    uint32_t Name(const std::string& text)
    {
        const auto [found, isNew] = offsets.emplace(text, static_cast<uint32_t>(names.size()));
        if (isNew)
            names.append(text).push_back('\0');
        return found->second;
    }

    void Add(const Picture& picture, const Atlas& atlas)
    {
        AtlasFormat::Picture record;
        record.name = Name(picture.name);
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
        if (!picture.findParts || picture.parts.size() < 2)
            return;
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
        record.page = slot.page;
        record.x = static_cast<uint16_t>(slot.x);
        record.y = static_cast<uint16_t>(slot.y);
        record.w = static_cast<uint16_t>(slot.width);
        record.h = static_cast<uint16_t>(slot.height);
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
    out.write(reinterpret_cast<const char*>(records), static_cast<std::streamsize>(count * sizeof(T)));
}

uint64_t Align(uint64_t offset)
{
    return (offset + AtlasFormat::kPageAlignment - 1) / AtlasFormat::kPageAlignment * AtlasFormat::kPageAlignment;
}

// `end` is that of the file so far.
AtlasFormat::Page PlacePage(const Atlas::Page& source, uint64_t& end)
{
    int width = source.image.width, height = source.image.height;
    AtlasFormat::Page page{
        .width = static_cast<uint32_t>(width), .height = static_cast<uint32_t>(height), .opaque = source.opaque};
    const auto place = [&](uint64_t& offset)
    {
        offset = Align(end);
        end = offset + sizeof(uint32_t) * static_cast<uint64_t>(width) * static_cast<uint64_t>(height);
    };
    place(page.offset);
    for (uint64_t& offset : page.smaller)
    {
        width = HalfOf(width);
        height = HalfOf(height);
        place(offset);
    }
    return page;
}

void WritePixels(std::ofstream& out, const AtlasFormat::Page& page, const Image& image)
{
    const auto write = [&out](uint64_t offset, const std::vector<uint32_t>& pixels)
    {
        out.seekp(static_cast<std::streamoff>(offset));
        Write(out, pixels.data(), pixels.size());
    };
    write(page.offset, image.pixels);
    std::vector<uint32_t> last = image.pixels;
    int width = image.width, height = image.height;
    for (const uint64_t offset : page.smaller)
    {
        last = HalfSize(last.data(), width, height);
        width = HalfOf(width);
        height = HalfOf(height);
        write(offset, last);
    }
}
}

void WriteAtlas(const std::filesystem::path& file, const Contents& contents, const Atlas& atlas)
{
    const Records records(contents, atlas);
    const AtlasFormat::Header header{.pages = static_cast<uint32_t>(atlas.Pages().size()),
                                     .pictures = static_cast<uint32_t>(records.pictures.size()),
                                     .parts = static_cast<uint32_t>(records.parts.size()),
                                     .nameBytes = static_cast<uint32_t>(records.names.size())};

    uint64_t end = sizeof header + header.pages * sizeof(AtlasFormat::Page) +
                   header.pictures * sizeof(AtlasFormat::Picture) + header.parts * sizeof(AtlasFormat::Part) +
                   header.nameBytes;
    std::vector<AtlasFormat::Page> pages;
    for (const Atlas::Page& page : atlas.Pages())
        pages.push_back(PlacePage(page, end));

    const std::filesystem::path unfinished = file.string() + ".part";
    std::ofstream out(unfinished, std::ios::binary);
    Write(out, &header, 1);
    Write(out, pages.data(), pages.size());
    Write(out, records.pictures.data(), records.pictures.size());
    Write(out, records.parts.data(), records.parts.size());
    Write(out, records.names.data(), records.names.size());
    for (size_t i = 0; i < pages.size(); ++i)
        WritePixels(out, pages[i], atlas.Pages()[i].image);
    out.close();
    if (!out)
        throw std::runtime_error("can't write " + unfinished.string());
    std::filesystem::rename(unfinished, file);
}
