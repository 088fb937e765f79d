#pragma once

#include "core/GameObject.h"
#include "devices/RouteCode.h"
#include "foundation/UpgradeData.h"
#include "popups/Refusal.h"
#include "scene/ClipPlayer.h"

class CusObject;
class DoctorMovement;

// The base of everything in the ward that the nurse can be sent to: machines, counters, shelves and beds.
class Devices : public Component
{
public:
    // Set by the floor
    RouteCode Id_Devices = RouteCode::Start;
    int ID_Order = 0;               // finds its row among the hospital's unlocks
    int ID_TableRevenue = 0;        // position in RevenueID and RevenueCoin
    int ID_TableDevices = 0;        // position in DeviceID, DeviceSlot and DeviceSpeed
    std::string Name;               // the number of its upgrade, counted from 1
    int LevelUnlock = 0;            // player level, where the unlocks have no row for it
    Ref<GameObject> PointDevices;   // where the nurse stands
    Ref<GameObject> PointCheckMask; // where the marks of taps appear
    Ref<GameObject> PointShowRing;  // where a ring points it out
    Ref<GameObject> bubbleFirstTimeUse;
    Ref<ClipPlayer> Eff_Buff; // when it is new or better
    Ref<GameObject> sheet;    // covers it until the player has reached it, where no parcel does

    int LevelDevices = 1, LevelDevices_Old = 0; // its upgrade, and the one shown last
    Ref<DoctorMovement> _doctor;
    Ref<CusObject> _cus;
    bool isStart = false; // taps on it don't call the nurse
    bool _isReady = false, _isWork = false, _isFinish = false;
    bool isUnlock = false;
    bool isPause = false;         // stands still with the level
    int Revenue = 0;              // coins for one service
    int Max = 0, Min = 0;         // room for things, and things there
    float _wordTime = 0;          // seconds that one service takes
    float _time = 0;              // of which these have passed
    Ref<GameObject> objShowClick; // the mark of the last tap

    void OnEnable() override;
    void OnDisable() override;
    void OnFirstFrame() override;
    void OnRelease(const PointerEvent&) override;

    virtual void UsingBoostSuperMachine();
    virtual void LoadInfo();
    virtual void LoadLevelUp() {} // at the start of a level: shows what is new since the last one
    virtual void AddGroup() {}    // names its order to the draws of this level
    virtual void PauseDevices() {}
    virtual void StartPauseDevices() {}

    void ClickDevices(); // sends the nurse, whoever asks

protected:
    // What nearly every LoadInfo begins with: LevelDevices and LevelDevices_Old.
    void LoadLevel();
    void LoadLevel(const char* key, const std::vector<UpgradeItemData>& upgrades); // where another upgrade decides
    bool IsLocked() const;                                                         // the player hasn't reached it yet
    // What would open it; nothing where it is open. Taps are answered with that.
    virtual std::string HowToOpen() const;
    int TableRevenue() const; // of its revenue row
    float WorkTime() const;   // of its upgrade row
    int Slots() const;        // likewise
    virtual std::string ShownLevelKey() const;
    void StoreShownLevel() const;

    // The entry of its level, counted from 1; higher levels take the last one.
    template <class T>
    const T& OfLevel(const std::vector<T>& looks) const
    {
        return looks.at(std::min(static_cast<std::size_t>(LevelDevices), looks.size()) - 1);
    }

    bool Works(); // every frame: false while the level stands still, and the device with it
    void Touchable(bool value);
    void EnterOrder(std::initializer_list<std::vector<int>*> lists) const; // once the player has reached it
    void PlayClip(std::string_view name) const;                            // of its object
    void ShowBuff() const;                                                 // with the sound of something better
    void ShowFirstUse();                                                   // once on this phone

private:
    Routine HideBubbleFirst();

    Refusal refusal;
};
FIELDS(Devices, Id_Devices, ID_Order, ID_TableRevenue, ID_TableDevices, Name, LevelUnlock, PointDevices, PointCheckMask,
       PointShowRing, bubbleFirstTimeUse, Eff_Buff, sheet)
