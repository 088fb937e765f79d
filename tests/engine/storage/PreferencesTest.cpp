/*
 * Puts the preferences through reopening, killed processes, spoilt files and a second process.
 * Values set in memory reach the file by Flush, FoldIn or Close, and the tests reopen the file to
 * see what really arrived. FoldIn also keeps a copy beside the file, which Open falls back on when
 * the file is damaged or gone; if both are bad, the file is put aside and an empty one begun. One
 * process at a time may hold the file, so the forking tests wait for the child's end before they
 * open it themselves.
 */
#include "storage/Preferences.h"

#include "../TemporaryFolder.h"
#include "core/Clocks.h"
#include "storage/Files.h"

#include <atomic>
#include <chrono>
#include <csignal>
#include <fstream>
#include <gmock/gmock.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

namespace
{
// Closing first makes the values come from the file and not from memory.
void Reopen(const std::filesystem::path& file)
{
    Preferences::Close();
    Preferences::Open(file);
}

// Writes the same growing number under several keys each frame, and tells what is written, until it is killed.
[[noreturn]] void WriteFrames(const std::filesystem::path& file, std::atomic<int>& written)
{
    Preferences::Open(file);
    for (int frame = written + 1;; ++frame)
    {
        Preferences::SetInt("first", frame);
        // The length runs from 0 to 18000 letters and changes with the frame, so that kills strike
        // writes of different sizes.
        Preferences::SetString("save", std::string(static_cast<size_t>(frame % 7) * 3000, 'x') + std::to_string(frame));
        Preferences::SetInt("last", frame);
        Preferences::Flush();
        // Told after Flush, so the number is a lower bound: the file may be one frame ahead, but
        // not behind.
        written = frame;
        if (frame % 50 == 0)
            Preferences::FoldIn();
    }
}
}

// A value isn't converted: the number 7 gives no text, and the text "12" gives no number.
TEST(Preferences, AnotherTypeReadsAsTheDefault)
{
    Preferences::SetInt("level", 7);
    Preferences::SetString("name", "12");
    EXPECT_EQ(Preferences::GetInt("level", 1), 7);
    EXPECT_EQ(Preferences::GetString("level", "none"), "none");
    EXPECT_EQ(Preferences::GetFloat("level", 0.5f), 0.5f);
    EXPECT_EQ(Preferences::GetInt("name", 3), 3);
    EXPECT_EQ(Preferences::GetInt("missing"), 0);
}

TEST(Preferences, ValuesComeBackAsTheyWere)
{
    const TemporaryFolder folder;
    const auto file = folder / "deep" / "preferences.db";
    // A zero byte, a byte that is no UTF-8 and both quotes, used as key and as value.
    const std::string odd("a\0b\xff'\"", 6);
    Preferences::Open(file);
    Preferences::SetInt("int", -2147483647 - 1);
    Preferences::SetFloat("float", 0.1f);
    Preferences::SetFloat("whole", 2);
    Preferences::SetString(odd, odd);
    Preferences::SetString("empty", "");
    Preferences::SetInt("gone", 1);
    // Brings "gone" into the file, so that the deletion has something to remove there. What
    // follows is left for Close to write.
    Preferences::Flush();
    Preferences::DeleteKey("gone");
    Preferences::SetString("int again", "1");
    // The type changes along with the value; the later one must win.
    Preferences::SetInt("int again", 1);

    Reopen(file);
    EXPECT_EQ(Preferences::GetInt("int"), -2147483647 - 1);
    EXPECT_EQ(Preferences::GetFloat("float"), 0.1f);
    EXPECT_EQ(Preferences::GetFloat("whole"), 2);
    EXPECT_EQ(Preferences::GetString(odd), odd);
    EXPECT_TRUE(Preferences::HasKey("empty"));
    EXPECT_EQ(Preferences::GetString("empty", "default"), "");
    EXPECT_EQ(Preferences::GetInt("int again"), 1);
    EXPECT_FALSE(Preferences::HasKey("gone"));

    // The order counts: what is set after DeleteAll must outlive it.
    Preferences::DeleteAll();
    Preferences::SetInt("kept", 1);
    Reopen(file);
    EXPECT_FALSE(Preferences::HasKey("int"));
    EXPECT_TRUE(Preferences::HasKey("kept"));
}

TEST(Preferences, AKilledGameLosesAtMostTheFrameItWasIn)
{
    const TemporaryFolder folder;
    const auto file = folder / "preferences.db";
    // The counter lies in shared memory, because after fork the child's writes to ordinary memory
    // would not reach the parent.
    auto& written =
        *new (mmap(nullptr, sizeof(std::atomic<int>), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0))
            std::atomic<int>(0);
    for (int round = 0; round < 60; ++round)
    {
        const int before = written;
        const pid_t child = fork();
        // WriteFrames doesn't return, so the child can't run on into the parent's part of the
        // loop.
        if (child == 0)
            WriteFrames(file, written);
        while (written == before) // a busy machine takes its time to begin
            std::this_thread::yield();
        // Spreads the kills over 15 milliseconds: round 1 waits 397 microseconds, round 37 waits
        // 14689, and round 38 starts over at 86.
        std::this_thread::sleep_for(std::chrono::microseconds(round * 397 % 15000));
        kill(child, SIGKILL);
        // Until the child is gone it may still hold the file, and Open would throw.
        waitpid(child, nullptr, 0);

        Preferences::Open(file);
        const int frame = Preferences::GetInt("last");
        EXPECT_GE(frame, written);
        // The first, the large and the last value were set in one frame, so they must agree; a
        // difference would mean half a frame was stored.
        EXPECT_EQ(Preferences::GetInt("first"), frame);
        EXPECT_THAT(Preferences::GetString("save", "0"), testing::EndsWith(std::to_string(frame)));
        // The next child goes on from what the file holds, which may be one more than was told.
        written = frame;
        Preferences::Close();
    }
    // Each round stores at least one frame; more than 60 shows that some child got beyond its
    // first.
    EXPECT_GT(written, 60);
    EXPECT_FALSE(std::filesystem::exists(file.string() + ".damaged"));
}

