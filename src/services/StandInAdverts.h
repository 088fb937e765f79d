#pragma once

#include <functional>

// What the game needs of an advert service, answered on this machine: a panel that says that there is no advert.
class StandInAdverts
{
public:
    enum class Kind
    {
        Interstitial,
        Rewarded
    };

    // What the next ones come to, for tests.
    static inline bool canLoad = true, canShow = true;

    static void Load(std::function<void(bool loaded)> answer); // which comes in a later frame
    // False when it can't be shown, and then nothing is called. `watched` is false when it was closed early.
    static bool Show(Kind kind, std::function<void(bool watched)> closed);
};
