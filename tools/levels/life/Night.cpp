/*
 * Lets a night pass in a game that stays open, then checks that its map shows all that a freshly
 * started game shows on the same save. Pass moves the clock, Started asks the parent process for
 * the other game's words, and LookRound plays until the map is quiet and gives its own.
 */
#include "life/Night.h"

#include "core/Clocks.h"
#include "events/EventRacingManager.h"
#include "map/MapButtonController.h"
#include "map/MapController.h"
#include "retention/DailyBonusManager.h"
#include "seasonal/SeasonPassManager.h"
#include "storage/Preferences.h"
#include "tutorial/TutorialManage.h"

#include <sstream>
#include <thread>

namespace
{
// A word for each thing.
std::string Shown()
{
    // Pass splits this at the blanks, so a thing has to be one word.
    std::string shown;
    for (const MapButtonRule& rule : MapButtonRule::All())
        if (MapButtonController::FindButton(rule.name))
            shown += rule.name + " ";
    if (!DailyBonusManager::CanAutoShowPopup())
        shown += "today's-present ";
    if (!SeasonPassManager::CanShowIntro())
        shown += "season-" + std::to_string(SeasonPassManager::ID()) + " ";
    if (EventRacingManager::FirstTimeShowIntro() == 1)
        shown += "race-" + std::to_string(EventRacingManager::ID()) + " ";
    return shown;
}
}

// The dice start from the recorded clock, so the same clock brings the same nights.
Night::Night(TestGame& game, Newcomer& player, Witness& witness)
    : game(game), player(player), witness(witness), dice(static_cast<std::uint64_t>(witness.Record().clock))
{
}

bool Night::Falls()
{
    constexpr int kSeldom = 2000; // taps
    // A tired player gets a night at once, any other in one of 2001 calls.
    return witness.Record().isTired || std::uniform_int_distribution(0, kSeldom)(dice) == 0;
}

void Night::Pass()
{
    constexpr double kHour = 3600, kDay = 24 * kHour;
    if (witness.Record().isTired)
        LookRound(game, player);
    Clocks::Step(std::uniform_real_distribution(4.0, 30.0)(dice) * kHour);
    LifeRecord& record = witness.Record();
    // 30 hours after the start is day 1 + 1 = 2.
    record.day = 1 + static_cast<int>((Clocks::Utc() - TestGame::kStart) / kDay);
    record.wins = 0;
    record.isTired = false;
    // The other game comes first, so that its copy of the save is made before this one looks round
    // and changes it.
    const std::string started = Started(), own = " " + LookRound(game, player);
    std::istringstream words(started);
    // The blanks on both sides keep "season-1" from being found in "season-12". What this game
    // shows beyond the other isn't told.
    for (std::string word; words >> word;)
        if (own.find(" " + word + " ") == own.npos)
            witness.Tell("a game that stays open lacks " + word);
}

// The process that this one comes from starts it: here the game has run already.
std::string Night::Started() const
{
    LifeRecord& record = witness.Record();
    Preferences::FoldIn();
    record.clock = Clocks::Utc();
    // Set after the save and the clock are ready, for the parent may copy at once. It looks for
    // this only under a plan that staysOpen; otherwise the wait would not end.
    record.asks = true;
    while (record.asks)
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    return record.shown.data();
}

std::string Night::LookRound(TestGame& game, Newcomer& player)
{
    constexpr int kQuiet = 10, kPatience = 3000; // seconds; acts
    // Asks for ten quiet seconds in a row, as popups may still come; an act starts the count
    // again. After 3000 turns it takes the map as it is.
    for (int quiet = 0, acts = 0; quiet < kQuiet && acts < kPatience; ++acts)
        if (game.CanTap("btnPlay") && MapController::IsFree() && !TutorialManage::Instance->hasTutorial)
        {
            game.Seconds(1);
            ++quiet;
        }
        else
        {
            player.ActOnce();
            quiet = 0;
        }
    return Shown();
}
