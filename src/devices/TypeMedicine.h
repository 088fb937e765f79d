#pragma once

#include "devices/Devices.h"
#include "devices/HeartTime.h"
#include "draw/Sprite.h"

// A shelf with one kind of medicine, which the pharmacist fills up.
class TypeMedicine final : public Devices
{
public:
    Ref<HeartTime> _heartTime;
    std::vector<Ref<Sprite>> TypeMedicine_;                 // the three things on it
    std::vector<Ref<GameObject>> _point1, _point2, _point3; // their places, by how many there are

    bool isCheckMedicine = false; // the pharmacist is on his way to it

    void UsingBoostSuperMachine() override;
    void LoadInfo() override;
    void LoadLevelUp() override;
    void AddGroup() override;
    void OnFrame() override;

    void StartMedicine(); // the nurse took one
    void SetItem();
    void SetAni(); // the new ones hop into their places

private:
    void FinishRefill();
    void PlaceItems();
    Vec2 Place(int item) const;
};
FIELDS(TypeMedicine, _heartTime, TypeMedicine_, _point1, _point2, _point3)
