/*
 * Gives the numbers used by the tutorial's steps their meaning inside a level. There are four
 * kinds: waits and advances test the state of the level, actions do what the player is asked to
 * tap, and positions name the object to point at. Each kind has its own numbering, so action 3 and
 * position 3 have nothing in common. RegisterLevelCodes stores functions only; they look up
 * devices, patients and the screen when they are called, so registering needs no running level.
 */
#include "data/DataManager.h"
#include "data/GameData.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesCounterCheckup.h"
#include "devices/DevicesHarmonic.h"
#include "devices/DevicesLaboratory.h"
#include "devices/DevicesMedicalRobot.h"
#include "devices/SterilizationArea.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/StoredTime.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "gameplay/GameController.h"
#include "gameplay/RegisterGameplay.h"
#include "gameplay/UIGameplay.h"
#include "staff/NurseController.h"
#include "tutorial/FirstLevelFunnel.h"
#include "tutorial/TutorialCodes.h"
#include "tutorial/TutorialManage.h"

namespace
{
using Part = TutorialWait::Part;
using enum DeviceSlot;

const std::vector<Ref<CusObject>>& Patients()
{
    return CusController::Instance->ListCus;
}

// Needs at least one patient, as at() throws on an empty list. Tests that may run earlier ask
// HasPatients first.
CusObject& FirstPatient()
{
    return *Patients().at(0);
}

bool HasPatients()
{
    return CusController::Instance && !Patients().empty();
}

// Names a derived device type where its own fields are needed; otherwise the common base will do.
// The result of Find is dereferenced unchecked, so a step may use a slot only in a level that has
// it.
template <class Device = Devices>
Device& Slot(DeviceSlot slot)
{
    return *DevicesController::Instance->Find<Device>(slot);
}

// --- waits

Part Unlocked(DeviceSlot slot)
{
    // The slot is captured, not the device, so each test sees the device that stands there at that
    // moment.
    return {.holds = [slot] { return Slot(slot).isUnlock; }};
}

Part Finished(DeviceSlot slot)
{
    return {.holds = [slot] { return Slot(slot)._isFinish; }};
}

Part InBed(DeviceSlot slot)
{
    return {.holds = [slot] { return Slot<DevicesBed>(slot).isStart_Bed; }};
}

Part BedIsEmpty(DeviceSlot slot)
{
    return {.holds = [slot] { return !Slot<DevicesBed>(slot).isStart_Bed; }};
}

Part NeedsThings(DeviceSlot slot) // who lies there
{
    // Reads the patient in the slot, so it has to come after a part that makes sure somebody is
    // there, such as InBed.
    return {.holds = [slot] { return Slot(slot)._cus->isCheckOrder; }};
}

Part FirstNeedsThings(bool needs)
{
    // Without a patient this is false for both values of needs: an empty ward doesn't count as a
    // patient who needs nothing.
    return {.holds = [needs] { return HasPatients() && FirstPatient().isCheckOrder == needs; }};
}

bool FirstIsSeated()
{
    return HasPatients() && FirstPatient().isInBar();
}

bool HasWeatherGuard()
{
    const auto& guard = GameConfigManager::Instance->upgradeData.AutoDevice.at(1);
    return static_cast<int>(GameData::GetDeviceAuto(guard.ID, 0)) == 1;
}

bool HasCleaner()
{
    // Less than one second left counts as none, and so does a missing time, which becomes -1. The
    // bed maker is enough by itself.
    return StoredTime::SecondsLeft(DataManager::m_DataCurrency().Boost_CleanMachine_Infi()).value_or(-1) >= 1 ||
           GameData::HasBedMaker();
}

void HoldForCleaning()
{
    // Keeps the nurse back until the cleaning step is done. Action 15 lets her go again with
    // KeepNurse(false), so the two belong together.
    TutorialManage::Instance->objBlock->Active(true);
    TutorialManage::Instance->KeepNurse(true);
}

void AddSlotWaits()
{
    struct Wait
    {
        int code;
        DeviceSlot slot;
        bool isTutorial;
    };
    // A slot may appear under two codes: 26 and 36 both wait for the scanner and differ in
    // isTutorial alone.
    for (const Wait wait : {Wait{7, Syringes, false},
                            {8, Water, false},
                            {9, RecordDesk, false},
                            {10, Sterilizer, true},
                            {12, CheckupCounter, false},
                            {18, ECG, false},
                            {25, TestCounter, false},
                            {26, Scanner, false},
                            {27, WeatherMachine, false},
                            {28, Forceps, false},
                            {36, Scanner, true},
                            {41, Pharmacy, true},
                            {42, WaterVending, true},
                            {43, Oxygen, true},
                            {44, Separator, true}})
        TutorialCodes::AddWait(wait.code, {.isTutorial = wait.isTutorial, .parts = {Unlocked(wait.slot)}});
    for (const Wait wait :
         {Wait{11, Sterilizer, true}, {13, CheckupCounter, true}, {40, Sterilizer, true}, {46, Oxygen, true}})
        TutorialCodes::AddWait(wait.code, {.isTutorial = wait.isTutorial, .parts = {Finished(wait.slot)}});
    for (const Wait wait : {Wait{48, Separator, false}, {49, TestCounter, false}, {50, Robot1, false}})
    {
        Part finished = Finished(wait.slot);
        // Finished returns a new part each time, so the pause set here doesn't reach the waits
        // above.
        finished.pause = true;
        TutorialCodes::AddWait(wait.code, {.parts = {finished}});
    }
}

void AddPatientWaits()
{
    const Part somebody{.holds = HasPatients};
    TutorialCodes::AddWait(4, {.parts = {somebody}});
    TutorialCodes::AddWait(6, {.parts = {FirstNeedsThings(true)}});
    // The counterpart of code 6: the first patient must still be there, but no longer need things.
    TutorialCodes::AddWait(23, {.parts = {FirstNeedsThings(false)}});
    TutorialCodes::AddWait(32,
                           {.parts = {somebody, {.holds = [] { return CusController::Instance->isHaveCusOrder(); }}}});
    TutorialCodes::AddWait(37, {.parts = {{.holds = FirstIsSeated}}});
    // The same test as wait 37, here with a pause and as an advance.
    TutorialCodes::AddAdvance(2, {.parts = {{.holds = FirstIsSeated, .pause = true}}});

    TutorialCodes::AddWait(5, {.isTutorial = true, .parts = {BedIsEmpty(Bed1)}});
    // Each bed is tested for a patient before that patient is read. The order of the parts
    // matters, since an empty bed has nobody to ask.
    TutorialCodes::AddWait(15, {.isTutorial = true,
                                .parts = {InBed(Bed1), NeedsThings(Bed1), InBed(BedSlot(2)), NeedsThings(BedSlot(2))}});
    TutorialCodes::AddWait(16, {.isTutorial = true, .parts = {InBed(Bed1), NeedsThings(Bed1)}});
    const Part callsDoctor{.holds = [] { return Slot(Bed1)._cus->CusOrder_->isOderDoctor; }};
    TutorialCodes::AddWait(19, {.isTutorial = true, .parts = {InBed(Bed1), callsDoctor}});
    // The second part reads the patient in bed 7, so the first has to hold before it.
    TutorialCodes::AddWait(
        30, {.isTutorial = true,
             .parts = {{.holds = [] { return DevicesController::Instance->Bed(7)->isStart_Bed; }},
                       {.holds = [] { return DevicesController::Instance->Bed(7)->_cus->isStartCusTimeWait(); }}}});
    Part gotUp = BedIsEmpty(Bed1);
    gotUp.then = HoldForCleaning;
    // The two parts exclude each other, so they can only be met in turn: somebody lies in the bed,
    // then it is empty. Only then is the nurse held. HasCleaner tells whether the player has help
    // with cleaning already.
    TutorialCodes::AddWait(38, {.parts = {InBed(Bed1), gotUp}, .isKnown = HasCleaner});
}

void AddOtherWaits()
{
    const Part half{.seconds = 0.5f};
    // No parts, so there is nothing to test.
    TutorialCodes::AddWait(0, {.isTutorial = true});
    TutorialCodes::AddWait(1, {.isTutorial = true, .parts = {{.holds = [] { return GameSetting::Condition1 == 1; }}}});
    TutorialCodes::AddWait(2, {.isTutorial = true, .parts = {{.holds = [] { return GameSetting::Condition2 == 1; }}}});
    TutorialCodes::AddWait(33, {.isTutorial = true, .parts = {half}});
    TutorialCodes::AddWait(24,
                           {.isTutorial = true, .parts = {{.holds = [] { return GameSetting::collectedKey == 1; }}}});
    // The row itself leaves isTutorial out; the flag is raised by the first part, once a patient
    // is there. The weather is tested after that.
    TutorialCodes::AddWait(14, {.parts = {{.holds = HasPatients, .then = [] { TutorialManage::isTutorial = true; }},
                                          {.holds = [] { return Slot<DevicesHarmonic>(WeatherMachine).isWeather; }}},
                                .isKnown = HasWeatherGuard});
    TutorialCodes::AddWait(
        17, {.isTutorial = true,
             .parts = {{.holds = [] { return !Slot<DevicesLaboratory>(TestCounter).Lst_IDMedicine.empty(); }}}});
    TutorialCodes::AddWait(
        45, {.isTutorial = true, .parts = {{.holds = [] { return Slot<DevicesBed>(Bed1).isCheckOxiFinish; }}}});
    TutorialCodes::AddWait(
        51, {.parts = {{.holds = [] { return Slot<DevicesMedicalRobot>(Robot1)._isCheckOrder; }, .pause = true}}});

    // These parts have no test and no time, just the pause.
    for (const int code : {1, 6, 8})
        TutorialCodes::AddAdvance(code, {.parts = {{.pause = true}}});
}

// --- actions

void TapSlot(DeviceSlot slot)
{
    Slot(slot).ClickDevices();
}

void CallDoctor(CusObject& patient)
{
    patient.CusOrder_->ClickOderDoctor();
}

// The step after it holds the nurse already, so that she waits for both.
void TapFirstShelf()
{
    FirstLevelFunnel::GoOn({{18, 19}});
    TapSlot(Ointment);
    // This action moves the tutorial on by itself, which is why it is registered with false below.
    // Without that pairing the step could be counted twice.
    TutorialManage::Instance->Advance();
}

void AddTaps()
{
    using Row = std::pair<int, DeviceSlot>;
    // Codes may share a slot, as 12 and 83 do for the sterilizer. The capture copies the slot, so
    // the stored function doesn't depend on the loop's variables.
    for (const auto& [code, slot] : {Row{6, TrashCan},
                                     {8, Bottles},
                                     {10, Water},
                                     {11, Syringes},
                                     {12, Sterilizer},
                                     {13, WeatherMachine},
                                     {16, TestCounter},
                                     {73, Pills},
                                     {74, RecordDesk},
                                     {75, ECG},
                                     {82, Forceps},
                                     {83, Sterilizer},
                                     {84, Oxygen},
                                     {85, Bed1},
                                     {98, Separator},
                                     {100, EvaluationDesk}})
        TutorialCodes::AddAction(code, {[slot = slot] { TapSlot(slot); }});
    TutorialCodes::AddAction(3, {[]
                                 {
                                     // The funnel's pairs form a chain over several actions: 1 has
                                     // 16 and 17, 2 has 17 and 18, 4 has 18 and 19, this one goes
                                     // on to 21, and action 0 has 21 and 22. Change a number here
                                     // only together with its neighbours.
                                     FirstLevelFunnel::GoOn({{19, 20}, {20, 21}});
                                     TapSlot(Bed1);
                                 }});
    TutorialCodes::AddAction(4, {TapFirstShelf, false});
}

void AddPatientActions()
{
    TutorialCodes::AddAction(1, {[]
                                 {
                                     FirstPatient().SetOnMouseDown();
                                     FirstLevelFunnel::GoOn({{16, 17}});
                                 }});
    TutorialCodes::AddAction(2, {[]
                                 {
                                     CallDoctor(FirstPatient());
                                     FirstLevelFunnel::GoOn({{17, 18}});
                                 }});
    // Does the same as action 2, but leaves the funnel alone, so it suits steps outside the first
    // level.
    TutorialCodes::AddAction(99, {[] { CallDoctor(FirstPatient()); }});
    // Bed 7 must be occupied; wait 30 tests that.
    TutorialCodes::AddAction(28, {[] { CallDoctor(*DevicesController::Instance->Bed(7)->_cus); }});
    TutorialCodes::AddAction(5, {[] { FirstPatient().CusOrder_->ClickOderDevices(); }});
    TutorialCodes::AddAction(46, {[]
                                  {
                                      // The flag is lowered first, so InitCus already runs outside
                                      // the tutorial.
                                      TutorialManage::isTutorial = false;
                                      CusController::Instance->InitCus();
                                  }});
}

void AddBoosterActions()
{
    TutorialCodes::AddAction(9, {[]
                                 {
                                     // The tutorial is noted as done before the booster is used,
                                     // so the click already finds it noted. The next two actions
                                     // keep the same order.
                                     TutorialManage::SetTutorial("UseBoost_Freeze", 1);
                                     UIGameplay::Instance->ClickBtnBoostFreeze();
                                 }});
    TutorialCodes::AddAction(14, {[]
                                  {
                                      TutorialManage::SetTutorial("UseBoost_RobotService", 1);
                                      UIGameplay::Instance->ClickBtnBoostRobotService();
                                  }});
    TutorialCodes::AddAction(15, {[]
                                  {
                                      TutorialManage::SetTutorial("UseBoost_CleanMachine", 1);
                                      UIGameplay::Instance->ClickBtnBoostCleanMachine();
                                      // Ends the hold that wait 38 began in HoldForCleaning.
                                      TutorialManage::Instance->KeepNurse(false);
                                  }});
    TutorialCodes::AddAction(78, {[] { GameController::Instance->UseNeedMore(true); }});
    TutorialCodes::AddAction(79, {[] { GameController::Instance->UseConditionCusOut(true); }});
    TutorialCodes::AddAction(80, {[] { GameController::Instance->UseConditionCusTrash(true); }});
}

void AddOtherActions()
{
    TutorialCodes::AddAction(0, {[]
                                 {
                                     AudioManager::PlaySoundClickBtn();
                                     // The very first step starts the funnel and offers no pairs.
                                     // Later steps share this action, hence the several pairs
                                     // below.
                                     if (TutorialManage::Instance->idStep == 0)
                                         return FirstLevelFunnel::Start();
                                     FirstLevelFunnel::GoOn({{2, 3}, {6, 7}, {12, 13}, {32, 13}, {21, 22}});
                                 }});
    // The empty functions give these codes an entry, though nothing in the level has to happen.
    for (const int code : {21, 26, 32, 33, 36, 37, 47, 48}) // only a word
        TutorialCodes::AddAction(code, {[] {}});
}

// --- positions

void AddDevicePositions()
{
    using Row = std::pair<int, DeviceSlot>;
    // Codes 23 and 100 both lead to the test counter; changing its row for one leaves the other as
    // it was.
    for (const auto& [code, slot] :
         {Row{2, Ointment}, {3, Scanner},         {4, Bottles},         {12, TrashCan},
          {14, Syringes},   {15, Bed1},           {16, Water},          {17, RecordDesk},
          {18, Sterilizer}, {20, WeatherMachine}, {23, TestCounter},    {100, TestCounter},
          {24, ECG},        {39, BedSlot(7)},     {94, BedSlot(2)},     {102, CheckupCounter},
          {105, Pharmacy},  {106, WaterVending},  {107, Oxygen},        {108, Pills},
          {109, Separator}, {124, SingleOrder},   {126, EvaluationDesk}})
        TutorialCodes::AddPosition(code, [slot = slot] { return Slot(slot).Object(); });
    // Points at the device's ring point instead of the whole device, unlike code 23 for the same
    // test counter.
    for (const auto& [code, slot] : {Row{37, TestCounter}, {38, Forceps}})
        TutorialCodes::AddPosition(code, [slot = slot] { return Slot(slot).PointShowRing; });
    // This and the next position aim at a part of the device, its animation or its sun, so the
    // derived type is needed.
    TutorialCodes::AddPosition(19, [] { return Slot<DevicesCounterCheckup>(CheckupCounter)._animation->Object(); });
    TutorialCodes::AddPosition(95, [] { return Slot<DevicesHarmonic>(WeatherMachine).aniSun->Object(); });
    for (const int code : {125, 127})
        TutorialCodes::AddPosition(code, [] { return Slot<DevicesMedicalRobot>(Robot1)._point_CusCheckup; });
}

void AddPatientPositions()
{
    // The return type is written out because deduction would copy the CusOrder. The first patient
    // is looked up at each call, so the pointer follows whoever is first by then.
    const auto bubble = []() -> const CusOrder& { return *FirstPatient().CusOrder_; };
    TutorialCodes::AddPosition(1, [] { return FirstPatient().Object(); });
    TutorialCodes::AddPosition(5, [] { return NurseController::Instance->nurseMovement->Object(); });
    TutorialCodes::AddPosition(72, [bubble] { return bubble()._imgDoctor->Object(); });
    TutorialCodes::AddPosition(74, [bubble] { return bubble()._imgBubble->Object(); });
    TutorialCodes::AddPosition(97, [bubble] { return bubble().ObjOrder.at(0); });
    TutorialCodes::AddPosition(98, [bubble] { return bubble().objSmile; });
}

void AddHudPositions()
{
    const auto hud = []() -> const UIGameplay& { return *UIGameplay::Instance; };
    TutorialCodes::AddPosition(7, [hud] { return hud().btnStop->Object(); });
    TutorialCodes::AddPosition(13, [hud] { return hud()._freeze->Object(); });
    TutorialCodes::AddPosition(21, [hud] { return hud()._robotService->Object(); });
    TutorialCodes::AddPosition(22, [hud] { return hud()._cleanMachine->Object(); });
    // Index 0 is the picture of Condition1, which wait 1 tests; index 1 below belongs to
    // Condition2 and wait 2.
    TutorialCodes::AddPosition(11, [hud] { return hud().img_Condition.at(0)->Object(); });
    TutorialCodes::AddPosition(66, [hud] { return hud().img_Condition.at(1)->Object(); });
    // Takes the last mark, so the list must not be empty.
    TutorialCodes::AddPosition(36, [hud] { return hud().img_Complete.back()->Object(); });
    TutorialCodes::AddPosition(93, [hud] { return hud().grInfo; });
    for (const int code : {35, 96})
        TutorialCodes::AddPosition(code, [hud] { return hud().topbar->Object(); });
}
}

// No code occurs twice within a kind, so the groups don't depend on their order. A new code has to
// be unused in its own kind only.
void RegisterLevelCodes()
{
    AddSlotWaits();
    AddPatientWaits();
    AddOtherWaits();
    AddTaps();
    AddPatientActions();
    AddBoosterActions();
    AddOtherActions();
    AddDevicePositions();
    AddPatientPositions();
    AddHudPositions();
}
