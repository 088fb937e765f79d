#pragma once

#include "devices/TypeMedicine.h"
#include "figure/Figure.h"

// The pharmacy: its shelves and the pharmacist who keeps them filled.
class DevicesDrugstores final : public Component
{
public:
    static inline Ref<DevicesDrugstores> Instance;

    Ref<Figure> _animation;
    std::string WalkDown, WalkLeft, WalkRight, WalkUP, WorkLeft, WorkRight, Lose; // the last one: nothing to do
    Ref<TypeMedicine> Tuyp, LoThuoc, Vi, Vi2;
    std::vector<Ref<GameObject>> Point; // where he works: before Vi, LoThuoc, Tuyp and Vi2
    std::vector<SpriteName> SprLvQuay, SprShelf;
    Ref<Sprite> Quay; // the counter
    Ref<ClipPlayer> Eff_Buff;

    int LevelDevices = 1, LevelDevices_Old = 0;
    Vec2 PointWork;
    bool isWork = false;    // he has a shelf to fill
    bool isExamine = false; // and stands before it
    bool isPause = false;
    bool b1_on = false, br1_on = false; // he has arrived; he has turned to his way
    float timecheckAni = 2;
    std::string setnameAin;

    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;

    void LoadInfo();
    void LoadLevelUp();
    void StartGetJob();
    void FinishWork(); // a shelf is full
    void PauseDevices();
    void StartPauseDevices();
};
FIELDS(DevicesDrugstores, _animation, WalkDown, WalkLeft, WalkRight, WalkUP, WorkLeft, WorkRight, Lose, Tuyp, LoThuoc,
       Vi, Vi2, Point, SprLvQuay, SprShelf, Quay, Eff_Buff)
