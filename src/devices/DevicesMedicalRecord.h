#pragma once

#include "devices/DevicesCovered.h"
#include "ui/Image.h"

// The desk where the nurse writes medical records, one after another.
class DevicesMedicalRecord final : public DevicesCovered
{
public:
    Ref<GameObject> _ItemOrder; // the bubble with the next one
    Ref<Image> _ItemFinish;     // its picture

    std::vector<int> Lst_IdOrder; // the illnesses; the first one is shown

    void OnFrame() override;
    void AddGroup() override;
    void ServeFinishOrderBoost() override;

    void AddOrder(int illness);
    bool HasOrder() const { return !Lst_IdOrder.empty(); }
    void StartMedicalRecord(); // the nurse sits down to it …
    int TakeRecord();          // … and gets it once it is finished; 0 when nobody needs it any more

protected:
    void Reset() override;

private:
    void LoadOrder();
};
FIELDS(DevicesMedicalRecord, _ItemOrder, _ItemFinish)
