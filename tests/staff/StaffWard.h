/*
 * Opens a ward in which a level runs but no patient comes by himself, so a test decides who is
 * there and what the staff does. SetUp has to finish before the helpers are used, since they reach
 * the controllers through their Instance. Send and Visit drive the nurse, while Patient and
 * PutDoctor place people straight at a bed.
 */
#pragma once

#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "gameplay/GameController.h"
#include "gameplay/RunningWard.h"
#include "staff/DoctorController.h"
#include "staff/DoctorMovement.h"
#include "staff/NurseController.h"

// Hospital 1 with its staff while a level runs to which nobody comes.
class StaffWard : public RunningWard
{
protected:
    void SetUp() override
    {
        OpenWard();
        GameSetting::Mode = -1; // no rule ends it
        // The next patient is a thousand million seconds away, so none turns up during a test.
        CusController::Instance->_timeCreateCus = 1e9f;
        GameController::Instance->PlayGame();
        Play();
    }

    static NurseController& Queue() { return *NurseController::Instance; }
    static NurseMovement& Nurse() { return *Queue().nurseMovement; }
    static Ref<Devices> Device(DeviceSlot slot) { return DevicesController::Instance->Find(slot); }
    static Ref<DevicesBed> Bed(int number) { return DevicesController::Instance->Bed(number); }

    static void Send(DeviceSlot slot) { Queue().Add(Device(slot)); }
    // An empty queue alone is not enough: she must also be ready and have no work in hand.
    static bool IsIdle() { return Queue()._l_End.empty() && Nurse().isNurseReady && !Nurse().isNurseBusy; }
    void Visit(DeviceSlot slot)
    {
        Send(slot);
        // A failed wait ends this helper but not the test that called it.
        ASSERT_TRUE(game.Until(IsIdle));
    }

    static void Carry(std::vector<int> things) { Nurse()._lstIDMedicine_Tray = std::move(things); }
    static const std::vector<int>& Tray() { return Nurse()._lstIDMedicine_Tray; }

    // Somebody who lies in that bed and has ordered these.
    static Ref<CusObject> Patient(int bed, int sickness, std::vector<int> orders = {})
    {
        const auto ward = CusController::Instance;
        ward->InsCus(false);
        // InsCus leaves the new patient in _cus, and the next call replaces him there, so he is
        // fetched at once.
        const auto patient = ward->_cus;
        patient->id_Sick = sickness;
        patient->id_Bed = bed;
        patient->stage = CusStage::Bed;
        // Patient and bed point at each other. Both sides have to be set, or one of them wouldn't
        // know of the other.
        Bed(bed)->_cus = patient;
        patient->LstOrder1 = std::move(orders);
        // Without orders nothing is shown above him yet, which leaves room for a call for a
        // doctor.
        if (!patient->LstOrder1.empty())
            patient->CusOrder_->OrderService(1);
        return patient;
    }

    static void PutDoctor(int bed)
    {
        // The bed is named first, because neither of the next two calls is told which one is
        // meant.
        DoctorController::Instance->ID_Bed = bed;
        DoctorController::Instance->InsDoctor(1, 1);
        DoctorController::Instance->SetDoctorOnBed();
    }
};
