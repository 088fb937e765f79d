#include "staff/DoctorController.h"

#include "staff/DoctorMovement.h"

namespace
{
std::size_t Index(int specialty)
{
    return static_cast<std::size_t>(specialty) - 1;
}
}

int& DoctorController::Busy(int specialty)
{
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
}

void DoctorController::OnDisable()
{
    if (Instance == Ref<DoctorController>(this))
        Instance = {};
}

void DoctorController::OnFrame() {}

void DoctorController::LoadInfo() {}

void DoctorController::InsDoctor(int, int, int) {}

void DoctorController::SetDoctorOnBed() {}

void DoctorController::OpenDoor() {}

void DoctorController::OnLight(int, int) {}

void DoctorController::OffLight(int, int) {}

void DoctorController::DoctorPause() {}

void DoctorController::LoadDoctorPause() {}

void DoctorController::LoadDoctorEndGame() {}

void DoctorController::AniGameWin() {}

void DoctorController::AniGameLose() {}

bool DoctorController::CheckHaveDoctorLeaving() const
{
    return {};
}

void DoctorController::RestartDoctor() {}

void DoctorController::CloseDoor() {}
