/*
 * Moves one doctor along a list of legs: from the room to the bed, then, after the treatment, back
 * again. SelectBed builds the way out and DoctorGo walks it until StartExamine reports him to the
 * bed or its robot; ExitTimeLest replaces the way by its reverse and DoctorEnd walks that until
 * Leave destroys him. Both use Walk, which advances leg, and the flags isReady and isEnd tell
 * which of them OnFrame calls. Lamp, door and counts belong to DoctorController.
 */
#include "staff/DoctorMovement.h"

#include "core/Clocks.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesMedicalRobot.h"
#include "devices/DevicesSOS.h"
#include "foundation/AudioManager.h"
#include "foundation/EventManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "staff/DoctorController.h"
#include "staff/Steps.h"

namespace
{
constexpr float kFadeTime = 0.15f;
constexpr int kLastLegBack = 23; // among the hospital's drawing orders
}

void DoctorMovement::OnEnable()
{
    EventManager::onUsingBoostRocket += {this, &DoctorMovement::UsingBoostRocket};
}

void DoctorMovement::OnDisable()
{
    EventManager::onUsingBoostRocket -= {this, &DoctorMovement::UsingBoostRocket};
}

void DoctorMovement::SelectBed(int specialty)
{
    const auto room = DoctorController::Instance;
    // Beds count from 1, the points from 0. The way gets five legs: the door, B2, B3, B4 and BOff;
    // the start pON is no leg.
    const auto bed = static_cast<std::size_t>(ID_Bed) - 1;
    Object()->Position(room->pON->Object()->Position());
    for (const auto& point : {room->psDoor, room->B2.at(bed), room->B3.at(bed), room->B4.at(bed), room->BOff.at(bed)})
        way.push_back({point->Object()->Position(), point->order});
    _animation->order = way.front().order;
    Fade(0, 1);
    ID_Stick = specialty;
    Wear();
    // The event tells only of changes, so a doctor created while a rocket is in use has to fetch
    // its speed himself.
    UsingBoostRocket();
}

// The door is lower than he is tall.
void DoctorMovement::Fade(float from, float to)
{
    _animation->tint.a = from;
    TweenNumber(_animation, from, to, kFadeTime, [figure = _animation](float value) { figure->tint.a = value; });
}

void DoctorMovement::Wear()
{
    const std::string colour = DoctorController::Instance->ColorSick.at(static_cast<std::size_t>(ID_Stick) - 1);
    _animation->Skin((IdGender == 1 ? "boy-" : "girl-") + colour);
}

void DoctorMovement::UsingBoostRocket()
{
    currentSpeed = GameSetting::SpeedMove * Steps::Rocket();
    objEffectBoost->Active(GameSetting::isUsingRocket);
}

// Only who is on the way back goes on when the level has ended.
bool DoctorMovement::Walks() const
{
    return isEnd || (!isReady && !GameSetting::isEndGame);
}

void DoctorMovement::OnFrame()
{
    if (GameSetting::isPlayGame && !GameSetting::isPauseGame && Walks())
        isEnd ? DoctorEnd() : DoctorGo();
}

// Order, direction and sound are set once at the start of a leg, as begun tells. After the last
// leg way.at(leg) would throw, so the callers end the walk there with StartExamine or Leave.
bool DoctorMovement::Walk()
{
    const auto& [to, order] = way.at(leg);
    const Vec2 place = Object()->Position();
    if (!begun)
    {
        _animation->order = order;
        SetRotation(place, to);
        if (leg == 0)
            AudioManager::PlaySoundStepsDoctor();
        begun = true;
    }
    Object()->Position(Steps::Towards(place, to, currentSpeed * Clocks::FrameTime()));
    if (!Steps::IsAt(Object()->Position(), to))
        return false;
    begun = false;
    ++leg;
    return true;
}

void DoctorMovement::SetRotation(Vec2 from, Vec2 to)
{
    // A leg straight along one axis keeps the animation of the leg before. The four names stand
    // for diagonals: from (0, 0) to (-1, 2) is left and up and plays walkDown.
    if (from.x == to.x || from.y == to.y)
        return;
    const bool left = to.x<from.x, up = to.y> from.y;
    const std::string& name = left ? (up ? walkDown : walkLeft) : (up ? walkUp : walkRight);
    // The same name again is not restarted, so the steps run on smoothly over a corner.
    if (std::exchange(setnameAin, name) != name)
        _animation->Play(name, {.speed = 2 * Steps::Rocket()});
}

