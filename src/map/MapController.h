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

    void OnCreate() override;
    void OnEnable() override;
    void OnFirstFrame() override;
    void OnDestroy() override;

    void ShowMapButtons();
    static void HideMapButtons();
    static void SetDefaultDoctor();
    static void RandomMCPopup(); // how the nurse looks in popups today
    static void CheckshowNotiAchievement();

    // Something has to be seen before the next level: the way on, a doctor whom it needs, or what is taught only now.
    static bool MustShowFirst();
    // Everything that shows itself on the map, one after the other.
    void CanAutoShowPopupList();

private:
    Routine Init();
    Routine DelayUpdateUi();
    void OnMapChange(int) {}

    MapChain chain;
};
FIELDS(MapController)
