/*
 * Reads the tables of an atlas into lists of pages, parts and pictures, and leaves the pixels
 * where they are until Unpack asks for them. The constructors end in one that builds the Index,
 * which checks the header and loads the tables. Parts are checked against pages and pictures hold
 * spans of parts, so the lists must be built in this order. Names stay views into the bytes of the
 * Index. Damage in the tables throws, damage in the pixels is logged.
 */
#include "draw/AtlasFile.h"

#include "core/Log.h"
#include "draw/HalfSize.h"

#include <algorithm>
#include <fcntl.h>
#include <stdexcept>
#include <sys/stat.h>
#include <unistd.h>
#include <zstd.h>

namespace
{
std::runtime_error Damaged(const std::string& name)
{
    return std::runtime_error("damaged atlas " + name);
}

// One context serves all calls, so they must not overlap. An error code of zstd is a huge number
// and fails the comparison just like a frame of the wrong length.
bool Decompress(std::span<const char> packed, std::span<std::uint32_t> pixels)
{
    static const std::unique_ptr<ZSTD_DCtx, decltype(&ZSTD_freeDCtx)> context(ZSTD_createDCtx(), ZSTD_freeDCtx);
    return ZSTD_decompressDCtx(context.get(), pixels.data(), pixels.size_bytes(), packed.data(), packed.size()) ==
           pixels.size_bytes();
}
}

// Stays the same file when the build puts another one in its place.
class AtlasFile::OpenFile
{
public:
    explicit OpenFile(const std::string& path) : file(open(path.c_str(), O_RDONLY | O_CLOEXEC))
    {
        if (file < 0)
            throw std::runtime_error("can't read atlas " + path);
    }
    ~OpenFile() { close(file); }
    OpenFile(const OpenFile&) = delete;
    OpenFile& operator=(const OpenFile&) = delete;

    std::uint64_t Size() const
    {
        struct stat info = {};
        return fstat(file, &info) == 0 ? static_cast<std::uint64_t>(info.st_size) : 0;
    }
    // pread takes the offset itself, so reads may come in any order. A short read counts as
    // failed.
    bool Read(std::uint64_t offset, std::span<char> part) const
    {
        return pread(file, part.data(), part.size(), static_cast<off_t>(offset)) == static_cast<ssize_t>(part.size());
    }

private:
    const int file;
};

// All before the pixels, as it lies in the file.
class AtlasFile::Index
{
public:
    Index(const std::string& name, std::uint64_t size, const ReadPart& read) : name(name)
    {
        AtlasFormat::Header header;
        const std::span start(reinterpret_cast<char*>(&header), sizeof header);
        if (size < sizeof header || !read(0, start))
            throw Damaged(name);
        if (header.magic != AtlasFormat::kMagic || header.version != AtlasFormat::kVersion)
            throw std::runtime_error("not an atlas of this version: " + name);
        // Widened before multiplying: a count near 2^32 could otherwise wrap around to a small
        // length that passes the check below.
        const std::uint64_t length = sizeof header + uint64_t{header.strips} * sizeof(AtlasFormat::Strip) +
                                     uint64_t{header.pages} * sizeof(AtlasFormat::Page) +
                                     uint64_t{header.pictures} * sizeof(AtlasFormat::Picture) +
                                     uint64_t{header.parts} * sizeof(AtlasFormat::Part) + header.nameBytes;
        // A length beyond the end of the file becomes 0 instead of a huge allocation, and the
        // empty buffer then throws.
        bytes.resize(length <= size ? length : 0);
        if (bytes.empty() || !read(0, bytes))
            throw Damaged(name);

        next = sizeof header;
        strips = Take<AtlasFormat::Strip>(header.strips);
        pages = Take<AtlasFormat::Page>(header.pages);
        pictures = Take<AtlasFormat::Picture>(header.pictures);
        parts = Take<AtlasFormat::Part>(header.parts);
        names = Take<char>(header.nameBytes);
        // Subtracts instead of adding, because offset + size could wrap. In a file of 1000 bytes a
        // strip at 900 may have 100 bytes, while 101 throw.
        for (const AtlasFormat::Strip& strip : strips)
            if (strip.offset > size || strip.size > size - strip.offset)
                throw Damaged(name);
    }

    // With a zero as the last byte, text that begins inside the names ends there too. The offset
    // is compared first, so back() isn't called on empty names.
    std::string_view Text(std::uint32_t offset) const
    {
        if (offset >= names.size() || names.back() != '\0')
            throw Damaged(name);
        return names.data() + offset;
    }

    std::span<const AtlasFormat::Strip> strips;
    std::span<const AtlasFormat::Page> pages;
    std::span<const AtlasFormat::Picture> pictures;
    std::span<const AtlasFormat::Part> parts;

private:
    template <typename T>
    std::span<const T> Take(std::size_t count)
    {
        const auto* const first = reinterpret_cast<const T*>(bytes.data() + next);
        next += count * sizeof(T);
        return {first, count};
    }

    const std::string name;
    std::vector<char> bytes;
    std::size_t next = 0;
    std::span<const char> names;
};

// The strips of the smaller copy follow at once: a page of 100 rows takes 4, so its half begins at
// firstStrip + 4.
AtlasPage AtlasPage::Half() const
{
    return {HalfOf(width), HalfOf(height), firstStrip + static_cast<std::size_t>(Strips()), opaque};
}

