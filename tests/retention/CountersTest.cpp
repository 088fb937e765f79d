/*
 * Plays levels, buys things and taps through the map, and checks that the achievement counters
 * move as a result. Most tests prepare the save, open a level or the map, act as a player would
 * and then read a counter by its achievement number. LevelPlayer does the nursing where a whole
 * level has to be played. The tests at the end stage single services in a ward by hand, for the
 * races and for one more counter.
 */
#include "Career.h"
#include "LevelPlayer.h"
#include "RunningRetention.h"
#include "data/DataAchievement.h"
#include "events/EventKeys.h"
#include "events/EventRacingManager.h"
#include "foundation/TYPE_ECONOMY.h"
#include "gameplay/CusController.h"
#include "gameplay/GameController.h"
#include "levelflow/GameWinController.h"
#include "staff/StaffWard.h"

namespace
{
// Every counter is moved by what a player does.
class Counters : public RunningRetention
{
protected:
    static int Count(int achievement)
    {
        return DataManager::GetDataModel().achievement.GetAchievementData(achievement).sc;
    }
    // Returns nothing because ASSERT needs that. A failed one leaves only this function, and the
    // test that called it runs on.
    void PlayOn(LevelPlayer& player)
    {
        ASSERT_TRUE(player.GoOn().won);
        ASSERT_TRUE(game.Until([] { return static_cast<bool>(GameWinController::Instance); }, 20));
        Play(1);
    }
};

// One case: the level to play, the upgrades to give beforehand, and the counters which that level
// must have moved.
struct Level
{
    int level, upgrades;
    std::vector<int> moved;
};

class CountersOfLevels : public Counters, public testing::WithParamInterface<Level>
{
};
}

TEST_P(CountersOfLevels, CountWhatHappened)
{
    const auto& [level, upgrades, moved] = GetParam();
    Career::Improve(upgrades, level);
    LevelPlayer::Open(game, level);
    LevelPlayer player(game, kAttentive);
    PlayOn(player);
    for (const int counter : moved)
        EXPECT_GT(Count(counter), 0) << counter;
    // The counters above need only be above zero, but these two are exact: 18 agrees with the
    // game's own count of served orders, and 19 is one for a single won level.
    EXPECT_EQ(Count(18), GameSetting::countServedOrder);
    EXPECT_EQ(Count(19), 1);
}

INSTANTIATE_TEST_SUITE_P(Hospitals, CountersOfLevels,
                         testing::Values(Level{12, 12, {1, 2, 3, 4, 5, 6, 10, 13, 16, 17}}, Level{45, 4, {14, 25}},
                                         Level{132, 45, {8, 15}}, Level{174, 14, {8, 27}}, Level{235, 15, {28}},
                                         Level{325, 45, {29}}),
                         [](const auto& info) { return "Level" + std::to_string(info.param.level); });

TEST_F(Counters, FreezingTheLastPatientOfAWonLevel)
{
    constexpr int kLevel = 7; // ends with its last patient
    Career::Improve(12, kLevel);
    DataManager::m_DataCurrency().SetBoost(BOOST_TYPE::Freeze, "", "", 3, false);
    LevelPlayer::Open(game, kLevel);
    LevelPlayer player(game, kAttentive);
    const auto isLast = []
    { return CusController::Instance->ListCus.size() == 1 && GameController::Instance->NumCus == 1; };
    player.GoOn(8);
    game.Tap("UIGameplay/boosters/freeze"); // while people wait
    // Goes on in short steps so as not to run past the moment when one patient is left. The end of
    // the level stops the loop as well, and the check after it then tells whether that moment
    // came.
    while (!GameSetting::isEndGame && !isLast())
        player.GoOn(0.2);
    ASSERT_TRUE(isLast());
    game.Tap("UIGameplay/boosters/freeze");
    // Two freezes were used, but the first came while others were still waiting, so only the
    // second counts.
    EXPECT_EQ(Count(12), 1);
    PlayOn(player);
    EXPECT_GE(Count(21), 1);
}

TEST_F(Counters, WhoeverIsAloneIsTheLastPatientOfAnEndlessLevel)
{
    DataManager::m_DataCurrency().SetBoost(BOOST_TYPE::Freeze, "", "", 1, false);
    LevelPlayer::Open(game, 7);
    ASSERT_TRUE(game.Until([] { return CusController::Instance->ListCus.size() == 1; }, 20));
    // Switched over once a single patient is in the ward: in an endless run, being alone there is
    // enough to be the last.
    GameSetting::Run = RunKind::EndLess;
    game.Tap("UIGameplay/boosters/freeze");
    EXPECT_EQ(Count(12), 1);
}

TEST_F(Counters, AForgottenCheckup)
{
    Career::Improve(12, 12);
    LevelPlayer::Open(game, 12);
    // The result of GoOn isn't checked, because the counter has to move whether or not the level
    // is won.
    LevelPlayer(game, {.tap = 0.5, .lookAwayAfter = 5, .lookAway = 31}).GoOn();
    EXPECT_EQ(Count(9), 1);
}

