#pragma once

#include "app/TestGame.h"
#include "foundation/DataTutorial.h"

#include <functional>

// The tutorials of the levels, each played in its level by somebody who does what it says.
class Lessons
{
public:
    static std::vector<DataTutorialGamePlay> Of(int hospital); // those that begin with a level

    using Shown = std::function<void(int step)>;
    // How many of its steps were shown, when it ended; -1 when it never did. `shown` comes half a second into each.
    static int Play(TestGame& game, const DataTutorialGamePlay& tutorial, const Shown& shown = {});
};