AtlasFile::AtlasFile(const std::string& path) : AtlasFile(path, std::make_shared<const OpenFile>(path)) {}

// std::function needs something it can copy, which OpenFile isn't, hence the shared pointer. The
// file stays open as long as a copy of the function exists.
AtlasFile::AtlasFile(const std::string& path, const std::shared_ptr<const OpenFile>& file)
    : AtlasFile(path, file->Size(),
                [file](std::uint64_t offset, std::span<char> part) { return file->Read(offset, part); })
{
}

AtlasFile::AtlasFile(const std::string& name, std::uint64_t size, ReadPart readPart)
    : name(name), read(std::move(readPart)), index(std::make_unique<Index>(name, size, read))
{
    AddPages();
    AddParts();
    AddPictures();
}

// Defaulted here, where Index is complete and unique_ptr can delete it. Moving hands over the
// buffers as they are, so names and spans stay valid.
AtlasFile::~AtlasFile() = default;
AtlasFile::AtlasFile(AtlasFile&&) noexcept = default;
AtlasFile& AtlasFile::operator=(AtlasFile&&) noexcept = default;

void AtlasFile::AddPages()
{
    constexpr std::uint32_t kLongest = 1 << 14; // more is no page, whatever the file says
    for (const AtlasFormat::Page& page : index->pages)
    {
        if (page.width == 0 || page.height == 0 || page.width > kLongest || page.height > kLongest)
            throw Damaged(name);
        pages.push_back(
            {static_cast<int>(page.width), static_cast<int>(page.height), page.firstStrip, page.opaque != 0});
        // Goes on to the smallest copy. Its strips are the last of the page, so if they exist,
        // those of the larger ones do too.
        AtlasPage last = pages.back();
        for (int i = 0; i < AtlasFormat::kSmallerCopies; ++i)
            last = last.Half();
        if (last.firstStrip + static_cast<std::size_t>(last.Strips()) > index->strips.size())
            throw Damaged(name);
    }
}

void AtlasFile::AddParts()
{
    const auto fits = [this](const AtlasFormat::Part& part)
    {
        if (part.page < 0)
            return true;
        const auto page = static_cast<std::size_t>(part.page);
        // The 16-bit values are added as int, so a sum such as 65535 + 1 doesn't wrap to 0.
        return page < pages.size() && part.x + part.w <= pages[page].width && part.y + part.h <= pages[page].height;
    };
    parts.reserve(index->parts.size());
    for (const AtlasFormat::Part& part : index->parts)
    {
        if (!fits(part))
            throw Damaged(name);
        parts.push_back({index->Text(part.name),
                         index->Text(part.parent),
                         part.page,
                         part.x,
                         part.y,
                         part.w,
                         part.h,
                         {part.left, part.top, part.width, part.height},
                         part.pivotX,
                         part.pivotY});
    }
}

void AtlasFile::AddPictures()
{
    pictures.reserve(index->pictures.size());
    for (const AtlasFormat::Picture& picture : index->pictures)
    {
        // Added in 64 bits, or 4294967295 + 2 would wrap to 1 and pass.
        if (uint64_t{picture.firstPart} + picture.partCount > parts.size())
            throw Damaged(name);
        pictures.push_back({index->Text(picture.name),
                            {picture.left, picture.top, picture.width, picture.height},
                            picture.border[0],
                            picture.border[1],
                            picture.border[2],
                            picture.border[3],
                            std::span(parts).subspan(picture.firstPart, picture.partCount)});
    }
}

const AtlasPicture* AtlasFile::Find(std::string_view picture) const
{
    // A binary search, which relies on the file having its pictures sorted. It stops at the first
    // name that isn't smaller, so equality is tested afterwards.
    const auto found = std::ranges::lower_bound(pictures, picture, {}, &AtlasPicture::name);
    return found != pictures.end() && found->name == picture ? &*found : nullptr;
}

// `pixels` must have exactly the size of the strip, or unpacking counts as failed and clears it.
void AtlasFile::Unpack(const AtlasPage& page, int strip, std::span<std::uint32_t> pixels) const
{
    const AtlasFormat::Strip& place = index->strips[page.firstStrip + static_cast<std::size_t>(strip)];
    std::vector<char> packed(place.size);
    if (read(place.offset, packed) && Decompress(packed, pixels))
        return;
    Log::Once(LogLevel::Error, Damaged(name).what());
    std::ranges::fill(pixels, 0); // rather nothing than half of it
}

std::vector<std::uint32_t> AtlasFile::Unpack(const AtlasPage& page) const
{
    const auto width = static_cast<std::size_t>(page.width);
    std::vector<std::uint32_t> pixels(width * static_cast<std::size_t>(page.height));
    const std::size_t length = width * AtlasFormat::kStripRows;
    // The last strip may be shorter: a page of 100 rows comes as 32, 32, 32 and 4.
    for (std::size_t begin = 0; begin < pixels.size(); begin += length)
        Unpack(page, static_cast<int>(begin / length),
               std::span(pixels).subspan(begin, std::min(length, pixels.size() - begin)));
    return pixels;
}
