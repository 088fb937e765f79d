#pragma once

#include "foundation/TYPE_POPUP.h"
#include "map/MapChain.h"
#include "store/TableStore.h"

// Where an offer shows itself: its popup, its button on the map and its turn among what comes up there by itself.
struct OfferScreen
{
    const char* name;       // of its packs
    const char* reportName; // of its popup
    const char* popup;      // nullptr for Great Deals, which have one for each group
    std::vector<StoreItemData> (*packs)();
    int (*secondsLeft)() = nullptr; // where it has no end
    bool closesWithEnd = false;     // while the player looks at it; else it says that it has ended
    void (*opened)(TYPE_POPUP) = nullptr;

    const char* button;
    bool (*isShown)();
    std::string (*sale)() = nullptr; // on the button

    MapStep step = MapStep::Count; // none
    MapTurn turn = MapTurn::Waits;
    bool (*showsItself)() = nullptr;            // asked only at its turn, which most use up with their first yes
    TYPE_POPUP shownAs = TYPE_POPUP::AUTO_SHOW; // this and the next for the reports
    const char* shownAt = "Map";

    static const OfferScreen& Find(std::string_view name); // throws where there is none
    static void Register();                                // the buttons and turns of all
    static void CheckButtons();                            // what happens to one offer may open another

    void Open(TYPE_POPUP how, const std::string& from, std::function<void()> closed = {}) const;
};
