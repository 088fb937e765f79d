#include "map/HospitalWay.h"
#include "RunningMap.h"
#include "core/Input.h"
#include "core/World.h"
#include "downloads/DownloadBundleHospital.h"
#include "draw/Picture.h"
#include "draw/Sprite.h"
#include "draw/View.h"
#include "foundation/GameConfigManager.h"
#include "foundation/Hospitals.h"
#include "foundation/TableHospitals.h"
#include "hospital/UpgradeController.h"
#include "levelflow/UnlockNewHos.h"
#include "map/BoxReward2020.h"
#include "map/MapNavigationController.h"
#include "map/SceneLoadingHandle.h"
#include "map/StarRewards.h"
#include "storage/Files.h"
#include "storage/Preferences.h"
#include "tutorial/TargetArea.h"
#include "tutorial/TutorialConversation.h"
#include "tutorial/TutorialManage.h"

namespace
{
// From hospital to hospital, by taps.
class Journey : public RunningMap
{
protected:
    Journey()
    {
        MapChain::Only({MapStep::CanShowPopupNavi, MapStep::CanAutoCheckNewHospitalReward,
                        MapStep::CanAutoCheckRewardStarDecor, MapStep::CanAutoCheckCompletedDecor,
                        MapStep::CanAutoCheckFinishDecorHos});
    }

    // All levels are won and everything is built, but the last stars have just come.
    static void Finish(int hospital)
    {
        const auto& row = Row(hospital);
        GameSetting::IDHospital(hospital);
        ConnectDB::LoadDataDecorate();
        for (const auto& [id, item] : ConnectDB::dictDecorate)
            Buy(item.ID, hospital);
        const DataHospital& data = DataManager::GetDataHospital(hospital);
        data.TotalStars(static_cast<int>(ConnectDB::dictDecorate.Count()));
        data.CompleteStar1(1);
        data.CompleteStar2(1);
        SetLevel(row.LastLevel() + 1);
        DataManager::GetDataWorldmap(1).HospitalUnlocked(hospital);
    }
    static const HospitalItemData& Row(int hospital)
    {
        return GameConfigManager::Instance->tableHospitals.At(1).at(static_cast<std::size_t>(hospital - 1));
    }
    bool TapWhenThere(const std::string& name, double seconds = 10)
    {
        if (!game.Until([&] { return game.CanTap(name); }, seconds))
            return false;
        game.Tap(name);
        return true;
    }
};
}

TEST_F(Journey, LeadsFromTheLastStarToTheNextHospitalsFirstLevel)
{
    Finish(1);
    OpenMap();
    ASSERT_TRUE(TapWhenThere("BoxReward/goOn"));
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(MapNavigationController::Instance); }, 5));
    EXPECT_FALSE(BoxReward2020::Instance);
    Play(1);
    const auto hospital = MapNavigationController::Instance->lstHos.at(1);
    EXPECT_EQ(hospital->ID(), 2);
    hospital->btnPlay->Object()->Name("playHere");
    ASSERT_TRUE(TapWhenThere("playHere"));
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos2"; }, 10));

    ASSERT_TRUE(game.Until([] { return static_cast<bool>(UnlockNewHos::Instance); }, 5));
    EXPECT_EQ(DataManager::GetDataHospital(2).HospitalGift(), 1);
    HireAll();
    ASSERT_TRUE(TapWhenThere("UnlockNewHos/goOn"));
    ASSERT_TRUE(TapWhenThere("btnPlay"));
    EXPECT_EQ(GameSetting::Num_Levels, 41);
    EXPECT_EQ(GameSetting::IDHospital(), 2);
    EXPECT_FALSE(GameSetting::IsEndLess());
}

TEST_F(Journey, KnowsWhatCanBeDoneWithEachHospital)
{
    struct Case
    {
        int hospital, unlocked, level;
        HospitalState state;
        int played;
    };
    const Case cases[] = {{1, 1, 1, HospitalState::Running, 0},     {1, 1, 40, HospitalState::Running, 39},
                          {1, 1, 41, HospitalState::Finished, 40},  {2, 1, 41, HospitalState::Locked, 0},
                          {2, 2, 71, HospitalState::Running, 30},   {2, 3, 300, HospitalState::Finished, 60},
                          {4, 2, 71, HospitalState::Locked, 0},     {4, 3, 130, HospitalState::NeedsPack, 0},
                          {7, 6, 341, HospitalState::ComingSoon, 0}};
    for (const auto& [hospital, unlocked, level, state, played] : cases)
    {
        DataManager::GetDataWorldmap(1).HospitalUnlocked(unlocked);
        SetLevel(level);
        EXPECT_EQ(HospitalWay::StateOf(Row(hospital)), state) << hospital << " " << unlocked;
        EXPECT_EQ(HospitalWay::PlayedLevels(Row(hospital)), played) << hospital << " " << level;
    }
}

