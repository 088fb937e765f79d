/*
 * Makes real writes to a preferences database fail and succeed again, and checks that the warning
 * sign comes and goes with them. A limit on the size of files plays the part of the full disk.
 */
#include "popups/SaveWarning.h"

#include "../engine/TemporaryFolder.h"
#include "RunningGame.h"

#include <csignal>
#include <sys/resource.h>

using SaveWarningTest = RunningGame;

TEST_F(SaveWarningTest, IsShownUntilSomethingCanBeWrittenAgain)
{
    const TemporaryFolder folder;
    Preferences::Open(folder / "preferences.db");
    const auto isShown = [this]
    {
        Play(0.1);
        return FindFirst<SaveWarning>()->sign->ActiveInTree();
    };
    const auto write = [](int size)
    { Preferences::SetString("save", std::string(static_cast<std::size_t>(size), 'x')); };
    write(10);
    EXPECT_FALSE(isShown());

    // A write past the limit raises SIGXFSZ, which ends the process by default. Ignored, it lets
    // the write fail with an error instead.
    std::signal(SIGXFSZ, SIG_IGN);
    rlimit limit{};
    getrlimit(RLIMIT_FSIZE, &limit);
    // Lowers the soft limit only; with the hard one untouched, the old value can be set again
    // below.
    const rlimit full{100'000, limit.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full); // as good as a full disk
    write(1'000'000);
    EXPECT_TRUE(isShown());

    setrlimit(RLIMIT_FSIZE, &limit);
    // The test writes nothing more itself: the sign has to go within the 0.1 seconds that isShown
    // plays.
    EXPECT_FALSE(isShown());
    Preferences::Close();
}
