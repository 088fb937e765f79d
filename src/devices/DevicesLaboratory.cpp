/*
 * Takes orders from expected to ready to fetch. Expect queues a result, HandIn moves it into work
 * once its ingredient is brought, and Finish puts it among the waiting ones, from which ResetQTest
 * removes it. OnFrame drives the technician by three flags: with _isWork set he walks to the
 * machine, with _isReady he works, and with _isFinish he walks back. Results become available when
 * he reaches his resting point, not when the machine stops.
 */
#include "devices/DevicesLaboratory.h"

#include "core/Clocks.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "staff/Steps.h"

namespace
{
constexpr std::size_t kWorks = 0, kRests = 1;
constexpr float kWayBack = 2; // units per second
constexpr float kExpected = 0.4f;
}

void DevicesLaboratory::Reset()
{
    Silence();
    _isWork = _isReady = _isFinish = false;
    _time = 0;
    _heartTime->Hide();
    Lst_IDMedicine.clear();
    Lst_IdOrder.clear();
    Lst_IdOrderIsWork.clear();
    technician->Object()->Position(Point.at(kRests)->Position());
    technician->Play(Lose);
    ShowState("idle");
    ShowRack();
}

void DevicesLaboratory::PauseDevices()
{
    DevicesCovered::PauseDevices();
    technician->speed = 0;
}

void DevicesLaboratory::StartPauseDevices()
{
    DevicesCovered::StartPauseDevices();
    technician->speed = 1;
}

// Drops everything expected, in work or waiting, and leaves an unused counter alone. Orders in
// work need no test of their own, because HandIn sets _isWork whenever it adds one.
void DevicesLaboratory::ServeFinishOrderBoost()
{
    if (_isWork || !Lst_IDMedicine.empty() || !Lst_IdOrder.empty())
        Reset();
}

void DevicesLaboratory::Expect(int result, Ref<CusOrder> bubble)
{
    Lst_IdOrder.push_back({result, bubble});
    ShowRack();
}

bool DevicesLaboratory::IsIn(int result) const
{
    const auto isThat = [result](const Order& order) { return order.result == result; };
    return std::ranges::find(Lst_IDMedicine, result) != Lst_IDMedicine.end() ||
           std::ranges::any_of(Lst_IdOrder, isThat) || std::ranges::any_of(Lst_IdOrderIsWork, isThat);
}

std::vector<int> DevicesLaboratory::Expected() const
{
    std::vector<int> results;
    for (const Order& order : Lst_IdOrder)
        results.push_back(order.result);
    return results;
}

// One thing serves one order, the earliest expected result made of it, so two results that need
// the same thing take two calls. A thing that no expected result needs changes nothing. An order
// handed in while he is already busy joins the current round and is delivered with it.
void DevicesLaboratory::HandIn(int thing)
{
    const auto order = std::find_if(Lst_IdOrder.begin(), Lst_IdOrder.end(),
                                    [&](const Order& expected) { return IsMadeOf(expected.result, thing); });
    if (order == Lst_IdOrder.end())
        return;
    Lst_IdOrderIsWork.push_back(*order);
    Lst_IdOrder.erase(order);
    _isWork = true;
}

void DevicesLaboratory::OnFrame()
{
    if (!Works() || !_isWork)
        return;
    if (!_isReady)
    {
        if (StepTo(kWorks))
            Begin();
    }
    else if (!_isFinish)
    {
        // WorkOn is asked each frame until it reports the end. The code below then runs once, and
        // the walk back starts on the next frame.
        _isFinish = WorkOn();
        if (!_isFinish)
            return;
        Silence();
        technician->Play(Lose);
        ShowState("idle");
    }
    else if (StepTo(kRests))
        Finish();
}

// Moves him by one frame's share of the way and tells whether he has arrived. On the way back, a
// frame of 0.02 seconds takes him 0.04 units.
bool DevicesLaboratory::StepTo(std::size_t point)
{
    const auto person = technician->Object();
    const Vec2 target = Point.at(point)->Position();
    const float speed = point == kWorks ? GameSetting::SpeedDoctorNPC : kWayBack;
    person->Position(Steps::Towards(person->Position(), target, speed * Clocks::FrameTime()));
    return Steps::IsAt(person->Position(), target);
}

void DevicesLaboratory::Begin()
{
    PlaySounds();
    _isReady = sounds = true;
    technician->Play(Ani_Work);
    ShowWork();
}

void DevicesLaboratory::Finish()
{
    _isWork = _isReady = _isFinish = false;
    // The flags are cleared and the list is emptied before bubbles and Done are called, so an
    // order handed in from there starts a new round instead of being wiped.
    for (const Order& order : std::exchange(Lst_IdOrderIsWork, {}))
    {
        Lst_IDMedicine.push_back(order.result);
        if (order.bubble)
            order.bubble->OrderTubeTest();
        Done(order);
    }
    ShowRack();
}

void DevicesLaboratory::ResetQTest(int result)
{
    // Removes a single copy, so an equal result for another patient stays on the rack.
    const auto taken = std::find(Lst_IDMedicine.begin(), Lst_IDMedicine.end(), result);
    if (taken != Lst_IDMedicine.end())
        Lst_IDMedicine.erase(taken);
    ShowRack();
}

void DevicesLaboratory::ShowRack()
{
    // Waiting results come first, which lets the place alone decide how solid a picture is. With
    // one waiting, one in work and one expected on four places, the first is opaque, the next two
    // are at 0.4 and the fourth is hidden.
    std::vector<int> shown = Lst_IDMedicine;
    for (const auto* const orders : {&Lst_IdOrderIsWork, &Lst_IdOrder})
        for (const Order& order : *orders)
            shown.push_back(order.result);
    for (std::size_t place = 0; place < _imgFinishOrder.size(); ++place)
    {
        const auto picture = _imgFinishOrder[place];
        picture->Object()->Active(place < shown.size());
        if (place >= shown.size())
            continue;
        picture->Show(CusController::Instance->PictureOf(shown[place]));
        picture->Alpha(place < Lst_IDMedicine.size() ? 1 : kExpected);
    }
}