// Somebody who has reached level 7, and left the game as one does.
class DamagedPreferences : public testing::Test
{
protected:
    // FoldIn before Close leaves both the file and its copy with level 7, the state each test
    // damages.
    DamagedPreferences()
    {
        Preferences::Open(file);
        Preferences::SetInt("level", 7);
        Preferences::FoldIn();
        Preferences::Close();
    }
    // Opening for reading and writing keeps the rest of the file, which must exist already.
    void Overwrite(std::size_t place, std::string_view bytes) const
    {
        std::fstream store(file, std::ios::in | std::ios::out | std::ios::binary);
        store.seekp(static_cast<std::streamoff>(place)).write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    }
    // The text must be in the file, since a failed search gives no usable place.
    std::size_t Place(std::string_view text) const { return Files::Read(file)->find(text); }

    // Declared before the path, which is built from it.
    const TemporaryFolder folder;
    const std::filesystem::path file = folder / "preferences.db";
};

TEST_F(DamagedPreferences, GiveWayToTheirCopy)
{
    // The replaced words keep their length, so nothing else in the file moves.
    const std::function<void()> damages[] = {
        [this] { Overwrite(0, std::string(50, '?')); },
        [this] { Overwrite(Place("value)"), "vblue)"); },
        [this] { Overwrite(Place("preferences"), "preferencfs"); },
        [this] { std::filesystem::resize_file(file, 5000); },
        [this] { std::filesystem::resize_file(file, 0); },
        [this] { std::filesystem::remove(file); },
    };
    for (const auto& damage : damages)
    {
        damage();
        Preferences::Open(file);
        EXPECT_EQ(Preferences::GetInt("level"), 7) << &damage - damages;
        // Makes file and copy whole again for the next damage.
        Preferences::FoldIn();
        Preferences::Close();
    }
}

TEST_F(DamagedPreferences, CostAGameThatStaysOpenHalfAnHour)
{
    constexpr double kHalfAnHour = 1800;
    Clocks::SetByHand(0);
    Preferences::Open(file);
    const auto play = [](double seconds, int level)
    {
        Clocks::Step(seconds);
        Preferences::SetInt("level", level);
        Preferences::FoldIn();
    };
    play(0, 8);
    play(kHalfAnHour, 9);
    Overwrite(4096, std::string(8192, '?')); // the game still holds it
    play(kHalfAnHour, 10);
    // FoldIn renews the copy once half an hour has passed. That is so at 3600 seconds, with level
    // 10, but at 5399 one second is lacking, so level 11 is lost with the file.
    play(kHalfAnHour - 1, 11);
    Preferences::Close();
    std::filesystem::resize_file(file, 0);
    Preferences::Open(file);
    EXPECT_EQ(Preferences::GetInt("level"), 10);
}

TEST_F(DamagedPreferences, BringNothingBackThatWasDeleted)
{
    Preferences::Open(file);
    Preferences::SetString("name", "Benjamin");
    Preferences::FoldIn();
    Preferences::DeleteAll();
    Preferences::FoldIn();
    // The raw bytes of every file are searched, so neither the copy nor unused space may still
    // hold the name. The deletion must not wait for the copy's half hour.
    for (const auto& each : std::filesystem::directory_iterator(file.parent_path()))
        EXPECT_THAT(Files::Read(each.path()).value(), testing::Not(testing::HasSubstr("Benjamin"))) << each.path();
}

TEST_F(DamagedPreferences, ArePutAsideAndBegunAnewWhenTheCopyIsNoBetter)
{
    for (const auto* name : {"preferences.db", "preferences.db.copy"})
        Files::Write(folder / name, std::string(10000, *name));
    Preferences::Open(file);
    EXPECT_FALSE(Preferences::HasKey("level"));
    Preferences::SetInt("level", 1);
    Reopen(file);
    EXPECT_EQ(Preferences::GetInt("level"), 1);
    // The size shows that the bad file itself was kept, and not the new one.
    EXPECT_EQ(std::filesystem::file_size(file.string() + ".damaged"), 10000U);
}

TEST(Preferences, OnlyOneRunningGameHoldsTheFile)
{
    const TemporaryFolder folder;
    const auto file = folder / "preferences.db";
    int opened[2];
    // The child writes one byte once it holds the file; reading it makes the parent wait for that
    // moment.
    ASSERT_EQ(pipe(opened), 0);
    const pid_t child = fork();
    if (child == 0)
    {
        Preferences::Open(file);
        (void)!write(opened[1], "x", 1);
        // Keeps the process alive, and with it the hold on the file.
        pause();
    }
    char sign = 0;
    ASSERT_EQ(read(opened[0], &sign, 1), 1);
    try
    {
        Preferences::Open(file);
        ADD_FAILURE() << "opened twice";
    }
    catch (const std::system_error& error)
    {
        EXPECT_EQ(error.code(), std::errc::device_or_resource_busy);
    }
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    // The hold ends with the process, even one that was killed and closed nothing.
    EXPECT_NO_THROW(Preferences::Open(file));
}
