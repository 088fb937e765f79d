/*
 * Opens a zip archive once and serves its files by name from then on. The constructor puts the
 * names into a sorted map, where both Read methods and Size look up a file's place in the archive.
 * Begin opens a file for the two Reads, and its handle closes itself when they return.
 */
#include "storage/ZipReader.h"

#include "core/Log.h"

#include <fcntl.h>
#include <stdexcept>
#include <unistd.h>
#include <zip.h>

namespace
{
constexpr std::size_t kLargestFile = 500'000'000; // an archive may lie about its sizes
constexpr std::size_t kMostAtOnce = 150'000'000, kPiece = 1 << 16;

std::string Reason(int code)
{
    zip_error_t error;
    zip_error_init_with_code(&error, code);
    // The text belongs to the error, so it is copied before zip_error_fini frees it.
    std::string reason = zip_error_strerror(&error);
    zip_error_fini(&error);
    return reason;
}
}

void ZipReader::Closer::operator()(zip* archive) const
{
    // Nothing is written here, so the archive is dropped without zip_close, which would save
    // changes.
    zip_discard(archive);
}

ZipReader::ZipReader(const std::filesystem::path& place) : path(place.string())
{
    const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    if (file < 0)
        throw std::runtime_error("cannot open " + path);
    int code = 0;
    archive.reset(zip_fdopen(file, ZIP_CHECKCONS, &code)); // by name it would be opened anew for each file
    if (!archive)
    {
        // zip_fdopen takes over the descriptor only when it succeeds; after a failure it is still
        // ours to close.
        close(file);
        throw std::runtime_error("cannot read " + path + ": " + Reason(code));
    }
    const auto count = static_cast<zip_uint64_t>(zip_get_num_entries(archive.get(), 0));
    for (zip_uint64_t i = 0; i < count; ++i)
        if (const char* const name = zip_get_name(archive.get(), i, 0))
            files.emplace(name, i);
}

void ZipReader::Ending::operator()(zip_file* file) const
{
    zip_fclose(file);
}

std::unique_ptr<zip_file, ZipReader::Ending> ZipReader::Begin(std::string_view name) const
{
    const auto found = files.find(name);
    return std::unique_ptr<zip_file, Ending>(found == files.end() ? nullptr
                                                                  : zip_fopen_index(archive.get(), found->second, 0));
}

std::size_t ZipReader::Size(std::string_view name) const
{
    const auto found = files.find(name);
    zip_stat_t stated;
    const bool known = found != files.end() && zip_stat_index(archive.get(), found->second, 0, &stated) == 0;
    return known ? std::min<std::size_t>(stated.size, kLargestFile) : 0;
}

bool ZipReader::Read(std::string_view name, std::uint64_t offset, std::span<char> part) const
{
    const auto found = files.find(name);
    zip_stat_t stated;
    // A part must end within the stored bytes: of 100 bytes, 20 from offset 90 would end at 110
    // and are refused.
    if (found == files.end() || zip_stat_index(archive.get(), found->second, 0, &stated) != 0 ||
        stated.comp_size < offset + part.size())
        return false; // the library crashes on seeking in an empty file
    const auto input = Begin(name);
    return input && zip_fseek(input.get(), static_cast<zip_int64_t>(offset), SEEK_SET) == 0 &&
           zip_fread(input.get(), part.data(), part.size()) == static_cast<zip_int64_t>(part.size());
}

std::optional<std::string> ZipReader::Read(std::string_view name) const
{
    if (!files.contains(name))
        return {};
    const auto input = Begin(name);
    std::string content;
    // Reserves by the stated size up to kMostAtOnce, plus a piece for the last read, which finds
    // the end.
    content.reserve(std::min(Size(name), kMostAtOnce) + kPiece);
    // Above 0 there may be more to read, 0 is the proper end and below 0 an error, which is also
    // where a file that can't be opened starts.
    std::int64_t count = input ? 1 : -1;
    while (count > 0 && content.size() < kLargestFile)
    {
        const std::size_t size = content.size();
        content.resize(size + kPiece);
        count = zip_fread(input.get(), content.data() + size, kPiece);
        content.resize(size + static_cast<std::size_t>(std::max<std::int64_t>(count, 0)));
    }
    // Content cut off at kLargestFile leaves the count above 0, so it is reported as damaged and
    // not returned in part.
    if (count == 0)
        return content;
    Log::Once(LogLevel::Error, path + " holds a damaged file: " + std::string(name));
    return {};
}
