/*
 * Keeps a queue of illnesses whose records are to be written, and shows the first in a bubble.
 * StartMedicalRecord begins the writing, OnFrame marks it finished, and TakeRecord hands over the
 * record and moves the queue on. Which illness a record belongs to is settled when it is taken,
 * not when the writing starts.
 */
#include "devices/DevicesMedicalRecord.h"

#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "gameplay/OrderKind.h"

void DevicesMedicalRecord::OnFrame()
{
    if (!Works() || !_isReady || !WorkOn())
        return;
    AudioManager::PlaySoundDocumentMachine();
    _isReady = false;
    _isFinish = true;
    ShowState("idle");
}

// Whoever is at the check-up may need what stands in this row of the unlocks, from the desk's level on.
void DevicesMedicalRecord::AddGroup()
{
    constexpr int kRow = 7;
    // A locked desk or a missing row adds nothing, so no patient is given an order from here.
    if (const auto item = GameSetting::LoadInfoItem_.find(kRow);
        !IsLocked() && item != GameSetting::LoadInfoItem_.end())
        GameSetting::List_ID_OrderCheckUp.push_back(item->second.ID_Order_Item);
}

void DevicesMedicalRecord::Reset()
{
    _isReady = _isFinish = false;
    _time = 0;
    _heartTime->Hide();
    Lst_IdOrder.clear();
    LoadOrder();
    ShowState("idle");
}

void DevicesMedicalRecord::ServeFinishOrderBoost()
{
    if (HasOrder())
        Reset();
}

void DevicesMedicalRecord::AddOrder(int illness)
{
    Lst_IdOrder.push_back(illness);
    LoadOrder();
}

void DevicesMedicalRecord::LoadOrder()
{
    _ItemOrder->Active(HasOrder());
    // The picture is set just when there is an order, since the first element of an empty list
    // must not be read.
    if (HasOrder())
        _ItemFinish->Sprite(CusController::Instance->PictureOf(OrderKind::kRecords + Lst_IdOrder.front()));
}

void DevicesMedicalRecord::StartMedicalRecord()
{
    AudioManager::PlaySoundKeyboard();
    _isReady = true;
    _isFinish = false;
    ShowWork();
}

int DevicesMedicalRecord::TakeRecord()
{
    // The finished mark is used up even when the queue is empty, so a record that nobody needs is
    // dropped. A second call without new writing returns 0.
    if (!std::exchange(_isFinish, false) || Lst_IdOrder.empty())
        return 0;
    // Copied before the erase, because LoadOrder then shows the next illness while this one is
    // still needed for the result.
    const int illness = Lst_IdOrder.front();
    Lst_IdOrder.erase(Lst_IdOrder.begin());
    LoadOrder();
    ShowFirstUse();
    return OrderKind::kRecords + illness;
}
