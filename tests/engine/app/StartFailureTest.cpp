#include "app/StartFailure.h"

#include "../TemporaryFolder.h"
#include "storage/Preferences.h"

#include <gmock/gmock.h>

TEST(StartFailure, TellsWhatThePlayerCanDo)
{
    const Game game{.name = "Wardvale"};
    const auto explain = [&](std::errc error)
    { return StartFailure::Explain(game, std::system_error(std::make_error_code(error), "preferences")); };
    EXPECT_EQ(explain(std::errc::device_or_resource_busy), "Wardvale is already running.");
    EXPECT_THAT(explain(std::errc::no_space_on_device), testing::StartsWith("The disk is full"));
    EXPECT_THAT(explain(std::errc::read_only_file_system), testing::HasSubstr("may not write"));
    EXPECT_THAT(StartFailure::Explain(game, std::runtime_error("no display")), testing::EndsWith("no display"));
}
