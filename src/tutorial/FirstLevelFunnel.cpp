/*
 * Reports a new player's progress to ByteBrew, beginning with step 3 and moving on only from the
 * step expected.
 */
#include "tutorial/FirstLevelFunnel.h"

#include "services/ByteBrewTracking.h"

void FirstLevelFunnel::Start()
{
    ByteBrewTracking::TrackUserOpenToCompleteLevel1(3);
}

void FirstLevelFunnel::GoOn(std::initializer_list<std::pair<int, int>> steps)
{
    // At most one pair applies. With {8, 9} and {9, 10} a player at 8 comes to 9 and no further,
    // thanks to the return.
    for (const auto& [from, to] : steps)
        if (ByteBrewTracking::step == from)
            return ByteBrewTracking::TrackUserOpenToCompleteLevel1(to);
}
