/*
 * Stages short scenes with the machines of a ward and reads back what patient, machine and tray
 * look like after simulated time. LaterWard leaves SetUp empty, so there is no ward until a test
 * calls Open with a hospital and a level. Treated then puts a patient with a chosen order into a
 * bed, and the nurse is moved by taps, Visit or Send, or her work is cut short by ServeByRobot.
 * Much of the state is shared through GameSetting, GameData and the Instance objects, which is why
 * settings are made before the LoadInfo or LoadLevelUp that takes them up.
 */
#include "audio/SoundSource.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "devices/DevicesCDFI.h"
#include "devices/DevicesCounterTest.h"
#include "devices/DevicesECG.h"
#include "devices/DevicesHarmonic.h"
#include "devices/DevicesMedicalRecord.h"
#include "devices/DevicesMedicineStore.h"
#include "devices/DevicesOxi.h"
#include "devices/DevicesSOS.h"
#include "devices/LaterWard.h"
#include "devices/SterilizationArea.h"
#include "foundation/AudioManager.h"
#include "gameplay/CusVisit.h"
#include "gameplay/OrderKind.h"

namespace
{
class Machines : public LaterWard
{
protected:
    template <class T>
    static Ref<T> Find(DeviceSlot slot)
    {
        return DevicesController::Instance->Find<T>(slot);
    }
    // Skips the way from the door to the bed: the patient lies down, gets a doctor, without whom
    // no treatment runs, and utters exactly the orders given. The caller may go on at once, as no
    // time is played here.
    static Ref<CusObject> Treated(int bed, int sickness, std::vector<int> orders)
    {
        const auto patient = Patient(bed, sickness);
        Bed(bed)->StartDevicesBed(patient);
        // Far longer than a test waits, so the treatment can't end by itself;
        // AnOxygenTubeGoesRound sets timeBed to the same 1000 to end it on purpose.
        patient->TimeHospitalBed_Cus = 1000;
        // These are the moments of the treatment at which orders fall due. At 0 they add none, so
        // the only order is the one handed over below.
        patient->Bed_Order1 = patient->Bed_Order2 = patient->Bed_Order3 = 0;
        PutDoctor(bed);
        // The list has to be filled before OrderService(1) takes it up; the number chooses the
        // list, as OrderService(2) goes with LstOrder2 further down.
        patient->LstOrder1 = std::move(orders);
        patient->isCheckOrder = true;
        patient->CusOrder_->OrderService(1);
        return patient;
    }
    // Calls the service itself instead of tapping its button, then lets a second pass, because its
    // help lands with a delay: in the pharmacy test below nothing has changed 0.3 seconds after
    // the first call.
    void ServeByRobot()
    {
        CusController::Instance->LoadUseBootRobotService({});
        Play(1);
    }
};
}

// Level 85 is one short of the laboratory, so it starts locked. Once the table holds the mark that
// it was shown, the same level has it open.
TEST_F(Machines, StayOpenOnceTheyWereShown)
{
    constexpr int kLaboratory = 86; // the level that opens it
    Open(2, kLaboratory - 1);
    EXPECT_FALSE(Find<DevicesCounterTest>(DeviceSlot::TestCounter)->isUnlock);
    const std::string code =
        std::to_string(static_cast<int>(Find<DevicesCounterTest>(DeviceSlot::TestCounter)->Id_Devices));
    // The key is built from the machine's own Id_Devices, so the test holds whatever its number
    // is. The ward is opened again afterwards, so that the laboratory is loaded with the mark in
    // place.
    DataManager::GetDataModel().tableDevices.SetInt(TableDevices::ShownKey(code), 1);
    Open(2, kLaboratory - 1);
    EXPECT_TRUE(Find<DevicesCounterTest>(DeviceSlot::TestCounter)->isUnlock);
}

