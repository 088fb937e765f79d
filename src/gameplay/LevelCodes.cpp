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
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "gameplay/CusOrder.h"
#include "gameplay/GameController.h"
#include "gameplay/RegisterGameplay.h"
#include "gameplay/UIGameplay.h"
#include "hospital/Upgrade.h"
#include "levelflow/ManageBoostLevel.h"
#include "staff/NurseController.h"
#include "tutorial/FirstLevelFunnel.h"
#include "tutorial/TutorialCodes.h"
#include "tutorial/TutorialManage.h"

namespace
{
using Part = TutorialWait::Part;

const std::vector<Ref<CusObject>>& Patients()
{
    return CusController::Instance->ListCus;
}

CusObject& FirstPatient()
{
    return *Patients().at(0);
}

bool HasPatients()
{
    return CusController::Instance && !Patients().empty();
}

template <class Device = Devices>
Device& Slot(int slot)
{
    return *DevicesController::Instance->Devices_All.at(static_cast<std::size_t>(slot)).As<Device>();
}

// --- waits

Part Unlocked(int slot)
{
    return {.holds = [slot] { return Slot(slot).isUnlock; }};
}

Part Finished(int slot)
{
    return {.holds = [slot] { return Slot(slot)._isFinish; }};
}

Part InBed(int slot)
{
    return {.holds = [slot] { return Slot<DevicesBed>(slot).isStart_Bed; }};
}

Part BedIsEmpty(int slot)
{
    return {.holds = [slot] { return !Slot<DevicesBed>(slot).isStart_Bed; }};
}

Part NeedsThings(int slot) // who lies there
{
    return {.holds = [slot] { return Slot(slot)._cus->isCheckOrder; }};
}

Part FirstNeedsThings(bool needs)
{
    return {.holds = [needs] { return HasPatients() && FirstPatient().isCheckOrder == needs; }};
}

bool FirstIsSeated()
{
    return HasPatients() && FirstPatient().isInBar();
}

// The player has what cleans the beds by itself.
bool HasCleaner()
{
    if (ManageBoostLevel::CountTime(DataManager::m_DataCurrency().Boost_CleanMachine_Infi()) >= 1)
        return true;
    for (const Upgrade& upgrade : Upgrade::All())
        if (upgrade.group == UpgradeGroup::AutoDevice)
            return static_cast<int>(GameData::GetDeviceAuto(upgrade.data.ID, 0)) == 1;
    return false;
}

void HoldForCleaning()
{
    TutorialManage::Instance->objBlock->Active(true);
    TutorialManage::Instance->KeepNurse(true);
}

void AddSlotWaits()
{
    struct Wait
    {
        int code, slot;
        bool isTutorial;
    };
    for (const Wait wait : {Wait{7, 4, false},
                            {8, 5, false},
                            {9, 7, false},
                            {10, 8, true},
                            {12, 13, false},
                            {18, 11, false},
                            {25, 10, false},
                            {26, 2, false},
                            {27, 14, false},
                            {28, 9, false},
                            {36, 2, true},
                            {41, 25, true},
                            {42, 26, true},
                            {43, 27, true},
                            {44, 28, true}})
        TutorialCodes::AddWait(wait.code, {.isTutorial = wait.isTutorial, .parts = {Unlocked(wait.slot)}});
    for (const Wait wait : {Wait{11, 8, true}, {13, 13, true}, {40, 8, true}, {46, 27, true}})
        TutorialCodes::AddWait(wait.code, {.isTutorial = wait.isTutorial, .parts = {Finished(wait.slot)}});
    for (const Wait wait : {Wait{48, 28, false}, {49, 10, false}, {50, 32, false}})
    {
        Part finished = Finished(wait.slot);
        finished.pause = true;
        TutorialCodes::AddWait(wait.code, {.parts = {finished}});
    }
}

void AddPatientWaits()
{
    const Part somebody{.holds = HasPatients};
    TutorialCodes::AddWait(4, {.parts = {somebody}});
    TutorialCodes::AddWait(6, {.parts = {FirstNeedsThings(true)}});
    TutorialCodes::AddWait(23, {.parts = {FirstNeedsThings(false)}});
    TutorialCodes::AddWait(32,
                           {.parts = {somebody, {.holds = [] { return CusController::Instance->isHaveCusOrder(); }}}});
    TutorialCodes::AddWait(37, {.parts = {{.holds = FirstIsSeated}}});
    TutorialCodes::AddAdvance(2, {.parts = {{.holds = FirstIsSeated, .pause = true}}});

    TutorialCodes::AddWait(5, {.isTutorial = true, .parts = {BedIsEmpty(15)}});
    TutorialCodes::AddWait(15, {.isTutorial = true, .parts = {InBed(15), NeedsThings(15), InBed(16), NeedsThings(16)}});
    TutorialCodes::AddWait(16, {.isTutorial = true, .parts = {InBed(15), NeedsThings(15)}});
    TutorialCodes::AddWait(
        19,
        {.isTutorial = true, .parts = {InBed(15), {.holds = [] { return Slot(15)._cus->CusOrder_->isOderDoctor; }}}});
    TutorialCodes::AddWait(
        30, {.isTutorial = true,
             .parts = {{.holds = [] { return DevicesController::Instance->Bed(7)->isStart_Bed; }},
                       {.holds = [] { return DevicesController::Instance->Bed(7)->_cus->isStartCusTimeWait(); }}}});
    Part gotUp = BedIsEmpty(15);
    gotUp.then = HoldForCleaning;
    TutorialCodes::AddWait(38, {.parts = {InBed(15), gotUp}, .isKnown = HasCleaner});
}

void AddOtherWaits()
{
    const Part half{.seconds = 0.5f};
    TutorialCodes::AddWait(0, {.isTutorial = true});
    TutorialCodes::AddWait(1, {.isTutorial = true, .parts = {{.holds = [] { return GameSetting::Condition1 == 1; }}}});
    TutorialCodes::AddWait(2, {.isTutorial = true, .parts = {{.holds = [] { return GameSetting::Condition2 == 1; }}}});
    TutorialCodes::AddWait(33, {.isTutorial = true, .parts = {half}});
    TutorialCodes::AddWait(24,
                           {.isTutorial = true, .parts = {{.holds = [] { return GameSetting::collectedKey == 1; }}}});
    TutorialCodes::AddWait(14, {.parts = {{.holds = HasPatients, .then = [] { TutorialManage::isTutorial = true; }},
                                          {.holds = [] { return Slot<DevicesHarmonic>(14).isWeather; }}}});
    TutorialCodes::AddWait(
        17,
        {.isTutorial = true, .parts = {{.holds = [] { return !Slot<DevicesLaboratory>(10).Lst_IDMedicine.empty(); }}}});
    TutorialCodes::AddWait(
        45, {.isTutorial = true, .parts = {{.holds = [] { return Slot<DevicesBed>(15).isCheckOxiFinish; }}}});
    TutorialCodes::AddWait(
        51, {.parts = {{.holds = [] { return Slot<DevicesMedicalRobot>(32)._isCheckOrder; }, .pause = true}}});

    for (const int code : {1, 6, 8})
        TutorialCodes::AddAdvance(code, {.parts = {{.pause = true}}});
}

// --- actions

void TapSlot(int slot)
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
    TapSlot(1);
    TutorialManage::Instance->Advance();
}

