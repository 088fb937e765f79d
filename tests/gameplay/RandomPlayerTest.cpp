// A random player for any level. He taps devices, beds, patients, bubbles, boosters, stop and pause, plays sensibly in
// between, and hides the window now and then. After nearly every frame it is checked that the counts of the level agree
// with each other (queue, beds, doctors, stock), and that what is seen and heard agrees with the rules.
//
//     LEVEL=14 SEED=1 build/check/tests/tests --gtest_filter='*RandomPlayer*Level2Seed5'
//
// The seed also chooses the upgrades (odd seeds) and a booster: 1, 4, 7 … Super Machine, 2, 5, 8 … skilled doctors.
// TRACE=1 prints every tap; LAZY=1 makes him slower.
#include "LevelPlayer.h"
#include "data/GameData.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesCounterCheckup.h"
#include "devices/DevicesLaboratory.h"
#include "devices/DevicesVisited.h"
#include "devices/SterilizationArea.h"
#include "foundation/AudioManager.h"
#include "foundation/LevelKind.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "gameplay/CusVisit.h"
#include "gameplay/LevelPreparation.h"
#include "gameplay/OrderKind.h"
#include "gameplay/UIGameplay.h"
#include "levelflow/NeedMoreController.h"
#include "levelflow/RunningLevel.h"
#include "staff/DoctorController.h"
#include "staff/DoctorMovement.h"
#include "staff/NurseController.h"

#include <iostream>
#include <random>
#include <set>

namespace
{
constexpr int kBeds = 8, kIllnesses = 5;

int Number(const char* variable, int otherwise)
{
    const char* const text = std::getenv(variable);
    return text ? std::atoi(text) : otherwise;
}

struct Round
{
    int level, seed;
};

class RandomPlayer : public RunningLevel, public testing::WithParamInterface<Round>
{
protected:
    static CusController& Patients() { return *CusController::Instance; }
    static DoctorController& Doctors() { return *DoctorController::Instance; }
    static DevicesController& Machines() { return *DevicesController::Instance; }

    // Each kind of fault is told once.
    void Fault(const std::string& what, const std::string& more = {})
    {
        if (faults[what]++ == 0)
            ADD_FAILURE() << what << " at " << Clocks::Real() - start << " s  " << more;
    }
    // What may be wrong for a moment, such as while somebody hops: counted are the seconds in which it was watched.
    // "who" tells apart what has the same fault.
    void Lasts(const std::string& what, bool wrong, double limit = 0.8, const std::string& more = {}, int who = 0)
    {
        const auto key = std::pair(what, who);
        if (!wrong)
            return void(lasting.erase(key));
        if ((lasting[key] += TestGame::kFrameLength) > limit)
            Fault(what, more);
    }
    static bool LiesIn(const Ref<CusObject>& patient)
    {
        const auto bed = Machines().Bed(patient->id_Bed);
        return patient->isSleep() && bed->_cus == patient && bed->isStart_Bed && !patient->visit->IsAway();
    }
    static bool Sounds(const char* name)
    {
        const auto source = AudioManager::Instance->Object()->Find(name);
        return source && source->Active();
    }

    void CheckCounts();
    void CheckPatient(CusObject& patient);
    void CheckLook();
    void CheckMachines();
    void CheckResults();
    void Watch(int frames)
    {
        for (int i = 0; i < frames && !GameSetting::isEndGame; ++i)
        {
            game.Frames();
            CheckCounts();
            CheckLook();
        }
    }
    std::string ChooseDevice();
    std::string Choose(int percent);
    void Prepare(int level, int seed);
    void TakeTurn(LevelPlayer& sensible);
    void Hide();
    void GoOnAfterPause();

    int UpTo(int n) { return static_cast<int>(dice() % static_cast<unsigned>(n)); }