// Two patients want the same machine. The first one sent leaves his bed, while the second stays
// and keeps his order on show. The finding tells whose it is: patients with sickness 1 and 3 get
// 111 and 113 in these tests, so 111 is the first one's, and it replaces the ECG in his list as
// the thing he now waits for.
TEST_F(Machines, BelongToWhoeverWasSentFirst)
{
    Open(1, 40);
    const auto first = Treated(1, 1, {OrderKind::kEcg}), second = Treated(2, 2, {OrderKind::kEcg});
    const auto ecg = Find<DevicesECG>(DeviceSlot::ECG);
    first->CusOrder_->ClickOderDevices();
    second->CusOrder_->ClickOderDevices();
    EXPECT_TRUE(first->visit->IsAway());
    EXPECT_FALSE(second->visit->IsAway());
    EXPECT_TRUE(second->CusOrder_->_ShowOBJ->Active());
    ASSERT_TRUE(game.Until([&] { return ecg->_isFinish; }, 20));
    EXPECT_EQ(ecg->id_Medicine, 111);
    EXPECT_EQ(first->Lst_IdOrder, std::vector{111});
}

// Follows one ECG to its end. Finishing the recording is not enough: the patient stays away and
// the machine stays taken until the nurse has carried the finding, 113 for sickness 3, from the
// machine to his bed.
TEST_F(Machines, KeepThePatientOfTheEcgUntilHisResultIsBrought)
{
    Open(1, 40);
    const auto patient = Treated(1, 3, {OrderKind::kEcg});
    const auto ecg = Find<DevicesECG>(DeviceSlot::ECG);
    ecg->LoadInfo();
    EXPECT_FALSE(ecg->EffFinish->Playing()) << "nobody has been there";
    patient->CusOrder_->ClickOderDevices();
    ASSERT_TRUE(game.Until([&] { return ecg->_isFinish; }, 20));
    Visit(DeviceSlot::ECG);
    EXPECT_EQ(Tray().front(), 113);
    // The tray already holds the finding, but the machine still belongs to him. Freeing it here
    // would let a second patient in before the first is back.
    EXPECT_TRUE(ecg->_isReady);
    Visit(DeviceSlot::Bed1);
    EXPECT_FALSE(patient->visit->IsAway());
    EXPECT_FALSE(ecg->_isReady);
    EXPECT_TRUE(patient->Lst_IdOrder.empty());
    EXPECT_FALSE(patient->isCheckOrder);
}

// Wherever the patient is when the booster serves him, he comes back at once, and only one order is gone.
TEST_F(Machines, AreLeftWhenRobotServiceHasServedTheirPatients)
{
    // Two machines at three moments make six runs, each in a freshly opened ward: with 0.0 he was
    // never sent, with 0.1 he has just left, with 3.0 he has been gone for a while.
    for (const auto& [order, slot] :
         {std::pair{OrderKind::kScan, DeviceSlot::Scanner}, {OrderKind::kEcg, DeviceSlot::ECG}})
        for (const double later : {0.0, 0.1, 3.0})
        {
            Open(1, 40);
            const auto patient = Treated(1, 2, {order});
            if (later > 0) // else he is still in his bed
                patient->CusOrder_->ClickOderDevices();
            Play(later);
            ServeByRobot();
            EXPECT_FALSE(patient->visit->IsAway()) << order << " after " << later;
            EXPECT_FALSE(Bed(1)->isStart) << order << " after " << later; // or it would take no more taps
            EXPECT_FALSE(Device(slot)->_isReady) << order << " after " << later;
            // A second order shows whether anything of the first trip lives on. After 12 seconds
            // the list must be exactly {1}; a late finding would have added to it, and a second
            // serving would have emptied it.
            patient->LstOrder2 = {1};
            patient->isCheckOrder = true;
            patient->CusOrder_->OrderService(2);
            Play(12);
            EXPECT_EQ(patient->Lst_IdOrder, std::vector{1}) << order << " after " << later;
        }
}