void AddTaps()
{
    using Row = std::pair<int, int>;
    for (const auto& [code, slot] : {Row{6, 12},
                                     {8, 3},
                                     {10, 5},
                                     {11, 4},
                                     {12, 8},
                                     {13, 14},
                                     {16, 10},
                                     {73, 6},
                                     {74, 7},
                                     {75, 11},
                                     {84, 27},
                                     {85, 15},
                                     {98, 28},
                                     {100, 31}})
        TutorialCodes::AddAction(code, {[slot = slot] { TapSlot(slot); }});
    for (const auto& [code, slot] : {Row{82, 9}, {83, 8}})
        TutorialCodes::AddAction(code, {[slot = slot] { TapSlot(slot); }});
    TutorialCodes::AddAction(3, {[]
                                 {
                                     FirstLevelFunnel::GoOn({{19, 20}, {20, 21}});
                                     TapSlot(15);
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
    TutorialCodes::AddAction(99, {[] { CallDoctor(FirstPatient()); }});
    TutorialCodes::AddAction(28, {[] { CallDoctor(*DevicesController::Instance->Bed(7)->_cus); }});
    TutorialCodes::AddAction(5, {[] { FirstPatient().CusOrder_->ClickOderDevices(); }});
    TutorialCodes::AddAction(46, {[]
                                  {
                                      TutorialManage::isTutorial = false;
                                      CusController::Instance->InitCus();
                                  }});
}

void AddBoosterActions()
{
    TutorialCodes::AddAction(9, {[]
                                 {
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
                                     if (TutorialManage::Instance->idStep == 0)
                                         return FirstLevelFunnel::Start();
                                     FirstLevelFunnel::GoOn({{2, 3}, {6, 7}, {12, 13}, {32, 13}, {21, 22}});
                                 }});
    for (const int code : {21, 26, 32, 33, 36, 37, 47, 48}) // only a word
        TutorialCodes::AddAction(code, {[] {}});
}

// --- positions

void AddDevicePositions()
{
    using Row = std::pair<int, int>;
    for (const auto& [code, slot] :
         {Row{2, 1}, {3, 2},    {4, 3},    {12, 12},  {14, 4},   {15, 15},  {16, 5},  {17, 7},
          {18, 8},   {20, 14},  {23, 10},  {100, 10}, {24, 11},  {39, 21},  {94, 16}, {102, 13},
          {105, 25}, {106, 26}, {107, 27}, {108, 6},  {109, 28}, {124, 30}, {126, 31}})
        TutorialCodes::AddPosition(code, [slot = slot] { return Slot(slot).Object(); });
    for (const auto& [code, slot] : {Row{37, 10}, {38, 9}})
        TutorialCodes::AddPosition(code, [slot = slot] { return Slot(slot).PointShowRing; });
    TutorialCodes::AddPosition(19, [] { return Slot<DevicesCounterCheckup>(13)._animation->Object(); });
    TutorialCodes::AddPosition(95, [] { return Slot<DevicesHarmonic>(14).aniSun->Object(); });
    for (const int code : {125, 127})
        TutorialCodes::AddPosition(code, [] { return Slot<DevicesMedicalRobot>(32)._point_CusCheckup; });
}

void AddPatientPositions()
{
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
    TutorialCodes::AddPosition(11, [hud] { return hud().img_Condition.at(0)->Object(); });
    TutorialCodes::AddPosition(66, [hud] { return hud().img_Condition.at(1)->Object(); });
    TutorialCodes::AddPosition(36, [hud] { return hud().img_Complete.back()->Object(); });
    TutorialCodes::AddPosition(93, [hud] { return hud().grInfo; });
    for (const int code : {35, 96})
        TutorialCodes::AddPosition(code, [hud] { return hud().topbar->Object(); });
}
}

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
