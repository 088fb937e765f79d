#include "staff/NurseMovement.h"

#include "core/Clocks.h"
#include "data/DataAchievement.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/EventManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/LevelTime.h"
#include "hospital/NurseFashions.h"
#include "staff/NurseController.h"
#include "staff/Steps.h"
#include "tutorial/TutorialManage.h"

void NurseMovement::OnEnable()
{
    EventManager::onUsingBoostRocket += {this, &NurseMovement::UsingBoostRocket};
}

void NurseMovement::OnDisable()
{
    EventManager::onUsingBoostRocket -= {this, &NurseMovement::UsingBoostRocket};
}

void NurseMovement::OnFirstFrame()
{
    LoadInfo();
}

void NurseMovement::LoadInfo()
{
    UsingBoostRocket();
    LoadTray();
    nurseFashions->LoadIndexSkin();
    isNurseReady = true;
    isNurseMoveFinish = true;
    if (GameData::OnGetLevel() == 4 && !TutorialManage::HasTutorial("GamePlay14"))
        InsMedicine(1);
}

void NurseMovement::LoadLevelUp()
{
    LoadInfo();
    ShowNewTray();
}

void NurseMovement::UsingBoostRocket()
{
    _speedNurse = (GameData::GetSpeedNurse() + GameData::GetMoreAdsNurseSpeed()) * Steps::Rocket();
    EffBoost->Active(GameSetting::isUsingRocket);
}

void NurseMovement::OnFrame()
{
    if (!GameSetting::LevelRuns() || !isNurseReady || isNurseBusy)
        return;
    const auto controller = NurseController::Instance;
    if (controller->isRemoveAll ? !isNurseMoveFinish : !controller->_l_End.empty())
        NurseMove();
}

void NurseMovement::NurseMove()
{
    if (!isMoving)
        NurseController::Instance->StartMoveNurse();
    isMoving = true;
    MovePoint();
}

void NurseMovement::MovePoint()
{
    constexpr float kStairs = 2; // units per second
    const std::array way{point1, point2, point3, point4, point5, pointEnd};
    for (; leg < way.size(); ++leg, begun = false)
    {
        const Vec2 place = Object()->Position(), target = way[leg];
        if (!Steps::IsAt(place, target))
        {
            if (!begun)
                BeginLeg(place, target);
            const float speed = rides ? kStairs : _speedNurse;
            Object()->Position(Steps::Towards(place, target, speed * Clocks::FrameTime()));
            return;
        }
        NurseController::Instance->NurseSetLayer_->SetLayerMove(place, target);
    }
    Ride({}, {});
    AudioManager::StopSoundStepsNurse();
    FinishMove();
}

void NurseMovement::BeginLeg(Vec2 place, Vec2 target)
{
    Ride(place, target);
    SetRotation(place, target);
    DataManager::GetDataModel().achievement.TheNurseWalk(1);
    NurseController::Instance->NurseSetLayer_->SetLayerMove(place, target);
    if (!steps)
        AudioManager::PlaySoundStepsNurse();
    begun = steps = true;
}

// She stands still on them.
void NurseMovement::Ride(Vec2 place, Vec2 target)
{
    constexpr std::size_t kFoot = 39, kTop = 40;
    const auto stairs = NurseController::Instance->animThang;
    if (!stairs)
        return;
    const auto& points = NurseController::Instance->List_Point;
    const auto leads = [&](std::size_t from, std::size_t to)
    { return Steps::IsAt(place, points.at(from)->Position()) && Steps::IsAt(target, points.at(to)->Position()); };
    rides = leads(kFoot, kTop) || leads(kTop, kFoot);
    if (rides)
        leads(kFoot, kTop) ? stairs->ActionAniUP() : stairs->ActionAniDown();
    AniMoveTo();
}

void NurseMovement::FinishMove()
{
    leg = 0;
    steps = isMoving = false;
    isNurseMoveFinish = true;
    isNurseReady = false;
    NurseController::Instance->isRemoveAll = false;
    NurseController::Instance->RemoveListPoint();
    LoadNurseTake();
}

void NurseMovement::LoadNurseTake()
{
    FindDevice();
    idNurseInBed = 0;
    if (iD_Devices == DeviceSlot::CheckupCounter)
        return CounterCheckup();
    if (iD_Devices == DeviceSlot::Robot1 || iD_Devices == DeviceSlot::Robot2)
        return MedicalRobot();
    if (iD_Devices == DeviceSlot::Pharmacy)
        return NurseServeMedicineStore();
    if (iD_Devices < DeviceSlot::Bed1 || iD_Devices >= DeviceSlot::FourthShelf)
        return TakeAtDevice();
    idNurseInBed = static_cast<int>(iD_Devices) - static_cast<int>(DeviceSlot::Bed1) + 1;
    NurseServe();
}

void NurseMovement::SetRotation(Vec2 posCurrent, Vec2 posTarget)
{
    if (posCurrent.x == posTarget.x || posCurrent.y == posTarget.y)
        return;
    const bool left = posTarget.x<posCurrent.x, up = posTarget.y> posCurrent.y;
    const std::string& name = left ? (up ? WalkOut : WalkLeft) : (up ? WalkUp : WalkRight);
    const bool walks = name == _setnameAin && (!anmin || anmin->loop); // she may only have turned that way
    if (!walks)
        SetAnim(0, name, true, 2 * Steps::Rocket());
}

Routine NurseMovement::IeDeLayHI()
{
    SetAnim(0, hi, false, 1);
    const Until greeted = LevelTime(2);
    co_await greeted;
    if (_setnameAin == hi)
        SetAnim(0, idle, true, 1);
}

Routine NurseMovement::IEDelayAniStopNurse()
{
    StopNurse->Active(true);
    co_await Seconds{1};
    StopNurse->Active(false);
}

void NurseMovement::AniPause()
{
    if (anmin)
        anmin->speed = 0;
}

void NurseMovement::AniMoveTo()
{
    if (anmin)
        anmin->speed = rides ? 0 : 1;
}

void NurseMovement::AniEndGame()
{
    AniPause();
    AudioManager::StopSoundStepsNurse();
    AudioManager::StopSoundBed();
    steps = false; // to be heard again, should the level go on
}

void NurseMovement::AniWin()
{
    rides = false; // she moves on the stairs, too
    AniMoveTo();
    SetAnim(0, win, true, 1);
}

void NurseMovement::AniLose()
{
    rides = false;
    AniMoveTo();
    SetAnim(0, OhNo, true, 1);
}
