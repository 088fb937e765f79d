/*
 * Runs one timed visit of a patient: his arrival starts sound, effect and animation, OnFrame
 * counts the time through WorkOn, and the end hands Revenue to the patient.
 */
#include "devices/DevicesCDFI.h"

#include "foundation/AudioManager.h"
#include "gameplay/CusObject.h"

void DevicesCDFI::OnFrame()
{
    if (Works() && _isWork && WorkOn())
        Reset_DevicesCDFI();
}

void DevicesCDFI::StartDevicesCDFI()
{
    if (heart)
        AudioManager::Sound_BPM_start();
    else
    {
        AudioManager::PlaySoundCDFIStart();
        AudioManager::PlaySoundCDFIWorking();
    }
    _isWork = sounds = true;
    Playeff();
    ShowWork();
}

void DevicesCDFI::StopSounds()
{
    AudioManager::StopMusic(heart ? AudioType::Sound_BPM_start : AudioType::Sound_CDFI_working);
}

void DevicesCDFI::Reset_DevicesCDFI()
{
    if (!heart)
        AudioManager::PlaySoundCDFIEnd();
    Playeff();
    _cus->DevicesCDFIFinish(Revenue);
    ShowFirstUse();
}

void DevicesCDFI::ServeFinishOrderBoost()
{
    // The booster calls every covered machine, occupied or not; without a patient there is nothing
    // to end.
    if (_cus)
        Reset_DevicesCDFI();
}
