#include "core/Log.h"

TEST(Log, OnceSaysATextOnlyTheFirstTime)
{
    int heard = 0;
    Log::Listen([&](LogLevel, const std::string&) { ++heard; });
    Log::Once(LogLevel::Warning, "no such sound");
    Log::Once(LogLevel::Warning, "no such sound");
    Log::Listen(nullptr);
    EXPECT_EQ(heard, 1);
}