// The customer's order must survive until the help arrives, and calling the service repeatedly
// meanwhile must not count him more than once.
TEST_F(Machines, ThePharmacyIsServedOnceTheRobotsHelpHasLanded)
{
    Open(3, 119);
    const auto store = DevicesMedicineStore::Instance;
    ASSERT_TRUE(store);
    store->_isCheckStart = true;
    ASSERT_TRUE(game.Until([&] { return !store->Lst_IdOrder.empty(); }, 60));
    // A copy, so that it can be compared with the list after the booster was called.
    const auto wanted = store->Lst_IdOrder;
    // Play(0.1) stands in the loop's last part and so follows each of the three calls. The order
    // is still whole 0.3 seconds after the first call and gone by 0.6, with one finished customer
    // for three calls.
    for (int frame = 0; frame < 3; ++frame, Play(0.1)) // the booster helps for a while
        CusController::Instance->LoadUseBootRobotService({});
    EXPECT_EQ(store->Lst_IdOrder, wanted);
    Play(0.3);
    EXPECT_TRUE(store->Lst_IdOrder.empty());
    EXPECT_EQ(GameSetting::CusFinishOrder, 1);
}

// Brings the work to a halfway point in several places at once: one sample in the laboratory, one
// on the tray, and a record still to be written. When the robots serve all three patients, each of
// these leftovers has to vanish, or the nurse would carry things that no one takes.
TEST_F(Machines, LeaveNothingBehindThatNobodyWaitsFor)
{
    Open(1, 40);
    Treated(1, 1, {OrderKind::kSample});
    Treated(2, 2, {OrderKind::kSample});
    Treated(3, 3, {OrderKind::kRecord});
    const auto laboratory = Find<DevicesCounterTest>(DeviceSlot::TestCounter);
    Carry({1, 3});
    Visit(DeviceSlot::Bed1); // there is no place for the sample, which has to stay
    Carry({0, 0});
    Visit(DeviceSlot::Bed1);
    // Hands over the first sample, which sets the laboratory to work and frees the tray for the
    // one from bed 2.
    Visit(DeviceSlot::TestCounter);
    Visit(BedSlot(2));
    ASSERT_TRUE(laboratory->_isWork);
    ASSERT_EQ(Tray().front(), OrderKind::kTube);
    ServeByRobot();
    // Long enough for the laboratory to have finished the sample, so an empty Lst_IDMedicine means
    // that its work was dropped and not merely that it is still going on.
    Play(30);
    EXPECT_EQ(Tray(), (std::vector{0, 0}));
    EXPECT_FALSE(laboratory->_isWork);
    EXPECT_TRUE(laboratory->Lst_IDMedicine.empty());
    EXPECT_FALSE(Find<DevicesMedicalRecord>(DeviceSlot::RecordDesk)->HasOrder());
}

// The tray {4, 0} has one free place, so one 103 goes there and the other stays. Taking out every
// entry equal to 103 would lose the second patient's result.
TEST_F(Machines, GiveOneOfTwoEqualResultsAtATime)
{
    Open(1, 40);
    const auto laboratory = Find<DevicesCounterTest>(DeviceSlot::TestCounter);
    laboratory->Lst_IDMedicine = {103, 103};
    Carry({4, 0});
    Visit(DeviceSlot::TestCounter);
    EXPECT_EQ(Tray(), (std::vector{4, 103}));
    EXPECT_EQ(laboratory->Lst_IDMedicine, std::vector{103});
}

TEST_F(Machines, WritingARecordEndsWithTheBooster)
{
    Open(1, 40);
    Treated(1, 4, {OrderKind::kRecord});
    // Send only sets her off, unlike Visit, so the booster can strike while she is at the desk.
    // She must then be free within 3 more seconds and bring no record along.
    Send(DeviceSlot::RecordDesk);
    ASSERT_TRUE(game.Until([] { return Device(DeviceSlot::RecordDesk)->_isReady; }));
    ServeByRobot();
    ASSERT_TRUE(game.Until(IsIdle, 3));
    EXPECT_EQ(Tray(), (std::vector{0, 0}));
}

