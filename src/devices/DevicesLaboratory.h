#pragma once

#include "devices/DevicesCovered.h"
#include "draw/Sprite.h"

class CusOrder;

// A counter with a technician: he takes what the nurse brings to the machine, and puts the results on the rack. There
// they are seen through as long as they are only expected.
class DevicesLaboratory : public DevicesCovered
{
public:
    Ref<Figure> technician;
    std::string Ani_Work, Lose;               // what he does at the machine, and when there is nothing to do
    std::vector<Ref<GameObject>> Point;       // where he works, and where he rests
    std::vector<Ref<Sprite>> _imgFinishOrder; // the places of the rack; further results are there, but not seen

    std::vector<int> Lst_IDMedicine; // results that wait for the nurse

    void OnFrame() override;
    void PauseDevices() override;
    void StartPauseDevices() override;
    void ServeFinishOrderBoost() override;

    virtual bool Wants(int thing) const = 0;
    virtual void HandIn(int thing);
    void ResetQTest(int result); // the nurse took it

    bool IsIn(int result) const;       // expected, in work, or waiting for the nurse
    std::vector<int> Expected() const; // what they are made of wasn't handed in yet

    void Expect(int result, Ref<CusOrder> bubble); // of the patient, who may be told by somebody else

protected:
    struct Order
    {
        int result = 0;
        Ref<CusOrder> bubble;
    };

    void Reset() override;
    virtual bool IsMadeOf(int result, int thing) const = 0;
    virtual void Done(const Order&) {}
    virtual void PlaySounds() const = 0;

private:
    bool StepTo(std::size_t point);
    void Begin();
    void Finish();
    void ShowRack();

    std::vector<Order> Lst_IdOrder, Lst_IdOrderIsWork; // expected, and handed in
};
FIELDS(DevicesLaboratory, technician, Ani_Work, Lose, Point, _imgFinishOrder)