TEST_F(Journey, AFinishedHospitalIsVisitedForEndlessLevels)
{
    DataManager::GetDataWorldmap(1).HospitalUnlocked(2);
    SetLevel(50);
    GameSetting::IDHospital(2);
    OpenMap();
    EXPECT_TRUE(HospitalWay::Go(Row(1)));
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos1"; }, 10));
    Play(3);
    EXPECT_TRUE(GameSetting::IsEndLess());
    EXPECT_TRUE(HospitalWay::Go(Row(2)));
    EXPECT_TRUE(HospitalWay::Go(Row(3))); // a second finger
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos2"; }, 10));
    Play(1);
    EXPECT_FALSE(GameSetting::IsEndLess());
    EXPECT_EQ(GameSetting::IDHospital(), 2);
}

TEST_F(Journey, ALaterHospitalIsFetchedFirst)
{
    SetLevel(161);
    DataManager::GetDataWorldmap(1).HospitalUnlocked(4);
    DataManager::GetDataHospital(3).CompleteStar3(1);
    GameSetting::IDHospital(3);
    OpenMap();
    Interface().ClearAllPopWindows();
    Play(1);
    EXPECT_EQ(HospitalWay::StateOf(Row(4)), HospitalState::Running); // the map has seen to it already

    const auto file = Files::DataFolder() / "hos4";
    Files::Write(file, "damaged");
    MapFeatures::ClickBtnMap({}, 4);
    Play(1);
    const auto hospital = MapNavigationController::Instance->lstHos.at(3);
    hospital->btnDownload->Object()->Name("fetch");
    hospital->btnPlay->Object()->Name("playHere");
    ASSERT_TRUE(TapWhenThere("fetch"));
    ASSERT_TRUE(TapWhenThere("playHere"));
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos4"; }, 10));
    EXPECT_EQ(GameSetting::IDHospital(), 4);
    HireAll();
    ASSERT_TRUE(TapWhenThere("UnlockNewHos/goOn"));
    ASSERT_TRUE(TapWhenThere("btnPlay"));
    EXPECT_EQ(GameSetting::Num_Levels, 161);
    EXPECT_TRUE(game.Until([] { return static_cast<bool>(UpgradeController::Instance); }, 10));
}

TEST_F(Journey, AllHospitalsThatComeWithTheGameAreThereAtOnce)
{
    SetLevel(281);
    DataManager::GetDataWorldmap(1).HospitalUnlocked(3);
    OpenMap();
    const auto areThere = [] {
        return std::ranges::all_of(std::array{4, 5, 6},
                                   [](int id) { return DownloadBundleHospital::IsCurrent(Row(id)); });
    };
    EXPECT_TRUE(game.Until(areThere, 5));
}

TEST_F(Journey, WhoseHospitalCannotBeUnpackedWaitsInAnotherOne)
{
    const std::string link = std::exchange(const_cast<HospitalItemData&>(Row(6)).Link1And, "shipped://gone.zip");
    SetLevel(290);
    DataManager::GetDataWorldmap(1).HospitalUnlocked(6);
    HireAll();
    SceneLoadingHandle::OpenMap(6);
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos3"; }, 10));
    EXPECT_EQ(GameSetting::IDHospital(), 3);
    EXPECT_EQ(Preferences::GetInt("CurrentHosp"), 6) << "the next start looks for his own again";
    const_cast<HospitalItemData&>(Row(6)).Link1And = link;
    HireAll();
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(MapNavigationController::Instance); }, 10));
    Play(1);

    const auto hospital = MapNavigationController::Instance->lstHos.at(5);
    hospital->btnDownload->Object()->Name("fetch");
    hospital->btnPlay->Object()->Name("playHere");
    ASSERT_TRUE(TapWhenThere("fetch"));
    ASSERT_TRUE(TapWhenThere("playHere"));
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos6"; }, 10));
    EXPECT_EQ(GameSetting::IDHospital(), 6);
}

TEST_F(Journey, AnOldPackServesWhileTheNewOneCannotBeFetched)
{
    SetLevel(290);
    DataManager::GetDataWorldmap(1).HospitalUnlocked(6);
    HireAll();
    SceneLoadingHandle::OpenMap(6);
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos6"; }, 30));

    auto& row = const_cast<HospitalItemData&>(Row(6));
    row.flagDownload = "new";
    row.Link1And = "https://packs/gone.zip";
    for (const int hospital : {3, 6, 3, 6})
    {
        SceneLoadingHandle::OpenMap(hospital);
        const std::string map = "MapHos" + std::to_string(hospital);
        EXPECT_TRUE(game.Until([&] { return Scenes::Current() == map && !MapController::IsLeft(); }, 30)) << map;
        if (hospital == 6)
            std::filesystem::remove(Files::DataFolder() / "hos6"); // a new device has the one of the game
    }
    EXPECT_FALSE(DownloadBundleHospital::IsCurrent(row));
    EXPECT_EQ(HospitalWay::StateOf(row), HospitalState::Running);
}