// Goes through the ways in which weather ends: by the nurse, by loading the machine anew, and by
// its automatic. countStopWeather tells them apart, as it grows by one for each weather stopped at
// the machine.
TEST_F(Machines, BadWeatherEndsWithTheMachineOrTheLevel)
{
    Open(1, 40);
    GameSetting::Weather = {0, 30};
    const auto machine = Find<DevicesHarmonic>(DeviceSlot::WeatherMachine);
    // Takes up the plan set above. The weather due at 30 seconds is not there after 29 and is
    // there after 31.
    machine->LoadInfo();
    Play(29);
    EXPECT_FALSE(machine->isWeather);
    Play(2);
    EXPECT_TRUE(machine->isWeather);
    Visit(DeviceSlot::WeatherMachine);
    EXPECT_FALSE(machine->isWeather);
    EXPECT_EQ(GameSetting::countStopWeather, 1);

    machine->StartWeather();
    machine->LoadInfo(); // before it is here
    Play(3);
    EXPECT_FALSE(machine->isWeather);

    // With the automatic switched on and loaded, the weather still arrives within the first second
    // but is gone after the third, without a visit.
    GameData::SetDeviceAuto(2, 1);
    machine->LoadInfo();
    machine->StartWeather();
    Play(1);
    EXPECT_TRUE(machine->isWeather);
    Play(2);
    EXPECT_FALSE(machine->isWeather);
    EXPECT_EQ(GameSetting::countStopWeather, 2);

    machine->StartWeather();
    Play(1);
    // She stops it before the automatic does. The automatic must then find nothing left to stop,
    // so the count goes from 2 to 3 and not to 4.
    machine->StartDevicesHarmonic(); // the nurse is faster
    Play(3);
    EXPECT_EQ(GameSetting::countStopWeather, 3);
}

// The three sounds are loops and would go on forever if nobody stopped them. They have to end both
// when the ambulance has left and when the devices are restarted while it is still there.
TEST_F(Machines, AnAmbulanceIsHeardOnlyWhileItIsThere)
{
    Open(2, 42);
    const auto sounds = AudioManager::Instance->Object();
    const auto isHeard = [&](const char* name)
    {
        // A sound without a source counts as silent, so the lambda can be asked before it was ever
        // played.
        const auto source = sounds->Find(name);
        return source && source->Get<SoundSource>()->Playing();
    };
    const char* const loops[] = {"Siren_red_lamp", "Car_engine", "Patiend_riding"};
    for (const char* const end : {"gone", "the level is over"})
    {
        CusController::Instance->InsCus(true);
        for (const char* const loop : loops)
            EXPECT_TRUE(game.Until([&] { return isHeard(loop); }, 10)) << loop;
        // A string_view compares the letters; two plain char pointers would be compared by
        // address.
        if (end == std::string_view("gone"))
            Play(5);
        else
            DevicesController::Instance->RestartDevices();
        EXPECT_TRUE(std::ranges::none_of(loops, isHeard)) << end;
        // Walks over a copy, because RemoveList takes patients out of ListCus, which would upset a
        // loop over the list itself.
        for (const auto& patient : std::vector(CusController::Instance->ListCus))
            CusController::Instance->RemoveList(patient->Object());
        DevicesSOS::Instance->LoadInfo();
    }
}

// His size may change on the way out and on the way back, but never with a jump at the moment he
// sets off: it is equal right after Go or Return and different once the hops are over and half a
// second has passed.
TEST_F(Machines, APatientGrowsOrShrinksOnHisWayToThem)
{
    Open(1, 30);
    const auto patient = Treated(1, 1, {OrderKind::kScan});
    patient->BackToBed();
    Play(1);
    // The object and its animation are scaled separately, and what is seen is the product.
    // Checking just one of them could miss a jump or report one that the other evens out.
    const auto size = [&] { return patient->Object()->Scale().x * patient->_animation->Object()->Scale().x; };
    for (const bool returns : {false, true})
    {
        const float before = size();
        if (returns)
            patient->visit->Return();
        else
            patient->visit->Go(DeviceSlot::Scanner);
        EXPECT_FLOAT_EQ(size(), before);
        ASSERT_TRUE(game.Until([&] { return !patient->Hops(); }, 1));
        Play(0.5);
        EXPECT_NE(size(), before);
    }
}