TEST_F(Counters, CoinsSpentOnAnUpgradeAndShoesForALevel)
{
    SetLevel(13);
    DataManager::m_DataCurrency().SetBoost(BOOST_TYPE::Rocket, "", "", 1, false);
    DataManager::AddWorldmapCoin(1, 5000, "", "", TYPE_ECONOMY::EARN, true);
    // Otherwise a popup that opens by itself could lie over the buttons tapped below.
    GameSetting::isCheckAutoShowPopup = true; // nothing shows itself
    OpenMap();
    Tap("btnPlay");
    Tap("UIUpgrade1/view/content/people/nurses/nurse/open/buy");
    Play(1);
    // Whatever is missing from the 5000 was spent, so the price needn't be known here. The next
    // check rules out that nothing was bought and both sides are 0.
    EXPECT_EQ(Count(7), 5000 - DataManager::GetWorldmapCoin(1));
    EXPECT_GT(Count(7), 0);
    Tap("UIUpgrade1/play");
    Tap("UISellectLevel/window/boostersBlock/boosters/rocket");
    Tap("UISellectLevel/window/buttons/play");
    EXPECT_EQ(Count(22), 1);
}

TEST_F(Counters, DecorationAndTheArchive)
{
    SetLevel(40);
    DataManager::GetDataWorldmap(1).TotalCard(20);
    GameSetting::isCheckAutoShowPopup = true; // nothing shows itself
    OpenMap();
    constexpr int kArchive = 14;
    Hospital().LookAt(kArchive);
    Tap("UISelectDecor/buttons/build");
    // One building moves two counters, the one for decoration and the one for the archive.
    EXPECT_EQ(Count(11), 1);
    EXPECT_EQ(Count(24), 1);
}

TEST_F(Counters, KeysOfEndlessLevels)
{
    SetLevel(41);
    GameSetting::isCheckAutoShowPopup = true; // nothing shows itself
    OpenMap();
    Hub().ClickBtnPlay();
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "SceneGameplay"; }, 10));
    Tap("UISellectLevel/window/buttons/play");
    ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 10));
    // Raises every tally to the goal, so that the level counts as won whichever of them it asks
    // for.
    GameSetting::CusFinishOrder = GameSetting::totalSmile = GameSetting::CoinCusFinish = GameSetting::GoalLevel;
    GameController::Instance->CheatGamewin();
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(GameWinController::Instance); }, 20));
    EXPECT_EQ(Count(26), 1);
    // Keys from an endless run have a counter of their own and must not move the one for ordinary
    // keys as well.
    EXPECT_EQ(Count(2), 0);
}

TEST_F(Counters, SecondsOfPlayAreStoredNowAndThen)
{
    const auto stored = [] { return Preferences::GetString("achievement"); };
    DataManager::RecordTimePlayed();
    Play(50);
    EXPECT_EQ(Count(20), 50);
    // The 50 seconds are counted in memory only. The first minute is written when it is full, so
    // after 65 seconds the save says 60, and quitting adds the last 5.
    EXPECT_EQ(stored(), "");
    Play(15);
    EXPECT_EQ(stored(), R"({"20":{"id":20,"sc":60,"lv":0,"re":0}})");
    World::Quit();
    EXPECT_EQ(stored(), R"({"20":{"id":20,"sc":65,"lv":0,"re":0}})");
}

namespace
{
// Built on StaffWard and not on Counters, so Count is out of reach and the last test reads its
// counter the long way.
class QuickService : public StaffWard
{
};
}

TEST_F(QuickService, CountsInTheRaces)
{
    constexpr int kWish = 1;
    const auto race = [](RaceScore kind)
    {
        // The kind of race is chosen by the event's ID, so it has to be set before joining.
        DataManager::GetDataModel().eventRacing.SetInt(DataKey::DataEventRacingKey::IDEvent, static_cast<int>(kind));
        EventRacingManager::JoinEvent(1);
    };
    Play(2); // new beds are uncovered
    race(RaceScore::MedicineServed);
    Patient(3, 1, {kWish});
    PutDoctor(3);
    Carry({kWish, 0});
    Visit(BedSlot(3));
    EXPECT_EQ(EventRacingManager::score, 1);

    race(RaceScore::BedMade);
    Bed(2)->isReady_Bed = false;
    Visit(BedSlot(2));
    // Joining the second race doesn't clear the score, so this is the 1 from the medicine and 1
    // for the bed.
    EXPECT_EQ(EventRacingManager::score, 2);
}

TEST_F(QuickService, CountsWithTheWonLevel)
{
    constexpr int kWish = 1;
    const auto patient = Patient(1, 1);
    Bed(1)->StartDevicesBed(patient);
    patient->TimeHospitalBed_Cus = 1000;
    patient->Bed_Order1 = 5;
    patient->LstOrder1 = {kWish};
    PutDoctor(1);
    // The nurse stands at the bed with the medicine before it is asked for, so the visit can
    // follow the moment the order appears.
    Visit(DeviceSlot::Bed1); // the nurse waits there with what he is going to want
    Carry({kWish, 0});
    ASSERT_TRUE(game.Until([&] { return patient->isCheckOrder; }, 10));
    Visit(DeviceSlot::Bed1);
    // Quick services are added to the counter with the won level, so the level has to end before
    // it is read.
    GameController::Instance->CheatGamewin();
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(GameWinController::Instance); }, 20));
    EXPECT_EQ(DataManager::GetDataModel().achievement.GetAchievementData(23).sc, 1);
}
