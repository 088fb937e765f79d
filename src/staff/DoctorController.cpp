/*
 * Keeps the books on the doctors by specialty and runs their lamps, the shared door and the sound
 * of their steps. LoadInfo fills the counts, genders and lamps from the saved data; InsDoctor then
 * creates a doctor, whose DoctorMovement walks by itself and calls back here for the door, the
 * lamps and the steps. The list Doctor holds those who are out, and the calls for pause, win and
 * loss go through it.
 */
#include "staff/DoctorController.h"

#include "core/Clocks.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/Hospitals.h"
#include "gameplay/ManagerHospital.h"
#include "scene/Templates.h"
#include "staff/DoctorMovement.h"

#include <algorithm>

namespace
{
constexpr Color kIn{0.34f, 0.82f, 0.25f, 1}, kOut{0.94f, 0.28f, 0.36f, 1}; // of the lamps
constexpr float kDoorTime = 1;                                             // seconds that it stays open

// Specialty 0 wraps round to a huge index, so the at() of the callers throws for it as it does for
// 6.
std::size_t Index(int specialty)
{
    return static_cast<std::size_t>(specialty) - 1;
}
}

int& DoctorController::Busy(int specialty)
{
    // The array is temporary but holds pointers to members, so the returned reference outlives it.
    return *std::array{&min_Xuong, &min_Gan, &min_Tim, &min_DaDay, &min_Tai}.at(Index(specialty));
}

int& DoctorController::Hired(int specialty)
{
    return *std::array{&max_Xuong, &max_Gan, &max_Tim, &max_DaDay, &max_Tai}.at(Index(specialty));
}

std::vector<int>& DoctorController::Genders(int specialty)
{
    return *std::array{&Lst_Gender_1, &Lst_Gender_2, &Lst_Gender_3, &Lst_Gender_4, &Lst_Gender_5}.at(Index(specialty));
}

const std::vector<Ref<Sprite>>& DoctorController::Lights(int specialty) const
{
    return *std::array{&lightXuong, &lightGan, &lightTim, &lightDaDay, &lightTai}.at(Index(specialty));
}

void DoctorController::OnEnable()
{
    Instance = Ref<DoctorController>(this);
    doctors = ManagerHospital::Instance->doctors;
}

void DoctorController::OnDisable()
{
    // If another controller has taken over Instance in the meantime, it must stay.
    if (Instance == Ref<DoctorController>(this))
        Instance = {};
}

void DoctorController::OnFrame()
{
    if (!_isOpen || GameSetting::isPauseGame)
        return;
    _timeCloseDoor -= Clocks::FrameTime();
    if (_timeCloseDoor <= 0)
        CloseDoor();
}

SpriteName DoctorController::FaceOfNext(int specialty)
{
    // Place 0 of the faces is the busy one, so the specialty is the index here without the usual
    // minus one.
    if (specialty < 1 || specialty > kSpecialties || Genders(specialty).empty())
        return SpritesDoctor.front();
    const bool isMan = Genders(specialty).front() == 1;
    return (isMan ? SpritesDoctor : women).at(static_cast<std::size_t>(specialty));
}

void DoctorController::LoadInfo()
{
    for (int specialty = 1; specialty <= kSpecialties; ++specialty)
    {
        const DoctorItem hired = GameData::GetDataDoctor(specialty);
        noticeDoctor.at(Index(specialty))->Active(hired.numDoctor > 0);
        Busy(specialty) = 0;
        Hired(specialty) = hired.numDoctor;
        Genders(specialty) = hired.IdGender;
        const auto& lights = Lights(specialty);
        for (std::size_t i = 0; i < lights.size(); ++i)
        {
            // With one doctor hired lamp 0 shows and lamp 1 is hidden.
            lights[i]->Object()->Active(static_cast<int>(i) < hired.numDoctor);
            lights[i]->tint = kIn;
        }
    }
}

