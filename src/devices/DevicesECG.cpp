/*
 * Examines a visiting patient and keeps the result until the nurse takes it. Arrival starts the
 * work, OnFrame ends it through FinishDevices, NurseTakeDevicesECG hands out the result's number,
 * and Leave clears everything for the next patient. HasLargeScanner chooses the sounds at start,
 * stop and end alike.
 */
#include "devices/DevicesECG.h"

#include "foundation/AudioManager.h"
#include "foundation/Hospitals.h"
#include "gameplay/CusController.h"
#include "gameplay/OrderKind.h"

void DevicesECG::OnFrame()
{
    if (Works() && _isWork && WorkOn())
        FinishDevices();
}

void DevicesECG::StartDevicesECG()
{
    if (Hospitals::HasLargeScanner())
    {
        AudioManager::Sound_MRI_start();
        AudioManager::Sound_MRI_working();
    }
    else
    {
        AudioManager::PlaySoundECGStart();
        AudioManager::PlaySoundECGWorking();
    }
    id_Stick = _cus->id_Sick;
    _isWork = sounds = true;
    Playeff();
    ShowWork();
}

void DevicesECG::StopSounds()
{
    AudioManager::StopMusic(Hospitals::HasLargeScanner() ? AudioType::Sound_MRI_working : AudioType::Sound_ECG_working);
}

void DevicesECG::FinishDevices()
{
    // Ends the working sound before the closing one begins.
    Silence();
    Hospitals::HasLargeScanner() ? AudioManager::Sound_MRI_end() : AudioManager::PlaySoundECGEnd();
    _isWork = false;
    _isFinish = true;
    // The illness is the offset within the ECG results, so illness 3 gives kEcgResults + 3.
    id_Medicine = OrderKind::kEcgResults + id_Stick;
    _ItemECG->Show(CusController::Instance->PictureOf(id_Medicine));
    _ItemECG->Object()->Active(true);
    ShowState("ready");
    _cus->DevicesECGFinish();
}

int DevicesECG::NurseTakeDevicesECG()
{
    AudioManager::PlaySoundECGSlide();
    _ItemECG->Object()->Active(false);
    _isFinish = false;
    _isNurseTake = true;
    return id_Medicine;
}

void DevicesECG::Leave()
{
    // Read before the base class handles the leaving, which may change it.
    const bool wasUsed = _isReady;
    DevicesVisited::Leave();
    _ItemECG->Object()->Active(false);
    _isNurseTake = false;
    id_Medicine = 0;
    if (wasUsed)
        Playeff();
}
