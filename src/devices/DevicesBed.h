#pragma once

#include "devices/Devices.h"
#include "devices/HeartTime.h"
#include "draw/Sprite.h"
#include "ui/Image.h"

// A bed: holds a patient while a doctor treats him, asks for what he needs, and has to be made afterwards.
class DevicesBed final : public Devices
{
public:
    // Set by the floor
    int Id_Bed = 0;
    Ref<Sprite> back, quilt; // the patient lies between them
    Ref<ClipPlayer> bedClips;
    std::string _action, _empty, _end, _reload, Waiting; // its clips
    std::vector<SpriteName> quiltSkins, usedSkins;       // by sickness, made and not
    std::vector<SpriteName> SprBed;                      // its back, locked and unlocked
    Ref<HeartTime> _heartTime;
    Ref<Sprite> _testTube; // a sample that can be fetched
    Ref<GameObject> _OrderOxi, _ShelfTube;
    Ref<GameObject> _OrderEGC; // asks for the result of somebody who is still at the ECG
    Ref<Image> _ItemEGC;
    Ref<GameObject> GrUnlock;            // while it is being unlocked
    Ref<GameObject> lockedLook;          // over a bed that isn't there for patients yet
    Ref<ClipPlayer> ActiveAuto;          // the automatic cleaner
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
    float timeWait_Bed = 0; // seconds of this treatment
    int Lv_EffAutoDevice_Old = 0, Lv_EffAutoDevice = 0;

    void LoadInfo() override;
    void LoadLevelUp() override;
    void OnFrame() override;
    void OnPress(const PointerEvent&) override;

    void Come(); // one of the emergencies, with its patient
    void Go();   // and without

    void StartDevicesBed(Ref<CusObject> cus);
    void LoadBlanketBed(); // with somebody in it
    void PatientAway();    // at a machine
    void PatientBack();
    void Reset_Bed(); // after a treatment
    void CleanBlanket();
    void AniReload(); // the nurse begins to make it
    void EffCleanBed();
    void UsingBoostCleanMachine();
    void DelayClick(); // calls the nurse again from half a second on

    void ClickOrderDoctor();
    void ClickOrDerMachines();

    void LoadTubeTest(int illness);
    void OrderItemECG(int illness, bool show);
    void LoadTubeOxi(bool show); // the empty one, which has to be fetched
    void OrderOxi(int order);    // that was brought
    void TakeOrderOxi();

    int Order() const { return back->order; } // in which it and who lies in it are drawn

protected:
    std::string HowToOpen() const override;

private:
    void LoadUnlock(bool unlocked);
    void ShowLook(bool unlocked);
    void ShowClip(const std::string& clip, float speed = 1);
    void Treat();
    void RaiseOrders();
    void FinishTreatment();
    void CleanAtOnce();
    Routine IeCover(); // once he has landed in it
    Routine IeUnlock();
    Routine IeNewCleaner();
    Routine IeCleaner();
    Routine IeDelayClick();

    const SpriteName& OfSickness(const std::vector<SpriteName>& skins) const
    {
        return skins.at(static_cast<std::size_t>(sickness - 1));
    }

    int sickness = 1; // of who is or was in it last
    Tween fade;       // as it comes or goes
};
FIELDS(DevicesBed, Id_Bed, back, quilt, bedClips, _action, _empty, _end, _reload, Waiting, quiltSkins, usedSkins,
       SprBed, _heartTime, _testTube, _ItemEGC, _OrderOxi, _ShelfTube, _OrderEGC, GrUnlock, lockedLook, ActiveAuto,
       PosOnBed, PosOutBed, _effClean)
