/*
 * Plays a level by looking at the game's state and tapping one object after another. GoOn repeats
 * the loop: answer an offer of help, else act once, else let some frames pass. ActOnce first sends
 * patients on and calls doctors, then builds an Outlook of what the nurse has on her tray and on
 * her way, and takes the first errand that fits it. These errands go through Tap, which writes the
 * log and lets the player's own time pass. PlayApart does all this in a forked process and gets
 * the result back through a pipe.
 */
#include "LevelPlayer.h"

#include "Outlook.h"
#include "core/Clocks.h"
#include "data/DataManager.h"
#include "devices/DevicesAnOrder.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesCounterCheckup.h"
#include "devices/DevicesHarmonic.h"
#include "devices/DevicesLaboratory.h"
#include "devices/DevicesMedicalRobot.h"
#include "devices/Thing.h"
#include "draw/View.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "gameplay/CusVisit.h"
#include "gameplay/GameController.h"
#include "gameplay/OrderKind.h"
#include "levelflow/HelpPanel.h"
#include "levelflow/NeedMoreController.h"
#include "staff/NurseController.h"
#include "ui/TouchFinder.h"

#include <cstdio>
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

// With a checkup counter, that alone decides. Without one, the level must have the robots, for
// they are used here without a check.
bool IsCheckupFree()
{
    if (const auto counter = Devices_().Find<DevicesCounterCheckup>(DeviceSlot::CheckupCounter))
        return !counter->_isReady;
    return Devices_().Find<DevicesMedicalRobot>(DeviceSlot::Robot1)->IsFree() ||
           Devices_().Find<DevicesMedicalRobot>(DeviceSlot::Robot2)->IsFree();
}

// Who asks for a doctor: his bed, or the robot that examines him.
std::string PlaceOf(const CusObject& patient)
{
    const auto robot = patient.isCheckup() ? DevicesMedicalRobot::AtBed(patient.id_Bed) : Ref<DevicesMedicalRobot>();
    return robot ? robot->Object()->Name() : "bed" + std::to_string(patient.id_Bed);
}

std::string NameOf(DeviceSlot slot)
{
    if (slot == Outlook::kSecondSterilizer)
        return "device8b";
    // Beds are counted from Bed1: that slot gives "bed1", the one three further on "bed4".
    // Whatever falls outside 1 to 8 is named by its slot number.
    const int number = static_cast<int>(slot), bed = number - static_cast<int>(DeviceSlot::Bed1) + 1;
    return bed >= 1 && bed <= 8 ? "bed" + std::to_string(bed) : "device" + std::to_string(number);
}
}

void LevelPlayer::Open(TestGame& game, int level)
{
    TestGame::game.open("Level" + std::to_string(level));
    game.Until([] { return GameSetting::isPlayGame; });
}

void LevelPlayer::LetAllWish(int order)
{
    if (order == 0)
        return;
    // One order is left to choose from and the prepared lists are emptied. Patients must exist
    // already, so this comes after Open.
    GameSetting::List_ID_Order = {order};
    CusController& patients = *CusController::Instance;
    for (auto* const orders : {&patients.ListOrder1, &patients.ListOrder2, &patients.ListOrder3})
        orders->clear();
}

LevelResult LevelPlayer::Result()
{
    const bool hasFled = GameSetting::Condition1 == 1 && GameSetting::CusOut; // he stands there until the level ends
    const bool isWasted = GameSetting::Condition2 == 1 && GameSetting::CusTrash;
    LevelResult result;
    result.ended = GameSetting::isEndGame;
    result.served = GameSetting::CusFinishOrder;
    // Under the first condition a patient who has left is added as one more lost, and the same
    // flag rules out winning below, whatever the score.
    result.lost = GameSetting::CusOutOrder + hasFled;
    result.coins = GameSetting::CoinCusFinish;
    result.goal = GameSetting::GoalLevel;
    result.score = GameController::Instance->Score();
    result.won = result.ended && result.score >= result.goal && !hasFled && !isWasted;
    return result;
}

LevelResult LevelPlayer::Play(int level, double seconds)
{
    Open(game, level);
    // Steps count from 1, so step 3 takes Goal3. A step outside 1 to 3 makes at() throw instead of
    // playing for a wrong goal.
    GameSetting::GoalLevel = std::array{GameSetting::Goal1, GameSetting::Goal2, GameSetting::Goal3}.at(
        static_cast<std::size_t>(manner.step - 1));
    taps = "level " + std::to_string(level) + "\n";
    return GoOn(seconds);
}

