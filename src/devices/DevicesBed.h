#pragma once

#include "devices/Devices.h"
#include "devices/HeartTime.h"
#include "draw/Sprite.h"
#include "figure/Figure.h"

// A bed: holds a patient while a doctor treats him, asks for what he needs, and has to be made afterwards.
class DevicesBed final : public Devices
{
public:
    // Set by the floor
    int Id_Bed = 0;
    Ref<Sprite> back, quilt; // the patient lies between them
    Ref<ClipPlayer> bedClips;
    std::string _action, _empty, _end, _idle, _reload, Waiting; // its clips
    std::vector<SpriteName> backSkins, quiltSkins;              // by sickness; the first for an empty bed
    Ref<HeartTime> _heartTime;
    Ref<Sprite> _testTube, _ItemEGC;
    Ref<GameObject> _OrderOxi, _ShelfTube, _OrderEGC;
    Ref<GameObject> GrUnlock;            // while it is being unlocked
    Ref<ClipPlayer> ActiveAuto;          // the automatic cleaner
    std::vector<SpriteName> SprBed;      // locked, unlocked
    Ref<GameObject> PosOnBed, PosOutBed; // where a patient lies, and where he gets up
    Ref<ClipPlayer> _effClean;

    bool isBedSoS = false;
    bool isStart_Bed = false;  // somebody is in it
    bool isReady_Bed = true;   // clean and free
    bool isFinish_ECG = false; // a result waits for its patient
    bool isAutomatic = false;
    bool isNurseClearActive = false; // the nurse is making it
    bool iscleaning = false;
    bool isBedClean = false;    // waits to be made
    bool isBedNotClean = false; // since somebody lay down
    bool isCheckOxi = false, isCheckOxiFinish = false;
    bool isDetroy = false;  // this treatment's end was handled
    float timeWait_Bed = 0; // seconds of this treatment
    int Lv_EffAutoDevice_Old = 0, Lv_EffAutoDevice = 0;

    void LoadInfo() override;
    void LoadLevelUp() override;
    void OnFrame() override;
    void OnPress(const PointerEvent&) override;

    void StartDevicesBed(Ref<CusObject> cus);
    void LoadBlanketBed(); // with somebody in it
    void Reset_Bed();      // after a treatment
    void CleanBlanket();
    void AniReload(); // the nurse begins to make it
    void EffCleanBed();
    void UsingBoostCleanMachine();
    void DelayClick(); // calls the nurse again from half a second on

    void ClickOrderDoctor();
    void ClickOrDerMachines();

    void LoadTubeTest(int sickness);
    void OrderItemECG(int sickness, bool show);
    void LoadTubeOxi(bool show);
    void OrderOxi(int index);
    void TakeOrderOxi();

    int Order() const; // in which it and who lies in it are drawn
};
FIELDS(DevicesBed, Id_Bed, back, quilt, bedClips, _action, _empty, _end, _idle, _reload, Waiting, backSkins, quiltSkins,
       _heartTime, _testTube, _ItemEGC, _OrderOxi, _ShelfTube, _OrderEGC, GrUnlock, ActiveAuto, SprBed, PosOnBed,
       PosOutBed, _effClean)
