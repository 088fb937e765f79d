#pragma once

#include "devices/TypeMedicine.h"
#include "draw/Sprite.h"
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
    Ref<Sprite> Quay;                   // shows its level on the counter
    std::vector<SpriteName> SprLvQuay;
    Ref<ClipPlayer> Eff_Buff;

    int LevelDevices = 1, LevelDevices_Old = 0;
    Vec2 PointWork;
    bool isWork = false;    // he has a shelf to fill
    bool isExamine = false; // and stands before it
    bool isPause = false;
    bool b1_on = false, br1_on = false; // he has arrived; he has turned to his way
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

private:
    struct Job
    {
        Ref<TypeMedicine> shelf;
        Vec2 place;
    };
    std::vector<Job> Shelves() const; // in the order in which equal ones are filled
    void ReadLevel(int shownByDefault);
    void GetJob();
    void DoctorWork();
    void SetRotation(Vec2 from, Vec2 to);
    void StartExamine();
    void ActionAniLose();
    Routine IeLevelUp();
};
FIELDS(DevicesDrugstores, _animation, WalkDown, WalkLeft, WalkRight, WalkUP, WorkLeft, WorkRight, Lose, Tuyp, LoThuoc,
       Vi, Vi2, Point, SprLvQuay, Quay, Eff_Buff)