// The nurse ends the weather after half a second, while the veil is still coming in. It has to
// fade from the tint it has reached; starting from the full tint would show as a flash.
TEST_F(Machines, WeatherThatHadJustBegunLeavesFromWhereItWas)
{
    Open(1, 40);
    const auto machine = Find<DevicesHarmonic>(DeviceSlot::WeatherMachine);
    const auto veil = machine->weather->Object()->Find("veil")->Get<Sprite>();
    machine->StartWeather();
    Play(0.5);
    const auto air = machine->weather->Object()->Find("air")->Get<Particles>();
    EXPECT_TRUE(air->playing);
    float before = veil->tint.a;
    EXPECT_GT(before, 0);
    machine->StartDevicesHarmonic();
    // Each frame is compared with the one before, since the loop's last part renews the value. The
    // 0.01 leaves room for rounding but not for a leap upwards.
    for (int frame = 0; frame < 90; ++frame, before = veil->tint.a)
    {
        Play();
        EXPECT_LE(veil->tint.a, before + 0.01f);
    }
    EXPECT_FALSE(veil->Object()->Active());
    EXPECT_FALSE(air->playing);
}

// CheckBedSOS tells whether an emergency can still be taken in. Level 41 has no bed for one, 42
// has one and 73 two; after as many arrivals as beds the answer is no in each case.
TEST_F(Machines, EmergenciesFindAsManyBedsAsTheLevelHas)
{
    for (const auto& [level, beds] : {std::pair{41, 0}, {42, 1}, {73, 2}})
    {
        Open(2, level);
        EXPECT_EQ(DevicesSOS::Instance->MaxSoS, beds);
        EXPECT_EQ(DevicesController::Instance->CheckBedSOS(), beds > 0);
        for (int i = 0; i < beds; ++i)
            CusController::Instance->InsCus(true);
        Play(5);
        EXPECT_FALSE(DevicesController::Instance->CheckBedSOS());
        // Emergencies lie in beds 7 and 8, filled in that order: at level 42 only bed 7 is in use,
        // at 73 both are.
        for (int i = 0; i < 2; ++i)
            EXPECT_EQ(Bed(7 + i)->isStart_Bed && Bed(7 + i)->Object()->Active(), i < beds) << level;
    }
}

// Whoever taps only what is pointed out gets there.
TEST_F(Machines, RingsLeadThroughAnEvaluatedTest)
{
    Open(6, 340);
    const auto patient = Treated(1, 3, {OrderKind::kEvaluatedSample});
    Bed(1)->isStart = false; // the tap that called the doctor is over
    // ASSERT_TRUE leaves only this lambda when it fails, so the loop below goes on and the test
    // still ends with its own check.
    const auto tap = [this](const char* device)
    {
        game.Tap(device);
        ASSERT_TRUE(game.Until(IsIdle, 20));
    };
    for (int turn = 0; turn < 10 && !patient->Lst_IdOrder.empty(); ++turn)
    {
        tap("bed1");
        // The laboratory comes before the desk, as its finding is what the desk evaluates. A
        // machine without a ring is left alone, so a missing ring leaves the order unserved after
        // ten turns.
        for (const auto& [slot, name] :
             {std::pair{DeviceSlot::TestCounter, "device10"}, {DeviceSlot::EvaluationDesk, "device31"}})
            if (Device(slot)->PointShowRing->ChildCount() > 0)
                tap(name);
        Play(8);
    }
    // The message is only put together when the check fails, and then the list has an entry, so
    // front() is valid.
    EXPECT_TRUE(patient->Lst_IdOrder.empty()) << patient->Lst_IdOrder.front();
}