    std::mt19937 dice;
    double start = 0;
    std::map<std::string, int> faults;
    std::map<std::pair<std::string, int>, double> lasting;
};

void RandomPlayer::CheckCounts()
{
    if (!GameSetting::isEndGame)
    {
        int inQueue = 0, atCounter = 0;
        std::map<int, int> holders;
        for (const auto& patient : Patients().ListCus)
        {
            if (patient->InQueue())
            {
                ++inQueue;
                ++holders[patient->id_Point];
            }
            atCounter += patient->isCheckup() || patient->stage == CusStage::Diagnosed;
        }
        if (inQueue != Patients().MinCusInit)
            Fault("the queue's length is wrong");
        if (GameSetting::Mode == LevelMode::Patients && Patients().MaxCusInit > GameSetting::Cus)
            Fault("more have come than the level has");
        for (std::size_t place = 0; place < Patients().NextPoint.size(); ++place)
            if (holders[static_cast<int>(place)] != (Patients().NextPoint[place]->isReady ? 1 : 0))
                Fault("a place in the queue is taken by none or by two");
        const auto counter = Machines().Find<DevicesCounterCheckup>(DeviceSlot::CheckupCounter);
        if (counter && atCounter != static_cast<int>(counter->_isReady))
            Fault("the check-up counter is taken by none or by two");
    }
    for (int illness = 1; illness <= kIllnesses; ++illness)
    {
        int out = 0;
        for (const auto& doctor : Doctors().Doctor)
            out += doctor->Get<DoctorMovement>()->ID_Stick == illness && !doctor->Get<DoctorMovement>()->isBack;
        if (out != Doctors().Busy(illness))
            Fault("doctors who are out are miscounted");
        if (static_cast<int>(Doctors().Genders(illness).size()) + Doctors().Busy(illness) != Doctors().Hired(illness))
            Fault("a doctor is missing");
    }
    std::map<int, int> inBed;
    for (const auto& patient : Patients().ListCus)
        if (LiesIn(patient) && ++inBed[patient->id_Bed] > 1)
            Fault("two lie in one bed");
    if (NurseController::Instance->_l_End.size() != NurseController::Instance->L_ObjShowClick.size())
        Fault("the numbers at the tapped things don't match the nurse's ways");
    for (const auto& device : Machines().Devices_All)
        if (device && (device->Min < 0 || device->Min > std::max(device->Max, 1)))
            Fault("impossible stock", device->Object()->Name());
}

void RandomPlayer::CheckPatient(CusObject& patient)
{
    const CusOrder& bubble = *patient.CusOrder_;
    const auto shows = [&](std::size_t part) { return bubble.ObjOrder[part]->ActiveInTree(); };
    const Vec2 away = patient._animation->Object()->Position() - patient.Object()->Position();
    std::ostringstream state;
    state << "patient " << patient.Index << " in pose " << patient._animation->Current() << ", figure off by " << away.x
          << ", " << away.y << ", wants";
    for (const int order : patient.Lst_IdOrder)
        state << ' ' << order;
    const auto lasts = [&](const char* what, bool wrong, double limit = 0.8)
    { Lasts(what, wrong, limit, state.str(), patient.Index); };

    lasts("a figure isn't where its patient is", away.Length() > 0.05f);
    lasts("a standing patient has the size of one in bed",
          !patient.isSleep() && !patient.isSoS() && patient.Object()->Scale().x != CusObject::StandingSize());
    lasts("an order of the check-up isn't shown", patient.isCheckup() && !patient.Lst_OrderCheck.empty() && !shows(3),
          1.2);

    const bool waits = patient.Waits();
    lasts("a waiting patient has no bubble", waits && !shows(0));
    lasts("a waiting patient shows too much", waits && (shows(1) || shows(2) || shows(3)), 1.2);
    lasts("a waiting patient's pose doesn't fit his mood",
          waits && !patient.Walks() && patient._animation->Current() != patient.patience.MoodPose(), 1);

    const bool lies = LiesIn(Ref<CusObject>(&patient));
    const bool keepsTube = lies && Machines().Bed(patient.id_Bed)->isCheckOxi; // it has to be fetched first
    const int first = patient.Lst_IdOrder.empty() ? 0 : patient.Lst_IdOrder.front();
    const bool inLaboratory =
        OrderKind::IsOneOf(OrderKind::kResults, first) || OrderKind::IsOneOf(OrderKind::kEvaluatedResults, first);
    lasts("an order isn't shown", lies && patient.isCheckOrder && !inLaboratory && !keepsTube && !shows(2));
    lasts("an order is shown without need", lies && !patient.isCheckOrder && shows(2));
    lasts("the call for a doctor isn't shown", lies && bubble.isOderDoctor && !bubble.isClickOderDoctor && !shows(1));
    lasts("the call for a doctor is shown too long", lies && bubble.isClickOderDoctor && shows(1));
    lasts("wrong pose in bed", lies && patient._animation->Current() != patient.lay, 1);
    lasts("the called doctor doesn't come",
          lies && bubble.isClickOderDoctor && !Machines().Bed(patient.id_Bed)->_doctor, 15);
    if (lies && patient.isCheckOrder && shows(2))
    {
        int pictures = 0;
        for (const auto& picture : {bubble._imgOrder, bubble._imgOrder2, bubble._imgOrder3})
            pictures += picture->Object()->Active();
        const auto orders = std::ranges::count_if(patient.Lst_IdOrder, [](int order) { return order != 0; });
        lasts("the bubble's pictures aren't the orders", pictures != orders);
    }
}

void RandomPlayer::CheckLook()
{
    if (!GameSetting::LevelRuns())
        return lasting.clear();
    bool patientWalks = false, doctorWalks = false, bedIsMade = false;
    for (const auto& patient : Patients().ListCus)
    {
        CheckPatient(*patient);
        patientWalks |= patient->Walks();
    }
    for (const auto& doctor : Doctors().Doctor)
        doctorWalks |= doctor->Get<DoctorMovement>()->Walks();
    for (int number = 1; number <= kBeds; ++number)
    {
        const auto bed = Machines().Bed(number);
        if (!bed)
            continue;
        bedIsMade |= bed->iscleaning || bed->isNurseClearActive;
        Lasts("a dirty bed takes no tap", bed->isBedClean && bed->isStart, 0.8, std::to_string(number), number);
    }

    const NurseController& ways = *NurseController::Instance;
    const NurseMovement& nurse = *ways.nurseMovement;
    const bool stands = !nurse.isMoving && !nurse.isNurseBusy;
    Lasts("the nurse's figure isn't where she is",
          (nurse.anmin->Object()->Position() - nurse.Object()->Position()).Length() > 0.05f);
    Lasts("the nurse stands in a wrong pose",
          ways._l_End.empty() && stands && nurse.isNurseReady && nurse.anmin->Current() != nurse.idle &&
              nurse.anmin->Current() != nurse.hi,
          2.5, nurse.anmin->Current());
    Lasts("the nurse doesn't go on", !ways._l_End.empty() && stands, 0.5);

    CheckMachines();
    CheckResults();
    const auto water = Machines().Find(DeviceSlot::Water);
    Lasts("steps of a standing nurse", Sounds("Sound_steps_nurse") && !nurse.isMoving);
    Lasts("steps without a walking doctor", Sounds("Sound_steps_doctor") && !doctorWalks);
    Lasts("steps without a walking patient", Sounds("Sound_steps_patient") && !patientWalks);
    Lasts("a bed is heard that nobody makes", Sounds("Sound_bed") && !bedIsMade, 4);
    const auto sterilizer = Machines().Find(DeviceSlot::Sterilizer);
    const auto area = SterilizationArea::Instance;
    const bool sterilizes = (sterilizer && sterilizer->_isReady) || (area && area->_may2->_isReady);
    Lasts("the idle sterilizer is heard", Sounds("Sound_maytiettrung_working") && !sterilizes);
    const auto vending = Machines().Find(DeviceSlot::WaterVending);
    Lasts("the full water station is heard",
          Sounds("Sound_water_machine_working") && water->Min >= water->Max && (!vending || vending->_isFinish));
}

// Patients are at the machines that are kept for them, and don't stay there.
void RandomPlayer::CheckMachines()
{
    std::map<const CusObject*, int> machinesOf;
    std::set<const CusObject*> waitForNurse;
    for (std::size_t slot = 0; slot < Machines().Devices_All.size(); ++slot)
    {
        const auto machine = Machines().Devices_All[slot].As<DevicesVisited>();
        if (!machine)
            continue;
        const int who = static_cast<int>(slot);
        const std::string& name = machine->Object()->Name();
        const bool isKept = machine->_isReady && !machine->_isFinish;
        Lasts("a machine is kept for nobody", isKept && !(machine->_cus && machine->_cus->visit->IsAway()), 0.8, name,
              who);
        if (machine->_cus && machine->_cus->visit->IsAway())
        {
            ++machinesOf[&*machine->_cus];
            if (!machine->_isWork)
                waitForNurse.insert(&*machine->_cus);
        }
    }
    for (const auto& patient : Patients().ListCus)
    {
        const bool isAway = patient->visit->IsAway();
        Lasts("a patient is on his way to no machine, or to two", (machinesOf[&*patient] == 1) != isAway, 0.8, {},
              patient->Index);
        Lasts("a patient doesn't come back", isAway && !waitForNurse.contains(&*patient), 60, {}, patient->Index);
    }
}

// None is there that nobody waits for: it could never be thrown away.
void RandomPlayer::CheckResults()
{
    std::map<int, int> spare; // how many more there are than wanted
    for (const int thing : NurseController::Instance->nurseMovement->_lstIDMedicine_Tray)
        if (thing > OrderKind::kRecords && !OrderKind::IsTube(thing) && thing != OrderKind::kEmptyTube)
            ++spare[thing];
    for (const DeviceSlot slot : {DeviceSlot::TestCounter, DeviceSlot::EvaluationDesk})
        if (const auto laboratory = Machines().Find<DevicesLaboratory>(slot))
            for (const int thing : laboratory->Lst_IDMedicine)
                ++spare[thing];
    for (const auto& patient : Patients().ListCus)
        for (const int thing : patient->Lst_IdOrder)
        {
            const bool isEvaluated = OrderKind::IsOneOf(OrderKind::kEvaluatedResults, thing);
            --spare[thing];
            if (isEvaluated)
                --spare[thing - OrderKind::kEvaluatedResults + OrderKind::kFindings];
        }
    for (const auto& [thing, count] : spare)
        Lasts("a result is left that nobody waits for", count > 0, 3, std::to_string(thing), thing);
}

std::string RandomPlayer::ChooseDevice()
{
    std::vector<std::string> names;
    for (const auto& device : Machines().Devices_All)
        if (device && !device.As<DevicesBed>())
            names.push_back(device->Object()->Name());
    if (const auto area = SterilizationArea::Instance)
        names.push_back(area->_may2->Object()->Name());
    return names[static_cast<std::size_t>(UpTo(static_cast<int>(names.size())))];
}

// What he taps next; empty where there is nothing.
std::string RandomPlayer::Choose(int percent)
{
    if (percent < 65)
        return ChooseDevice();
    if (percent < 73)
        return "bed" + std::to_string(1 + UpTo(kBeds));
    if (percent < 85)
    {
        const auto& patients = Patients().ListCus;
        return patients.empty()
                   ? ""
                   : patients[static_cast<std::size_t>(UpTo(static_cast<int>(patients.size())))]->Object()->Name();
    }
    constexpr std::pair<int, const char*> kOthers[] = {{87, "UIGameplay/stop"},
                                                       {88, "UIGameplay/boosters/freeze"},
                                                       {89, "UIGameplay/boosters/cleaner"},
                                                       {90, "UIGameplay/boosters/robot"},
                                                       {93, "UIGameplay/pause"},
                                                       {96, "bubble/order"},
                                                       {98, "bubble/doctor"},
                                                       {100, "bubble/sick"}};
    return std::ranges::find_if(kOthers, [&](const auto& other) { return percent < other.first; })->second;
}

void RandomPlayer::Prepare(int level, int seed)
{
    dice.seed(static_cast<unsigned>(seed * 1000 + level));
    GameSetting::IDHospital(LevelPreparation::HospitalOf(level));
    for (int booster = 0; booster < 12; ++booster)
        Own(static_cast<BOOST_TYPE>(booster), 20);
    if (seed % 2)
    {
        GameData::SetPatience(1, seed % 3);
        GameData::SetSlot(1, 3 + seed % 4);
        if (seed % 5 == 0)
            GameData::SetDeviceAuto(1, 1);
        const std::string hospital = std::to_string(GameSetting::IDHospital());
        GameData::SetRankUpgrade("RankNurseItem" + hospital + "1", static_cast<float>(1 + seed % 4));
        constexpr int kMostDevices = 33;
        for (int device = 1; device <= kMostDevices; ++device)
            GameData::SetRankUpgrade("RankDeviceItem" + hospital + std::to_string(device),
                                     static_cast<float>(1 + UpTo(5)));
    }
    OpenLevel(level);
    ASSERT_TRUE(game.Until([] { return GameSetting::isPlayGame; }, 20));
    GameSetting::isUsingSuperMachine = seed % 3 == 1;
    GameSetting::isUsingDoctorSkill = seed % 3 == 2;
    start = Clocks::Real();
}

void RandomPlayer::TakeTurn(LevelPlayer& sensible)
{
    static const int often = std::getenv("LAZY") ? 12 : 55; // percent of his turns in which he plays well
    const int percent = UpTo(100);
    if (percent < often)
        return void(sensible.GoOn(0.01));
    if (percent < 55)
        return Watch(60);
    if (percent == 99)
        return Hide();
    const std::string name = Choose(percent);
    if (name.empty() || !game.CanTap(name))
        return;
    if (std::getenv("TRACE"))
        std::cout << Clocks::Real() - start << " " << name << "\n";
    game.Tap(name);
}

void RandomPlayer::Hide()
{
    World::Pause(true);
    game.Seconds(1);
    World::Pause(false);
}

void RandomPlayer::GoOnAfterPause()
{
    game.Seconds(0.5 + UpTo(3));
    for (const char* const button : {"UIGamePause/window/continue", "UIGamePause/window/close"})
        if (game.CanTap(button))
        {
            game.Tap(button);
            break;
        }
    game.Seconds(0.5);
    if (NeedMoreController::Instance && UpTo(2) == 0 && Currency().GetBoost(BOOST_TYPE::NMC) > 0)
        NeedMoreController::Instance->OnClickBtnBuy(); // goes on with a level that was all but lost
    else
        LevelPlayer::GiveUp(game);
}
}