// ID_Bed of the controller must be set before this call. Busy and Genders are not touched here,
// though ReachRoom gives both back at the end of the way, so whoever sends a doctor has to book
// him out.
void DoctorController::InsDoctor(int specialty, int gender)
{
    const int light = FreeLight(specialty);
    doctor = Templates::Create(doctors.at(static_cast<std::size_t>(gender)).name, Object());
    Doctor.push_back(doctor);
    const auto movement = doctor->Get<DoctorMovement>();
    // These fields come before SelectBed, which reads the bed for the way and the gender for the
    // skin.
    movement->ID_Bed = ID_Bed;
    movement->IdGender = gender;
    movement->ID_Doctor = light;
    movement->SelectBed(specialty);
}

// Only lamp 0 is looked up; if it is taken the answer is 1 without a further check, which suits
// two lamps. A doctor with isBack set may still be in the list, but his lamp is free again.
int DoctorController::FreeLight(int specialty) const
{
    const bool isFirstTaken =
        std::any_of(Doctor.begin(), Doctor.end(),
                    [&](const Ref<GameObject>& other)
                    {
                        const auto movement = other->Get<DoctorMovement>();
                        return movement->ID_Stick == specialty && movement->ID_Doctor == 0 && !movement->isBack;
                    });
    return isFirstTaken ? 1 : 0;
}

void DoctorController::SetDoctorOnBed()
{
    doctor->Get<DoctorMovement>()->SetOnBed();
}

void DoctorController::OnLight(int specialty, int light)
{
    AudioManager::PlaySoundRedLight();
    Lights(specialty).at(static_cast<std::size_t>(light))->tint = kOut;
}

void DoctorController::OffLight(int specialty, int light)
{
    AudioManager::PlaySoundGreenLight();
    Lights(specialty).at(static_cast<std::size_t>(light))->tint = kIn;
}

void DoctorController::StopSteps() const
{
    // Whoever has just stopped must have left the walking state or the list before this call, or
    // he would count himself and the sound would go on.
    if (std::none_of(Doctor.begin(), Doctor.end(),
                     [](const Ref<GameObject>& each) { return each->Get<DoctorMovement>()->Walks(); }))
        AudioManager::StopSoundStepsDoctor();
}

void DoctorController::OpenDoor()
{
    // A call while the door is open only restarts the time: a second one after 0.6 seconds closes
    // it 1.6 seconds after the first.
    _timeCloseDoor = kDoorTime;
    if (std::exchange(_isOpen, true))
        return;
    if (Hospitals::HasLoudDoors())
        AudioManager::Sound_Door_Open_hos6();
    for (const auto& leaf : {AniDoor, AniDoor2})
        if (leaf)
            leaf->Play("open", {.loop = false, .speed = 2});
}

void DoctorController::CloseDoor()
{
    _isOpen = false;
    if (Hospitals::HasLoudDoors())
        AudioManager::Sound_Door_Close_Hos6();
    for (const auto& leaf : {AniDoor, AniDoor2})
        if (leaf)
            leaf->Play("close", {.loop = false});
}

void DoctorController::ForEach(void (DoctorMovement::*call)()) const
{
    for (const auto& each : Doctor)
        ((*each->Get<DoctorMovement>()).*call)();
}

void DoctorController::DoctorPause()
{
    ForEach(&DoctorMovement::AniPause);
}

void DoctorController::LoadDoctorPause()
{
    ForEach(&DoctorMovement::AniMoveTo);
}

void DoctorController::LoadDoctorEndGame()
{
    // This freezes those on the way back too, but DoctorEnd sets their speed to 1 again in its
    // next frame, so their steps must stay audible.
    ForEach(&DoctorMovement::AniPause);
    if (!CheckHaveDoctorLeaving())
        AudioManager::StopSoundStepsDoctor();
}

void DoctorController::AniGameWin()
{
    ForEach(&DoctorMovement::AniGameWin);
}

void DoctorController::AniGameLose()
{
    ForEach(&DoctorMovement::AniGameLose);
}

bool DoctorController::CheckHaveDoctorLeaving() const
{
    return std::any_of(Doctor.begin(), Doctor.end(),
                       [](const Ref<GameObject>& each) { return each->Get<DoctorMovement>()->isEnd; });
}