// The nurse comes to the desk without the finding, which is ready but still lies in the
// laboratory. The ring has to appear there to show her what to fetch first.
TEST_F(Machines, TheDeskPointsAtTheLaboratoryWhileTheFindingIsThere)
{
    Open(6, 340);
    Treated(1, 3, {OrderKind::kEvaluatedSample});
    Visit(DeviceSlot::Bed1);
    Visit(DeviceSlot::TestCounter);
    const auto laboratory = Find<DevicesCounterTest>(DeviceSlot::TestCounter);
    ASSERT_TRUE(game.Until([&] { return !laboratory->Lst_IDMedicine.empty(); }, 30));
    Visit(DeviceSlot::EvaluationDesk);
    EXPECT_GT(laboratory->PointShowRing->ChildCount(), 0u);
}

// An emergency bed is free again without being made. If the booster took it for a used one, the
// tap would cost the player a booster for nothing.
TEST_F(Machines, CleanMachineLeavesTheBedsOfEmergenciesAlone)
{
    Open(2, 42);
    CusController::Instance->InsCus(true);
    const auto patient = CusController::Instance->_cus;
    ASSERT_TRUE(game.Until([&] { return patient->isStartCusTimeWait(); }, 10));
    game.Tap("bed7");
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(Bed(7)->_doctor); }, 10));
    EXPECT_EQ(Bed(7)->_doctor->_animation->Current(), "workRight"); // towards him
    patient->Bed_Order1 = patient->Bed_Order2 = patient->Bed_Order3 = 0;
    ASSERT_TRUE(game.Until([] { return !Bed(7)->isStart_Bed; }, 60));
    // A reference, so that the second GetBoost reads the stock after the tap and not a copy from
    // before.
    DataCurrency& currency = DataManager::m_DataCurrency();
    const int owned = currency.GetBoost(BOOST_TYPE::CleanMachine);
    game.Tap("UIGameplay/boosters/cleaner");
    EXPECT_EQ(currency.GetBoost(BOOST_TYPE::CleanMachine), owned);
}

TEST_F(Machines, OfHospitalSixHaveTheirOwnSounds)
{
    Open(6, 340);
    const auto plays = [](const char* sound)
    {
        const auto source = AudioManager::Instance->Object()->Find(sound);
        return source && source->Get<SoundSource>()->Playing();
    };
    PutDoctor(1);
    Bed(1)->_doctor->ExitTimeLest();
    EXPECT_TRUE(game.Until([&] { return plays("Sound_Door_Open_hos6"); }, 20));
    EXPECT_TRUE(game.Until([&] { return plays("Sound_Door_Close_Hos6"); }, 20));

    Treated(2, 3, {OrderKind::kSample});
    Visit(BedSlot(2));
    Visit(DeviceSlot::TestCounter);
    EXPECT_TRUE(game.Until([&] { return plays("Sound_DevicesCounterTest6_2"); }, 20));
    // Means something only after the line above has heard the sound: before the laboratory starts,
    // it would be true at once.
    EXPECT_TRUE(game.Until([&] { return !plays("Sound_DevicesCounterTest6_2"); }, 60));
}

// Both emergencies use bed 7, one after the other. Whatever the first leaves behind, such as a bed
// marked for cleaning, would keep the second one's tap from calling the doctor.
TEST_F(Machines, EachEmergencyTakesTapsInItsBed)
{
    Open(2, 42);
    for (int emergency = 1; emergency <= 2; ++emergency)
    {
        CusController::Instance->InsCus(true);
        const auto patient = CusController::Instance->_cus;
        ASSERT_TRUE(game.Until([&] { return patient->isStartCusTimeWait(); }, 10));
        EXPECT_FALSE(Bed(7)->isBedClean);
        game.Tap("bed7");
        ASSERT_TRUE(game.Until([] { return static_cast<bool>(Bed(7)->_doctor); }, 10)) << emergency;
        patient->Bed_Order1 = patient->Bed_Order2 = patient->Bed_Order3 = 0;
        // The reference turns empty when the patient's object is gone, so this waits until he has
        // really left before the next one comes.
        ASSERT_TRUE(game.Until([&] { return !patient; }, 60));
    }
}