TEST_P(RandomPlayer, FindsNoFault)
{
    const int level = Number("LEVEL", GetParam().level), seed = Number("SEED", GetParam().seed);
    Prepare(level, seed);
    LevelPlayer player(game, {.tap = 0.5});
    while (!GameSetting::isEndGame && Clocks::Real() - start < 1500)
    {
        TakeTurn(player);
        CheckCounts();
        if (GameSetting::isPauseGame)
            GoOnAfterPause();
        Watch(1 + UpTo(40));
    }
    const LevelResult result = LevelPlayer::Result();
    EXPECT_TRUE(result.ended);
    std::cout << "level " << level << ", seed " << seed << (result.won ? ": won " : ": lost ") << result.score << "/"
              << result.goal << " in " << Clocks::Real() - start << " s\n";
    game.Seconds(30); // everybody leaves
}

INSTANTIATE_TEST_SUITE_P(Levels, RandomPlayer,
                         testing::Values(Round{2, 5}, Round{6, 2}, Round{11, 1}, Round{14, 4}, Round{18, 3},
                                         Round{25, 7}, Round{33, 5}, Round{40, 10}, Round{46, 2}, Round{97, 1},
                                         Round{157, 3}, Round{217, 5}, Round{277, 7}, Round{337, 9}),
                         [](const auto& info) {
                             return "Level" + std::to_string(info.param.level) + "Seed" +
                                    std::to_string(info.param.seed);
                         });
