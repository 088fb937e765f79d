/*
 * Pins down what the storage code relies on when it touches the disk. Names are checked before
 * they are joined to a folder, a write either replaces the whole file or leaves the old one, and
 * reading what is missing gives no value instead of throwing. The tests provoke real failures of
 * the file system inside a temporary folder.
 */
#include "storage/Files.h"

#include "../TemporaryFolder.h"

#include <csignal>
#include <sys/resource.h>

TEST(Files, NamesCannotLeadOutOfTheirFolder)
{
    EXPECT_EQ(Files::Inside("/data", "Database/Audio.json"), "/data/Database/Audio.json");
    EXPECT_EQ(Files::Inside("/data", "a..b"), "/data/a..b");
    for (const std::string name : {"", ".", "..", "/etc/passwd", "../x", "a/../../x", "a/..", "a\\..\\x"})
        EXPECT_THROW(Files::Inside("/data", name), std::invalid_argument) << name;
    // The length is given because a plain C string would end at the zero byte.
    EXPECT_THROW(Files::Inside("/data", std::string_view("a\0b", 3)), std::invalid_argument);
}

TEST(Files, AFailedWriteLeavesTheOldFile)
{
    const TemporaryFolder folder;
    const std::string bytes("\0\r\n\xff", 4);
    Files::Write(folder / "new" / "file", bytes);
    EXPECT_EQ(Files::Read(folder / "new" / "file"), bytes);
    EXPECT_FALSE(Files::Read(folder / "missing"));
    EXPECT_FALSE(Files::Read(folder / "new"));

    std::filesystem::create_directory(folder / "new/file.part"); // no room for the new text
    EXPECT_THROW(Files::Write(folder / "new/file", "other"), std::filesystem::filesystem_error);
    EXPECT_EQ(Files::Read(folder / "new/file"), bytes);
}

TEST(Files, AFullDiskKeepsNoHalfFiles)
{
    const TemporaryFolder folder;
    Files::Write(folder / "large", std::string(50'000, 'x'));
    // By default this signal ends the process; ignored, it lets the write fail with an error.
    std::signal(SIGXFSZ, SIG_IGN);
    rlimit before = {};
    getrlimit(RLIMIT_FSIZE, &before);
    // The hard limit stays as it was, or the soft one could not be raised again below.
    const rlimit small{10'000, before.rlim_max};
    setrlimit(RLIMIT_FSIZE, &small);
    EXPECT_THROW(Files::Write(folder / "new", std::string(50'000, 'x')), std::filesystem::filesystem_error);
    EXPECT_THROW(Files::Copy(folder / "large", folder / "copy"), std::filesystem::filesystem_error);
    setrlimit(RLIMIT_FSIZE, &before);
    // The one entry is "large": neither target nor a partial file is left.
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder / ""), {}), 1);
}

TEST(Files, TheDataFolderMustBeSetFirst)
{
    const TemporaryFolder folder;
    EXPECT_THROW(Files::DataFolder(), std::logic_error);
    Files::DataFolder(folder / "player");
    EXPECT_TRUE(std::filesystem::is_directory(Files::DataFolder()));
}