TEST_F(Machines, AnEmergencyThatNobodyTreatsFreesItsBed)
{
    Open(2, 42);
    CusController::Instance->InsCus(true);
    const auto patient = CusController::Instance->_cus;
    Play(5);
    EXPECT_TRUE(patient->isStartCusTimeWait());
    // Nearly all his patience is used up, so he gives up during the next two seconds instead of
    // after a long wait.
    patient->timeCus = 0.1f;
    Play(2);
    EXPECT_FALSE(patient);
    EXPECT_TRUE(GameSetting::hadCusOut);
    EXPECT_EQ(GameSetting::CusOutOrder, 1); // or the level would wait for him
    EXPECT_TRUE(DevicesController::Instance->CheckBedSOS());
}

// Two sterilizers share their number, so the queue has to know which one was tapped, also after a stop.
TEST_F(Machines, TheSterilizerThatWasTappedIsFed)
{
    Open(3, 160);
    GameData::SetRankUpgrade("RankDeviceItem36", 2);
    const auto area = SterilizationArea::Instance;
    area->_may1->LoadInfo();
    area->LoadLevelUp();
    Play(1);
    game.Tap("device8b");
    // Drops the tap on the second sterilizer before it is carried out. The next tap goes to the
    // first one and must not be mistaken for the one that was dropped.
    Queue().RemoveAllListPoint();
    ASSERT_TRUE(game.Until(IsIdle));
    Carry({9, 0});
    game.Tap("device8");
    ASSERT_TRUE(game.Until(IsIdle));
    EXPECT_TRUE(area->_may1->_isReady);
    EXPECT_FALSE(area->_may2->_isReady);
    Carry({13, 0});
    game.Tap("device8b");
    ASSERT_TRUE(game.Until(IsIdle));
    EXPECT_TRUE(area->_may2->_isReady);
    // Both are done when their stocks add up to 2. The 9 given to the first has become 14, the 13
    // given to the second 15, so neither got the other's instrument.
    ASSERT_TRUE(game.Until([&] { return area->_may1->Min + area->_may2->Min == 2; }, 20));
    EXPECT_EQ(area->_may1->ID_ItemFinish, 14);
    EXPECT_EQ(area->_may2->ID_ItemFinish, 15);
}

// Only the 9 is taken from the tray; the 4 stays in its place. When the 9 is done it comes back as
// 14 into the free second place.
TEST_F(Machines, WhereSyringesAreUsedAsTheyAreNoneIsSterilized)
{
    Open(6, 290);
    Carry({4, 9});
    Visit(DeviceSlot::Sterilizer);
    EXPECT_EQ(Tray(), (std::vector{4, 0}));
    ASSERT_TRUE(game.Until([] { return Find<DevicesMaker>(DeviceSlot::Sterilizer)->Min > 0; }, 20));
    Visit(DeviceSlot::Sterilizer);
    EXPECT_EQ(Tray(), (std::vector{4, 14}));
}

