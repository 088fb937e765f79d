#include "storage/Files.h"

#include "../TemporaryFolder.h"

TEST(Files, NamesCannotLeadOutOfTheirFolder)
{
    EXPECT_EQ(Files::Inside("/data", "Database/Audio.json"), "/data/Database/Audio.json");
    EXPECT_EQ(Files::Inside("/data", "a..b"), "/data/a..b");
    for (const std::string name : {"", ".", "..", "/etc/passwd", "../x", "a/../../x", "a/..", "a\\..\\x"})
        EXPECT_THROW(Files::Inside("/data", name), std::invalid_argument) << name;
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

TEST(Files, TheDataFolderMustBeSetFirst)
{
    const TemporaryFolder folder;
    EXPECT_THROW(Files::DataFolder(), std::logic_error);
    Files::DataFolder(folder / "player");
    EXPECT_TRUE(std::filesystem::is_directory(Files::DataFolder()));
}
