#pragma once

#include "core/Single.h"
#include "map/MapNaviItemController.h"
#include "popups/PopWindowsBase.h"
#include "ui/ScrollView.h"

// Leads from hospital to hospital.
class MapNavigationController final : public Single<MapNavigationController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIMapNavigation;

    Ref<ScrollView> scroll;
    TemplateName itemmap;    // of one hospital
    Ref<GameObject> objLock; // keeps the hospitals from being tapped while the player waits for a pack
    Ref<Button> btnHelp;
    std::vector<Ref<MapNaviItemController>> lstHos;
    int IDNewHos = 0; // shown as new

    void OnEnable() override;
    void OnDisable() override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void InitButtonEvents() override;

    void WaitFor(int hospital); // until its pack is there or has failed to come
    void OnClickBtnHelp();
    void DeleteNextStep() { onHideCallBack = {}; } // the tutorial goes on by itself

private:
    void CheckTutorial() const;
    void ShowHospitals();
    void ShowNew();
    void OnDownloaded(int hospital);
    void OnOffline(int hospital);

    int awaited = 0; // hospital
};
FIELDS(MapNavigationController, scroll, itemmap, objLock, btnHelp)