// His next wish waits until the nurse has fetched the tube.
TEST_F(Machines, AnEmptyTubeAloneIsNoWorkForTheRobotService)
{
    Open(4, 220);
    const auto patient = Treated(1, 1, {OrderKind::kFullTube});
    Visit(DeviceSlot::Oxygen);
    Visit(DeviceSlot::Bed1);
    patient->isOrderDone_2 = false;
    // The next order falls due after one second of treatment, so he is waiting for something when
    // the tube runs empty, which is the case in which the booster might wrongly find work.
    patient->Bed_Order2 = 1;
    ASSERT_TRUE(game.Until([&] { return Bed(1)->isCheckOxiFinish; }, 20));
    ASSERT_TRUE(patient->isCheckOrder);
    const auto owned = [] { return DataManager::m_DataCurrency().GetBoost(BOOST_TYPE::RobotService); };
    const int before = owned();
    // With none in stock the count couldn't fall, and the comparison below would prove nothing.
    ASSERT_GT(before, 0);
    game.Tap("UIGameplay/boosters/robot");
    EXPECT_EQ(owned(), before);

    Carry({1, 3}); // no place for it
    Visit(DeviceSlot::Bed1);
    EXPECT_TRUE(GameController::Instance->isCheck);
    EXPECT_EQ(GameSetting::NotificationGamePlay, 3);
}

// The full tube goes from the machine to the bed, is used up, and goes back to be filled, which
// the stock of 1 shows at the end. A visit to the machine in between, with the empty tube still at
// the bed, must point to the bed and suggest nothing else.
TEST_F(Machines, AnOxygenTubeGoesRound)
{
    Open(4, 220);
    const auto patient = Treated(1, 1, {OrderKind::kFullTube});
    const auto oxygen = Find<DevicesOxi>(DeviceSlot::Oxygen);
    Visit(DeviceSlot::Oxygen);
    Visit(DeviceSlot::Bed1);
    EXPECT_TRUE(patient->Lst_IdOrder.empty());
    patient->timeBed = 1000; // the treatment is over
    Play(0.1);
    EXPECT_TRUE(Bed(1)->isCheckOxiFinish);
    Visit(DeviceSlot::Oxygen); // the empty one is still at the bed
    EXPECT_GT(Bed(1)->PointShowRing->ChildCount(), 0u);
    EXPECT_FALSE(Nurse().NurseSuggest_->OrderSuggest->Object()->Active());
    Visit(DeviceSlot::Bed1);
    EXPECT_EQ(Tray().front(), OrderKind::kEmptyTube);
    EXPECT_FALSE(Bed(1)->isCheckOxiFinish);
    Visit(DeviceSlot::Oxygen);
    ASSERT_TRUE(game.Until([&] { return oxygen->Min == 1; }, 20));
}

// Numbers from 200 on stand for groups. With {1, 3} in the first group, 201 offers two things; 202
// belongs to the empty second group and still offers one, as an order without any thing could
// never be served. A plain number such as 16 stands for itself.
TEST_F(Machines, AnOrderOfAGroupIsNeverEmpty)
{
    Open(3, 160);
    GameSetting::Group1 = {1, 3};
    GameSetting::Group2.clear();
    EXPECT_EQ(PatientDraws::ThingsOf(201).size(), 2u);
    EXPECT_EQ(PatientDraws::ThingsOf(301).size(), 3u);
    EXPECT_EQ(PatientDraws::ThingsOf(202).size(), 1u);
    EXPECT_EQ(PatientDraws::ThingsOf(16), std::vector{16});
}

// Else patients wait in vain, and the nurse does nothing at the machine.
TEST_F(Machines, GiveWhatPatientsMayAskFor)
{
    for (const auto& [hospital, level] : {std::pair{1, 40}, {2, 100}, {3, 160}, {4, 220}, {5, 280}, {6, 340}})
    {
        Open(hospital, level);
        for (const int order : GameSetting::List_ID_Order)
        {
            const Thing* const thing = Thing::Find(order);
            // An order needn't be a thing itself if it is a group or a sample. For a thing, both
            // the place it comes from and the machine that makes it must exist in this hospital,
            // unless it has none.
            EXPECT_TRUE(thing || order >= 200 || OrderKind::IsSample(order)) << hospital << ": " << order;
            for (const DeviceSlot slot : {thing ? thing->from : DeviceSlot::None, Thing::MachineFor(order)})
                EXPECT_TRUE(slot == DeviceSlot::None || Device(slot)) << hospital << ": " << order;
        }
    }
}
