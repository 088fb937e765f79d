/*
 * Unpacks archives over a folder with older data and checks that the result is either the whole
 * new content or no change. The constructor lays out a data folder with a Database folder and a
 * separate pack, and Pack writes an archive for each case. Refused archives are followed by
 * ExpectNothingChanged, which compares the old content and counts the entries, so leftovers of an
 * attempt are noticed too.
 */
#include "storage/Archive.h"

#include "../TemporaryFolder.h"
#include "storage/Files.h"

#include <sys/stat.h>
#include <zip.h>

namespace
{
using Entries = std::vector<std::pair<std::string, std::string>>;

// A folder with an old database in it, and archives made for one test.
class ArchiveTest : public testing::Test
{
protected:
    ArchiveTest()
    {
        Files::Write(folder / "data/Database/Audio.json", "old");
        Files::Write(folder / "data/Database/Gone.json", "old");
        Files::Write(folder / "data/hos5", "other pack");
    }

    std::filesystem::path Pack(const Entries& entries, bool asLinks = false)
    {
        const auto archive = folder / "Database.zip";
        zip_t* zip = zip_open(archive.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
        for (const auto& [name, text] : entries)
        {
            // libzip does not copy the text and reads it in zip_close, so `entries` has to outlive
            // that call.
            const auto source = zip_source_buffer(zip, text.data(), text.size(), 0);
            const auto entry = static_cast<zip_uint64_t>(zip_file_add(zip, name.c_str(), source, 0));
            // Unix keeps the file mode in the upper 16 bits of the attributes. With S_IFLNK there,
            // the entry is a symbolic link and its text is the target.
            if (asLinks)
                zip_file_set_external_attributes(zip, entry, 0, ZIP_OPSYS_UNIX, (S_IFLNK | 0777U) << 16);
        }
        zip_close(zip);
        return archive;
    }

    void ExpectNothingChanged()
    {
        EXPECT_EQ(Files::Read(folder / "data/Database/Audio.json"), "old");
        // Database and hos5; a working folder left behind would make it three.
        EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder / "data"), {}), 2);
        EXPECT_FALSE(std::filesystem::exists(folder / "escaped"));
    }

    const TemporaryFolder folder;
};
}

TEST_F(ArchiveTest, TakesThePlaceOfTheOldFolderWhole)
{
    const auto archive = Pack({{"Database/Audio.json", "new"}, {"Database/deep/a.json", ""}, {"hos4", "pack"}});
    // A working folder left by an earlier attempt must neither stop this one nor stay, as the
    // count at the end shows.
    Files::Write(folder / "data/.Database.zip.unpacking/left", "by a killed game");
    ASSERT_TRUE(Archive::Unpack(archive, folder / "data"));
    EXPECT_EQ(Files::Read(folder / "data/Database/Audio.json"), "new");
    EXPECT_EQ(Files::Read(folder / "data/Database/deep/a.json"), "");
    EXPECT_EQ(Files::Read(folder / "data/hos4"), "pack");
    EXPECT_EQ(Files::Read(folder / "data/hos5"), "other pack");
    // Database is replaced, not merged, so a file that the archive lacks goes. hos5, which the
    // archive does not name, stays.
    EXPECT_FALSE(std::filesystem::exists(folder / "data/Database/Gone.json"));
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder / "data"), {}), 3);
}

TEST_F(ArchiveTest, OneThatLeadsElsewhereChangesNothing)
{
    // A harmless entry comes first in each archive, so unpacking straight into place would already
    // have changed Audio.json before the bad name was met.
    for (const std::string name : {"../escaped", "Database/../../escaped", "/tmp/escaped", "Database\\..\\escaped"})
        EXPECT_FALSE(Archive::Unpack(Pack({{"Database/Audio.json", "new"}, {name, "x"}}), folder / "data")) << name;
    EXPECT_FALSE(Archive::Unpack(Pack({{"Database", "/etc"}}, true), folder / "data"));
    ExpectNothingChanged();
}

TEST_F(ArchiveTest, OneBeyondTheLimitsChangesNothing)
{
    // The spaces pack down to very little, so the limit must count unpacked bytes: 100'000 + 1 is
    // one too many for the second call and just fits the last.
    const auto archive = Pack({{"Database/Audio.json", std::string(100'000, ' ')}, {"a", "b"}});
    EXPECT_FALSE(Archive::Unpack(archive, folder / "data", {.entries = 1}));
    EXPECT_FALSE(Archive::Unpack(archive, folder / "data", {.bytes = 100'000}));
    ExpectNothingChanged();
    EXPECT_TRUE(Archive::Unpack(archive, folder / "data", {.entries = 2, .bytes = 100'001}));
}

TEST_F(ArchiveTest, ADamagedOneChangesNothing)
{
    std::string text;
    // Nearly 19'000 digits make this entry by far the largest, so the middle of the archive falls
    // into its data. One flipped bit there leaves the archive's list readable, and the damage
    // shows only when the entry is unpacked.
    for (int i = 0; i < 5000; ++i)
        text += std::to_string(i);
    const auto archive = Pack({{"Database/Audio.json", "new"}, {"Database/Big.json", text}});
    const std::string whole = Files::Read(archive).value();
    std::string flipped = whole;
    flipped[whole.size() / 2] ^= 1;
    // Half an archive lacks the list of entries, which zip keeps at the end. The last two are not
    // archives at all.
    for (const std::string& damaged :
         {flipped, whole.substr(0, whole.size() / 2), std::string("<html>"), std::string()})
    {
        Files::Write(archive, damaged);
        EXPECT_FALSE(Archive::Unpack(archive, folder / "data"));
    }
    EXPECT_FALSE(Archive::Unpack(folder / "missing.zip", folder / "data"));
    ExpectNothingChanged();
}