void DoctorMovement::DoctorGo()
{
    const auto room = DoctorController::Instance;
    if (leg == 0 && !begun)
        room->OpenDoor();
    if (!Walk())
        return;
    // Walk has already moved leg on, so 1 means that he has just reached the door.
    if (leg == 1)
        room->OnLight(ID_Stick, ID_Doctor);
    if (leg == way.size())
    {
        // isReady has to be set before StopSteps, which would otherwise count him as walking.
        StartExamine();
        room->StopSteps();
    }
}

// The way stays filled although he skips it, because ExitTimeLest builds the way back from it.
void DoctorMovement::SetOnBed()
{
    const auto& [place, order] = way.back();
    Object()->Position(place);
    _animation->order = order;
    StartExamine();
}

void DoctorMovement::StartExamine()
{
    isReady = true;
    LoadWork();
    if (const auto robot = DevicesMedicalRobot::AtBed(ID_Bed))
    {
        // Where a robot serves the bed, the robot gets the doctor and the bed's own _doctor is
        // left as it is.
        robot->_doctor = Ref<DoctorMovement>(this);
        return robot->FinishBs();
    }
    DevicesController::Instance->Bed(ID_Bed)->_doctor = Ref<DoctorMovement>(this);
}

// These beds are on the right of whoever works there, all others on the left.
bool DoctorMovement::IsAtEmergency() const
{
    return DevicesSOS::Instance && ID_Bed >= DevicesSOS::kFirstBed;
}

void DoctorMovement::LoadWork()
{
    _animation->Play(IsAtEmergency() ? workRight : workLeft);
}

void DoctorMovement::StopLoadWork()
{
    _animation->Play(IsAtEmergency() ? idleRight : idleLeft);
}

void DoctorMovement::ExitTimeLest()
{
    // A second call, or one while he is still on the way, changes nothing.
    if (!isReady)
        return;
    isReady = false;
    isEnd = true;
    const auto room = DoctorController::Instance;
    const std::vector<Leg> there = way;
    way.clear();
    // A stretch keeps its drawing order in both directions, so each point is paired with the order
    // of the one after it. Five legs there give B4, B3 and B2 here, and with the three below the
    // way back has six.
    for (std::size_t i = there.size() - 1; i > 1; --i)
        way.push_back({there[i - 1].to, there[i].order});
    const int order = there.at(1).order;
    way.push_back({room->poDoor->Object()->Position(), order});
    way.push_back({room->psDoor->Object()->Position(), order});
    way.push_back({room->pON->Object()->Position(), room->LayerHos_->layer.at(kLastLegBack)});
    leg = 0;
    // The work animation has played since, so even the same walking name must start anew.
    setnameAin.clear();
}

void DoctorMovement::DoctorEnd()
{
    constexpr float kNear = 0.9f; // units from the door, which takes a moment to open
    AniMoveTo();                  // he goes on when the level has ended
    // Three legs left means that he heads for poDoor. Each frame within this distance restarts the
    // door's time, so it stays open for him.
    if (way.size() - leg == 3 && (way.at(leg).to - Object()->Position()).Length() < kNear)
        DoctorController::Instance->OpenDoor();
    if (!Walk())
        return;
    const std::size_t left = way.size() - leg;
    if (left == 1)
        ReachRoom();
    else if (left == 0)
        Leave();
}

// Called at psDoor, one leg before the end, so he can be sent out again while his figure still
// fades. His gender goes to the back of the list, and FaceOfNext shows the front.
void DoctorMovement::ReachRoom()
{
    const auto room = DoctorController::Instance;
    isBack = true;
    Fade(1, 0);
    room->OffLight(ID_Stick, ID_Doctor);
    --room->Busy(ID_Stick);
    room->Genders(ID_Stick).push_back(IdGender);
}

void DoctorMovement::Leave()
{
    for (const auto& patient : CusController::Instance->ListCus)
        patient->CusOrder_->SetImgOderDoctor();
    // isEnd is still set, so he must be out of the list before StopSteps asks who walks.
    std::erase(DoctorController::Instance->Doctor, Object());
    DoctorController::Instance->StopSteps();
    Object()->Destroy();
}

void DoctorMovement::AniGameWin()
{
    // The figure may have been paused at the end of the level; at speed 0 the new animation would
    // stand still.
    AniMoveTo();
    _animation->Play(win);
}

void DoctorMovement::AniGameLose()
{
    AniMoveTo();
    _animation->Play(lose2);
}
