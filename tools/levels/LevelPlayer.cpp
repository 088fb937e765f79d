#include "LevelPlayer.h"

#include "core/Clocks.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesCounterCheckup.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "gameplay/GameController.h"
#include "staff/NurseController.h"

#include <sstream>
#include <sys/wait.h>
#include <unistd.h>

namespace
{
constexpr int kLookAgain = 6;          // frames
constexpr std::size_t kMostQueued = 3; // more than that no person keeps in mind

const DevicesController& Devices_()
{
    return *DevicesController::Instance;
}

Ref<DevicesCounterCheckup> Counter()
{
    return Devices_().Find<DevicesCounterCheckup>(DeviceSlot::CheckupCounter);
}

constexpr int kSyringe = 4, kCleanSyringe = 8; // what goes into the sterilizer, and what it gives

// Things are numbered like the devices that hand them out.
bool IsSupply(int slot)
{
    constexpr std::array kSupplies{1, 3, 4, 5, 6, kCleanSyringe, 9};
    return std::find(kSupplies.begin(), kSupplies.end(), slot) != kSupplies.end();
}

std::string NameOf(int slot)
{
    constexpr int kFirstBed = static_cast<int>(DeviceSlot::Bed1);
    return slot >= kFirstBed ? "bed" + std::to_string(slot - kFirstBed + 1) : "device" + std::to_string(slot);
}

bool TakeOut(std::vector<int>& things, int thing)
{
    const auto found = std::find(things.begin(), things.end(), thing);
    if (found == things.end())
        return false;
    things.erase(found);
    return true;
}
}

// What will be on the tray, and what will be missing, once the nurse has done what she was told.
struct LevelPlayer::Outlook
{
    struct Need
    {
        int slot = 0; // where it is brought to
        double since = 0;
        std::vector<int> things;
    };

    std::vector<int> tray, stock;
    std::vector<Need> needs; // the oldest first
    std::vector<int> visited;

    Outlook()
    {
        for (const int thing : NurseController::Instance->nurseMovement->_lstIDMedicine_Tray)
            if (thing != 0)
                tray.push_back(thing);
        for (const auto& device : Devices_().Devices_All)
            stock.push_back(device ? device->Min : 0);
        for (const auto& patient : CusController::Instance->ListCus)
            if (patient->isCheckOrder && !patient->Lst_IdOrder.empty())
                needs.push_back(
                    {static_cast<int>(BedSlot(patient->id_Bed)), patient->startOrderTime, patient->Lst_IdOrder});
        if (Counter()->_isCheckOrder)
            needs.push_back({static_cast<int>(DeviceSlot::CheckupCounter), 0, Counter()->Lst_IdOrder});
        std::stable_sort(needs.begin(), needs.end(),
                         [](const Need& one, const Need& other) { return one.since < other.since; });
        for (const RouteCode target : NurseController::Instance->_l_End)
            Visit(SlotOf(target));
    }

    void Visit(int slot)
    {
        visited.push_back(slot);
        if (slot == kCleanSyringe && stock.at(kCleanSyringe) < 1)
            TakeOut(tray, kSyringe); // she feeds the machine
        else if (IsSupply(slot))
        {
            --stock.at(static_cast<std::size_t>(slot));
            tray.push_back(slot);
        }
        for (Need& need : needs)
            if (need.slot == slot)
                std::erase_if(need.things, [this](int thing) { return TakeOut(tray, thing); });
    }

    bool IsVisited(int slot) const { return std::find(visited.begin(), visited.end(), slot) != visited.end(); }

private:
    static int SlotOf(RouteCode code)
    {
        const auto& all = Devices_().Devices_All;
        const auto found =
            std::find_if(all.begin(), all.end(),
                         [code](const Ref<Devices>& device) { return device && device->Id_Devices == code; });
        return found == all.end() ? 0 : static_cast<int>(found - all.begin());
    }
};

void LevelPlayer::Open(TestGame& game, int level)
{
    TestGame::game.open("Level" + std::to_string(level));
    game.Until([] { return GameSetting::isPlayGame; });
}

LevelResult LevelPlayer::Result()
{
    LevelResult result;
    result.ended = GameSetting::isEndGame;
    result.served = GameSetting::CusFinishOrder;
    result.lost = GameSetting::CusOutOrder;
    result.coins = GameSetting::CoinCusFinish;
    result.goal = GameSetting::GoalLevel;
    result.score = GameController::Instance->Score();
    result.won = result.ended && result.score >= result.goal;
    return result;
}

LevelResult LevelPlayer::Play(int level, double seconds)
{
    Open(game, level);
    taps = "level " + std::to_string(level) + "\n";
    return GoOn(seconds);
}

LevelResult LevelPlayer::GoOn(double seconds)
{
    start = Clocks::Real();
    while (!GameSetting::isEndGame && Clocks::Real() - start < seconds)
        if (!ActOnce())
        {
            game.Frames(kLookAgain);
            idle += kLookAgain * TestGame::kFrameLength;
            if (NurseController::Instance->_l_End.empty() && !NurseController::Instance->nurseMovement->isNurseBusy)
                bored += kLookAgain * TestGame::kFrameLength;
        }
    LevelResult result = Result();
    result.idle = idle;
    result.bored = bored;
    result.seconds = Clocks::Real() - start;
    return result;
}

