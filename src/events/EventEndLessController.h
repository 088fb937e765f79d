#pragma once

#include "core/Single.h"
#include "events/ItemEventEndless.h"
#include "popups/PopWindowsBase.h"

// The Endless Treasure: a path of rewards, the first one free. It is closed to players, since nothing remembers yet
// what was taken.
class EventEndLessController final : public Single<EventEndLessController, PopWindowsBase>
{
public:
    Ref<GameObject> viewPort, item, objComingSoon; // the path; a step of it; its end
    Ref<ClipPlayer> animBg;
    Ref<GameObject> objTut; // the hint for a locked step

    static void CheckOpenEvent(); // asks the server, at each login
    static bool CheckOpenEventEndlessTrain() { return false; }
    static void ResetData() {} // there is nothing to begin anew

    void OnFirstFrame() override;

    void ShowHint();
    void Take(const Ref<ItemEventEndless>& step);

private:
    void ShowPath();
    Routine Renew(Ref<ItemEventEndless> taken);

    std::vector<Ref<ItemEventEndless>> lstItem;
};
FIELDS(EventEndLessController, viewPort, item, objComingSoon, animBg, objTut)
