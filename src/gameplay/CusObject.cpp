#include "gameplay/CusObject.h"

#include "core/Random.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "retention/WelcomeBackManager.h"

namespace
{
constexpr int kChairs = 2;       // the first places of the queue lead to them
constexpr float kAtOnce = 0.01f; // seconds of treatment until the first order
constexpr int kMostDrawsOfGroups = 20;

const std::vector<int>& Group(int order)
{
    static const std::vector<int> none;
    switch (order % 100)
    {
    case 1:
        return GameSetting::Group1;
    case 2:
        return GameSetting::Group2;
    case 3:
        return GameSetting::Group3;
    default:
        return none;
    }
}
}

void CusObject::OnFrame()
{
    if (GameSetting::isEndGame && isInBar())
    {
        CusOutWin();
        CusOrder_->Show(false);
        return;
    }
    if (!GameSetting::LevelRuns())
        return StopForPause();
    WalkOn();
    if (stage == CusStage::Entering)
        WalkIn();
    else if (InQueue())
        WalkQueue();
    StartTimeWait();
}

void CusObject::LoadInfoOrder(bool isSos)
{
    SmileBedvCheck = GameSetting::SmileBedvCheck;
    CoinBed = GameSetting::CoinBed;
    CountCoinCus = 0;
    timeBed = 0;
    const float healing = GameData::GetSpeedHealing(id_Sick, GameSetting::SpeedHealing_Default);
    TimeHospitalBed_Cus = healing * (1 - GameSetting::MoreAdsDoctorSpeed / 100) /
                          WelcomeBackManager::Extra(WelcomeBackExtra::DoctorSpeed);
    const float patience = isSos ? CusController::TimeWait_CusSos : CusController::TimeWait_Cus;
    TimeWait_Cus = timeCus =
        GameSetting::MoreAdsCusPatience + patience * WelcomeBackManager::Extra(WelcomeBackExtra::Patience);
    tapArea->Enabled(true);
    timeWaterVending = GameSetting::TimeWaterAutor.empty() ? 0 : GameSetting::TimeWaterAutor.front();
    LoadOrder();
}

void CusObject::LoadOrder()
{
    Lst_IdOrder.clear();
    Lst_OrderCheck.clear();
    isNotSick = Type_Cus == kCheckup;

    const float length = TimeHospitalBed_Cus;
    Bed_Order1 = Cus_NumOrder > 0 ? kAtOnce : 0;
    Bed_Order2 = Cus_NumOrder == 2 ? length / 2 : Cus_NumOrder == 3 ? length / 3 : 0;
    Bed_Order3 = Cus_NumOrder == 3 ? length * 2 / 3 : 0;
}

void CusObject::RandomOrderCus(std::vector<int>& ListOrderGroup, int IdOrder, const std::vector<int>& ListOrder)
{
    for (int draw = 0; draw < kMostDrawsOfGroups; ++draw)
    {
        const int order = IdOrder != 0 && draw == 0 ? IdOrder : CusController::Instance->RandomOrder();
        if (order < 200)
            return ListOrderGroup.push_back(order);
        if (!ListOrder.empty())
        {
            ListOrderGroup.insert(ListOrderGroup.end(), ListOrder.begin(), ListOrder.end());
            return;
        }
        const std::vector<int>& group = Group(order);
        for (int thing = 0; thing < order / 100 && !group.empty(); ++thing)
            ListOrderGroup.push_back(Random::Pick(group));
        if (!group.empty())
            return;
    }
    ListOrderGroup.push_back(GameSetting::List_ID_Order.front()); // its groups are all empty
}

std::vector<int> CusObject::ThingsOf(int order)
{
    const std::vector<int>& group = Group(order);
    if (order < 200 || group.empty())
        return {order < 200 ? order : GameSetting::List_ID_Order.front()};
    std::vector<int> things;
    for (int thing = 0; thing < order / 100; ++thing)
        things.push_back(Random::Pick(group));
    return things;
}

void CusObject::WalkIn()
{
    if (!Goes())
        Go({CusController::Instance->_pointIn->Position()});
    if (Follow(CusController::Instance->_speedCus))
        EnterQueue();
}

void CusObject::EnterQueue()
{
    stage = CusStage::Queueing;
    GoToPlace();
}

void CusObject::CusMoveTo(int place)
{
    id_Point = place;
    if (stage != CusStage::Entering)
        GoToPlace();
}

void CusObject::GoToPlace()
{
    Go({CusController::Instance->NextPoint.at(static_cast<std::size_t>(id_Point))->Object()->Position()});
}

void CusObject::WalkQueue()
{
    if (Goes() && !HasTurned() && !isInChair)
        AudioManager::PlaySoundStepsPatient();
    if (Follow(CusController::Instance->_speedCus))
        isInChair ? TakeSeat() : Arrive();
}

void CusObject::Arrive()
{
    isInChair = id_Point < kChairs;
    Pose(MoodPose());
    if (stage == CusStage::Queueing)
    {
        stage = CusStage::Waiting;
        SetSick();
    }
    if (!isInChair)
        return;
    Go({CusController::Instance->PointChair.at(static_cast<std::size_t>(id_Point))->Position()});
    Turn(); // at once: he doesn't sit down before
}

void CusObject::TakeSeat()
{
    Pose(MoodPose());
    Order(CusController::Instance->LayerCusInts - 1);
}