LevelResult LevelPlayer::GoOn(double seconds)
{
    start = Clocks::Real();
    // Help comes before acting. Only when neither finds anything to tap do six frames pass, and
    // they count as idle.
    while (!GameSetting::isEndGame && Clocks::Real() - start < seconds)
        if (!AnswerHelp() && !ActOnce())
        {
            game.Frames(kLookAgain);
            idle += kLookAgain * TestGame::kFrameLength;
            // Bored time is a part of idle time: the nurse has no errand left and isn't busy
            // either.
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
    // The game is made inside the function, so it comes to life only in the child process and the
    // caller's statics stay untouched.
    return Apart<LevelResult>(
        [=]
        {
            TestGame game(static_cast<std::uint64_t>(seed));
            return LevelPlayer(game, manner).Play(level);
        });
}

void LevelPlayer::Apart(const std::function<void()>& play, void* result, std::size_t size)
{
    // The child fills its own copy of the result's memory and sends the bytes through the pipe,
    // which is why a result must be trivially copyable: a string would arrive as a pointer into a
    // process that has ended.
    std::array<int, 2> ends{};
    if (pipe(ends.data()) != 0)
        throw std::runtime_error("there is no pipe");
    std::fflush(stdout); // or both would print what waits there
    const pid_t child = fork();
    if (child == 0)
    {
        try
        {
            play();
        }
        catch (const std::exception& error) // whoever called is another process
        {
            std::fprintf(stderr, "%s\n", error.what());
            // Leaves at once, without the caller's destructors and exit handlers, which belong to
            // the parent.
            _exit(1);
        }
        _exit(write(ends[1], result, size) == static_cast<ssize_t>(size) ? 0 : 1);
    }
    // The parent must close its writing end before it reads. Otherwise a child that dies without a
    // result would never bring the end of the pipe, and the read would wait for good.
    close(ends[1]);
    const bool complete = read(ends[0], result, size) == static_cast<ssize_t>(size);
    close(ends[0]);
    // Collects the ended child, so that many levels in a row don't pile up dead processes.
    waitpid(child, nullptr, 0);
    if (!complete)
        throw std::runtime_error("the game ended too early");
}

bool LevelPlayer::GiveUp(TestGame& game)
{
    constexpr const char* kClose = "UINeedMore/window/close";
    const bool offered = NeedMoreController::Instance && game.CanTap(kClose);
    if (offered)
        game.Tap(kClose);
    return offered;
}

bool LevelPlayer::AnswerHelp()
{
    // With takesHelp at 1, the first offer he can pay for is taken and the next is closed. An
    // offer he can't pay for is closed too, and doesn't count as taken.
    return (helped < manner.takesHelp && TakeHelp()) || GiveUp(game);
}

bool LevelPlayer::TakeHelp()
{
    if (!NeedMoreController::Instance)
        return false;
    const HelpPanel& panel = *NeedMoreController::Instance->Shown();
    // An active badge lets him take the help whatever the price says; otherwise his gems must
    // reach it.
    const bool pays =
        panel.badge->Active() || std::atoi(panel.price->Text().c_str()) <= DataManager::m_DataCurrency().CurrentGem();
    if (!pays || !game.CanTap(*panel.button->Object()))
        return false;
    ++helped;
    game.Tap(*panel.button->Object());
    return true;
}

bool LevelPlayer::FollowHand()
{
    const auto hand = CusController::Instance->objHand;
    if (!hand || !hand->ActiveInTree())
        return false;
    // The hand is a picture in the world, so its place is turned into a screen point and he taps
    // whatever a touch there would hit. If nothing is there, he waits.
    const auto there = TouchFinder::Find(View::WorldToScreen(hand->Position())).object;

    return there && Tap(there->Path());
}

bool LevelPlayer::ActOnce()
{
    // Somebody who follows the hand does nothing on his own, even when there is no hand.
    if (manner.followsHand)
        return FollowHand();
    // These don't wait for room in the nurse's queue, so they are tried even when it is full.
    if (SendSomebodyOn() || CallDoctor() || SendToMachine())
        return true;
    // Made anew for each act, since every tap changes what is on the way. The chain below stops at
    // the first errand that taps, so no later one relies on an outdated view.
    Outlook outlook;
    // With three visits queued he adds nothing until the nurse has made one. The order is one of
    // urgency: weather and wishes first, throwing things away last.
    return outlook.visited.size() < kMostQueued &&
           (EndWeather(outlook) || FeedInhaler(outlook) || Serve(outlook) || TakeSample(outlook) ||
            FeedLaboratory(outlook) || ReturnTube(outlook) || FillVending(outlook) || MakeBed(outlook) ||
            EmptyTray(outlook));
}

bool LevelPlayer::Tap(const std::string& name)
{
    // A refused tap costs no time and isn't logged, so callers can go straight on to something
    // else.
    if (!game.CanTap(name))
        return false;
    std::ostringstream line;
    line << Clocks::Real() - start << ' ' << name << '\n';
    taps += line.str();
    game.Tap(name);
    lastTap = Clocks::Real();
    // The pause replaces the usual wait. With lookAwayAfter 6, tap 1 and lookAway 4, five taps are
    // followed by 1 second each and the sixth by 4.
    const bool looksAway = manner.lookAwayAfter > 0 && ++tapped % manner.lookAwayAfter == 0;
    game.Seconds(looksAway ? manner.lookAway : manner.tap);
    return true;
}

bool LevelPlayer::SendSomebodyOn()
{
    const auto& beds = Devices_().Devices_Bed;
    // A bed without a patient may still be unmade or hold an empty tube; it is free only when none
    // of this is so.
    const bool bedFree =
        std::any_of(beds.begin(), beds.end(),
                    [](const Ref<DevicesBed>& bed) {
                        return bed && !bed->isStart_Bed && bed->isReady_Bed && !bed->isBedSoS && !bed->isCheckOxiFinish;
                    });
    // Sorted in a copy, so the game's own list keeps its order. The lowest timeCus comes first.
    auto waiting = CusController::Instance->ListCus;
    std::stable_sort(waiting.begin(), waiting.end(),
                     [](const Ref<CusObject>& one, const Ref<CusObject>& other)
                     { return one->timeCus < other->timeCus; });
    for (const auto& patient : waiting)
    {
        // Who isn't sick needs a place for the checkup, not a bed. If the first can't go, the next
        // one is tried, so a full ward doesn't hold up the checkups.
        const bool mayGo = patient->isNotSick ? IsCheckupFree() : bedFree;
        if (patient->Waits() && mayGo && Tap(patient->Object()->Name()))
            return true;
    }
    return false;
}

bool LevelPlayer::CallDoctor()
{
    for (const auto& patient : CusController::Instance->ListCus)
    {
        const CusOrder& bubble = *patient->CusOrder_;
        // Only a call that is still open counts: not yet answered, and with its bubble's Min below
        // its Max.
        if ((patient->isSleep() || patient->isSoS() || patient->isCheckup()) && bubble.isOderDoctor &&
            !bubble.isClickOderDoctor && bubble.GetMin() < bubble.GetMax())
            return Tap(PlaceOf(*patient));
    }
    return false;
}

bool LevelPlayer::SendToMachine()
{
    const auto isTaken = [](int order)
    {
        // A machine the level doesn't have counts as taken, so nobody is sent to it.
        const auto machine = Devices_().Find(Thing::MachineFor(order));
        return !machine || machine->_isReady;
    };
    // Only the first order in the list is looked at. The check for an empty list must stay before
    // front().
    for (const auto& patient : CusController::Instance->ListCus)
        if (patient->isCheckOrder && !patient->Lst_IdOrder.empty() && Thing::IsMachine(patient->Lst_IdOrder.front()) &&
            !patient->visit->IsAway() && !isTaken(patient->Lst_IdOrder.front()))
            return Tap("bed" + std::to_string(patient->id_Bed));
    return false;
}

bool LevelPlayer::FeedInhaler(const Outlook& outlook)
{
    const auto inhaler = Devices_().Find<DevicesAnOrder>(DeviceSlot::SingleOrder);
    if (!inhaler || !inhaler->_isNurseTake || outlook.IsVisited(DeviceSlot::SingleOrder))
        return false;
    const auto& tray = outlook.tray;
    const bool carries = std::find(tray.begin(), tray.end(), DevicesAnOrder::kNeeds) != tray.end();
    // What the inhaler needs is fetched first, unless the tray has it. Both taps come in one act;
    // without room on the tray, or if the first tap fails, the inhaler isn't tapped at all.
    return (carries || (outlook.room > 0 && Tap(NameOf(DeviceSlot::Syringes)))) && Tap(NameOf(DeviceSlot::SingleOrder));
}

bool LevelPlayer::EndWeather(const Outlook& outlook)
{
    const auto machine = Devices_().Find<DevicesHarmonic>(DeviceSlot::WeatherMachine);
    return machine && machine->isWeather && !machine->isAutomatic && !outlook.IsVisited(DeviceSlot::WeatherMachine) &&
           Tap(NameOf(DeviceSlot::WeatherMachine));
}

bool LevelPlayer::Serve(const Outlook& outlook)
{
    for (const auto& need : outlook.needs)
    {
        // The plan is made on a copy, which keeps track of what is used up. If a patient wants the
        // same thing twice and the tray holds one, the first wish removes it from the copy, and
        // the second has to find a way to another.
        Outlook next = outlook;
        Outlook::Way way;
        bool brings = false, prepares = false;
        for (const int thing : need.things)
        {
            bool later = false;
            const auto there = std::find(next.tray.begin(), next.tray.end(), thing);
            if (there != next.tray.end())
            {
                next.tray.erase(there);
                brings = true;
            }
            else if (const auto found = next.room > 0 ? next.WayTo(thing, later) : std::nullopt)
            {
                for (const DeviceSlot slot : *found)
                    next.Visit(slot);
                // The stops are gathered in order and tapped only once all things of this need
                // have been looked at.
                way.insert(way.end(), found->begin(), found->end());
                (later ? prepares : brings) = true;
            }
        }
        // Nothing can be done for this one now, so the next need gets its turn.
        if (!brings && !prepares)
            continue;
        bool tapped = false;
        // Every stop is tapped, even after one that failed; tapped remembers whether any
        // succeeded.
        for (const DeviceSlot slot : way)
            tapped |= Tap(NameOf(slot));
        // The patient's place comes last, when the nurse has everything in hand. If things are
        // only being prepared, she isn't sent there with nothing to give.
        return brings ? Tap(NameOf(need.place)) || tapped : tapped;
    }
    return false;
}

bool LevelPlayer::TakeSample(const Outlook& outlook)
{
    // A sample goes onto the tray, so a full one rules it out.
    if (outlook.room == 0)
        return false;
    for (const auto& need : outlook.needs)
        if (std::any_of(need.things.begin(), need.things.end(), OrderKind::IsSample) && !outlook.IsVisited(need.place))
            return Tap(NameOf(need.place));
    return false;
}

bool LevelPlayer::FeedLaboratory(const Outlook& outlook)
{
    for (const DeviceSlot slot : {DeviceSlot::TestCounter, DeviceSlot::EvaluationDesk})
        if (const auto laboratory = Devices_().Find<DevicesLaboratory>(slot);
            laboratory && !laboratory->_isWork && !outlook.IsVisited(slot) &&
            std::any_of(outlook.tray.begin(), outlook.tray.end(), [&](int thing) { return laboratory->Wants(thing); }))
            return Tap(NameOf(slot));
    return false;
}

// An empty one hinders the next patient, and so does one on the tray.
bool LevelPlayer::ReturnTube(const Outlook& outlook)
{
    // With a tube on the tray this returns either way, so no second one is picked up while the
    // first is still on its way back.
    if (std::find(outlook.tray.begin(), outlook.tray.end(), OrderKind::kEmptyTube) != outlook.tray.end())
        return !outlook.IsVisited(DeviceSlot::Oxygen) && Tap(NameOf(DeviceSlot::Oxygen));
    for (const auto& bed : Devices_().Devices_Bed)
        if (bed && bed->isCheckOxiFinish && outlook.room > 0 && !outlook.IsVisited(BedSlot(bed->Id_Bed)))
            return Tap(bed->Object()->Name());
    return false;
}

bool LevelPlayer::FillVending(const Outlook& outlook)
{
    const auto machine = Devices_().Find(DeviceSlot::WaterVending);
    // Filled only when it is quite empty, not when it is merely low.
    return machine && machine->isUnlock && machine->Max > 0 && machine->Min == 0 &&
           !outlook.IsVisited(DeviceSlot::WaterVending) && Tap(NameOf(DeviceSlot::WaterVending));
}

bool LevelPlayer::MakeBed(const Outlook& outlook)
{
    for (const auto& bed : Devices_().Devices_Bed)
        if (bed && bed->isUnlock && bed->isBedClean && !bed->iscleaning && !outlook.IsVisited(BedSlot(bed->Id_Bed)))
            return Tap(bed->Object()->Name());
    return false;
}

bool LevelPlayer::EmptyTray(const Outlook& outlook)
{
    constexpr double kHopes = 30; // seconds, that somebody may still want it; then he breaks the rule and loses
    // Under the second condition throwing away loses the level, so he holds back until 30 seconds
    // have passed since his last tap: after 12 he still waits, after 30 he gives in.
    const bool waits = GameSetting::Condition2 == 1 && Clocks::Real() - lastTap < kHopes;
    // The last resort: somebody wants something, the tray is full, and nothing on it is wanted. If
    // even one thing is needed, the tray is kept.
    if (outlook.needs.empty() || waits || outlook.room > 0 ||
        std::any_of(outlook.tray.begin(), outlook.tray.end(), [&](int thing) { return outlook.IsNeeded(thing); }))
        return false;
    return Tap(NameOf(DeviceSlot::TrashCan));
}
