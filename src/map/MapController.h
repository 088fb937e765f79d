#pragma once

#include "core/Single.h"
#include "map/HospitalFinish.h"
#include "map/MapChain.h"
#include "map/MapPacks.h"

// Brings up the map: its buttons, the top bar, and what shows itself on each visit.
class MapController final : public Single<MapController>, public HospitalFinish, public MapPacks
{
public:
    static inline bool CanShowPopupNaviDownload = false; // the map was opened to choose a hospital
    static inline int ShowEventPopup = 0;                // 1 once the Racing event has shown itself

    bool autoPopupListCalled = false;
    bool wasBookShown = false; // by itself, about what is to be built; once a visit

    void OnCreate() override;
    void OnEnable() override;
    void OnFirstFrame() override;
    void OnDestroy() override;

    void ShowMapButtons();
    static void HideMapButtons();
    static void SetDefaultDoctor();
    static void CheckshowNotiAchievement();

    // The next level needs a doctor whom the player hasn't met, or something is taught only now.
    static bool MustShowFirst();

    // A hospital that is played through has to be built up before the next one opens. The book says so once a visit,
    // also to somebody who taps Play before its turn has come. False where it has nothing to say.
    static bool ShowWhatToBuild(std::function<void()> closed);

    // Whatever opens something on the map by itself, or late, asks these first.
    static bool IsLeft(); // the map is gone, or on its way to be
    static bool IsFree(); // it isn't left, and nothing is open or being built
    static bool IsAway(); // a level or a small game runs, or will in a moment, and nothing may cover it
    // At once, or as soon as the map is free and nothing is taught there, perhaps after a level.
    static void WhenFree(std::function<void()> show);

    // Everything that shows itself on the map, one after the other.
    void CanAutoShowPopupList();

private:
    void LookForNews();
    Routine Init();
    Routine DelayUpdateUi();
    void OnMapChange(int) {}

    MapChain chain;
    int quiet = 0; // seconds for which nothing has moved
};
FIELDS(MapController)
