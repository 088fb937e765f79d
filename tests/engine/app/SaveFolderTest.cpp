#include "app/SaveFolder.h"

#include "../TemporaryFolder.h"
#include "storage/Files.h"

TEST(SaveFolder, ASaveUnderTheFormerNameIsFound)
{
    const TemporaryFolder home;
    setenv("XDG_DATA_HOME", home.path.c_str(), 1);
    const Game game{.name = "New", .formerName = "Old"};
    EXPECT_EQ(SaveFolder::Find(game), home / "New");

    Files::Write(home / "Old" / SaveFolder::kStore, "old");
    EXPECT_EQ(SaveFolder::Find(game), home / "New");
    EXPECT_EQ(Files::Read(home / "New" / SaveFolder::kStore), "old");

    Files::Write(home / "Old" / SaveFolder::kStore, "older"); // from a copy of the old game, say
    EXPECT_EQ(SaveFolder::Find(game), home / "New");
    EXPECT_EQ(Files::Read(home / "New" / SaveFolder::kStore), "old");

    std::filesystem::remove(home / "New" / SaveFolder::kStore);
    Files::Write(home / "New" / "another file", "");
    EXPECT_EQ(SaveFolder::Find(game), home / "Old");
}