// A save may have the fourth hospital open before the third one is built, or have missed the way there.
TEST_F(Journey, WhoHasMissedTheNextHospitalIsLedThere)
{
    Finish(3);
    DataManager::GetDataHospital(3).CompleteStar3(1);
    DataManager::GetDataWorldmap(1).HospitalUnlocked(4);
    SceneLoadingHandle::OpenMap(3);
    HireAll();
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(MapNavigationController::Instance); }, 10));
    EXPECT_EQ(MapNavigationController::Instance->IDNewHos, 4);
}

// A card more than levels give builds everything too early.
TEST_F(Journey, TheNextHospitalWaitsForTheLastLevel)
{
    Finish(3);
    DataManager::GetDataHospital(3).CompleteStar3(1);
    for (const auto& [level, unlocked] : {std::pair{Row(3).LastLevel(), 3}, {Row(3).LastLevel() + 1, 4}})
    {
        SetLevel(level);
        SceneLoadingHandle::OpenMap(3);
        Play(10);
        EXPECT_EQ(DataManager::GetDataWorldmap(1).HospitalUnlocked(), unlocked) << level;
    }
}

// Whoever wants the lesson away is shown the next hospital all the same.
TEST_F(Journey, ATapBesideTheLessonLeadsOn)
{
    Finish(2);
    DataManager::GetDataHospital(2).CompleteStar3(1);
    SceneLoadingHandle::OpenMap(2);
    HireAll();
    TutorialManage::isOff = false;
    ASSERT_TRUE(game.Until([] { return TutorialManage::isTutorial; }, 20));
    Play(1);
    const auto words = TargetArea::Of(*TutorialManage::Instance->tutorialConversation->txtConversation->Object());
    ASSERT_TRUE(words);
    EXPECT_LT(words->middle.y + words->reach.y, View::CanvasSize().y / (2 * View::kPixelsPerUnit));
    Input::Push({.kind = InputKind::Down, .at = {10, 10}});
    Play(0.1);
    Input::Push({.kind = InputKind::Up, .at = {10, 10}});
    EXPECT_TRUE(game.Until([] { return Scenes::Current() == "MapHos3"; }, 10));
}

// It speaks of a hospital that has just opened.
TEST_F(Journey, TheLessonDoesNotComeInAnOldHospital)
{
    Finish(2);
    DataManager::GetDataHospital(1).CompleteStar3(1);
    DataManager::GetDataHospital(2).HospitalGift(1);
    SceneLoadingHandle::OpenMap(1);
    HireAll();
    ASSERT_TRUE(game.Until([this] { return game.CanTap("btnMapNavigation"); }, 20));
    TutorialManage::isOff = false;
    game.Tap("btnMapNavigation");
    Play(2);
    EXPECT_TRUE(MapNavigationController::Instance);
    EXPECT_FALSE(TutorialManage::isTutorial);
}

// Else the next hospital never opens, or opens early.
TEST_F(Journey, CardsAndStarsComeOutEven)
{
    for (int hospital = 1; hospital <= Hospitals::kLast; ++hospital)
    {
        GameSetting::IDHospital(hospital);
        ConnectDB::LoadDataDecorate();
        int price = 0;
        for (const auto& [id, item] : ConnectDB::dictDecorate)
            price += item.Star;
        EXPECT_EQ(price, Row(hospital).TotalLevel + (hospital == 2 ? 1 : 0)) << hospital;
        EXPECT_EQ(StarRewards::Goal(hospital, 3), static_cast<int>(ConnectDB::dictDecorate.Count())) << hospital;
    }
}

TEST_F(Journey, ShowsTheOldMapUntilTheNextOneIsThere)
{
    GameSetting::IDHospital(4);
    DownloadBundleHospital::UseBuilt(4);
    Scenes::Open("MapHos4");
    Play(1);
    const auto sprites = World::FindAll<Sprite>();
    const auto ofPack =
        std::ranges::find_if(sprites, [](const auto& one) { return one->sprite.name.starts_with("hos4:"); });
    ASSERT_NE(ofPack, sprites.end());
    const std::string picture = (*ofPack)->sprite.name;
    HospitalWay::Go(Row(1));
    for (; Scenes::Current() == "MapHos4"; Play())
        ASSERT_TRUE(Pictures::Find(picture));
    Play();
    EXPECT_FALSE(Pictures::Find(picture));
}
