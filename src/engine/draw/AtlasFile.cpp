#include "draw/AtlasFile.h"

#include "draw/AtlasFormat.h"

#include <algorithm>
#include <cstring>
#include <fcntl.h>
#include <stdexcept>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>
#include <utility>

// The bytes of the file, brought in by the system when they are first read, or room for bytes from elsewhere.
class AtlasFile::Mapping
{
public:
    explicit Mapping(const std::string& path) : path(path)
    {
        const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
        struct stat info = {};
        if (file >= 0 && fstat(file, &info) == 0 && info.st_size > 0)
        {
            size = static_cast<size_t>(info.st_size);
            bytes = mmap(nullptr, size, PROT_READ, MAP_PRIVATE, file, 0);
        }
        if (file >= 0)
            close(file);
        if (bytes == MAP_FAILED)
            throw std::runtime_error("can't read atlas " + path);
    }
    Mapping(const std::string& name, std::size_t room) : path(name), size(room)
    {
        if (size > 0)
            bytes = mmap(nullptr, size, PROT_READ | PROT_WRITE, MAP_PRIVATE | MAP_ANONYMOUS | MAP_NORESERVE, -1, 0);
        if (bytes == MAP_FAILED)
            throw std::runtime_error("can't read atlas " + path);
    }
    ~Mapping() { munmap(bytes, size); }
    Mapping(const Mapping&) = delete;
    Mapping& operator=(const Mapping&) = delete;

    template <typename T>
    std::span<const T> Records(uint64_t offset, uint64_t count) const
    {
        if (offset % alignof(T) != 0 || offset > size || count > (size - offset) / sizeof(T))
            throw Damaged();
        return {reinterpret_cast<const T*>(static_cast<const char*>(bytes) + offset), static_cast<size_t>(count)};
    }

    std::string_view Text(std::span<const char> names, uint32_t offset) const
    {
        if (offset >= names.size() || names.back() != '\0')
            throw Damaged();
        return names.data() + offset;
    }

    // Of room for bytes from elsewhere.
    std::span<char> Start(uint64_t count = ~uint64_t{0}) const
    {
        return {static_cast<char*>(bytes), static_cast<size_t>(std::min<uint64_t>(count, size))};
    }

    std::runtime_error Damaged() const { return std::runtime_error("damaged atlas " + path); }

private:
    std::string path;
    void* bytes = MAP_FAILED;
    size_t size = 0;
};

namespace
{
bool Fits(const AtlasFormat::Part& part, std::span<const AtlasPage> pages)
{
    if (part.page < 0)
        return true;
    if (static_cast<size_t>(part.page) >= pages.size())
        return false;
    const AtlasPage& page = pages[static_cast<size_t>(part.page)];
    return part.x + part.w <= page.width && part.y + part.h <= page.height;
}
}

// All before the pixels.
uint64_t AtlasFile::IndexSize(const Mapping& bytes)
{
    const auto header = bytes.Records<AtlasFormat::Header>(0, 1)[0];
    return sizeof header + uint64_t{header.pages} * sizeof(AtlasFormat::Page) +
           uint64_t{header.pictures} * sizeof(AtlasFormat::Picture) +
           uint64_t{header.parts} * sizeof(AtlasFormat::Part) + header.nameBytes;
}

AtlasFile::AtlasFile(const std::string& path) : AtlasFile(std::make_unique<Mapping>(path), path) {}

AtlasFile::AtlasFile(const std::string& name, std::size_t size, ReadStart read)
    : AtlasFile(
          [&]
          {
              auto bytes = std::make_unique<Mapping>(name, size);
              if (!read(bytes->Start(sizeof(AtlasFormat::Header))) || !read(bytes->Start(IndexSize(*bytes))))
                  throw bytes->Damaged();
              return bytes;
          }(),
          name)
{
    readPixels = std::move(read);
}

AtlasFile::AtlasFile(std::unique_ptr<Mapping> bytes, const std::string& path) : mapping(std::move(bytes))
{
    const AtlasFormat::Header header = mapping->Records<AtlasFormat::Header>(0, 1)[0];
    if (header.magic != AtlasFormat::kMagic || header.version != AtlasFormat::kVersion)
        throw std::runtime_error("not an atlas of this version: " + path);

    const auto filePages = mapping->Records<AtlasFormat::Page>(sizeof header, header.pages);
    const uint64_t picturesAt = sizeof header + filePages.size_bytes();
    const auto filePictures = mapping->Records<AtlasFormat::Picture>(picturesAt, header.pictures);
    const uint64_t partsAt = picturesAt + filePictures.size_bytes();
    const auto fileParts = mapping->Records<AtlasFormat::Part>(partsAt, header.parts);
    const auto names = mapping->Records<char>(partsAt + fileParts.size_bytes(), header.nameBytes);

    for (const AtlasFormat::Page& page : filePages)
    {
        const auto pixels = mapping->Records<uint32_t>(page.offset, uint64_t{page.width} * page.height);
        AtlasPage& added = pages.emplace_back(
            AtlasPage{static_cast<int>(page.width), static_cast<int>(page.height), page.opaque != 0, pixels});
        uint64_t width = page.width, height = page.height;
        for (size_t i = 0; i < added.smaller.size(); ++i)
        {
            width = (width + 1) / 2;
            height = (height + 1) / 2;
            added.smaller[i] = mapping->Records<uint32_t>(page.smaller[i], width * height).data();
        }
    }

    parts.reserve(fileParts.size());
    for (const AtlasFormat::Part& part : fileParts)
    {
        if (!Fits(part, pages))
            throw mapping->Damaged();
        parts.push_back({mapping->Text(names, part.name),
                         mapping->Text(names, part.parent),
                         part.page,
                         part.x,
                         part.y,
                         part.w,
                         part.h,
                         {part.left, part.top, part.width, part.height},
                         part.pivotX,
                         part.pivotY});
    }

    pictures.reserve(filePictures.size());
    for (const AtlasFormat::Picture& picture : filePictures)
    {
        if (uint64_t{picture.firstPart} + picture.partCount > parts.size())
            throw mapping->Damaged();
        pictures.push_back({mapping->Text(names, picture.name),
                            {picture.left, picture.top, picture.width, picture.height},
                            picture.border[0],
                            picture.border[1],
                            picture.border[2],
                            picture.border[3],
                            std::span(parts).subspan(picture.firstPart, picture.partCount)});
    }
}

void AtlasFile::ReadPixels()
{
    const auto read = std::exchange(readPixels, {});
    if (!read || read(mapping->Start()))
        return;
    const auto pixels = mapping->Start().subspan(mapping->Start(IndexSize(*mapping)).size());
    std::ranges::fill(pixels, 0); // rather nothing than half of it
}

AtlasFile::~AtlasFile() = default;
AtlasFile::AtlasFile(AtlasFile&&) noexcept = default;
AtlasFile& AtlasFile::operator=(AtlasFile&&) noexcept = default;

const AtlasPicture* AtlasFile::Find(std::string_view name) const
{
    const auto found = std::ranges::lower_bound(pictures, name, {}, &AtlasPicture::name);
    return found != pictures.end() && found->name == name ? &*found : nullptr;
}