LevelResult LevelPlayer::PlayApart(int level, int seed, PlayManner manner)
{
    return Apart<LevelResult>(
        [=]
        {
            TestGame game(static_cast<std::uint64_t>(seed));
            return LevelPlayer(game, manner).Play(level);
        });
}

void LevelPlayer::Apart(const std::function<void()>& play, void* result, std::size_t size)
{
    std::array<int, 2> ends{};
    if (pipe(ends.data()) != 0)
        throw std::runtime_error("there is no pipe");
    const pid_t child = fork();
    if (child == 0)
    {
        play();
        _exit(write(ends[1], result, size) == static_cast<ssize_t>(size) ? 0 : 1);
    }
    close(ends[1]);
    const bool complete = read(ends[0], result, size) == static_cast<ssize_t>(size);
    close(ends[0]);
    waitpid(child, nullptr, 0);
    if (!complete)
        throw std::runtime_error("the game ended too early");
}

bool LevelPlayer::ActOnce()
{
    if (SendSomebodyOn() || CallDoctor())
        return true;
    Outlook outlook;
    return outlook.visited.size() < kMostQueued && (Serve(outlook) || MakeBed(outlook) || EmptyTray(outlook));
}

bool LevelPlayer::Tap(const std::string& name)
{
    if (!game.CanTap(name))
        return false;
    std::ostringstream line;
    line << Clocks::Real() - start << ' ' << name << '\n';
    taps += line.str();
    game.Tap(name);
    const bool looksAway = manner.lookAwayAfter > 0 && ++tapped % manner.lookAwayAfter == 0;
    game.Seconds(looksAway ? manner.lookAway : manner.tap);
    return true;
}

bool LevelPlayer::SendSomebodyOn()
{
    const auto& beds = Devices_().Devices_Bed;
    const bool bedFree =
        std::any_of(beds.begin(), beds.end(),
                    [](const Ref<DevicesBed>& bed) { return bed && !bed->isStart_Bed && bed->isReady_Bed; });
    auto waiting = CusController::Instance->ListCus;
    std::stable_sort(waiting.begin(), waiting.end(),
                     [](const Ref<CusObject>& one, const Ref<CusObject>& other)
                     { return one->timeCus < other->timeCus; });
    for (const auto& patient : waiting)
    {
        const bool mayGo = patient->isNotSick ? !Counter()->_isReady : bedFree;
        const bool waits = patient->isStartCusTimeWait && !patient->isSleep && !patient->isCheckup && !patient->isLeave;
        if (waits && mayGo && Tap(patient->Object()->Name()))
            return true;
    }
    return false;
}

bool LevelPlayer::CallDoctor()
{
    for (const auto& patient : CusController::Instance->ListCus)
    {
        const CusOrder& bubble = *patient->CusOrder_;
        if (patient->isSleep && bubble.isOderDoctor && !bubble.isClickOderDoctor && bubble.GetMin() < bubble.GetMax())
            return Tap("bed" + std::to_string(patient->id_Bed));
    }
    return false;
}

bool LevelPlayer::Serve(Outlook& outlook)
{
    const std::size_t places = NurseController::Instance->nurseMovement->_lstIDMedicine_Tray.size();
    for (const auto& need : outlook.needs)
    {
        std::vector<int> tray = outlook.tray, take;
        bool brings = false;
        for (const int thing : need.things)
        {
            if (TakeOut(tray, thing))
                brings = true;
            else if (IsSupply(thing) && outlook.tray.size() + take.size() < places &&
                     outlook.stock.at(static_cast<std::size_t>(thing)) > std::count(take.begin(), take.end(), thing))
                take.push_back(thing);
        }
        if (!brings && take.empty())
        {
            if (std::find(need.things.begin(), need.things.end(), kCleanSyringe) != need.things.end() &&
                outlook.tray.size() < places && Sterilize(outlook))
                return true;
            continue;
        }
        for (const int thing : take)
            Tap(NameOf(thing));
        return Tap(NameOf(need.slot));
    }
    return false;
}

bool LevelPlayer::Sterilize(const Outlook& outlook)
{
    const auto machine = Devices_().Find(DeviceSlot::Sterilizer);
    return !machine->_isReady && machine->Min < 1 && !outlook.IsVisited(kCleanSyringe) && Tap(NameOf(kSyringe)) &&
           Tap(NameOf(kCleanSyringe));
}

bool LevelPlayer::MakeBed(const Outlook& outlook)
{
    for (const auto& bed : Devices_().Devices_Bed)
        if (bed && bed->isUnlock && bed->isBedClean && !bed->iscleaning &&
            !outlook.IsVisited(static_cast<int>(BedSlot(bed->Id_Bed))))
            return Tap(bed->Object()->Name());
    return false;
}

bool LevelPlayer::EmptyTray(const Outlook& outlook)
{
    const auto isNeeded = [&outlook](int thing)
    {
        return std::any_of(outlook.needs.begin(), outlook.needs.end(),
                           [thing](const auto& need)
                           { return std::find(need.things.begin(), need.things.end(), thing) != need.things.end(); });
    };
    const std::size_t places = NurseController::Instance->nurseMovement->_lstIDMedicine_Tray.size();
    if (outlook.needs.empty() || GameSetting::Condition2 == 1 || outlook.tray.size() < places ||
        std::any_of(outlook.tray.begin(), outlook.tray.end(), isNeeded))
        return false;
    return Tap(NameOf(static_cast<int>(DeviceSlot::TrashCan)));
}
