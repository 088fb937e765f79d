#include "storage/Archive.h"

#include "core/Log.h"
#include "storage/Files.h"
#include "storage/ZipReader.h"

#include <cstdio>
#include <fcntl.h>
#include <fstream>
#include <stdexcept>
#include <sys/stat.h>
#include <zip.h>

namespace
{
using std::filesystem::path;
using Zip = std::unique_ptr<zip_t, decltype(&zip_discard)>;
using ZipFile = std::unique_ptr<zip_file_t, decltype(&zip_fclose)>;

[[noreturn]] void FailArchive(const std::string& reason)
{
    throw std::runtime_error(reason);
}

Zip OpenZip(const path& archive)
{
    int code = 0;
    Zip zip(zip_open(archive.c_str(), ZIP_RDONLY | ZIP_CHECKCONS, &code), &zip_discard);
    if (zip)
        return zip;
    zip_error_t error;
    zip_error_init_with_code(&error, code);
    const std::string reason = zip_error_strerror(&error);
    zip_error_fini(&error);
    FailArchive(reason);
}

bool IsLink(zip_t* zip, zip_uint64_t entry)
{
    zip_uint8_t system = 0;
    zip_uint32_t attributes = 0;
    zip_file_get_external_attributes(zip, entry, 0, &system, &attributes);
    return system == ZIP_OPSYS_UNIX && S_ISLNK(attributes >> 16);
}

// Returns how many bytes the file has. The sizes that an archive states may be untrue, so they are counted here.
std::int64_t UnpackFile(zip_t* zip, zip_uint64_t entry, const path& file, std::int64_t limit)
{
    const ZipFile input(zip_fopen_index(zip, entry, 0), &zip_fclose);
    if (!input)
        FailArchive(zip_strerror(zip));
    std::filesystem::create_directories(file.parent_path());
    std::ofstream output(file, std::ios::binary);
    std::vector<char> buffer(1 << 16);
    std::int64_t size = 0, count = 0;
    while ((count = zip_fread(input.get(), buffer.data(), buffer.size())) > 0)
    {
        size += count;
        if (size > limit)
            FailArchive("too large");
        output.write(buffer.data(), count);
    }
    if (count < 0)
        FailArchive(zip_file_strerror(input.get()));
    output.close();
    if (!output)
        FailArchive("cannot write " + file.string());
    return size;
}

void UnpackAll(const path& archive, const path& folder, const Archive::Limits& limits)
{
    const Zip zip = OpenZip(archive);
    const std::int64_t count = zip_get_num_entries(zip.get(), 0);
    if (count > limits.entries)
        FailArchive("too many entries");
    std::int64_t bytes = 0;
    for (zip_uint64_t entry = 0; entry < static_cast<zip_uint64_t>(count); ++entry)
    {
        const char* name = zip_get_name(zip.get(), entry, 0);
        const path place = Files::Inside(folder, name ? name : "");
        if (!limits.only.empty() && *place.lexically_relative(folder).begin() != limits.only)
            FailArchive("holds more than " + limits.only);
        if (IsLink(zip.get(), entry))
            FailArchive("holds a link: " + place.filename().string());
        if (place.has_filename())
            bytes += UnpackFile(zip.get(), entry, place, limits.bytes - bytes);
        else
            std::filesystem::create_directories(place);
    }
}

void CheckPack(const path& file, const std::string& needed)
{
    const ZipReader pack(file); // throws
    if (!needed.empty() && !pack.Files().contains(needed))
        FailArchive("holds no " + needed);
}

void PutInPlace(const path& fresh, const path& place)
{
    // Old and new change places in one step, so that a game killed now finds one of them.
    if (renameat2(AT_FDCWD, fresh.c_str(), AT_FDCWD, place.c_str(), RENAME_EXCHANGE) == 0)
        return;
    std::filesystem::remove_all(place); // there is none, or the disk knows no such step
    std::filesystem::rename(fresh, place);
}
}

bool Archive::Unpack(const path& archive, const path& folder, const Limits& limits)
{
    const path fresh = folder / ("." + archive.filename().string() + ".unpacking");
    bool done = false;
    try
    {
        std::filesystem::remove_all(fresh); // left by a game that was killed
        std::filesystem::create_directories(fresh);
        UnpackAll(archive, fresh, limits);
        if (limits.isPack)
            CheckPack(fresh / limits.only, limits.holds);
        for (const auto& entry : std::filesystem::directory_iterator(fresh))
            PutInPlace(entry.path(), folder / entry.path().filename());
        done = true;
    }
    catch (const std::exception& error)
    {
        Log::Error("cannot unpack " + archive.string() + ": " + error.what());
    }
    std::error_code ignored;
    std::filesystem::remove_all(fresh, ignored);
    return done;
}
