#pragma once

#include "foundation/TableHospitals.h"
#include "scene/ClipPlayer.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// A hospital to go to: how far the player is there, and what can be done with it now.
class MapNaviItemController final : public Component
{
public:
    Ref<Image> imgHospital, imgFlag, imgCus, BgDownload;
    std::vector<SpriteName> sprDownload; // its ground: unlocked, locked
    std::vector<SpriteName> sprCus;      // a patient of each hospital
    Ref<Label> txtName, txtCard, txtProcess;
    Ref<ProgressBar> processCard, imgProcess; // levels played; the pack
    Ref<GameObject> objLock, objProcess;
    Ref<ClipPlayer> animLock;
    Ref<Button> btnSelect, btnPlay, btnPlayEndLessMode, btnLock, btnDownload, btncoomingsoon;

    void OnCreate() override;
    void OnFrame() override;

    void SetUI(const HospitalItemData& hospital);
    void Refresh() { SetUI(data); }
    int ID() const { return data.ID; }

    void OnClickBtnSelect();
    void PlayEndLessLevel();
    void OnClickDownload();

private:
    void ShowButtons();
    void ExplainLock();

    HospitalItemData data;
    bool isLoading = false;
    int percent = -1; // shown
};
FIELDS(MapNaviItemController, imgHospital, imgFlag, imgCus, BgDownload, sprDownload, sprCus, txtName, txtCard,
       txtProcess, processCard, imgProcess, objLock, objProcess, animLock, btnSelect, btnPlay, btnPlayEndLessMode,
       btnLock, btnDownload, btncoomingsoon)
